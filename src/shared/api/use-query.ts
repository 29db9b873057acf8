import {
  createRequest,
  useQuery as useAnyQuery,
  type AnyVariables,
  type UseQueryArgs,
  type UseQueryResponse,
} from 'urql';

/**
 * What a screen asks the API. The library goes on showing the last answer when the variables change,
 * so after a change of home the old home's until the new one's comes. Here it is gone at once.
 */
export function useQuery<Data = unknown, Variables extends AnyVariables = AnyVariables>(
  args: UseQueryArgs<Variables, Data>,
): UseQueryResponse<Data, Variables> {
  const [result, reexecuteQuery] = useAnyQuery(args);
  const { key } = createRequest(args.query, args.variables);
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
