import { Link, Stack, useCanGoBack, useRouter } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { Button } from 'design-system';
import { FullScreenSplashPage } from '@/shared/errors/full-screen-splash-page';

export function NotFoundScreen() {
  const { t } = useTranslation('common', { keyPrefix: 'notFoundScreen' });
  const router = useRouter();
  const canGoBack = useCanGoBack();
  return (
    <>
      <Stack.Screen options={{ title: 'Oops!' }} />
      <FullScreenSplashPage title={t('title')} hideSubtitle>
        <Link href="/" replace asChild>
          <Button trackingId="not-found-go-home" text={t('goHome')} />
        </Link>
        {canGoBack && (
          <Button
            type="text"
            trackingId="not-found-go-back"
            onPress={() => router.back()}
            text={t('goBack')}
          />
        )}
      </FullScreenSplashPage>
    </>
  );
}
