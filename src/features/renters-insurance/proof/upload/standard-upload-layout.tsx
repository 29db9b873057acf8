import { usePathname } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import { Page } from '@/shared/page/page';
import { ScreenStack } from '@/shared/page/screen-stack';
import { useSingleStepBuyFlowRoute } from '../../purchase/use-single-step-buy-flow-route';

/** The page around an upload: its screens change below one header. */
export function StandardUploadLayout() {
  const { t } = useTranslation('rentersInsurance');
  const isFeedback = usePathname().endsWith('/feedback');
  return (
    <Page
      isModal
      disableRouterModals={false}
      hideFeedbackFab
      header={{
        title: t(isFeedback ? 'feedback.header' : 'tpi.header.headline'),
        dismissType: 'icon',
        forceDismissRoute: useSingleStepBuyFlowRoute(),
      }}
      containerStyle={styles.page}
      testID="ri-upload-flow-page"
    >
      <ScreenStack screenOptions={{ headerShown: false }} />
    </Page>
  );
}

const styles = StyleSheet.create((theme) => ({
  page: {
    backgroundColor: theme.colors.containerLowest,
    paddingHorizontal: 0,
    paddingTop: 0,
    paddingBottom: 0,
  },
}));
