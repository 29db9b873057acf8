import { usePathname } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import { Page } from '@/shared/page/page';
import { ScreenStack } from '@/shared/page/screen-stack';
import { HelpButton } from '../../help/help-button';
import { ProductInfoProvider } from '../product/product-info';
import { singleStepRoute } from './single-step-routes';

/** The page around the purchase on one screen. */
export function SingleStepLayout() {
  const { t } = useTranslation('rentersInsurance');
  const path = usePathname();
  const isFeedback = path === singleStepRoute('feedback');
  // Nothing changes in the header below a page that opens above it.
  const isBuying = path.startsWith(singleStepRoute('')) && path !== singleStepRoute('start');
  return (
    <ProductInfoProvider>
      <Page
        isModal
        hideFeedbackFab
        hideKeyboardToolbar
        header={{
          title: t(isFeedback ? 'feedback.header' : 'steps.header.headline'),
          dismissType: 'icon',
          forceDismissRoute: '/onboarding',
          HeaderRight: isBuying && <HelpButton />,
        }}
        containerStyle={styles.page}
        testID="ri-buy-flow-single-step-page"
      >
        <ScreenStack screenOptions={{ headerShown: false }} />
      </Page>
    </ProductInfoProvider>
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
