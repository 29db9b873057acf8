import type { Api, Sending } from '@/shared/outbox/sending';
import { UpdateOnboardingFlowStep } from '../move-in-tasks';

/** The task that a sign-up with the partner has done. */
type SignUp = { taskId: string };

/**
 * Tells the server that the partner stands in for the deposit. The phone keeps it until the server has
 * answered: whoever isn't known to have signed up is asked to do it again.
 */
export const signUpCompletion: Sending<SignUp, unknown> = {
  name: 'deposit-sign-up',
  isRepeatable: true,
  send: async (signUp, api) => ({ is: 'arrived', answer: await complete(signUp, api) }),
  // Sent twice, it changes nothing.
  find: complete,
};

async function complete({ taskId: id }: SignUp, { client, residencyId }: Api) {
  const changes = { id, residencyId, status: 'Complete', actionRequired: false } as const;
  const { data, error } = await client.mutation(UpdateOnboardingFlowStep, changes).toPromise();
  if (!data) throw error ?? new Error('No answer');
  return data;
}
