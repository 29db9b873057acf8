import { useLocalSearchParams } from 'expo-router';
import { getRouteParam } from '@/shared/navigation/get-route-param';

/** The home whose details are edited. It needn't be the selected one. */
export const useResidencyParam = () =>
  getRouteParam(useLocalSearchParams<{ residencyId?: string | string[] }>().residencyId);
