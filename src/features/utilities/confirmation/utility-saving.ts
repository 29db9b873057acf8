import type { VariablesOf } from 'gql.tada';
import { ProblemError } from '@/shared/api/read-answer';
import { Datadog } from '@/shared/monitoring/datadog';
import { sendMutation, type Sending } from '@/shared/outbox/sending';
import { UnexpectedAnswerError } from '@/shared/outbox/what-errors-mean';
import { areTasksWritten } from '@/shared/residency/move-in-task-writer';
import { SubmitUtilityInfoMutation, type UtilitySubmission } from '../documents';
import type { UtilityInfoValues } from './utility-info-schema';

/** What the resident has entered to confirm a utility, or what is on record of it. */
export type UtilityInfo = Omit<UtilityInfoValues, 'file'> & {
  providerId: string;
  /** Null: the resident takes back the one on record. */
  file: UtilityInfoValues['file'] | null;
};

/** The id of the file that the server has already. */
export const ON_RECORD = 'existing';

type Submission = VariablesOf<typeof SubmitUtilityInfoMutation>['input']['submission'];

/** Saves one utility. Each save counts it as confirmed. */
export const utilitySaving: Sending<UtilityInfo, UtilitySubmission> = {
  name: 'utility',
  isIdempotent: true,

  async send({ providerId, file, ...answers }, api) {
    await areTasksWritten(api.client);
    const given = Object.entries(answers).filter(([, text]) => text);
    const hasExistingFile = file?.id === ON_RECORD;
    const submission = {
      providerId,
      ...(Object.fromEntries(given) as Pick<Submission, keyof typeof answers>),
      // Only an empty id has the server delete the file that it has.
      clientGeneratedUuid: file === null ? '' : hasExistingFile ? undefined : file?.id,
      hasExistingFile,
      completed: true,
    };
    const input = { residencyId: api.residencyId, submission };
    const outcome = await sendMutation(
      api,
      SubmitUtilityInfoMutation,
      { input },
      'ResidentUtilitySubmission',
    );
    if (outcome.is !== 'arrived') report(outcome.error, providerId);
    return outcome;
  },
};

/** In words that stay the same, as monitoring counts by them. */
function report(cause: Error, providerId: string) {
  const context = { context: 'utility_form_submission', providerId };
  if (cause instanceof ProblemError) {
    const { message } = cause.problem;
    Datadog.addError(new Error('Utility submission problem'), { ...context, message });
  } else if (cause instanceof UnexpectedAnswerError) {
    Datadog.addError(new Error('Unexpected response from utility submission'), context);
  } else {
    const message = `Failed to submit utility info: ${cause.message}`;
    Datadog.addError(new Error(message, { cause }), context);
  }
}
