import { AppletStatus, type AppletStatusProps } from 'design-system';
import { useTranslation } from 'react-i18next';

type Look = Pick<AppletStatusProps, 'icon' | 'intent'> & {
  label: 'submitted' | 'assigned' | 'scheduled' | 'completed' | 'canceling' | 'canceled';
};

const submitted: Look = { icon: 'tray-arrow-up', intent: 'neutral', label: 'submitted' };
const scheduled: Look = { icon: 'calendar-outline', intent: 'neutral', label: 'scheduled' };

const looks = new Map<string, Look>([
  ['Technician Contacted', { ...submitted, label: 'assigned' }],
  ['Technician Scheduled', scheduled],
  ['Technician Rescheduled', scheduled],
  ['Completed', { icon: 'check', intent: 'positive', label: 'completed' }],
  ['Canceled', { icon: 'close', intent: 'error', label: 'canceled' }],
  ['Cancelation Pending', { icon: 'close', intent: 'warning', label: 'canceling' }],
]);

type MaintenanceStatusIconProps = Pick<AppletStatusProps, 'style'> & {
  /** As the server names it. One that the app doesn't know counts as submitted. */
  status: string;
};

export function MaintenanceStatusIcon({ status, style }: MaintenanceStatusIconProps) {
  const { t } = useTranslation('maintenance', { keyPrefix: 'statusIconLabels' });
  const { label, ...look } = looks.get(status) ?? submitted;
  return <AppletStatus {...look} label={t(label)} style={style} />;
}
