import { Datadog } from '@/shared/monitoring/datadog';
import { sendMutation, type Sending } from '@/shared/outbox/sending';
import { areTasksWritten } from '@/shared/residency/move-in-task-writer';
import { SubmitUtilityInfoMutation, type UtilitySubmission } from '../documents';

/** What the resident has entered to confirm a utility. */
export type UtilityInfo = {
  providerId: string;
  accountNumber: string | undefined;
  serviceStartDate: string | undefined;
  /** The id under which a new file was uploaded. */
  clientGeneratedUuid: string | undefined;
  hasExistingFile: boolean;
  /** Of the file that confirms it, the new one or that on record. */
  fileName: string | undefined;
  fileSize: number | undefined;
};

/** Saves one utility. Each save counts it as confirmed. */
export const utilitySaving: Sending<UtilityInfo, UtilitySubmission> = {
  name: 'utility',
  isIdempotent: true,

  async send({ fileName: _name, fileSize: _size, ...info }, api) {
    await areTasksWritten(api.client);
    const submission = { ...info, completed: true };
    const input = { residencyId: api.residencyId, submission };
    const outcome = await sendMutation(
      api,
      SubmitUtilityInfoMutation,
      { input },
      'ResidentUtilitySubmission',
    );
    if (outcome.is !== 'arrived') {
      const { providerId } = info;
      Datadog.addError(outcome.error, { context: 'utility_form_submission', providerId });
    }
    return outcome;
  },
};
