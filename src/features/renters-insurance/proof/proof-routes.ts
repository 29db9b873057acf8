import type { Href } from 'expo-router';

/** Where a document is uploaded. */
export const instructionsHref = '/renters-insurance/upload/standard/instructions' satisfies Href;

/** The same, with the choice of another document open. */
export const uploadAgainHref = {
  pathname: instructionsHref,
  params: { action: 'retry-upload' },
} satisfies Href;

/** What the scan of a policy's document finds. */
export const resultHref = (coveragePolicyId: string) =>
  ({
    pathname: '/renters-insurance/upload/standard/[coveragePolicyId]',
    params: { coveragePolicyId },
  }) satisfies Href;
