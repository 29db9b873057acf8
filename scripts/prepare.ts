import { runQuietly } from './step.ts';

/** Writes the types that the compiler needs and that are not kept in the repository. */
export async function writeGeneratedTypes() {
  // Without the route types, links to routes that don't exist would compile.
  const results = await Promise.all([
    runQuietly('expo', ['customize', 'tsconfig.json'], { CI: '1' }),
    runQuietly('node', ['scripts/generate-schema.ts']),
  ]);
  for (const { code, output } of results) if (code !== 0) throw new Error(output);
}
