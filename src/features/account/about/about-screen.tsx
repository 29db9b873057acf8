import { useRouter } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { Card, ListItemGroup, ListItemV2 } from 'design-system';
import { UnauthenticatedPage } from '@/shared/page/unauthenticated-page';
import { pageStyles } from '@/shared/page/page-styles';
import { AppMetadata } from './app-metadata';

export function AboutScreen() {
  const { t } = useTranslation('common', { keyPrefix: 'navigation' });
  const router = useRouter();
  return (
    <UnauthenticatedPage testID="about-screen" header={{ title: t('about') }}>
      <Card padding="none" style={pageStyles.belowTitle}>
        <ListItemGroup>
          <AppMetadata />
          <ListItemV2
            title={t('licenses')}
            layoutVariant="inline"
            trailingElement="chevron-right"
            role="link"
            trackingId="licenses"
            onPress={() => router.push('/about/licenses')}
          />
        </ListItemGroup>
      </Card>
    </UnauthenticatedPage>
  );
}
