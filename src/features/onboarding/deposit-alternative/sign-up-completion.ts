import { sendMutation, type Sending } from '@/shared/outbox/sending';
import { UpdateOnboardingFlowStep } from '../move-in-tasks';

/** The task that a sign-up with the partner has done. */
type SignUp = { taskId: string };

/**
 * Tells the server that the partner stands in for the deposit. The phone keeps it until the server has
 * taken it, also when that refuses at first: whoever isn't known to have signed up is asked to do it again.
 */
export const signUpCompletion: Sending<SignUp, unknown> = {
  name: 'deposit-sign-up',
  isIdempotent: true,
  send: ({ taskId: id }, api) =>
    sendMutation(
      api,
      UpdateOnboardingFlowStep,
      { id, residencyId: api.residencyId, status: 'Complete', actionRequired: false },
      'OnboardingFlowStepType',
    ),
};
