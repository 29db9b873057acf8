import { globSync, readFileSync } from 'node:fs';
import { transformSync } from '@babel/core';
import { parse, print } from '@0no-co/graphql.web';
import { formatDocument } from '@urql/core';
import { initGraphQLTada } from 'gql.tada';
import { graphql } from './graphql';

type Document = { definitions: unknown; documentId: string };

const read = (text: string) => parse(text, { noLocation: true }).definitions;

/** What the build makes of a text. */
const prepare = (text: string): string => {
  const plugins = [`${process.cwd()}/scripts/graphql-texts.cjs`];
  const options = { configFile: false, babelrc: false, plugins } as const;
  const code = transformSync(`graphql(\`${text}\`)`, options)?.code ?? '';
  return JSON.parse(code.slice('graphql('.length, -');'.length)) as string;
};

test('every document is read and sent as the library itself would', () => {
  const texts = globSync('src/**/*.{ts,tsx}').flatMap((file) =>
    [...readFileSync(file, 'utf8').matchAll(/\bgraphql\(\s*`([^`]*)`/g)].map(([, text]) => text!),
  );
  expect(texts.length).toBeGreaterThan(100);
  for (const text of texts) {
    const document = graphql(prepare(text)) as unknown as Document;
    expect(document.definitions).toEqual(read(text));
    expect(read(document.documentId)).toEqual(read(print(formatDocument(parse(text)))));
  }
});

test('a document brings each fragment once', () => {
  const make = (create: typeof graphql) => {
    const Inner = create(`fragment Inner on Address { city }`);
    const One = create(`fragment One on Residency { unitAddress { ...Inner } }`, [Inner]);
    const Two = create(`fragment Two on Residency { primaryAddress { ...Inner } }`, [Inner]);
    return create(`query All { residency { ...One ...Two } }`, [One, Two]).definitions;
  };
  expect(make(graphql)).toEqual(make(initGraphQLTada() as never));
});
