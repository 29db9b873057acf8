import { Link, Stack, useCanGoBack, useRouter } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { Button } from 'design-system';
import { FullScreenSplashPage } from '@/shared/page/full-screen-splash-page';
import { useUserType } from '@/shared/session/session-hooks';

const homes = { Hearthlane: '/', Onboarding: '/onboarding', Residesk: '/webview' } as const;

export function NotFoundScreen() {
  const { t } = useTranslation('common', { keyPrefix: 'notFoundScreen' });
  const router = useRouter();
  const canGoBack = useCanGoBack();
  const unitType = useUserType();
  return (
    <>
      <Stack.Screen options={{ title: 'Oops!' }} />
      <FullScreenSplashPage title={t('title')} hideSubtitle>
        {/* Goes back to the home page below, in place of opening a second one. */}
        <Link href={unitType ? homes[unitType] : '/'} dismissTo asChild>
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
