import { useIsAwaited } from '@/shared/hooks/use-is-awaited';
import { useFeatures } from '@/shared/residency/use-features';

/**
 * What residents may change themselves; the selected home decides for all of them. While nobody can say, it is
 * null, and the details show all the same.
 */
export function useEditFlags() {
  const { data, fetching } = useFeatures([
    'edit_addresses',
    'edit_emergency_contacts',
    'edit_phone_numbers',
    'edit_vehicles',
  ]);
  return { flags: data, isLoading: useIsAwaited(fetching) };
}

export type EditFlags = ReturnType<typeof useEditFlags>;
