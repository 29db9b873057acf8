import { AppletStatus, type AppletStatusProps } from 'design-system';
import { useTranslation } from 'react-i18next';
import { maintenanceStatus } from './maintenance-status';

type MaintenanceStatusIconProps = Pick<AppletStatusProps, 'style'> & {
  /** As the server names it. */
  status: string;
};

export function MaintenanceStatusIcon({ status, style }: MaintenanceStatusIconProps) {
  const { t } = useTranslation('maintenance', { keyPrefix: 'statusIconLabels' });
  const { icon, intent, label } = maintenanceStatus(status);
  return <AppletStatus icon={icon} intent={intent} label={t(label)} style={style} />;
}
