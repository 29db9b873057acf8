import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import { Page } from '@/shared/page/page';
import { ScreenStack } from '@/shared/page/screen-stack';
import { HelpButton } from '../../help/help-button';
import { useBuyFlowStore } from '../buy-flow-store';
import { BuyFlowStepName, isFinished } from '../purchase-names';
import { useWayOut } from './use-way-out';

/** The page around the wizard: its steps change below one header. */
export function StandardLayout() {
  const { t } = useTranslation('rentersInsurance');
  const stepName = useBuyFlowStore((state) => state.currentStepName);
  const isFeedback = stepName === BuyFlowStepName.Feedback;
  return (
    <Page
      isModal
      disableRouterModals={false}
      hideFeedbackFab
      hideKeyboardToolbar
      header={{
        title: t(isFeedback ? 'feedback.header' : 'steps.header.headline'),
        dismissType: 'icon',
        forceDismissRoute: useWayOut(),
        HeaderRight: !isFinished(stepName) && <HelpButton />,
      }}
      containerStyle={styles.page}
      testID={`ri-buy-flow-${stepName}-page`}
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
