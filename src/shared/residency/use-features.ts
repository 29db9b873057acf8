import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useMemo } from 'react';
import { useQuery } from 'urql';
import { graphql } from '@/shared/api/graphql';
import { readAnswer } from '@/shared/api/read-answer';
import { ErrorsToHandleInBoundary, hasGraphQLError } from '@/shared/errors/combined-error';
import { useThrowToErrorBoundary } from '@/shared/errors/use-throw-to-error-boundary';
import { useResidencyId } from '@/shared/session/session-hooks';
import { readFlags, type FeatureFlag } from './feature-flags';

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

/**
 * Which of these flags are on for the selected home: `data` is null until the server has said. It is
 * asked again each time the screen gains focus.
 */
export function useFeatures<Flag extends FeatureFlag>(flags: readonly Flag[]) {
  'use no memo'; // The map must stay the same object, although callers pass a new list each time.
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
  const names = flags.join();
  const data = useMemo(
    () => features && readFlags(names.split(',') as Flag[], features),
    [names, features],
  );

  const isForErrorPage =
    !features && ErrorsToHandleInBoundary.some((code) => hasGraphQLError(error, code));
  useEffect(() => {
    if (isForErrorPage) throwToErrorBoundary(error);
  }, [isForErrorPage, error, throwToErrorBoundary]);

  return { ...result, rawData: result.data, data, reexecuteQuery };
}
