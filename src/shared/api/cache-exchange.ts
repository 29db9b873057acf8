import { composeExchanges, makeOperation, type Exchange } from '@urql/core';
import {
  cacheExchange,
  type KeyingConfig,
  type OptimisticMutationConfig,
  type Resolver,
  type UpdateResolver,
} from '@urql/exchange-graphcache';
import { map, pipe } from 'wonka';
import { answerEveryQuery } from './answer-every-query';
import { loadCacheEntries } from './cache-entries';
import { failWithCache } from './fail-with-cache';
import { introspectionSchema } from './schema/generated/introspection';
import { keepKnownAnswer } from './keep-known-answer';
import { repeatAnswer } from './repeat-answer';

/**
 * These may carry an `id`, but it doesn't identify them: a flag's id is its name, which every home
 * has, and triage questions repeat their keys. They are kept inside the record that holds them.
 */
const withoutIdentity = new Set([
  'Feature',
  'InboxWidgetOption',
  'IssuePrediction',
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
  'RentersInsuranceTermsAndConditions',
  'ResideskTenant',
  'TenantLedgerEntry',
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
        ({ kind, name, fields }) =>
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
 *
 * It also holds back the answers of all mutations that show their result beforehand until the last of
 * them is answered: a late read receipt would hold up a message. So only one at a time does.
 */
const keepMutationsApart: Exchange = ({ forward }) => {
  const underWay = new Set<number>();
  return (operations$) =>
    pipe(
      operations$,
      map((operation) => {
        const { kind, key, context } = operation;
        if (kind !== 'mutation') return operation;
        // No query's key is below zero.
        const ownKey = -(context._instance ?? 0);
        const requestPolicy = underWay.size > 0 ? 'network-only' : context.requestPolicy;
        underWay.add(ownKey);
        return makeOperation(
          kind,
          { ...operation, key: ownKey },
          { ...context, requestPolicy, sharedKey: key },
        );
      }),
      forward,
      map((result) => {
        const { key: ownKey, context } = result.operation;
        const { sharedKey: key } = context;
        underWay.delete(ownKey);
        return key === undefined ? result : { ...result, operation: { ...result.operation, key } };
      }),
    );
};

type ByField<Value> = { [type: string]: { [field: string]: Value } | undefined };

function addFields<Value>(all: ByField<Value>, more: ByField<Value> = {}) {
  for (const [type, fields] of Object.entries(more)) all[type] = { ...all[type], ...fields };
}

/** The normalised cache of one client, with what the features say of their records. */
export function createCacheExchange(): Exchange {
  const schema = introspectionSchema.data;
  const { types } = schema.__schema;
  const keys = readKeys(types);
  const optimistic: OptimisticMutationConfig = {};
  const resolvers: ByField<Resolver> = { Query: { residency } };
  const updates: ByField<UpdateResolver> = { Mutation: readMutations(types) };
  for (const entry of loadCacheEntries()) {
    Object.assign(keys, entry.keys);
    Object.assign(optimistic, entry.optimistic);
    addFields(resolvers, entry.resolvers as ByField<Resolver>);
    addFields(updates, { Mutation: entry.updates, ...entry.fieldUpdates });
  }
  const cache = cacheExchange({ schema, keys, optimistic, resolvers, updates });
  return composeExchanges([
    keepMutationsApart,
    answerEveryQuery(failWithCache(repeatAnswer(keepKnownAnswer(cache)))),
  ]);
}
