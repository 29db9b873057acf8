import { useSyncExternalStore } from 'react';
import { followConnection, isOffline } from '@/shared/platform/connection';

/** Only then is the connection to blame. */
export const useIsOffline = () => useSyncExternalStore(followConnection, isOffline, isOffline);
