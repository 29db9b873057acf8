import type { VariablesOf } from 'gql.tada';
import { Datadog } from '@/shared/monitoring/datadog';
import { sendMutation, type Sending } from '@/shared/outbox/sending';
import { areTasksWritten } from '@/shared/residency/move-in-task-writer';
import { SubmitUtilityInfoMutation, type UtilitySubmission } from '../documents';
import type { UtilityInfoValues } from './utility-info-schema';

/** What the resident has entered to confirm a utility, or what is on record of it. */
export type UtilityInfo = UtilityInfoValues & { providerId: string };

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
      clientGeneratedUuid: hasExistingFile ? undefined : file?.id,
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
    if (outcome.is !== 'arrived') {
      Datadog.addError(outcome.error, { context: 'utility_form_submission', providerId });
    }
    return outcome;
  },
};
