import { CombinedError, type Exchange, type OperationResult } from '@urql/core';
import { map, pipe } from 'wonka';
import { introspectionSchema } from './schema/generated/introspection';

const { types } = introspectionSchema.data.__schema;

/**
 * The cache throws on a type that it doesn't know, and problems may come with any answer. Lists hold null for a
 * record that can't be read: pages show the others.
 */
function fit(part: unknown) {
  if (typeof part !== 'object' || part === null) return;
  const { __typename: type } = part as { __typename?: string };
  if (type?.endsWith('Problem') && types.every(({ name }) => name !== type)) {
    Object.assign(part, { message: '', ...part, __typename: 'UnknownProblem' });
  }
  if (Array.isArray(part) && part.includes(null)) {
    part.splice(0, part.length, ...part.filter((item) => item !== null));
  }
  Object.values(part).forEach(fit);
}

const mayBeNull = (field: string) =>
  types
    .find(({ name }) => name === 'Query')
    ?.fields.every(({ name, type }) => name !== field || type.kind !== 'NON_NULL');

/** Without this, a page would take for empty what the server hasn't said. */
function refuseNull({ operation, data, error }: OperationResult) {
  if (error || operation.kind !== 'query') return error;
  const missing = Object.keys(data ?? {}).find(
    (field) => data[field] === null && !mayBeNull(field),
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
        fit(result.data);
        return { ...result, error: refuseNull(result) };
      }),
    );
