import { makeOperation, type Exchange, type OperationResult } from '@urql/core';
import { map, pipe, tap } from 'wonka';
import { Datadog } from '@/shared/monitoring/datadog';
import { hideInReports } from '@/shared/platform/private-texts';

/** Codes that mean a fault of the app or the API, and not something that happens to residents. */
const codesWorthAnError = [
  'INTERNAL_SERVER_ERROR',
  'BAD_USER_INPUT',
  'UNAUTHENTICATED',
  'FEATURE_NOT_ENABLED',
  'GATE_NOT_ENABLED',
  'FORBIDDEN',
  'RESIDENCY_NOT_FOUND',
  'USER_NOT_FOUND',
  'UNKNOWN_ERROR',
];

function logResult({ operation, error }: OperationResult) {
  const { kind, query, context } = operation;
  const definition = query.definitions.find((node) => node.kind === 'OperationDefinition');
  const name = definition?.name?.value;
  const message = `graphql.onResult name=${name} kind=${kind}`;
  const startTime: number | undefined = context.spanAnalytics?.startTime;
  const summary = {
    ...(startTime !== undefined && { duration: Date.now() - startTime }),
    kind,
    name,
    requestPolicy: context.requestPolicy,
  };

  if (error?.networkError) {
    Datadog.logWarn(`${message} status=network-error`, {
      error: error.networkError,
      operation: summary,
    });
    return;
  }
  const graphQLErrors = error?.graphQLErrors ?? [];
  if (graphQLErrors.length === 0) {
    Datadog.logInfo(`${message} status=ok`, { operation: summary });
  }
  for (const graphQLError of graphQLErrors) {
    const record = {
      error: new Error(graphQLError.message),
      operation: { ...summary, graphQLErrors },
    };
    Datadog.logError(`${message} status=graphql-error`, record);
    if (codesWorthAnError.includes(String(graphQLError.extensions?.code))) {
      Datadog.addError(record.error, { log: `${message} status=graphql-error`, ...record });
    }
  }
}

/** Logs every answer that came from the network, once. */
export const logExchange: Exchange =
  ({ forward }) =>
  (operations$) =>
    pipe(
      operations$,
      tap(({ kind, variables }) => {
        // An error may repeat what the resident has written, so reports leave out the texts of the variables.
        if (kind !== 'teardown') hideInReports(variables);
      }),
      map((operation) =>
        operation.kind === 'teardown'
          ? operation
          : makeOperation(operation.kind, operation, {
              ...operation.context,
              spanAnalytics: { startTime: Date.now() },
            }),
      ),
      forward,
      tap(logResult),
    );
