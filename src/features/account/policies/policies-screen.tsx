import { Card, ListItemGroup, ListItemV2 } from 'design-system';
import { Link } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { useOpenUrl } from '@/shared/navigation/use-open-url';
import { Page } from '@/shared/page/page';
import { pageStyles } from '@/shared/page/page-styles';
import { useFeatures } from '@/shared/residency/use-features';

export function PoliciesRoute() {
  const { t } = useTranslation('common', { keyPrefix: 'navigation' });
  return (
    <Page testID="policies-screen" header={{ title: t('policies') }}>
      <PoliciesScreen />
    </Page>
  );
}

function PoliciesScreen() {
  const { t } = useTranslation('account', { keyPrefix: 'policiesPage' });
  const { openUrl } = useOpenUrl();
  const { data: flags } = useFeatures(['show_licenses']);
  const page = { layoutVariant: 'inline', trailingElement: 'open-in-new', role: 'link' } as const;
  return (
    <Card padding="none" style={pageStyles.belowTitle}>
      <ListItemGroup>
        <ListItemV2
          {...page}
          title={t('terms')}
          trackingId="terms"
          onPress={() => openUrl('/terms')}
        />
        <ListItemV2
          {...page}
          title={t('privacy')}
          trackingId="privacy"
          onPress={() => openUrl('/privacy')}
        />
        {flags?.show_licenses && (
          <Link href="/account/policies/licenses" asChild>
            <ListItemV2
              title={t('licenses')}
              layoutVariant="inline"
              trailingElement="chevron-right"
              role="link"
              trackingId="licenses"
            />
          </Link>
        )}
      </ListItemGroup>
    </Card>
  );
}
