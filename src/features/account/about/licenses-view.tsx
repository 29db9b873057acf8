import { useAssets } from 'expo-asset';
import { useTranslation } from 'react-i18next';
import { WebPage } from '@/shared/web-page/web-page';

/** The licenses of the software that the app is made with: a page that ships with it. */
export function LicensesView() {
  const { t } = useTranslation('common', { keyPrefix: 'navigation' });
  const [assets] = useAssets([require('../../../../public/licenses/licenses.html')]);
  const address = assets?.[0]?.localUri;
  return address && <WebPage address={address} title={t('licenses')} />;
}
