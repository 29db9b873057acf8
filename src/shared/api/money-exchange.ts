import { makeOperation, type Exchange, type OperationResult } from '@urql/core';
import type { DocumentNode, FragmentDefinitionNode, SelectionNode } from '@0no-co/graphql.web';
import { map, pipe } from 'wonka';
import { Money } from '@/shared/money/money';
import toAmounts from './schema/generated/amounts.json';

/** Where an answer holds amounts, by the names that the document gives its fields. */
type Amounts = {
  fields: Map<string, 'amount' | Amounts>;
  /** Records that the cache hands out again unchanged stay the same object for the screens too. */
  converted: WeakMap<object, object>;
};

/** By type: the fields that are amounts or lead to some, with the types that they lead to. */
const fieldsToAmounts: { [type: string]: { [field: string]: string } | undefined } = toAmounts;

const findNothing = (): Amounts => ({ fields: new Map(), converted: new WeakMap() });

function findAmounts(document: DocumentNode): Amounts {
  const fragments = new Map<string, FragmentDefinitionNode>();
  for (const definition of document.definitions) {
    if (definition.kind === 'FragmentDefinition') fragments.set(definition.name.value, definition);
  }
  const collect = (amounts: Amounts, parent: string, selections: readonly SelectionNode[] = []) => {
    for (const selection of selections) {
      if (selection.kind === 'Field') {
        const type = fieldsToAmounts[parent]?.[selection.name.value];
        if (!type) continue;
        const name = selection.alias?.value ?? selection.name.value;
        if (type === 'Money') amounts.fields.set(name, 'amount');
        const known = amounts.fields.get(name);
        if (!selection.selectionSet || known === 'amount') continue;
        const below = known ?? findNothing();
        collect(below, type, selection.selectionSet.selections);
        if (below.fields.size > 0) amounts.fields.set(name, below);
        continue;
      }
      // Members of a union may share a field's name, but then its type is the same in all of them.
      const fragment =
        selection.kind === 'InlineFragment' ? selection : fragments.get(selection.name.value);
      const type = fragment?.typeCondition?.name.value ?? parent;
      collect(amounts, type, fragment?.selectionSet.selections);
    }
    return amounts;
  };
  const operation = document.definitions.find(({ kind }) => kind === 'OperationDefinition');
  if (operation?.kind !== 'OperationDefinition') return findNothing();
  const root = operation.operation === 'mutation' ? 'Mutation' : 'Query';
  return collect(findNothing(), root, operation.selectionSet.selections);
}

function toMoney(value: unknown, amounts: 'amount' | Amounts): unknown {
  if (amounts === 'amount') {
    return Array.isArray(value)
      ? value.map((item) => toMoney(item, amounts))
      : (Money.read(value) ?? null);
  }
  if (typeof value !== 'object' || value === null) return value;
  const known = amounts.converted.get(value);
  if (known) return known;
  const converted = Array.isArray(value)
    ? value.map((item) => toMoney(item, amounts))
    : convertFields(value, amounts);
  amounts.converted.set(value, converted);
  return converted;
}

const convertFields = (record: object, { fields }: Amounts): object =>
  Object.fromEntries(
    Object.entries(record).map(([name, value]) => {
      const below = fields.get(name);
      return [name, below ? toMoney(value, below) : value];
    }),
  );

function toText(value: unknown): unknown {
  if (value instanceof Money) return value.toString();
  if (Array.isArray(value)) return value.map(toText);
  const isRecord = typeof value === 'object' && value?.constructor === Object;
  if (!isRecord) return value;
  return Object.fromEntries(Object.entries(value).map(([name, item]) => [name, toText(item)]));
}

/** Amounts are text on the wire and in the cache, and `Money` for the screens. */
export const configuredScalarExchange: Exchange = ({ forward }) => {
  const known = new WeakMap<object, Amounts>();

  const convert = (result: OperationResult): OperationResult => {
    if (!result.data) return result;
    const { query } = result.operation;
    const amounts = known.get(query) ?? findAmounts(query);
    known.set(query, amounts);
    return amounts.fields.size > 0 ? { ...result, data: toMoney(result.data, amounts) } : result;
  };

  return (operations$) =>
    pipe(
      operations$,
      map((operation) =>
        operation.variables && operation.kind !== 'teardown'
          ? makeOperation(operation.kind, {
              ...operation,
              variables: toText(operation.variables) as typeof operation.variables,
            })
          : operation,
      ),
      forward,
      map(convert),
    );
};
