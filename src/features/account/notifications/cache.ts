import type { OptimisticMutationResolver } from '@urql/exchange-graphcache';
import type { VariablesOf } from 'gql.tada';
import type { CacheEntries } from '@/shared/api/cache-entries';
import type { ChangeRentReminderSettingMutation } from './reminder-documents';

type Variables = VariablesOf<typeof ChangeRentReminderSettingMutation>;

/** The switch moves at once, and back when the server doesn't take the change. */
export const updateRentReminderSettingOptimistic: OptimisticMutationResolver<Variables> = (
  { input: { kind, value } },
  _cache,
  { variables: { cacheKey } },
) => {
  const setting = {
    __typename: 'RentReminderSetting',
    id: typeof cacheKey === 'string' ? cacheKey : '',
  };
  return kind === 'Email'
    ? { ...setting, emailEnabled: value }
    : { ...setting, pushEnabled: value };
};

export const remindersCache: CacheEntries = {
  optimistic: {
    updateRentReminderSetting: updateRentReminderSettingOptimistic as OptimisticMutationResolver,
  },
};
