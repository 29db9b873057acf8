import { CombinedError, type Exchange, type OperationResult } from '@urql/core';
import { map, pipe } from 'wonka';
import { introspectionSchema } from './schema/generated/introspection';

const { types } = introspectionSchema.data.__schema;

type Shape = { kind: string; ofType?: Shape };

/** The kind of what a field always holds, such as "LIST". One that may be null promises nothing. */
function findPromise(type: string, field: string) {
  const { fields } = types.find(({ name }) => name === type) ?? {};
  const shape: Shape | undefined = fields?.find(({ name }) => name === field)?.type;
  return shape?.kind === 'NON_NULL' ? shape.ofType?.kind : undefined;
}

/** Empty, these would say that a move-in is done, and that a resident has no home. */
const neverEmpty = ['onboardingFlowSteps', 'units'];

/**
 * The cache throws on a type that it doesn't know, and problems may come with any answer. Lists hold null for a
 * record that can't be read: pages show the others. A promised list that is null is an empty one, unless an error
 * came with it: then nobody knows, and this gives false.
 */
function fit(part: unknown, hasError: boolean): boolean {
  if (typeof part !== 'object' || part === null) return true;
  const { __typename: type } = part as { __typename?: string };
  if (type?.endsWith('Problem') && types.every(({ name }) => name !== type)) {
    Object.assign(part, { message: '', ...part, __typename: 'UnknownProblem' });
  }
  if (Array.isArray(part) && part.includes(null)) {
    part.splice(0, part.length, ...part.filter((item) => item !== null));
  }
  const fields = part as Record<string, unknown>;
  return Object.keys(fields).every((field) => {
    // Within a list, a single row that lacks something doesn't take the others along.
    if (fields[field] !== null) return fit(fields[field], hasError && !Array.isArray(part));
    if (!type || findPromise(type, field) !== 'LIST') return true;
    fields[field] = [];
    return !hasError && !neverEmpty.includes(field);
  });
}

function fitAnswers({ data, error }: OperationResult) {
  for (const [field, answer] of Object.entries(data ?? {})) {
    const hasError = error?.graphQLErrors.some(({ path }) => path?.[0] === field) ?? false;
    if (!fit(answer, hasError)) data[field] = null;
  }
  // The cache keeps null as an answer, unless an error is about that very field and not about a part of it.
  for (const one of error?.graphQLErrors ?? []) {
    const [field = ''] = one.path ?? [];
    if (data?.[field] === null) Object.assign(one, { path: [field] });
  }
}

/** Without this, a page would take for empty what the server hasn't said. */
function refuseNull({ operation, data, error }: OperationResult) {
  if (error || operation.kind !== 'query') return error;
  const missing = Object.keys(data ?? {}).find(
    (field) => data[field] === null && findPromise('Query', field),
  );
  if (!missing) return undefined;
  const message = 'Not fetching but no data or error';
  return new CombinedError({ graphQLErrors: [{ message, path: [missing] }] });
}

/** The server may be newer than this version of the app, or leave out what it has promised. */
export const fitToSchema: Exchange =
  ({ forward }) =>
  (operations$) =>
    pipe(
      forward(operations$),
      map((result) => {
        fitAnswers(result);
        return { ...result, error: refuseNull(result) };
      }),
    );
