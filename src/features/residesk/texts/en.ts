export const en = {
  fileTransfer: {
    errors: {
      AuthenticationError: {
        title: 'Authentication Failure',
        body: "The server is unavailable. We're working to resolve the issue.",
      },
      OtherHomeError: {
        title: 'Another home is open',
        body: 'This file belongs to another home. Select that home, then try again.',
      },
      TransferError: {
        title: 'Server is Unavailable',
        body: "The server is unavailable. We're working to resolve the issue.",
      },
      FileSystemError: {
        title: 'File Error',
        body: 'We had a problem with your file. Do you have enough free space?',
      },
      UnsupportedFileError: {
        title: 'Unsupported File',
        body: 'This file is not supported on mobile.',
      },
      default: {
        title: 'Unexpected Error',
        body: "Something went wrong. We're working to resolve the issue.",
      },
    },
    downloader: {
      title: 'Downloads',
      status: {
        starting: {
          title: 'Download starting...',
        },
        inProgress: {
          title: 'Download in progress',
          description: 'A download is already in progress. Please wait for it to complete.',
        },
        complete: {
          title: 'downloaded',
          description: 'Tap here to open',
        },
      },
    },
  },
  labels: {
    cancel: 'Cancel',
    no: 'No',
    ok: 'OK',
    open: 'Open',
    yes: 'Yes',
    askLater: 'Ask me later',
    retry: 'Retry',
  },
  genericErrors: {
    formError: {
      emailInvalid: 'Please enter a valid email address',
      phoneNumberInvalid: 'Please enter a valid phone number',
    },
    fullscreenErrors: {
      generic: {
        title: 'Something went wrong',
        message: "We're having trouble connecting to your account.",
      },
      noInternet: {
        title: 'Cannot reach the Internet',
        message:
          'This application is not available offline. Try to\n\n\t• Toggle airplane mode\n\t• Refresh your mobile or WiFi connection\n\t• Check the signal in your area',
      },
      buttons: {
        home: 'Home',
        refresh: 'Refresh',
        logout: 'Log out',
      },
    },
    noInternetError: {
      flashMessage: 'Your device is not connected to the internet. Functionality will be limited.',
      popupMessage: 'Cannot connect to your Residesk. Please check your connection and try again.',
    },
  },
  logOut: {
    alertText: {
      title: 'Are you sure?',
      body: 'Logging out will cancel any in-progress uploads and downloads.',
      buttons: {
        cancel: 'Cancel',
        logOut: 'Log Out',
      },
    },
  },
  notificationChannels: {
    default: {
      name: 'Other',
    },
    paymentReminder: {
      name: 'Payment Reminders',
      description: 'Receive monthly payment reminder notifications',
    },
    renewalReminder: {
      name: 'Renewal Offer Reminders',
      description: 'Receive renewal offer reminder notifications',
    },
    textMessage: {
      name: 'Text Messages',
      description: 'Receive text message notifications',
    },
    workOrder: {
      name: 'Work Orders',
      description: 'Receive work order notifications',
    },
  },
  pushNotificationsRegistration: {
    error: {
      registrationFailed: 'Device could not be registered with pushApp at this time.',
    },
    alertText: {
      title: 'Enable Push Notifications?',
      body: 'Want to get up to date notifications for your account, including payment reminders?',
    },
  },
} as const;
