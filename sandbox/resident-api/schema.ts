import { readdirSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { buildSchema, type GraphQLSchema } from 'graphql';

const folder = fileURLToPath(new URL('../../src/shared/api/schema/', import.meta.url));

/** The API's schema, put together from every feature's file. */
export function readApiSchema(): GraphQLSchema {
  const files = readdirSync(folder).filter((name) => name.endsWith('.graphql'));
  return buildSchema(files.map((name) => readFileSync(folder + name, 'utf8')).join('\n'));
}
