export const en = {
  messagesTitle: 'Messages',
  messagesBody: 'Ask the AI Concierge or your property manager',
  writeToManager: 'Write to your property manager',
  contactTitle: 'Contact',
  messagesPage: {
    title: 'Messages',
    subtitle: 'How can I help?',
    inputPlaceholder: 'Ask a question',
    conversationListTitle: 'Previous conversations',
    newMessage: 'New message',
    close: 'Close',
    attachmentPreview_one: 'Attachments: {{count}} Photo',
    attachmentPreview_other: 'Attachments: {{count}} Photos',
    draftBadge: 'Draft',
  },
  conversationPage: {
    senderRole: {
      resident: 'Resident',
      propertyManager: 'Property Manager',
      aiAgent: 'AI Concierge',
      default: 'Default User',
    },
    sendMessageFailed: 'Failed to send.',
    tryAgain: 'Try again',
    edit: 'Edit',
    chatTextFieldPlaceholder: {
      placeholder: 'Reply...',
      emptyState: 'Ask a question',
    },
    emptyState: {
      headline: "Hi, I'm your AI Concierge",
      description: 'How can I help you today?',
    },
    header: {
      newConversation: 'AI Concierge',
    },
    menu: {
      photoLibrary: 'Photo Library',
      takePhoto: 'Take Photo',
      uploadFile: 'Upload File',
      uploadPhoto: 'Upload Photo',
    },
    permissions: {
      title: 'Permission Required',
      message: 'Please enable {{permissionType}} access in Settings to continue',
      camera: 'Camera',
      cancel: 'Cancel',
      openSettings: 'Open Settings',
    },
    errors: {
      unsupportedFileType_one: 'Unsupported file type. Please select another image.',
      unsupportedFileType_other:
        'Unsupported file type of {{count}} images. Please select other images.',
      unexpectedError_one: 'Something went wrong loading this image. Please try again.',
      unexpectedError_other:
        'Something went wrong loading {{count}} images. Please select them again.',
      fileSizeTooLarge_one: 'Image size exceeds 12MB limit. Please select a smaller image.',
      fileSizeTooLarge_other:
        '{{count}} images exceed the 12MB limit. Please select smaller images.',
      cameraError: 'Unable to access camera. Please try again.',
      imageLibraryError: 'Unable to access photo library. Please try again.',
      filePickerError: 'Unable to access file library. Please try again.',
    },
    rating: {
      goodResponse: 'Good response',
      badResponse: 'Bad response',
    },
    conciergeSlow: 'The concierge is slow to answer right now. You can write on in the meantime.',
    attachmentOptionsAriaLabel: 'Attachment options',
    removeImageAriaLabel: 'Remove image',
    sendingMessageAriaLabel: 'Sending message',
  },
} as const;
