export const en = {
  welcome: {
    title: 'Welcome to {{portfolioName}}!',
    body1: 'You got the spot',
    body2:
      'Your space is almost ready. Complete your move-in tasks to prepare for a smooth transition.',
    getStarted: 'Get started',
  },
  onboardingHub: {
    title: "Let's get you moved in",
    subtitle: 'Complete these tasks to get you set up smoothly to move in',
    loading: 'Move-in tasks',
    waitingForStepsBanner:
      "You're all set for now. Look out for notifications as new tasks become available.",
    leaseCanceledWarning: 'This lease has been canceled and can no longer be viewed',
    rbpErrorMessage:
      'Something went wrong. Please try reviewing your benefits and responsibilities again.',
    rbpLoading: 'Saving your choices...',
    rbpConfirmedSnackbar: "All set! We'll notify you when your lease is ready.",
    securityDepositErrorMessage:
      'Unable to show all charges because of a networking issue. Please check back later.',
    utilityConciergeCallScheduledSnackbar: 'Your call has been scheduled.',
    complete: 'Finish move-in',
    skip: 'Skip',
    skipDialogHeaderTitle: 'Are you sure you want to skip your move-in tasks?',
    skipDialogDescription: 'Completing your move-in tasks will ensure your move-in is smooth.',
    continueAndSkip: 'Continue and skip',
    goBack: 'Go back',
    settings: 'Settings',
    closeOnboardingHubSettingsAria: 'close',
    termsOfService: 'Terms of Service',
    privacyNotice: 'Privacy Notice',
    logout: 'Log out',
    corvantaCopyright: '© {{year}} Corvanta, Inc.',
  },
  onboardingHubCard: {
    LeaseAgreement: 'Sign your lease',
    Documents: 'Sign documents',
    Rbp: 'Review benefits & responsibilities',
    SecurityDeposit: 'Review move-in charges',
    SecurityDepositPayment: 'Pay move-in charges',
    RentersInsurance: {
      doesRequireProof: {
        title: 'Confirm insurance coverage',
        inProgress: {
          status: {
            noPolicyOnFile: 'No policy on file',
            policyIssueFound: 'Policy issue found',
            policyUnderReview: 'Policy under review',
            coverageNeededFromOthers: 'Coverage needed from others',
          },
        },
        complete: { status: 'Policy confirmed' },
      },
      doesNotRequireProof: { title: 'Review insurance options' },
      leaseEnabled: { title: 'Review insurance coverage' },
    },
    UtilitySetup: 'Confirm utilities',
    UtilitySetupConcierge: 'Set up utilities',
    DisabledLeaseAgreement: {
      title: 'Sign your lease',
      status: 'Waiting for your property manager',
    },
  },
  tasksComplete: {
    title: 'Welcome home',
    subtitle:
      'Your space is ready. Manage payments, request maintenance, view documents, contact your property manager, and more—all in one place.',
    continue: 'Go home',
  },
} as const;
