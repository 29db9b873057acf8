import { useCallback } from 'react';
import { useMutation } from 'urql';
import { graphql } from '@/shared/api/graphql';
import { readAnswer } from '@/shared/api/read-answer';
import { useThrowToErrorBoundary } from '@/shared/errors/use-throw-to-error-boundary';

const CreateOneTimeUseAuthToken = graphql(`
  mutation CreateOneTimeUseAuthTokenMutation($input: CreateOneTimeUseAuthTokenInput!) {
    createOneTimeUseAuthToken(input: $input) {
      __typename
      ... on CreateOneTimeUseAuthToken {
        token
      }
      ... on Problem {
        message
      }
    }
  }
`);

/**
 * Gets a token with which a page of the API acts for the resident, once. It is a credential: hand it to
 * that page and keep it nowhere. A failure goes to the error boundary and gives undefined.
 */
export function useCreateOneTimeUseAuthToken() {
  const [, createToken] = useMutation(CreateOneTimeUseAuthToken);
  const { throwToErrorBoundary } = useThrowToErrorBoundary();

  return useCallback(
    async (useCase: string): Promise<string | undefined> => {
      const result = await createToken({ input: { useCase } });
      const field = result.data?.createOneTimeUseAuthToken;
      const order = ['payload', 'problem', 'error'] as const;
      const answer = readAnswer(result, field, 'CreateOneTimeUseAuthToken', order);
      if (answer.is === 'payload' && typeof answer.payload.token === 'string') {
        return answer.payload.token;
      }
      const name = 'useCreateOneTimeUseAuthToken GraphQL';
      if (answer.is === 'problem') {
        throwToErrorBoundary(new Error(`${name} problem: ${answer.problem.message}`));
      } else if (result.error) {
        throwToErrorBoundary(new Error(`${name} error`, { cause: result.error }));
      } else throwToErrorBoundary(new Error(`${name} unexpected error`));
      return undefined;
    },
    [createToken, throwToErrorBoundary],
  );
}
