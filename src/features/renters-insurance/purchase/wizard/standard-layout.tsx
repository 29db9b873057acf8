import { useTranslation } from 'react-i18next';
import { ScreenStack } from '@/shared/page/screen-stack';
import { EdgeToEdgePage } from '../../coverage/controls/edge-to-edge-page';
import { HelpButton } from '../../coverage/help/help-button';
import { useOpenStep } from '../flow/steps';
import { BuyFlowStepName, isFinished } from '../purchase-names';
import { useExitRoute } from './use-exit-route';

/** The page around the wizard: its steps change below one header. */
export function StandardLayout() {
  const { t } = useTranslation('rentersInsurance');
  const stepName = useOpenStep();
  const isFeedback = stepName === BuyFlowStepName.Feedback;
  return (
    <EdgeToEdgePage
      disableRouterModals={false}
      hideKeyboardToolbar
      saysOutdatedItself
      header={{
        title: t(isFeedback ? 'feedback.header' : 'steps.header.headline'),
        dismissType: 'icon',
        forceDismissRoute: useExitRoute(),
        HeaderRight: !isFinished(stepName) && <HelpButton />,
      }}
      testID={`ri-buy-flow-${stepName}-page`}
    >
      <ScreenStack screenOptions={{ headerShown: false }} />
    </EdgeToEdgePage>
  );
}
