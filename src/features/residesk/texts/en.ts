export const en = {
  notificationChannels: {
    default: { name: 'Other' },
    paymentReminder: {
      name: 'Payment Reminders',
      description: 'Receive monthly payment reminder notifications',
    },
    renewalReminder: {
      name: 'Renewal Offer Reminders',
      description: 'Receive renewal offer reminder notifications',
    },
  },
} as const;
