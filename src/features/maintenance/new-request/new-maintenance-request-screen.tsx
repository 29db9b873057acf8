import { useTranslation } from 'react-i18next';
import { Page } from '@/shared/page/page';

/** Where a new request will be taken down. */
export function NewMaintenanceRequestScreen() {
  const { t } = useTranslation('maintenance');
  const { t: tCommon } = useTranslation('common');
  return (
    <Page
      isModal
      testID="maintenance-new-screen"
      header={{ title: t('newRequest'), dismissType: 'icon', dismissText: tCommon('close') }}
    />
  );
}
