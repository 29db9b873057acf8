import type { StatusName } from '../maintenance-status';

export const en = {
  maintenanceTitle: 'Maintenance',
  currentRequests: 'Current requests',
  pastRequests: 'Past requests',
  noCurrentRequests: 'No current requests',
  noPastRequests: 'No past requests',
  submittedSnackbar: 'Maintenance request submitted',
  firstTimeMaintenanceRequest: {
    subtitle: 'Quickly report and track maintenance issues online.',
  },
  newRequest: 'New request',
  newMaintenanceRequest: 'New maintenance request',
  pmInstructions: 'Instructions from your property manager:',
  continue: 'Continue',
  cancel: 'Cancel',
  statusIconLabels: {
    submitted: 'Submitted',
    assigned: 'Assigned',
    scheduled: 'Scheduled',
    completed: 'Completed',
    canceled: 'Canceled',
  },
  /** By the server's names. */
  statusBadges: {
    Received: 'Received',
    'Set to Waiting': 'Set to Waiting',
    'Technician Contacted': 'Technician Contacted',
    'Technician Scheduled': 'Technician Scheduled',
    'Technician Rescheduled': 'Technician Rescheduled',
    Completed: 'Completed',
    Canceled: 'Canceled',
    'Cancelation Pending': 'Cancelation Pending',
  } satisfies Record<StatusName, string>,
  moreMenuLabel: 'More menu',
  menu: {
    cancel: 'Cancel request',
    new: 'New request',
  },
  maintenanceRequestOverviewTab: 'Overview',
  maintenanceRequestMessagesTab: 'Messages',
  summaryTitle: 'Summary',
  summaryRequestNumberPrefix: 'Request',
  summaryButtonText: 'View details',
  statusTimelineTitle: 'Status timeline',
  noMessages: 'No new messages for this request',
  maintenanceRequestDetails: {
    modalTitle: 'Issue summary details',
    submittedAtLabel: 'Submitted',
    submittedAt: '{{date}} at {{time}}',
    requestLabel: 'Request #',
    issueTypeLabel: 'Issue type',
    descriptionLabel: 'Description',
  },
  maintenanceRequestCancel: {
    modalTitle: 'Cancel request',
    description:
      'We will review these details before canceling your maintenance request. In some cases, we may be unable to cancel the request. If you have any questions please contact us for more details.',
    textFieldLabel: 'Why do you want to cancel?',
    buttonLabel: 'Submit',
    maxCharacters: 'Max 950 characters',
  },
  longDateFormat: '{{date, datetime}}',
  requestChat: {
    botName: 'Digital assistant',
    introDefaultName: 'Resident',
    resident: 'Me',
    notSent: 'Something went wrong. Please try again',
    mayHaveArrived:
      'Your request may have reached your property manager. Look for it among your requests, or ask them, before you submit it again.',
    intro1:
      'Hi {{name}}, I can help submit your request. Tell me what\'s going on. You can use phrases like, "The AC isn\'t working".',
    intro2: 'If this is an emergency, please contact your property manager directly.',
    prediction:
      "I'm sorry to hear that. Just to be sure, please choose one category from the list below that best matches your issue",
    issueSearchModalTitle: 'Select your issue',
    issueOtherAriaLabel: 'Other - Find your issue',
    issueOtherLabel: 'Other',
    authorizedEntry: {
      questionAnythingToKnow: {
        label: 'Is there anything maintenance should know about entering the residence?',
        yes: 'Yes',
        no: 'No',
      },
      questionAdditionalDetails: {
        label: 'Please enter additional details',
      },
      questionPermissionToEnter: {
        label:
          'To resolve the issue as quickly as possible, do we have permission to enter the residence if no one is there?',
        yes: 'Yes',
        no: 'No',
        entryNotNecessary: 'Entry not necessary',
      },
    },
    preferredTime: {
      questionWhenToComeIn: {
        label: 'When do you want us to come in?',
        provideTimes: 'Provide preferred times',
        anyTime: 'Available any time',
        urgent: 'Urgent, as soon as possible',
      },
      selectTimes: {
        label: "Please select at least three time blocks for which you're available",
        selectionCounterBadge: '{{selectionCounter}}/{{minSelectionReq}} times selected',
        moreTimesButton: 'Show more times',
      },
    },
    preSubmit: {
      buttonLabel: 'Confirm and submit Request',
    },
  },
};
