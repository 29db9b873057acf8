import { readdirSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { buildASTSchema, concatAST, Kind, parse, Source, visit, type GraphQLSchema } from 'graphql';

const folder = fileURLToPath(new URL('../../src/shared/api/schema/', import.meta.url));

function parseFile(path: string) {
  try {
    return parse(new Source(readFileSync(path, 'utf8'), path));
  } catch (error) {
    // Only its text names the file and the line.
    throw new Error(String(error));
  }
}

const readFiles = () =>
  readdirSync(folder)
    .filter((name) => name.endsWith('.graphql'))
    .map((name) => parseFile(folder + name));

/** The API's schema, put together from every feature's file. */
export const readApiSchema = (): GraphQLSchema => buildASTSchema(concatAST(readFiles()));

/**
 * A real API can say more than the app knows: any problem in place of any payload, also one of a kind that is new,
 * and null for whatever has failed.
 */
export function readServerSchema(): GraphQLSchema {
  const newProblem = parse(`type BrandNewProblem implements Problem & RentersInsuranceProblem {
    message: String!
    description: String
  }`);
  const document = concatAST([...readFiles(), newProblem]);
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
