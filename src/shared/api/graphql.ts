import { initGraphQLTada } from 'gql.tada';
import type { Money } from '@/shared/money/money';
import type { introspection } from './schema/generated/graphql-env.d.ts';

/**
 * Makes a document whose answer and variables are typed from the schema. Fragments are handed in as
 * the second argument, and their fields can be read right where they are spread.
 */
export const graphql = initGraphQLTada<{
  introspection: introspection;
  disableMasking: true;
  scalars: {
    Money: Money;
    ISO8601Date: string;
    ISO8601DateTime: string;
    JSON: unknown;
  };
}>();
