/**
 * The English texts of the move-in, grouped by screen; a screen names its group as `keyPrefix`, as
 * the last one does with "tasksComplete". Names in double braces are filled in by i18next and must
 * match what the caller passes: with 2 and 5, `stillNeeded` reads "2/5 utilities still needed".
 * The `bold` tags need a caller that renders them. `consentCopyPrefix`, `consentCopyLink` and
 * `consentCopySuffix` form one sentence around a link, so their brackets and the space at the
 * prefix's end matter. `as const` keeps every key and text as a literal type.
 */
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
  leaseAgreementDetail: {
    WaitingForSigners: 'Waiting for other parties to sign',
    Finalized: 'Lease is finalized',
    ManuallyCompleted: 'Marked as complete',
  },
  signDocumentsHome: {
    title: 'Documents',
    pageTitle: 'Sign documents',
    subtitle: 'Review and sign your required documents',
    documentCanceledWarning: 'This document has been canceled and can no longer be viewed',
    doneButton: { done: 'Done', incomplete: 'Save and finish later' },
  },
  utilities: {
    title: 'Utilities',
    pageTitle: 'Confirm utilities',
    subtitle: 'Please add confirmation that your utilities are set up before moving in.',
    electricity: { title: 'Electric' },
    gas: { title: 'Gas' },
    water: { title: 'Water' },
    trash: { title: 'Trash' },
    sewer: { title: 'Sewer' },
    doneButton: { done: 'Done', incomplete: 'Save and finish later' },
    errorMessage: 'An error occurred. Please try again.',
    retryButton: 'Retry',
    formHeading: 'Confirm {{utilityType}} service details',
    uploadConfirmation: 'Upload your utility confirmation',
    uploadScreenshotHint: 'You may use a screenshot of your utility confirmation',
    acceptedFormats: 'PDF, TFF, PNG, JPEG (Max size: 10MB)',
    orManuallyEnter: 'Or manually enter',
    accountNumberAndServiceStartDateMissing:
      'Upload your utility confirmation or enter your account number and start date',
    accountNumberAndServiceStartDateMissingNoUpload: 'Enter your account number and start date',
    accountNumberInvalid: 'Invalid account number',
    accountNumberLabel: 'Account number',
    accountNumberMissing: 'Enter your account number or upload your utility confirmation',
    accountNumberMissingNoUpload: 'Enter your account number',
    serviceStartDateInvalid: 'Invalid date',
    serviceStartDateLabel: 'Start date',
    serviceStartDateMissing: 'Enter your start date or upload your utility confirmation',
    serviceStartDateMissingNoUpload: 'Enter your start date',
    serviceStartDateSupportingText: 'MM/DD/YYYY',
    saveButton: 'Save',
    stillNeeded: '{{notCompleted}}/{{total}} utilities still needed',
    callScheduled: 'Call scheduled',
    help: {
      close: 'Close',
      utilitiesNotShown: {
        button: 'Why are some utilities not listed?',
        title: 'Utilities not shown',
        description:
          'Your property manager designates the utilities you set up. Anything missing is handled by management, billed later, or already rolled into rent.',
      },
      accountConfirmation: {
        title: 'Account confirmation',
        description:
          'Please provide your electricity service information as instructed by your property manager to verify your utility setup. You may use a screenshot of your utility confirmation.',
      },
      findAccountNumber: {
        button: 'Where can I find my account number?',
        title: 'Find account number',
        description:
          'Your account number will be listed on the confirmation page or on your online portal for your utilities.',
      },
    },
    upload: {
      menu: { photoLibrary: 'Photo Library', takePhoto: 'Take Photo', uploadFile: 'Upload File' },
      errorMessages: {
        fileTooLarge: 'File too large ({{fileSize}}MB). Max size is {{maxSize}}MB',
        mediaNotAvailable: 'Camera/photo library not available or permission denied',
      },
    },
    discardDialog: {
      title: 'Are you sure you want to discard unsaved changes?',
      message: "You have changes that won't be saved.",
      keepEditing: 'Keep editing',
      discard: 'Discard',
    },
    conciergeListItem: {
      title: 'You can still get help setting up your utilities',
      body: 'Save money and time setting up utilities and services like internet, movers, and home security',
    },
    conciergeIntro: {
      title: 'How to get set up',
      body: 'Your property manager offers a professional concierge service to help you save money and time by helping you set up:',
      continue: 'Continue',
      setUpManually: 'Set up manually',
      notInterested: 'Not interested',
      scheduledCallBanner: 'A call has been scheduled',
      requiredUtilities: 'Your required utilities',
      additionalServices: {
        title: 'Additional services',
        internet: 'Internet and TV',
        moving: 'Moving services',
        security: 'Home security',
      },
      consentCopyPrefix:
        "We'll share your details with our third-party providers to set up your services (providers and their privacy policies found ",
      consentCopyLink: 'here',
      consentCopySuffix:
        '). By clicking continue, you agree to share your information with those providers. ',
    },
    conciergeSchedule: {
      pageTitle: 'Concierge',
      title: 'Schedule a call',
      body: 'Select a date and time <bold>within 30 days of your move-in date</bold>. A concierge will call you at that time to help set-up your required utilities and additional services.',
      done: 'Done',
      alertBanner:
        'No action is needed here until your call is done. After your call is complete, add your confirmation information here.',
    },
  },
  goodFundsGate: {
    CHARGES_BEING_PREPARED: 'Charges are pending',
    CHARGES_POSTED: 'Charges posted',
    EARLIEST_CHARGE_DUE_ON: 'Remaining balance due on {{month}}/{{day}}',
  },
  securityDepositAlternative: {
    title: 'Security Deposit Alternative',
    obligoIcon: 'Obligo icon',
    subtitle: 'We partnered to reduce your costs at move-in',
    description:
      'You have <bold>{{securityBalance}}</bold> in security deposit charges. Lower your costs by moving in deposit-free, for a small service fee.',
    getStarted: 'Learn more about Obligo',
    skipAndPayFull: 'Skip and review full deposit',
  },
  tasksComplete: {
    title: 'Welcome home',
    subtitle:
      'Your space is ready. Manage payments, request maintenance, view documents, contact your property manager, and more—all in one place.',
    continue: 'Go home',
  },
} as const;
