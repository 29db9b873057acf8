export const en = {
  back: 'Back',
  cancel: 'Cancel',
  close: 'Close',
  feedback: 'Give application feedback',
  view: 'View',
  loading: 'Loading...',
  unconfirmedEmail: 'You must verify your new email to use it for logging into your account.',
  today: 'Today',
  yesterday: 'Yesterday',
  notFoundScreen: {
    title: "Sorry we couldn't find the page you were looking for",
    goHome: 'Go home',
    goBack: 'Go back',
  },
  auth: {
    title: 'Residesk',
    signIn: 'Log in',
    discoveryError: 'Error fetching sign in info from the backend.',
    signInOnWeb: 'Sign in on web',
    backendUrlLabel: 'Backend URL',
    backendUrlPlaceholder: 'Enter backend URL',
    updateBackendUrl: 'Update backend URL',
    cantOpenBrowserError:
      "We couldn't open the sign in page from the app. To continue, please change your default browser:\n\n1. Open Settings on your phone\n2. Tap Apps → Default apps → Browser app\n3. Select Chrome, Firefox or Edge\n\nIf you still can't sign in, tap below to continue on the web.",
    unfinishedSignIn: "You haven't finished signing in. Tap “Log in” to continue.",
    failedSignIn: "We couldn't sign you in. Tap “Log in” to try again.",
    noEligibleUnitsError:
      "We couldn't sign you in. Please check your email and password or contact your property manager.",
    logOutByLink: {
      title: 'Log out?',
      message: "A link wants to log you out. What you haven't sent yet will be deleted.",
      confirm: 'Log out',
    },
  },
  footer: {
    about: 'About',
    terms: 'Terms of service',
    privacy: 'Privacy notice',
  },
  unitSelector: {
    statusLabel: '{{status}} Units',
    title: 'Switch Unit',
    selectUnit: 'Select a unit',
    addressNotFound: 'Address not found',
  },
  navigation: {
    signIn: 'Sign in',
    about: 'About',
    licenses: 'Licenses',
    home: 'Home',
    contact: 'Contact',
    account: 'Me',
    payments: 'Payments',
    propertyDetails: 'Property details',
    notificationPreferences: 'Notification preferences',
    policies: 'Hearthlane policies',
  },
  aboutApp: {
    header: 'Hearthlane metadata',
    versionButton: 'Version {{version}}',
    version: 'Version',
    buildNumber: 'Build number',
    revision: 'Revision',
    backendUrl: 'Backend URL',
    userId: 'User ID',
    supportId: 'Support ID',
    copyUserId: 'Copy User ID',
    copySupportId: 'Copy Support ID',
    idCopied: 'Copied to clipboard',
  },
  stillChecking: "We're still checking whether this went through",
  forms: {
    sendingFailed:
      "We couldn't confirm that this was saved. Nothing you typed is lost: please try again.",
  },
  searchModal: {
    close: 'Close search modal',
    titleDefault: 'Select Your Issue',
    searchLabelDefault: 'Search for the best match',
    placeholderDefault: 'Select or search',
  },
  fullscreenErrorBoundary: {
    header: 'Something went wrong',
    subheader:
      "There's been an unexpected error. Please refresh. If it still doesn't work, you may have to wait a bit before trying again.",
    retry: 'Refresh',
    logout: 'Log out',
  },
  revokedAccessPage: {
    title: 'Access removed',
    subtitle:
      'Your management company has removed access to your account. If you believe this is in error, please contact them directly.',
    logout: 'Log out',
  },
  forcedOTAUpdate: {
    loadingTitle: 'Getting things ready...',
    downloadingLabel: 'Downloading update',
  },
  versionCheck: {
    later: 'Later',
  },
  migration: {
    title: 'Step into effortless living',
    body: 'The same app (formerly Residesk) with a fresh new look. Hearthlane™ makes managing your living experience easier than ever.',
    confirmButton: 'Explore your space',
    learnMoreButton: 'Learn more',
  },
} as const;
