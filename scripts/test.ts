import { spawn } from 'node:child_process';
import { mkdirSync, readFileSync, rmSync } from 'node:fs';
import path from 'node:path';
import { serveSandboxes } from '../sandbox/testing/serve-sandboxes.ts';
import { findJourneys, prepareJourneys, runJourneys } from './journeys.ts';
import { writeGeneratedTypes } from './prepare.ts';
import { root, runQuietly, step } from './step.ts';

// Every test that this run starts asks here for stand-in servers of its own.
process.env.HEARTHLANE_SANDBOXES = (await serveSandboxes()).url;

const count = { passed: 0, failed: 0 };
const add = (passed: number, failed: number) => {
  count.passed += passed;
  count.failed += failed;
};

const show = (command: string, args: string[]) =>
  new Promise<number>((resolve, reject) => {
    const child = spawn(command, args, { cwd: root, stdio: ['ignore', 'inherit', 'inherit'] });
    child.on('error', reject).on('close', (code) => resolve(code ?? 1));
  });

async function check(title: string, command: string, args: string[]) {
  const { code, output } = await step(title, () => runQuietly(command, args));
  if (code !== 0) console.log(output);
  add(code === 0 ? 1 : 0, code === 0 ? 0 : 1);
}

async function runUnitTests(files: string[] = []) {
  const report = path.join(root, '.cache/unit-tests.json');
  rmSync(report, { force: true });
  // With more, each would only read and translate the same modules again.
  const options = ['--json', `--outputFile=${report}`, '--silent', '--maxWorkers=4'];
  const code = await show('jest', [...options, ...files]);
  const result = JSON.parse(readFileSync(report, 'utf8'));
  add(result.numPassedTests, result.numFailedTests + result.numRuntimeErrorTestSuites);
  if (code !== 0 && result.numFailedTests + result.numRuntimeErrorTestSuites === 0) add(0, 1);
}

async function walkJourneys(files: string[]) {
  const { passed, failed } = await runJourneys(files);
  add(passed, failed);
}

/** Says whether it could be done. */
async function orCountAsFailed(title: string, run: () => Promise<void>) {
  try {
    await step(title, run);
    return true;
  } catch (error) {
    console.error(error instanceof Error ? error.message : error);
    add(0, 1);
    return false;
  }
}

mkdirSync(path.join(root, '.cache'), { recursive: true });
const wanted = process.argv.slice(2).map((file) => path.relative(root, file));
if (wanted.length > 0) await runOnly(wanted);
else await runAll();

console.log(`\n${count.passed} passed, ${count.failed} failed`);
// A mistyped path finds no test.
process.exit(count.passed > 0 && count.failed === 0 ? 0 : 1);

/** Single tests, by their paths: units, journeys, or both. */
async function runOnly(files: string[]) {
  const journeys = files.filter((file) => file.endsWith('.journey.ts'));
  const units = files.filter((file) => !journeys.includes(file));
  await orCountAsFailed('Types of routes and API', writeGeneratedTypes);
  if (units.length > 0) await orCountAsFailed('Unit tests', () => runUnitTests(units));
  if (journeys.length === 0) return;
  const isBuilt = await orCountAsFailed('Building for the browser', prepareJourneys);
  if (isBuilt) await orCountAsFailed('Journeys', () => walkJourneys(journeys));
}

async function runAll() {
  await orCountAsFailed('Types of routes and API', writeGeneratedTypes);
  const checkCode = async () => {
    await check('Types', 'tsc', ['--noEmit']);
    await check('Lint', 'oxlint', ['--deny-warnings']);
    const forgotten = ['-A', 'all', '-D', 'typescript/no-floating-promises'];
    await check('Promises', 'oxlint', ['--type-aware', ...forgotten, 'src', 'design-system']);
    await check('API documents', 'node', ['scripts/validate-documents.ts']);
    await check('Format', 'prettier', ['--check', '.']);
  };
  const [isBuilt] = await Promise.all([
    orCountAsFailed('Building for the browser', prepareJourneys),
    orCountAsFailed('Unit tests', () => runUnitTests()),
    checkCode(),
  ]);
  if (isBuilt) await orCountAsFailed('Journeys in a browser', () => walkJourneys(findJourneys()));
}
