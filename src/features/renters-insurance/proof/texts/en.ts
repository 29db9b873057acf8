export const en = {
  widgets: {
    canopyConnect: { title: 'Canopy Connect' },
    measureOne: { title: 'MeasureOne' },
    confirmationScreen: {
      headline: 'Thank you for connecting your insurance',
      body: 'Once verified, your move-in checklist will confirm if your policy meets the requirement.',
      ratePolicyVerificationExperience: 'Rate your policy verification experience',
    },
  },
  tpi: {
    directFileConstraints: 'PDF, TIFF, PNG, JPEG (Max size: 10MB)',
    uploadDifferentFile: 'Upload a different file',
    coveragePolicy: {
      headerTitle: 'My policy',
      policyNumber: 'Policy number',
      coveragePeriodLabel: 'Coverage period',
      coveragePeriod: '{{startDate}} - {{endDate}}',
      liabilityCoverage: 'Liability coverage',
      onThisPolicy: 'On this policy',
      support: 'Support',
      contact: 'Contact DOZ',
      submitClaim: 'Submit a claim',
    },
    policyIssueFound: 'Policy issue found',
    policyCanceled: 'This policy was canceled. Please add one that is in force.',
    policyCanceledButCovered: "This policy was canceled. You're covered by another one.",
    feedback: { rateUploadExperience: 'Rate your upload experience' },
    header: { headline: 'Upload your policy' },
    uploadSuccess: {
      title: 'Thank you for uploading your insurance coverage',
      subtitleLine1: 'Your policy is on its way to the property manager.',
      subtitleLine2: "We'll let you know if we need anything else.",
    },
    scanProcessing: {
      almostThere: 'Almost there... this can take up to {{duration}}.',
      progressLabel: 'Scanning policy',
      duration: {
        aMinute: 'a minute',
        minutes: '{{numberOfMinutes}} minutes',
        seconds: '{{numberOfSeconds}} seconds',
      },
      tooLong: {
        title: 'We need a little more time to review your policy',
        subtitle:
          "This process can take up to 24 hours, but may finish sooner. We'll send you an email as soon as the review is complete.",
      },
    },
    scanTimeout: {
      title: 'Our system is taking too long to respond',
      subtitle: 'Please try uploading your file again.',
    },
    scanUnreadable: {
      title: "We couldn't open this file",
      subtitle:
        'This may be due to password protection or unsupported file types. Please try a different file.',
    },
    scanResult: {
      title: "You're all set!",
      subtitle:
        "You have met your property manager's liability coverage requirements. We'll let you know if we need anything else.",
      headerTitle: 'My policy',
      policyNumber: 'Policy number',
      coveragePeriodLabel: 'Coverage period',
      coveragePeriod: '{{startDate}} - {{endDate}}',
      liabilityCoverage: 'Liability coverage',
      onThisPolicy: 'On this policy',
      file: 'File',
      uploadADifferentFile: 'Upload a different file',
      notFullyCoveredWarning: {
        title: 'Thank you for uploading your policy',
        subtitle:
          'Your policy meets the requirements, but someone in your household still needs coverage.',
        description: 'Your household is NOT fully covered.\nYou may be charged a fee.',
        why: 'Why?',
      },
      nonCompliantPolicy: {
        expiredPolicyByMoveIn: {
          title: 'This policy is expired',
          subtitle:
            'Please check your dates and upload a current file to ensure active coverage and avoid fees.',
        },
        insufficientLiabilityCoverage: {
          title: "This policy doesn't provide enough liability coverage",
          subtitle:
            'This policy does not meet the {{requiredLiabilityAmount}} liability requirement set by your property manager.',
        },
        unknownError: {
          title: 'We encountered an unknown issue',
          subtitle: 'Please try uploading your file again.',
        },
        gapInCoverage: {
          title: "There's a gap in coverage",
          tidewatchEnabled: {
            subtitle:
              'This policy does not start until {{startDate}} and you have no active current renters insurance policy. You will be enrolled in Liability to Landlord insurance until your renters insurance policy is active.',
          },
          tidewatchDisabled: {
            subtitle:
              'This policy does not start until {{startDate}} and you have no active current renters insurance policy. You may be enrolled in Liability to Landlord insurance until your renters insurance policy is active.',
          },
        },
        missingResidentName: {
          title: "We couldn't find your name",
          subtitle:
            'Please double-check that your file contains the names of those on the lease or try another file.',
          missingResidentName: 'Missing {{residentName}}',
        },
        missingLiabilityCoverage: {
          title: "We couldn't find the liability coverage amount",
          subtitle:
            'Please upload a file that includes at least {{requiredLiabilityAmount}} in liability coverage.',
          missingLiabilityCoverage: 'Missing liability coverage',
        },
        missingPolicyNumber: {
          title: "We couldn't find the policy number",
          subtitle: 'Please upload a file that includes the policy number.',
          missingPolicyNumber: 'Missing policy number',
        },
        missingProvider: {
          title: "We couldn't find the insurance provider",
          subtitle:
            'Please double-check that your file contains the name of your insurance provider or try another file.',
          missingProvider: 'Missing insurance provider',
        },
        missingCoverageDates: {
          title: "We couldn't find the coverage dates",
          subtitle: 'Please upload a file that includes the coverage dates.',
          missingCoverageDates: 'Missing coverage dates',
        },
        multipleProblems: {
          title: 'We found a few issues with this policy',
          subtitle:
            'This policy does not provide coverage. Please review the following issues and try another file.',
          missingResidentName: 'Missing {{residentName}} (account holder)',
          missingPolicyNumber: 'Policy number is missing',
          missingProvider: 'Insurance provider is missing',
          missingCoverageDates: 'Coverage dates are missing',
          expiredPolicyByMoveIn: 'Policy is expired',
          gapInCoverage: "There's a gap in coverage",
          missingLiabilityCoverage: 'Liability coverage amount is missing',
          insufficientLiabilityCoverage:
            "Liability coverage doesn't meet the requirement of {{requiredLiabilityAmount}}",
          unknownError: 'Unknown error occurred',
        },
      },
    },
    occupancyCoverageActionSheet: {
      header: 'Household coverage status',
      lliFeeInfoBeforeMoveInNoAdminFee:
        'A charge of <strong>{{lliFee}} per month</strong> will be applied to your unit until all residents on your lease provide proof of liability coverage. To meet your insurance requirement, all residents on your lease must have liability coverage before move in on: <strong>{{moveInDate}}</strong>.',
      lliFeeInfoBeforeMoveInAdminFee:
        'A charge of <strong>{{lliFee}} per month + {{adminFee}} admin fee</strong> will be applied to your unit until all residents on your lease provide proof of liability coverage. To meet your insurance requirement, all residents on your lease must have liability coverage before move in on: <strong>{{moveInDate}}</strong>.',
      lliFeeInfoAfterMoveInNoAdminFee:
        'A charge of <strong>{{lliFee}} per month</strong> will be applied to your unit until all residents on your lease provide proof of liability coverage.',
      lliFeeInfoAfterMoveInAdminFee:
        'A charge of <strong>{{lliFee}} per month + {{adminFee}} admin fee</strong> will be applied to your unit until all residents on your lease provide proof of liability coverage.',
      insuranceRequirementInfo:
        'Your landlord requires <strong>{{liabilityAmount}}</strong> in liability coverage from all residents on your lease. ',
      landlordContact: ' Your landlord may contact you to ensure you meet this requirement.',
      notCoveredInfoSingular:
        'Currently, <strong>{{roommatesUncovered}}</strong> has not provided proof of coverage.',
      notCoveredInfoPlural:
        'Currently, <strong>{{roommatesUncovered}}</strong> have not provided proof of coverage.',
      roommatesUncoveredList: '{{value, list}}',
      closeButtonText: 'Close',
    },
    policyWarning: {
      header: 'Liability insurance missing',
      description:
        'Your lease requires liability insurance. To complete your move-in, please provide proof of coverage. You can upload a policy from any provider or purchase one through Corvanta Insurance Services.',
      okButton: 'OK',
    },
    policyUploadActionSheet: {
      title: 'How would you like to upload your policy?',
      browseFiles: 'Browse files',
      browseFilesCapitalized: 'Browse Files',
      uploadAPhoto: 'Upload a photo',
      uploadAPhotoCapitalized: 'Upload a Photo',
      cancel: 'Cancel',
    },
    policyUploadStateActionSheet: {
      uploadDifferentFileUnknown: 'Upload again',
      error: {
        fileNameNotFound: 'File name not found',
        title: {
          fileTooLarge: 'This file is too large',
          invalidFileType: "We can't upload this file type",
          unknown: 'Something went wrong',
        },
        description: {
          unknown:
            'Your upload could not be completed. Please upload again or try a different file and ensure it follows these guidelines:',
          default:
            'Your upload could not be completed. Please try a different file and ensure it follows these guidelines:',
        },
      },
      processing: {
        title: 'Uploading your policy...',
        description: 'This could take up to 45 seconds',
        late: 'This is taking longer than usual. You can close this: your upload goes on.',
      },
      success: { title: 'Upload complete' },
    },
    upload: {
      errorMessages: {
        missingDocumentData: 'Missing document data',
        encodingDocument: 'Error encoding document',
        pickingDocument: 'Error picking document',
        imagePickerNotAvailable: 'Image picker not available on web. Use document picker instead',
        processingImage: 'Error processing image',
        readingFile: 'Error reading file',
        encodingFile: 'Error encoding file',
        uploadFileTooLarge: 'File exceeded maximum file size',
        genericUpload: 'Error uploading file',
        directUploadingDocument: 'Error direct uploading document',
        directUploadingImage: 'Error direct uploading image',
        genericDirectUploadCreateSmartScan: 'Error creating smart scan after direct upload',
        tpiInvalidDocument: 'This document was not accepted',
      },
      instructions: {
        title: 'Upload your renters insurance policy to verify coverage',
        description:
          "For best results, include the <bold>'Declarations'</bold> page, which summarizes your policy. Please make sure it contains the following information:",
        readyToUpload: "I'm ready to upload",
        viewExamplePolicy: 'View example policy',
        checkList: {
          liabilityCoverageWithAmount:
            'Liability coverage amount of at least ${{requiredCoverageAmount}}',
          liabilityCoverageWithoutAmount: 'Liability coverage amount',
          peopleCovered: 'Name of all financially responsible resident(s) covered by the policy',
          policyDates: 'Policy start and end dates',
          policyNumberAndProvider: 'Policy number and provider',
        },
        examplePolicy: {
          close: 'Close',
          headerTitle: 'Example policy',
          imageLabel: 'Example policy',
        },
      },
    },
    invalidDocument: {
      title: "This doesn't look like a Declarations page",
      description:
        'To verify your coverage, please upload your <bold>Declarations page</bold> or a <bold>full policy document</bold>.',
      helpToggle: 'Where do I find my declarations page?',
      helpTitle: 'Where to find your Declarations page',
      uploadNew: 'Upload a new document',
      proceedAnyway: 'Proceed anyway with this document',
      helpTips: {
        searchEmail: 'Search your email for "Policy Summary" or "Declarations page"',
        lookForPage: 'Look for the first or second page of your full insurance policy',
        contactAgent: "Contact your insurance agent to provide it if you can't find it",
      },
    },
  },
};
