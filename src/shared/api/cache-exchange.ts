import { composeExchanges, makeOperation, type Exchange } from '@urql/core';
import {
  cacheExchange,
  type KeyingConfig,
  type Resolver,
  type ResolverConfig,
  type UpdateResolver,
} from '@urql/exchange-graphcache';
import { relayPagination } from '@urql/exchange-graphcache/extras';
import { map, pipe } from 'wonka';
import { loadCacheEntries, type CacheEntries } from './cache-entries';
import { introspectionSchema } from './introspection-schema';

/**
 * These may carry an `id`, but it doesn't identify them: a flag's id is its name, which every home
 * has, and triage questions repeat their keys. They are kept inside the record that holds them.
 */
const withoutIdentity = new Set([
  'Feature',
  'InboxWidgetOption',
  'OpenCharge',
  'PaymentReviewDetails',
  'PhoneNumber',
  'RentersInsuranceBind',
  'RentersInsuranceBuyFlow',
  'RentersInsuranceCoverage',
  'RentersInsuranceCoveragePolicyFile',
  'RentersInsurancePolicy',
  'RentersInsurancePolicyholder',
  'RentersInsuranceProperty',
  'RentersInsuranceQuote',
  'RentersInsuranceRoommate',
  'ResideskTenant',
  'TriageDetail',
  'TriageDetailAdditionalDetails',
  'TriageDetailCondition',
  'TriageDetailOption',
]);

type Types = typeof introspectionSchema.data.__schema.types;

const readKeys = (types: Types): KeyingConfig =>
  Object.fromEntries(
    types
      .filter(
        ({ kind, name, fields = [] }) =>
          kind === 'OBJECT' &&
          (withoutIdentity.has(name) || fields.every((field) => field.name !== 'id')),
      )
      .map(({ name }) => [name, () => null]),
  );

/** Any answer that brought a residency also answers the queries for that one. */
const residency: Resolver = (_parent, args, cache) => {
  const answer = cache.resolve('Query', 'residency', args);
  const type = typeof answer === 'string' && cache.resolve(answer, '__typename');
  if (typeof type === 'string' && type.endsWith('Problem')) return answer;
  return cache.keyOfEntity({ __typename: 'Residency', id: String(args.residencyId) });
};

const ownResolvers: ResolverConfig = {
  Query: { residency },
  InboxConversations: { conversations: relayPagination() },
  // The newest page comes first, then older ones; what is polled later goes to the end.
  InboxMessages: { messages: relayPagination({ mergeMode: 'outwards' }) },
};

/**
 * By itself the library drops every record of a type when a mutation brings a new one. A mutation
 * with an update of its own, even an empty one, changes nothing but what it names.
 */
const readMutations = (types: Types): { [field: string]: UpdateResolver } => {
  const mutations = types.find(({ name }) => name === 'Mutation')?.fields ?? [];
  return Object.fromEntries(mutations.map(({ name }) => [name, () => {}]));
};

/**
 * The library knows an operation by its key, and equal mutations have the same one: while two are on
 * their way, only the second would ever be answered. So each goes through the cache under its own.
 */
const keepMutationsApart: Exchange =
  ({ forward }) =>
  (operations$) =>
    pipe(
      operations$,
      map((operation) => {
        const { kind, key, context } = operation;
        if (kind !== 'mutation') return operation;
        // No query's key is below zero.
        const ownKey = -(context._instance ?? 0);
        return makeOperation(kind, { ...operation, key: ownKey }, { ...context, sharedKey: key });
      }),
      forward,
      map((result) => {
        const { sharedKey: key } = result.operation.context;
        return key === undefined ? result : { ...result, operation: { ...result.operation, key } };
      }),
    );

/** The normalised cache of one client, with what the features say of their records. */
export function createCacheExchange(entries: CacheEntries[] = loadCacheEntries()): Exchange {
  const schema = introspectionSchema.data;
  const { types } = schema.__schema;
  const configuration = {
    schema,
    keys: readKeys(types),
    resolvers: { ...ownResolvers },
    optimistic: {},
    updates: { Mutation: readMutations(types) },
  };
  for (const { keys, resolvers = {}, optimistic, updates, fieldUpdates } of entries) {
    Object.assign(configuration.keys, keys);
    Object.assign(configuration.optimistic, optimistic);
    Object.assign(configuration.updates.Mutation, updates);
    Object.assign(configuration.updates, fieldUpdates);
    for (const [type, fields] of Object.entries(resolvers)) {
      configuration.resolvers[type] = { ...configuration.resolvers[type], ...fields };
    }
  }
  return composeExchanges([keepMutationsApart, cacheExchange(configuration)]);
}
