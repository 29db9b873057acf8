import { useLocalSearchParams } from 'expo-router';
import { getRouteParam } from '@/shared/navigation/get-route-param';

export const useRequestId = () =>
  getRouteParam(useLocalSearchParams<{ id?: string | string[] }>().id);
