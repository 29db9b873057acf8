import { FeedbackScreen } from '../../feedback/feedback-screen';
import { ConfirmationScreen } from './confirmation-screen';
import { measureOne } from './measure-one';
import { PartnerScreen } from './partner-screen';

export const MeasureOneRoute = () => <PartnerScreen partner={measureOne} />;

export const MeasureOneConfirmationScreen = () => <ConfirmationScreen partnerName="measure-one" />;

export const MeasureOneFeedbackScreen = () => (
  <FeedbackScreen context="measure-one" eventName="renters_insurance_measure_one_feedback" />
);
