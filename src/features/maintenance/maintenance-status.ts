import type { AppletStatusProps } from 'design-system';

type MaintenanceStatus = Pick<AppletStatusProps, 'icon' | 'intent'> & {
  label: 'submitted' | 'assigned' | 'scheduled' | 'completed' | 'canceled';
  /** Where an icon shows it already, only what residents don't expect is written out, too. */
  isUnexpected?: boolean;
};

const submitted: MaintenanceStatus = {
  icon: 'tray-arrow-up',
  intent: 'neutral',
  label: 'submitted',
};
const scheduled: MaintenanceStatus = {
  icon: 'calendar-outline',
  intent: 'neutral',
  label: 'scheduled',
};

/** By the server's names. */
const statuses = {
  Received: submitted,
  'Set to Waiting': { ...submitted, isUnexpected: true },
  'Technician Contacted': { ...submitted, label: 'assigned' },
  'Technician Scheduled': scheduled,
  'Technician Rescheduled': { ...scheduled, isUnexpected: true },
  Completed: { icon: 'check', intent: 'positive', label: 'completed' },
  Canceled: { icon: 'close', intent: 'error', label: 'canceled' },
  'Cancelation Pending': {
    icon: 'close',
    intent: 'warning',
    label: 'canceled',
    isUnexpected: true,
  },
} satisfies Record<string, MaintenanceStatus>;
export type StatusName = keyof typeof statuses;

/** A status that the app doesn't know counts as submitted. */
export const maintenanceStatus = (name: string): MaintenanceStatus =>
  statuses[name as StatusName] ?? submitted;
