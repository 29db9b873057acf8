import { useFocusEffect } from '@/shared/navigation/use-focus-effect';
import { useCallback, useEffect, useMemo } from 'react';
import { graphql } from '@/shared/api/graphql';
import { readAnswer } from '@/shared/api/read-answer';
import { useQuery } from '@/shared/api/use-query';
import { ErrorsToHandleInBoundary, hasGraphQLError } from '@/shared/errors/combined-error';
import { useThrowToErrorBoundary } from '@/shared/errors/use-throw-to-error-boundary';
import { useResidencyId } from '@/shared/session/session-hooks';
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
 * Which of these flags are on for the selected home: `data` is null until the server has said. It is
 * asked again each time the screen gains focus. While nothing changes, `data` stays the same object.
 */
export function useFeatures<Flag extends FeatureFlag>(flags: readonly Flag[]) {
  const [result, reexecuteQuery] = useQuery({
    query: FeaturesQuery,
    variables: { residencyId: useResidencyId() },
  });
  const { throwToErrorBoundary } = useThrowToErrorBoundary();

  useFocusEffect(
    useCallback(() => reexecuteQuery({ requestPolicy: 'network-only' }), [reexecuteQuery]),
  );

  const { error } = result;
  const answer = readAnswer(result, result.data?.features, 'Features', ['payload', 'error']);
  const features = answer.is === 'payload' ? answer.payload.features : null;
  const asked = flags.join();
  const on = features && flags.filter((flag) => isOn(flag, features)).join();
  const data = useMemo(() => {
    if (on === null) return null;
    const entries = asked.split(',').map((flag) => [flag, on.split(',').includes(flag)]);
    return Object.fromEntries(entries) as Record<Flag, boolean>;
  }, [asked, on]);

  const isForErrorPage =
    !features && ErrorsToHandleInBoundary.some((code) => hasGraphQLError(error, code));
  useEffect(() => {
    if (isForErrorPage) throwToErrorBoundary(error);
  }, [isForErrorPage, error, throwToErrorBoundary]);

  return { ...result, rawData: result.data, data, reexecuteQuery };
}
