import { useMemo } from 'react';
import { graphql } from '@/shared/api/graphql';
import { useHomeAnswer } from '@/shared/session/use-home-answer';
import type { FeatureFlag } from './feature-flags';

export const FeaturesQuery = graphql(`
  query FeaturesQuery($residencyId: ID!) {
    features(residencyId: $residencyId) {
      __typename
      ... on Features {
        features {
          id
          enabled
        }
      }
    }
  }
`);

const isOn = (flag: string, features: readonly { id: string; enabled: boolean }[]) =>
  features.find(({ id }) => id === flag)?.enabled ?? false;

/**
 * Which of these flags are on for the selected home; `data` is null until the server has said. Asks again
 * each time the screen gains focus. While nothing changes, `data` stays the same object.
 */
export function useFeatures<Flag extends FeatureFlag>(
  flags: readonly Flag[],
  options?: Pick<NonNullable<Parameters<typeof useHomeAnswer>[1]>, 'orThrow'>,
) {
  const { data: rawData, ...answer } = useHomeAnswer(FeaturesQuery, {
    asksOnFocus: true,
    isUrgent: false,
    ...options,
  });

  const features = rawData?.features.features;
  const asked = flags.join();
  const on = features && flags.filter((flag) => isOn(flag, features)).join();
  const data = useMemo(() => {
    if (on === undefined) return null;
    const entries = asked.split(',').map((flag) => [flag, on.split(',').includes(flag)]);
    return Object.fromEntries(entries) as Record<Flag, boolean>;
  }, [asked, on]);

  return {
    data,
    rawData,
    fetching: answer.isLoading,
    error: answer.failure,
    reexecuteQuery: answer.refresh,
  };
}
