import { FeedbackScreen } from '../../coverage/feedback/feedback-screen';
import { canopyConnect } from './canopy-connect';
import { ConfirmationScreen } from './confirmation-screen';
import { measureOne } from './measure-one';
import type { Partner } from './partner';
import { PartnerScreen } from './partner-screen';

const Feedback = ({ partner: { name, feedbackEventName } }: { partner: Partner }) => (
  <FeedbackScreen context={name} eventName={feedbackEventName} dismissRoute="/onboarding" />
);

export const CanopyConnectRoute = () => <PartnerScreen partner={canopyConnect} />;
export const CanopyConnectConfirmation = () => <ConfirmationScreen partnerName="canopy-connect" />;
export const CanopyConnectFeedback = () => <Feedback partner={canopyConnect} />;

export const MeasureOneRoute = () => <PartnerScreen partner={measureOne} />;
export const MeasureOneConfirmation = () => <ConfirmationScreen partnerName="measure-one" />;
export const MeasureOneFeedback = () => <Feedback partner={measureOne} />;
