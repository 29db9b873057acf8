import { requireOptionalNativeModule } from 'expo';
import { libraryNames } from './library-names';

type StoreReview = {
  isAvailableAsync: () => Promise<boolean>;
  requestReview: () => Promise<void>;
};

/**
 * Lets the phone's store ask for a review over the app, if it finds the moment right. A browser has no such
 * store. The package's own function would open the store's page where it can't ask, so it isn't used.
 */
export async function requestStoreReview(): Promise<void> {
  const store = requireOptionalNativeModule<StoreReview>(libraryNames['expo-store-review']);
  if (await store?.isAvailableAsync()) await store?.requestReview();
}
