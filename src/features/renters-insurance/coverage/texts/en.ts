import { Constants } from '@/shared/configuration/constants';

// A "$" before a placeholder belongs to the text: the caller then passes a bare number. Some texts begin
// or end with a space, because they are joined with others.
export const en = {
  wardella: 'Wardella Insurance',
  insurance: 'Insurance',
  rentersInsurance: 'Renters insurance',
  buyFlowEntranceText: 'Renters insurance',
  rentersInsuranceByCIS: 'Renters insurance by CIS',
  corvantaInsuranceServices: 'Corvanta Insurance Services, Inc.',
  navigation: {
    call: 'Call',
    back: 'Back',
    next: 'Next',
    goToHome: 'Go to home',
    continue: 'Continue',
    purchase: 'Purchase',
    done: 'Done',
    finishLater: 'Finish later',
    close: 'Close',
    tryAgain: 'Try again',
  },
  home: {
    home: 'Home',
    uploadPolicy: 'Upload policy',
    wardella: {
      needCoverage: 'Need coverage?',
      browseRIPlans:
        'If you are interested in purchasing renters insurance, click below to browse plans from a licensed insurance provider.',
      browsePlans: 'Browse plans',
      valuables: 'valuables',
    },
  },
  getStarted: {
    buy: 'Purchase policy',
    uploadExistingPolicy: 'Upload existing policy',
    addExistingPolicy: 'Add my existing policy',
    requirement: 'Your lease requires proof of ${{requiredLiabilityAmount}} in liability coverage',
    requirementNoAmount: 'Your lease requires liability coverage',
    shield: 'Shield',
    loadingBuyFlow: "You're on the way to browse plans offered by Corvanta Insurance Services",
    megaphone: 'Megaphone',
    belongings: 'Belongings',
    protectYourBelongings: 'Protect your belongings',
    guardYourValuables:
      'Guard your valuables from unexpected events such as fire, water damage, or theft.',
    alreadyCovered: "You're already covered, so you don't need another policy.",
    skip: 'Skip',
    finishLater: 'Finish this later',
  },
  form: { save: 'Save', cancel: 'Cancel', submit: 'Submit' },
  components: {
    actionSheet: { close: 'Close' },
    contentsCoverageInput: {
      mo: ' /mo',
      inPersonalProperty: '${{amount}} in personal property',
      inLossOfUse: '${{amount}} in loss of use',
      perMonth: 'per month',
    },
    earthquakeCoverageInput: {
      name: 'Earthquake coverage',
      amount: '(+{{amount}}/mo)',
      perMonth: 'per month',
      tooltip:
        'This endorsement provides $5,000 in personal property coverage with a $1,500 limit for additional living expenses. Earthquake deductible is $750.',
      infoIconAccessibilityLabel: 'Toggle earthquake coverage tooltip',
      checkboxAccessibilityLabel: '{{label}} {{amount}} {{interval}}',
    },
    feedback: {
      title: 'Feedback',
      optionalComments: 'Optional comments',
      whatDidYouThink: 'What did you think?',
      maxCharacters: 'Maximum 1,000 characters',
      okToContactMe: "It's ok to contact me about this feedback",
    },
    helpButton: { label: 'Help' },
    helpSection: {
      header: 'Have a question?',
      weekdayHours: 'M-F 4AM - 8PM PST',
      weekendHours: 'Sat 5AM - 4PM PST',
      sendMessage: 'Send a message at any time.',
      phoneNumber: Constants.INSURANCE_SERVICE_PHONE,
      email: Constants.INSURANCE_SERVICE_EMAIL,
    },
    loadingSpinner: { label: 'Loading...' },
    makeAClaimHelpSection: {
      header: 'Need to make a claim?',
      subheading: 'To make a claim, please contact DOZ.',
    },
    paymentPlanInput: { annual: 'Annual', monthly: 'Monthly' },
    paymentSummary: {
      dueTodayIncludesFees: '{{amount}} due today (includes one-time fees)',
      headerTitle: '{{amount}} due today',
      closeButtonLabel: 'Close',
      saveAmount: 'Save {{amount}}',
      cancelAnytimeForProratedRefund: 'You can cancel anytime for a prorated refund.',
      payMonthly: 'Pay monthly',
      payAnnually: 'Pay annually',
      perMonth: 'per month',
      perYear: 'per year',
      firstAndLastMonthDue:
        'Your first and last month payments are required to complete enrollment.',
    },
    petDamageCoverageInput: {
      name: 'Pet damage',
      amount: '(+{{amount}}/mo)',
      perMonth: 'per month',
      checkboxAccessibilityLabel: '{{label}} {{amount}} {{interval}}',
    },
    waterBackupCoverageInput: {
      checkbox: {
        name: 'Water backup of sewers and drains',
        amount: '(+{{amount}}/mo)',
        perMonth: 'per month',
        checkboxAccessibilityLabel: '{{label}} {{amount}} {{interval}}',
      },
      chip: { default: '$5,000', max: 'Match personal property' },
    },
    continueBuyFlowDialog: {
      welcomeBack: 'Welcome back!',
      pickUpWhereLeftOff: 'Do you want to pick up from where you left off?',
      startOver: 'Start over',
      continue: 'Continue',
    },
    addressSuggestionDialog: {
      confirmAddress: 'Confirm your address',
      addressError: 'Address Error',
      moreAccurateVersion:
        'We found a more accurate version of your address. Please review and confirm our suggestion.',
      suggestedAddressAvailable:
        "We couldn't verify your address but we have a suggestion. Please confirm our suggested address or edit the original.",
      makeCorrections:
        "We couldn't verify your address. Please review and make corrections or enter a new address.",
      back: 'Back',
      edit: 'Edit',
      updateAddress: 'Update address',
      notChecked: "We couldn't check your address",
      tryAgain: 'Nothing you entered is lost. Please try again.',
      ok: 'OK',
      useThisAddress: 'Use this address',
      originalAddress: 'Original address',
      suggestedAddress: 'Suggested address',
    },
    legalInfoFooter: {
      trademark: 'Corvanta Insurance Services, Inc (CIS)',
      licenseInfo: 'License information',
    },
    starRating: {
      accessibleRating: 'Current selected rating: {{rating}} out of {{stars}} stars',
      label: '{{numStars}}-star rating',
    },
  },
  feedback: {
    header: 'Feedback',
    back: 'Back',
    submit: 'Submit feedback',
    canopyConnect: { headline: 'How would you rate your policy verification experience?' },
    measureOne: { headline: 'How would you rate your policy verification experience?' },
    upload: { headline: 'How would you rate your upload experience?' },
    purchase: { headline: 'How would you rate your purchase experience?' },
  },
  leriEducation: {
    title: 'Renters insurance is included in your lease',
    body: 'Coverage that meets your lease requirement is added alongside your rent for {{monthlyPremiumAmount}} a month*',
    liabilityProtection:
      '<bold>{{liabilityAmount}}</bold> in liability protection for injuries or property damage',
    personalBelongings:
      "<bold>{{personalPropertyAmount}}</bold> for your belongings if they're damaged or stolen",
    lossOfUse: '<bold>{{lossOfUseAmount}}</bold> for living expenses in case of home displacement',
    ownPolicy:
      '*After signing your lease, you can decline coverage at any time by uploading proof of insurance that meets your requirement.',
    continue: 'Continue',
  },
  errors: {
    default: 'Sorry, something went wrong. Please try again later.',
    validation: {
      noBlank: "Can't be blank",
      nameMaxLength: 'May not be greater than {{length}} characters',
      invalidPhone: 'Must be a valid 10-digit phone number',
      phoneNumberRequired: 'Phone number is required',
      invalidPhoneFormat: 'Invalid phone number format',
      phoneNumberMust10Digits: 'Phone number must have 10 digits',
      invalidEmail: 'Must be a valid email address',
      invalidAddress: 'Please enter a valid address',
      invalidCity: 'Please enter a valid city',
      invalidState: 'Please enter a valid state',
      invalidPostalCode: 'Please enter a valid 5-digit postal code',
      blankEffectiveDate: 'Please enter the coverage start date',
      invalidEffectiveDate:
        'Must choose a date between {{earliestStartDate}} and {{latestStartDate}}',
      addressNotFound: 'We could not confirm your address. Please update below to continue.',
      invalidInitData: 'We are missing important details. Please update below to continue.',
      invalidName: {
        startWithLetter: 'Name must start with a letter',
        specialChars: "Name can only include letters and the following special characters: ' . -",
      },
    },
  },
};
