import { useTranslation } from 'react-i18next';
import { Page } from '@/shared/page/page';
import { pageStyles } from '@/shared/page/page-styles';
import { ScreenStack } from '@/shared/page/screen-stack';
import { useResponsiveModalScreenOptions } from '@/shared/page/use-responsive-modal-screen-options';

/** One page over the hub for all that the partner offers. Its header leads out of each of the screens. */
export function NewFlowLayout() {
  const { t } = useTranslation('onboarding', { keyPrefix: 'securityDepositAlternative' });
  const screenOptions = useResponsiveModalScreenOptions();
  return (
    <Page
      isModal
      header={{ title: t('title'), dismissType: 'icon', forceDismissRoute: '/onboarding' }}
      hideFeedbackFab
      containerStyle={[pageStyles.edgeToEdge, { minHeight: '70%' }]}
      testID="move-in-charges-home-page"
    >
      <ScreenStack screenOptions={{ ...screenOptions, headerShown: false }} />
    </Page>
  );
}
