import { useTranslation } from 'react-i18next';
import { Page } from '@/shared/page/page';
import { useUserInfo } from '@/shared/session/session-hooks';
import { AccountScreen } from './account-screen';

/** The tab of the resident: it bears their name. */
export function AccountRoute() {
  const { t } = useTranslation('common', { keyPrefix: 'navigation' });
  const user = useUserInfo();
  return (
    <Page testID="account-screen" header={{ title: user ? user.name || t('account') : '' }}>
      <AccountScreen />
    </Page>
  );
}
