import { askServer } from '@/shared/api/ask-server';
import { graphql } from '@/shared/api/graphql';
import { isSameText } from '@/shared/localization/same-text';
import { Datadog } from '@/shared/monitoring/datadog';
import { sendMutation, type Sending } from '@/shared/outbox/sending';
import {
  SubmitUtilityInfoMutation,
  TasksWithUtilitiesFragment,
  UtilitiesProviderCountFragment,
  UtilityInfoFormFragment,
  type UtilitySubmission,
} from '../documents';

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

/** Brings what a save changes: the utility, the count, and the move-in's task. */
const UtilitiesOnRecordQuery = graphql(
  `
    query UtilitiesOnRecord($residencyId: ID!) {
      residentUtilityProviders(residencyId: $residencyId) {
        __typename
        ... on ResidentUtilityProviders {
          ...UtilitiesProviderCountFragment
          providers {
            ...UtilityInfoFormFragment
          }
        }
      }
      onboardingFlowSteps(residencyId: $residencyId) {
        __typename
        ...TasksWithUtilitiesFragment
      }
    }
  `,
  [UtilitiesProviderCountFragment, UtilityInfoFormFragment, TasksWithUtilitiesFragment],
);

/** Saves one utility. Each save counts it as confirmed. */
export const utilitySaving: Sending<UtilityInfo, UtilitySubmission> = {
  name: 'utility',
  isRepeatable: true,

  async send({ fileName: _name, fileSize: _size, ...info }, api) {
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

  async find(info, { client, residencyId }) {
    const { residentUtilityProviders: utilities } = await askServer(
      client,
      UtilitiesOnRecordQuery,
      { residencyId },
    );
    if (utilities.__typename !== 'ResidentUtilityProviders') throw new Error('No utilities');
    const provider = utilities.providers.find(({ id }) => id === info.providerId);
    const known = provider?.residentSubmission;
    return known && isSame(info, known) ? known : undefined;
  },
};

const isSame = (info: UtilityInfo, known: UtilitySubmission) =>
  known.completed &&
  isSameText(known.accountNumber ?? '', info.accountNumber ?? '') &&
  (known.serviceStartDate ?? undefined) === info.serviceStartDate &&
  isSameText(known.attachmentFileName ?? '', info.fileName ?? '') &&
  // The name isn't enough: another photo can have the same.
  (!info.clientGeneratedUuid || known.attachmentFileSize === info.fileSize);
