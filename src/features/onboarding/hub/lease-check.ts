import type { Client } from '@urql/core';
import { askServer } from '@/shared/api/ask-server';
import { isProblem } from '@/shared/api/read-answer';
import { GetTenantOnboardingInfo, LeaseDocumentExistsQuery } from '../move-in-tasks';

export type LeaseDocumentCheckResult =
  | { success: true; leaseDocumentUrl: string; leaseDocumentId: string }
  /** The residency has no lease yet. */
  | { success: false; reason: 'no_document' }
  /** There is one, but it isn't out for signature. */
  | { success: false; reason: 'wrong_status'; status: string }
  | { success: false; reason: 'error'; error?: string }
  | { success: false; reason: 'timeout' };

/**
 * Finds out whether there is a lease to sign now; it may be written only after the benefits are chosen. What
 * gets lost is asked again until the time is up, for the choice itself is made. Whatever the end, the tasks
 * that this has read show it.
 */
export function checkAndPollLeaseDocument(
  client: Client,
  residencyId: string,
  intervalMs = 2000,
  limitMs = 15_000,
): Promise<LeaseDocumentCheckResult> {
  return new Promise((resolve) => {
    const end = (result: LeaseDocumentCheckResult) => {
      clearInterval(polls);
      clearTimeout(limit);
      resolve(result);
    };
    let exists: boolean | undefined;
    let failure: Error | undefined;
    const look = async () => {
      try {
        const found = await findLease(client, residencyId);
        failure = undefined;
        if (found) end(found);
        else if (exists === false) end({ success: false, reason: 'no_document' });
      } catch (error) {
        failure = error as Error;
      }
    };
    const askIfThereIsOne = async () => {
      exists = await doesLeaseExist(client, residencyId).catch(() => exists);
      if (exists === false) await look();
    };
    // A poll starts even while the one before still waits: the first answer counts.
    const polls = setInterval(() => {
      if (exists === undefined) void askIfThereIsOne();
      void look();
    }, intervalMs);
    const limit = setTimeout(
      () =>
        end(
          failure
            ? { success: false, reason: 'error', error: failure.message }
            : { success: false, reason: 'timeout' },
        ),
      limitMs,
    );
    void askIfThereIsOne();
  });
}

async function doesLeaseExist(client: Client, residencyId: string): Promise<boolean> {
  const { leaseDocumentExists: answer } = await askServer(client, LeaseDocumentExistsQuery, {
    residencyId,
  });
  if (isProblem(answer)) throw new Error(answer.message);
  return answer.exists;
}

async function findLease(
  client: Client,
  residencyId: string,
): Promise<LeaseDocumentCheckResult | undefined> {
  const { onboardingFlowSteps: answer } = await askServer(client, GetTenantOnboardingInfo, {
    residencyId,
  });
  if (isProblem(answer)) throw new Error(answer.message);
  const [lease] = answer.leaseDocuments;
  if (!lease) return undefined;
  const { id, documentUrl, status } = lease;
  return status === 'WaitingForSigners'
    ? { success: true, leaseDocumentUrl: documentUrl, leaseDocumentId: id }
    : { success: false, reason: 'wrong_status', status };
}
