import { FeedbackScreen } from '../../feedback/feedback-screen';
import { canopyConnect } from './canopy-connect';
import { ConfirmationScreen } from './confirmation-screen';
import { PartnerScreen } from './partner-screen';

export const CanopyConnectRoute = () => <PartnerScreen partner={canopyConnect} />;

export const CanopyConnectConfirmationScreen = () => (
  <ConfirmationScreen partnerName="canopy-connect" />
);

export const CanopyConnectFeedbackScreen = () => (
  <FeedbackScreen context="canopy-connect" eventName="renters_insurance_canopy_connect_feedback" />
);
