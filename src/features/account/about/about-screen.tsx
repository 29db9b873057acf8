import { useRouter } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import { Card, ListItemGroup, ListItemV2 } from 'design-system';
import { UnauthenticatedPage } from '@/shared/page/unauthenticated-page';
import { AppMetadata } from './app-metadata';

export function AboutScreen() {
  const { t } = useTranslation('common', { keyPrefix: 'navigation' });
  const router = useRouter();
  return (
    <UnauthenticatedPage testID="about-screen" header={{ title: t('about') }}>
      <Card padding="none" style={styles.card}>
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

const styles = StyleSheet.create((theme) => ({ card: { marginTop: theme.spacing.md } }));
