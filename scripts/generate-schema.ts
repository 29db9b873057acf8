import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import {
  introspectSchema,
  minifyIntrospection,
  outputIntrospectionFile,
} from '@gql.tada/internal/introspection';
import type { IntrospectionQuery, IntrospectionType, IntrospectionTypeRef } from 'graphql';
import { readApiSchema } from '../sandbox/resident-api/schema.ts';

const folder = fileURLToPath(new URL('../src/shared/api/schema/generated/', import.meta.url));

/** An unchanged file keeps its date, so that nothing that watches it starts again. */
function write(name: string, text: string) {
  const path = folder + name;
  try {
    if (readFileSync(path, 'utf8') === text) return;
  } catch {
    mkdirSync(folder, { recursive: true });
  }
  writeFileSync(path, text);
}

const reference = ({ kind, ...type }: IntrospectionTypeRef): object =>
  'ofType' in type && type.ofType
    ? { kind, ofType: reference(type.ofType) }
    : { kind, name: 'name' in type ? type.name : undefined };

/** Only what the app's cache and its amounts read: this record is part of the app's bundle. */
const shipped = (type: IntrospectionType) => ({
  kind: type.kind,
  name: type.name,
  ...((type.kind === 'OBJECT' || type.kind === 'INTERFACE') && {
    fields: type.fields.map((field) => ({
      name: field.name,
      type: reference(field.type),
      args: [],
    })),
    interfaces: type.interfaces.map(reference),
  }),
  ...((type.kind === 'INTERFACE' || type.kind === 'UNION') && {
    possibleTypes: type.possibleTypes.map(reference),
  }),
});
const shippedKinds = ['OBJECT', 'INTERFACE', 'UNION'];

const introspection = introspectSchema(readApiSchema()).data as unknown as IntrospectionQuery;
const { queryType, mutationType, types } = introspection.__schema;

/** What no query and no change can lead to, the app never meets. */
function reachable(): Set<string> {
  const byName = new Map(types.map((type) => [type.name, type]));
  const found = new Set([queryType.name, mutationType?.name ?? queryType.name]);
  // A set's loop also reaches what is added while it runs.
  for (const name of found) {
    JSON.stringify(byName.get(name), (_key, value) => {
      if (byName.has(value?.name) && 'kind' in value) found.add(value.name);
      return value;
    });
  }
  return found;
}
const met = reachable();

write(
  'introspection.json',
  JSON.stringify({
    data: {
      __schema: {
        queryType: { name: queryType.name },
        mutationType: { name: mutationType?.name },
        subscriptionType: null,
        types: types
          .filter(({ kind, name }) => met.has(name) && shippedKinds.includes(kind))
          .sort((one, other) => (one.name < other.name ? -1 : 1))
          .map(shipped),
        directives: [],
      },
    },
  }),
);
write(
  'graphql-env.d.ts',
  outputIntrospectionFile(minifyIntrospection(introspection), {
    fileType: '.d.ts',
    shouldPreprocess: true,
  }),
);
