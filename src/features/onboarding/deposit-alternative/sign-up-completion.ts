import { sendMutation, type Api, type Sending } from '@/shared/outbox/sending';
import { UpdateOnboardingFlowStep } from '../move-in-tasks';

/** The task that a sign-up with the partner has done. */
type SignUp = { taskId: string };

/**
 * Tells the server that the partner stands in for the deposit. The phone keeps it until the server has
 * taken it, also when that refuses at first: whoever isn't known to have signed up is asked to do it again.
 */
export const signUpCompletion: Sending<SignUp, unknown> = {
  name: 'deposit-sign-up',
  isRepeatable: true,
  send: async (signUp, api) => ({ is: 'arrived', answer: await complete(signUp, api) }),
  // Sent twice, it changes nothing.
  find: complete,
};

async function complete({ taskId: id }: SignUp, { client, residencyId }: Api) {
  const outcome = await sendMutation(
    { client },
    UpdateOnboardingFlowStep,
    { id, residencyId, status: 'Complete', actionRequired: false },
    'OnboardingFlowStepType',
  );
  if (outcome.is !== 'arrived') throw outcome.error;
  return outcome.answer;
}
