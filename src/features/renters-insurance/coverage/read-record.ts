import { ProblemError } from '@/shared/api/read-answer';
import { RentersInsuranceError } from '@/shared/errors/errors';

type Answer<Data> = { data: Data | undefined; failure: Error | undefined };

export type FailureOption = {
  /** With false, a first answer that fails is left to the caller, who has its `failure`. */
  orThrow?: boolean;
};

/**
 * What an answer brought to a document that asks for one thing: null until there is something. A first
 * answer that fails goes to the error page, which says in monitoring what was asked for.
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
