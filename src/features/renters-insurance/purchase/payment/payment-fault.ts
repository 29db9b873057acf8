import type { TFunction } from 'i18next';
import { ProblemError } from '@/shared/api/read-answer';
import { AlreadyCoveredError } from './binding';

/** The carrier didn't take the card. */
export class VerificationError extends Error {
  override name = 'VerificationError';
}

/** Why nothing was bought, in words for the resident. */
export function writeFault(
  fault: Error,
  t: TFunction<'rentersInsurance', 'steps.paymentInformation.errorMessages'>,
  referenceNumber?: number,
) {
  if (fault instanceof AlreadyCoveredError) return t('alreadyCovered');
  const { __typename: type, message } = fault instanceof ProblemError ? fault.problem : {};
  // During a storm warning nothing is sold, and calling for help wouldn't change that.
  if (type === 'MoratoriumProblem' && message) return message;
  const text = message || t(fault instanceof VerificationError ? 'verification' : 'default');
  return referenceNumber ? text + t('assistance', { referenceNumber }) : text;
}
