import { useTranslation } from 'react-i18next';
import { Page } from '@/shared/page/page';
import { LicensesView } from '../about/licenses-view';

export function LicensesScreen() {
  const { t } = useTranslation('common', { keyPrefix: 'navigation' });
  return (
    <Page
      testID="licenses-screen"
      header={{ title: t('licenses'), showHeader: true, installTitle: true }}
    >
      <LicensesView />
    </Page>
  );
}
