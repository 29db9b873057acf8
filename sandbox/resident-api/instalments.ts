/*
 * Shows a home's enrollment with the lender and starts one. Both work on the record kept under the
 * residency's id, and applying changes it in place, so that later queries see the result.
 */
import { randomUUID } from 'node:crypto';
import type { Instalments } from '../seed/instalments.ts';
import { lenderToken } from '../seed/instalments.ts';
import { problem, type Context } from './context.ts';

const answer = (id: string, { allowedToApply, token, enrollment }: Instalments) => ({
  __typename: 'BesteggEnrollmentQueryType',
  allowedToApply,
  token,
  besteggEnrollment: enrollment && { id: `enrollment-${id}`, ...enrollment },
});

export const instalments = {
  besteggEnrollment: ({ residencyId }: { residencyId: string }, { state }: Context) => {
    const known = state.instalments[residencyId];
    return known ? answer(residencyId, known) : problem('No lender knows this home.');
  },

  createBesteggEnrollment: (
    { input: { residencyId } }: { input: { residencyId: string } },
    { state }: Context,
  ) => {
    const known = state.instalments[residencyId];
    // Covers a home without a record as well as one that may not apply.
    if (!known?.allowedToApply) return problem('The lender takes no application for this home.');
    known.token = lenderToken(residencyId, randomUUID().slice(0, 4));
    // Applying again brings a new token but leaves an enrollment that has begun, with its status,
    // as it is.
    known.enrollment ??= { status: 'Started', showUnavailableBanner: false };
    return answer(residencyId, known);
  },
};
