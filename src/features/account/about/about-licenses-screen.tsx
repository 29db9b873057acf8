import { useTranslation } from 'react-i18next';
import { UnauthenticatedPage } from '@/shared/page/unauthenticated-page';
import { LicensesView } from './licenses-view';

export function AboutLicensesScreen() {
  const { t } = useTranslation('common', { keyPrefix: 'navigation' });
  return (
    <UnauthenticatedPage
      testID="about-licenses-screen"
      header={{ title: t('licenses'), showHeader: true }}
    >
      <LicensesView />
    </UnauthenticatedPage>
  );
}
