import { ProblemError } from '@/shared/api/read-answer';
import { RentersInsuranceError } from '@/shared/errors/errors';

type Answer<Data> = { data: Data | undefined; failure: Error | undefined };

export type FailureOption = {
  /** With false, a first answer that fails is left to the caller, who has its `failure`. */
  orThrow?: boolean;
};

/**
 * Reads the answer to a document with one root field; null until it is there. When the first answer fails,
 * this throws to the error page, and `subject` tells monitoring what was asked for.
 */
export function readRecord<Data extends object>(
  subject: string,
  { data, failure }: Answer<Data>,
  { orThrow = true }: FailureOption = {},
): NonNullable<Data[keyof Data]> | null {
  if (failure && !orThrow) return null;
  if (failure instanceof ProblemError) {
    throw new RentersInsuranceError(`${subject} problem: ${failure.problem.__typename}`, {
      cause: failure,
    });
  }
  if (failure) throw new RentersInsuranceError(`${subject} error:`, { cause: failure });
  if (!data) return null;
  const [record] = Object.values(data);
  if (!record) throw new RentersInsuranceError(`${subject} unexpected error`);
  return record;
}
