import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import { Page } from '@/shared/page/page';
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
      containerStyle={styles.page}
      testID="move-in-charges-home-page"
    >
      <ScreenStack screenOptions={{ ...screenOptions, headerShown: false }} />
    </Page>
  );
}

const styles = StyleSheet.create((theme) => ({
  page: {
    minHeight: '70%',
    paddingHorizontal: 0,
    paddingTop: 0,
    paddingBottom: 0,
    backgroundColor: theme.colors.containerLowest,
  },
}));
