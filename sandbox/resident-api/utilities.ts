/*
 * Keeps track of the utilities a resident has to set up for a new home, and of the consent and the
 * call for the concierge service. Each submission replaces the provider's last one in
 * `state.utilities`, after which `followTask` brings the onboarding task in line with the number
 * of providers still open. Consent and calls can be sent again without starting over.
 */
import { randomUUID } from 'node:crypto';
import type { MoveIn } from '../seed/onboarding.ts';
import type { ResidentState } from '../seed/residents.ts';
import type { HomeUtilities, UtilityProvider } from '../seed/utilities.ts';
import { problem, type Context } from './context.ts';

type OfResidency = { residencyId: string };

type Submission = {
  providerId: string;
  accountNumber?: string;
  serviceStartDate?: string;
  clientGeneratedUuid?: string;
  hasExistingFile?: boolean;
  completed: boolean;
};

const noMoveIn = () => problem('Nobody moves into this home.');

/**
 * A provider without a submission is open too.
 */
const isOpen = ({ submission }: UtilityProvider) => !submission?.completed;
const countOpen = ({ providers }: HomeUtilities) => Object.values(providers).filter(isOpen).length;

export const utilities = {
  residentUtilityProviders: ({ residencyId }: OfResidency, { state }: Context) => {
    const known = state.utilities[residencyId];
    if (!known) return noMoveIn();
    const providers = Object.values(known.providers);
    return {
      __typename: 'ResidentUtilityProviders',
      providers: providers.map(({ submission, ...provider }) => ({
        ...provider,
        residentSubmission: submission,
      })),
      providersCount: providers.length,
      notCompletedCount: countOpen(known),
    };
  },

  submitResidentUtilityInfo: (
    { input }: { input: OfResidency & { submission: Submission } },
    { state }: Context,
  ) => {
    const { residencyId, submission } = input;
    const known = state.utilities[residencyId];
    const provider = known?.providers[submission.providerId];
    if (!provider) return problem('This utility isn’t among those that you set up.');
    const { accountNumber, serviceStartDate, clientGeneratedUuid, hasExistingFile } = submission;
    const file = clientGeneratedUuid ? state.files[clientGeneratedUuid] : undefined;
    // A file that is named but not fully uploaded refuses the whole submission before anything is
    // stored.
    if (clientGeneratedUuid && !file?.complete) {
      return problem('Your confirmation hasn’t arrived. Please choose it again.');
    }
    // Read before the submission is replaced, so that an earlier attachment can be carried over.
    const { attachmentFileName, attachmentFileSize } = provider.submission ?? {};
    // A uuid that is left out keeps the old attachment; a blank one drops it, unless
    // `hasExistingFile` is set.
    const isTakenBack = clientGeneratedUuid === '' && !hasExistingFile;
    // The id outlives each change, while an account number or start date that is left out is gone.
    // The new file is spread after the old attachment, so it wins.
    provider.submission = {
      id: provider.submission?.id ?? `${provider.id}-submission`,
      accountNumber,
      serviceStartDate,
      ...(!isTakenBack && { attachmentFileName, attachmentFileSize }),
      ...(file && { attachmentFileName: file.fileName, attachmentFileSize: file.fileSize }),
      completed: submission.completed,
    };
    // Counted only now, as `countOpen` must see the new submission.
    followTask(state.moveIns[residencyId], countOpen(known));
    return { __typename: 'ResidentUtilitySubmission', ...provider.submission };
  },

  conciergeServiceConsent: ({ residencyId }: OfResidency, { state }: Context) => {
    const consent = state.utilities[residencyId]?.consent;
    return consent && { __typename: 'ConciergeServiceConsent', ...consent };
  },

  createConciergeServiceConsent: ({ input }: { input: OfResidency }, { state }: Context) => {
    const known = state.utilities[input.residencyId];
    if (!known) return noMoveIn();
    // A second consent keeps the id of the first.
    known.consent ??= { id: randomUUID() };
    return { __typename: 'ConciergeServiceConsent', ...known.consent };
  },

  scheduledConciergeCall: ({ residencyId }: OfResidency, { state }: Context) =>
    answerCall(state, residencyId),

  scheduleConciergeCall: (
    { input }: { input: OfResidency & { uri: string } },
    { state }: Context,
  ) => {
    const known = state.utilities[input.residencyId];
    if (!known) return noMoveIn();
    if (!URL.canParse(input.uri)) return problem('No call is booked there.');
    // Booking the same call again keeps its id and acknowledgement. Another uri makes a new call,
    // for which the old id no longer works.
    if (known.call?.uri !== input.uri) known.call = { id: randomUUID(), uri: input.uri };
    return answerCall(state, input.residencyId);
  },

  acknowledgeScheduledConciergeCall: (
    { input }: { input: OfResidency & { id: string } },
    { state }: Context,
  ) => {
    const call = state.utilities[input.residencyId]?.call;
    if (call?.id !== input.id) return problem('There is no such call.', 'NotFoundProblem');
    // The time of the first acknowledgement stays.
    call.acknowledgedAt ??= new Date().toISOString();
    return answerCall(state, input.residencyId);
  },

  createKickflipMove: ({ input }: { input: OfResidency }, { state, origin }: Context) => {
    const known = state.utilities[input.residencyId];
    if (!known) return noMoveIn();
    const schedulingUrl = `${origin}/scheduling/move?id=${input.residencyId}&language=en`;
    return { __typename: 'KickflipMoveType', status: known.move.status, schedulingUrl };
  },
};

/**
 * Defined below its callers, which works because they run only once the module has loaded. Without
 * a call the answer is undefined.
 */
const answerCall = ({ utilities: all }: ResidentState, residencyId: string) => {
  const call = all[residencyId]?.call;
  return call && { __typename: 'ScheduledConciergeCallType', ...call };
};

/** The task is done with the last utility, and open again when one is taken back. */
function followTask(moveIn: MoveIn | undefined, openCount: number) {
  const tasks = Object.values(moveIn?.tasks ?? {});
  const task = tasks.find(({ name }) => name === 'UtilitySetup');
  if (!moveIn || !task) return;
  // With one of three utilities open, the task is in progress and asks for action only if the
  // home's settings require the utilities; with none open it is complete and asks for nothing.
  task.status = openCount > 0 ? 'InProgress' : 'Complete';
  task.actionRequired = openCount > 0 && moveIn.settings.obligatedUtilitiesRequired;
}
