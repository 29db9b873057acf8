/*
 * Answers questions about the resident's homes, their feature flags and the contact details of the
 * property, and takes a new onboarding status. Stored records are spread into new objects that
 * carry a `__typename`, so the records themselves stay free of it.
 */
import type { Residency } from '../seed/residency.ts';
import { finishMoveIn } from './onboarding.ts';
import { problem, type Context } from './context.ts';

/**
 * A missing address stays undefined rather than becoming an object with nothing but a type name.
 */
const address = (value?: Residency['unitAddress']) => value && { __typename: 'Address', ...value };

export const answerResidency = (residency: Residency) => ({
  __typename: 'Residency',
  ...residency,
  unitAddress: address(residency.unitAddress),
  primaryAddress: address(residency.primaryAddress),
  phoneNumber: residency.phoneNumber && { __typename: 'PhoneNumber', ...residency.phoneNumber },
  companySetting: { __typename: 'CompanySetting', ...residency.companySetting },
  property: { __typename: 'Property', ...residency.property },
});

type OfResidency = { residencyId: string };

export const residency = {
  // The flags are the resident's, not the home's: the residency's id isn't looked at.
  features: (_: OfResidency, { state }: Context) => ({
    __typename: 'Features',
    features: Object.entries(state.features).map(([id, enabled]) => ({ id, enabled })),
  }),

  residencies: (_: unknown, { state }: Context) => ({
    __typename: 'Residencies',
    residencies: Object.values(state.residencies).map(answerResidency),
  }),

  residency: ({ residencyId }: OfResidency, { state }: Context) => {
    const found = state.residencies[residencyId];
    return found
      ? answerResidency(found)
      : problem('There is no such residency.', 'NotFoundProblem');
  },

  propertyContactInfo: ({ residencyId }: OfResidency, { state, origin }: Context) => {
    // An unknown home gives an answer without details, not a problem.
    const info = state.residencies[residencyId]?.propertyContactInfo;
    return {
      __typename: 'PropertyContactInfo',
      ...info,
      logoUrl: info?.logoUrl && new URL(info.logoUrl, origin).toString(),
      address: address(info?.address),
    };
  },

  updateResidencyOnboardingStatus: (
    { input }: { input: OfResidency & { status: Residency['onboardingStatus'] } },
    { state }: Context,
  ) => {
    const found = state.residencies[input.residencyId];
    if (!found) return problem('There is no such residency.');
    found.onboardingStatus = input.status;
    // The status is set first, since `finishMoveIn` gets the same object, and the answer is built
    // last, to show whatever that call has changed.
    finishMoveIn(found, state);
    return answerResidency(found);
  },
};
