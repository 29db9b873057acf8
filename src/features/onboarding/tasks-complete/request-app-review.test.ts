/*
 * Takes the request for a store review through three phones in turn: one without the native
 * module, one where a review isn't available, and one where the request fails. The first two must
 * stay silent, and the last must be logged without rejecting.
 */
import { Datadog } from '@/shared/monitoring/datadog';
import { requestAppReview } from './request-app-review';

/**
 * Expo's registry of native modules. The test puts a fake in here, and it is removed afterwards so
 * that it can't leak into another test.
 */
const modules = globalThis.expo.modules as Record<string, unknown>;
afterEach(() => void delete modules.ExpoStoreReview);

it('asks only where the phone can, and keeps a failure to itself', async () => {
  const logError = jest.spyOn(Datadog, 'logError').mockImplementation(() => {});
  await requestAppReview();
  // Rejects with a bare string on purpose: the log must still receive an `Error`, made from that
  // text.
  const requestReview = jest.fn().mockRejectedValue('no store account');
  modules.ExpoStoreReview = { isAvailableAsync: async () => false, requestReview };
  await requestAppReview();
  expect(requestReview).not.toHaveBeenCalled();
  expect(logError).not.toHaveBeenCalled();

  modules.ExpoStoreReview = { isAvailableAsync: async () => true, requestReview };
  await requestAppReview();
  expect(logError).toHaveBeenCalledWith(expect.any(String), { error: Error('no store account') });
});
