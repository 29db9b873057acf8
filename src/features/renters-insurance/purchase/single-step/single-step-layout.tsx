import { useTranslation } from 'react-i18next';
import { Page } from '@/shared/page/page';
import { ScreenStack } from '@/shared/page/screen-stack';
import { ProductInfoProvider } from '../product/product-info';

/** The page around the purchase on one screen. */
export function SingleStepLayout() {
  const { t } = useTranslation('rentersInsurance');
  return (
    <ProductInfoProvider>
      <Page
        isModal
        hideFeedbackFab
        hideKeyboardToolbar
        header={{
          title: t('steps.header.headline'),
          dismissType: 'icon',
          forceDismissRoute: '/onboarding',
        }}
        testID="ri-buy-flow-single-step-page"
      >
        <ScreenStack screenOptions={{ headerShown: false }} />
      </Page>
    </ProductInfoProvider>
  );
}
