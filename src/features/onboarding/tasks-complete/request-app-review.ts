import { Datadog } from '@/shared/monitoring/datadog';
import { requestStoreReview } from '@/shared/platform/store-review';

/** Nobody waits for it, and nothing is said when it fails. */
export async function requestAppReview(): Promise<void> {
  try {
    await requestStoreReview();
  } catch (thrown) {
    const error = thrown instanceof Error ? thrown : new Error(String(thrown));
    Datadog.logError('useRequestAppReview: failed to request app review', { error });
  }
}
