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
 * Finds out whether there is a lease to sign now; it may be written only after the benefits are chosen. The
 * first answer that decides it counts. Whatever the end, the tasks that this has read show it.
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
    const ask = async (question: typeof findLease) => {
      try {
        const result = await question(client, residencyId);
        if (result) end(result);
      } catch (error) {
        end({ success: false, reason: 'error', error: (error as Error).message });
      }
    };
    // A poll starts even while the one before still waits.
    const polls = setInterval(() => void ask(findLease), intervalMs);
    const limit = setTimeout(() => end({ success: false, reason: 'timeout' }), limitMs);
    void ask(findOutIfNone);
  });
}

async function findOutIfNone(
  client: Client,
  residencyId: string,
): Promise<LeaseDocumentCheckResult | undefined> {
  const { leaseDocumentExists: answer } = await askServer(client, LeaseDocumentExistsQuery, {
    residencyId,
  });
  if (isProblem(answer)) throw new Error(answer.message);
  return answer.exists ? undefined : { success: false, reason: 'no_document' };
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
