export const en = {
  moveOut: {
    title: 'Request Move-Out',
    success: 'A move-out Request has been submitted. A confirmation email will be sent shortly.',
    genericErrorMessage: 'There was an unexpected problem.',
    validations: {
      required: 'Required',
      long: 'Too long',
      short: 'Too short',
      invalid: 'Not a valid number',
      accountNumberMismatch: 'Account numbers do not match',
    },
    router: {
      back: 'Back',
      continue: 'Continue',
      submit: 'Submit',
    },
    details: {
      title: 'Move Out Date',
      description: 'What is your desired Move-Out Date and reason for moving out?',
      dateRequest: 'Request Move-Out Date',
      dateApproval: 'This date will need to be approved by management',
      requestReason: 'Reason for Moving Out',
    },
    forwardingAddress: {
      title: 'Forwarding Address',
      prompt: 'Do you know where your mail should be forwarded?',
      yes: 'Yes',
      no: 'No',
      address1: 'Address 1',
      address2: 'Address 2',
      city: 'City',
      state: 'State',
      postalCode: 'Zip Code',
      country: 'Country',
    },
    securityDepositRefund: {
      title: 'Security Deposit Return',
      description: 'If eligible, how would you like your security deposit returned?',
      note: 'Your Security Deposit return will be determined by your property manager in accordance with your lease terms.',
      methods: {
        savedBankAccount: {
          title: 'Deposit to saved bank account',
          description: 'Your deposit will be sent to your account ending in {{last4}}.',
        },
        newBankAccount: {
          title: 'Enter a new bank account',
          description: 'Provide new account details for direct deposit.',
        },
        paperCheck: {
          title: 'Paper check processing',
          description:
            'Coordinate with your property management company for your security deposit return.',
        },
      },
      newBankAccountInfo: {
        ownershipType: {
          label: 'This account is:',
          personal: 'Personal',
          business: 'Business',
        },
        routingNumber: 'Routing Number',
        accountNumber: 'Account Number',
        confirmAccountNumber: 'Confirm Account Number',
        firstName: 'First name',
        lastName: 'Last name',
        companyName: 'Company name',
        accountType: {
          label: 'Type of account',
          checking: 'Checking',
          savings: 'Savings',
        },
      },
    },
    confirmation: {
      title: 'Review',
      moveOutDate: 'Requested Move-Out Date',
      moveOutReason: 'Reason for Moving Out',
      forwardingAddress: 'Forwarding Address',
      securityDepositReturn: 'Security Deposit Return',
      directDepositAccount: 'Direct Deposit account ending in •{{last4}}',
      confirmationSent: 'A confirmation will also be sent to {{emailAddress}}',
      error: 'There was an error submitting your request.',
      mayHaveArrived:
        'Your request may have reached your property manager. Look for the confirmation e-mail, or ask them, before you submit it again.',
      bankAccountAuthorizationConfirmation:
        'By clicking "Submit" below. (1) I hereby affirmatively elect to have my security deposit returned via direct deposit; (2) I authorize my property company to deposit any funds owed in the bank account identified above (the "Account"); (3) I certify that the Account information is complete and accurate; (4) I certify that I am duly authorized to accept funds into the Account; and (5) I hereby affirmatively elect to have my disposition letter returned via email.',
    },
  },
} as const;
