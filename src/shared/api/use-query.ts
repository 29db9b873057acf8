import {
  createRequest,
  useClient,
  useQuery as useAnyQuery,
  type AnyVariables,
  type UseQueryArgs,
  type UseQueryResponse,
} from 'urql';
import { useEffect, useMemo } from 'react';

/** A page that was drawn and never shown gives its question up after this. */
const LONGEST_HOLD_MS = 5_000;

/**
 * What a screen asks the API. The library goes on showing the last answer when the variables change,
 * so after a change of home the old home's until the new one's comes. Here it is gone at once.
 */
export function useQuery<Data = unknown, Variables extends AnyVariables = AnyVariables>(
  args: UseQueryArgs<Variables, Data>,
): UseQueryResponse<Data, Variables> {
  const { key } = createRequest(args.query, args.variables);
  const release = useHold(args, key);
  const [result, reexecuteQuery] = useAnyQuery(args);
  // By now the library follows the answer by itself.
  useEffect(release, [release]);

  const isOfOthers = result.operation !== undefined && result.operation.key !== key;
  return [
    isOfOthers
      ? {
          ...result,
          // A screen behind another one asks only once it shows: until then nothing is on its way.
          fetching: !args.pause,
          data: undefined,
          error: undefined,
          extensions: undefined,
          operation: undefined,
        }
      : result,
    reexecuteQuery,
  ];
}

/**
 * While it draws, the library looks for the answer and lets go of it at once, to ask again when the page is
 * there: all is read twice, and drawn twice. The question that is held meanwhile stays the same one.
 */
function useHold<Data, Variables extends AnyVariables>(
  {
    query,
    variables,
    pause,
    requestPolicy = 'cache-first',
    context,
  }: UseQueryArgs<Variables, Data>,
  key: number,
): () => void {
  const client = useClient();
  return useMemo(() => {
    if (pause || requestPolicy !== 'cache-first') return () => {};
    const request = createRequest(query, variables as Variables);
    const { unsubscribe } = client
      .executeQuery<Data, Variables>(request, { requestPolicy, ...context })
      .subscribe(() => {});
    const timer = setTimeout(unsubscribe, LONGEST_HOLD_MS);
    return () => {
      clearTimeout(timer);
      unsubscribe();
    };
    // The key stands for the document and its variables.
    // oxlint-disable-next-line react-hooks/exhaustive-deps
  }, [client, key, pause, requestPolicy]);
}
