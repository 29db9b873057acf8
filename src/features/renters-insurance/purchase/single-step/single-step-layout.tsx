import { useIsFocused, usePathname } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { ErrorPageBoundary } from '@/shared/page/error-page-boundary';
import { ScreenStack } from '@/shared/page/screen-stack';
import { EdgeToEdgePage } from '../../coverage/controls/edge-to-edge-page';
import { HelpButton } from '../../coverage/help/help-button';
import { ProductInfoProvider } from '../product/product-info';
import { singleStepRoute } from '../flow/steps';

/** The page around the purchase on one screen. */
export function SingleStepLayout() {
  const { t } = useTranslation('rentersInsurance');
  const path = usePathname();
  const isFeedback = path === singleStepRoute('feedback');
  // A page that opens above doesn't change the header.
  const isBuying =
    path.startsWith(singleStepRoute('')) && path !== singleStepRoute('start') && !isFeedback;
  return (
    <EdgeToEdgePage
      hideKeyboardToolbar
      saysOutdatedItself
      header={{
        title: t(isFeedback ? 'feedback.header' : 'steps.header.headline'),
        dismissType: isFeedback ? 'backIcon' : 'icon',
        forceDismissRoute: isFeedback ? singleStepRoute('confirmation') : '/onboarding',
        HeaderRight: isBuying && <HelpButton />,
      }}
      testID={isFeedback ? 'ri-single-step-feedback-page' : 'ri-buy-flow-single-step-page'}
    >
      {/* Inside the page, whose close button still works when this fails. */}
      <ErrorPageBoundary isFocused={useIsFocused()}>
        <ProductInfoProvider saysRefusal>
          <ScreenStack screenOptions={{ headerShown: false }} />
        </ProductInfoProvider>
      </ErrorPageBoundary>
    </EdgeToEdgePage>
  );
}
