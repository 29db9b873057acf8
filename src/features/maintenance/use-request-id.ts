import { useLocalSearchParams } from 'expo-router';
import { getRouteParam } from '@/shared/navigation/get-route-param';

/** Which request the screen is about. */
export const useRequestId = () =>
  getRouteParam(useLocalSearchParams<{ id?: string | string[] }>().id);
