import { readdirSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { buildASTSchema, buildSchema, Kind, parse, visit, type GraphQLSchema } from 'graphql';

const folder = fileURLToPath(new URL('../../src/shared/api/schema/', import.meta.url));

const readSchemaText = () =>
  readdirSync(folder)
    .filter((name) => name.endsWith('.graphql'))
    .map((name) => readFileSync(folder + name, 'utf8'))
    .join('\n');

/** The API's schema, put together from every feature's file. */
export const readApiSchema = (): GraphQLSchema => buildSchema(readSchemaText());

/**
 * A real API can say more than the app knows: any problem in place of any payload, also one of a kind that is new,
 * and null for whatever has failed.
 */
export function readServerSchema(): GraphQLSchema {
  const document = parse(`${readSchemaText()}
    type BrandNewProblem implements Problem & RentersInsuranceProblem {
      message: String!
      description: String
    }`);
  const problems = document.definitions.flatMap((type) =>
    type.kind === Kind.OBJECT_TYPE_DEFINITION && type.name.value.endsWith('Problem')
      ? { kind: Kind.NAMED_TYPE, name: type.name }
      : [],
  );
  return buildASTSchema(
    visit(document, {
      UnionTypeDefinition({ types = [], ...union }) {
        const payloads = types.filter(({ name }) => !name.value.endsWith('Problem'));
        return { ...union, types: [...payloads, ...problems] };
      },
      ObjectTypeExtension: ({ name, fields = [], ...extension }) => ({
        ...extension,
        name,
        fields: fields.map((field) =>
          field.type.kind === Kind.NON_NULL_TYPE ? { ...field, type: field.type.type } : field,
        ),
      }),
    }),
  );
}
