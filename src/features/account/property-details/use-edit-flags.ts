import { useFeatures } from '@/shared/residency/use-features';

/** What residents may change themselves: null until known. The selected home decides for all of them. */
export function useEditFlags() {
  const { data, fetching } = useFeatures([
    'edit_addresses',
    'edit_emergency_contacts',
    'edit_phone_numbers',
    'edit_vehicles',
  ]);
  return { flags: data, isLoading: fetching };
}

export type EditFlags = ReturnType<typeof useEditFlags>;
