import { existsSync, globSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { brotliCompressSync } from 'node:zlib';
import { bundleForPhone, compileForPhone } from './android-build.ts';
import { measureFirstScreen } from './bench/first-screen.ts';
import { measureStartOnPhone } from './bench/phone-start.ts';
import { writeGeneratedTypes } from './prepare.ts';
import { root, runQuietly, step } from './step.ts';

export type Measurement = {
  name: string;
  value: number;
  unit: string;
  /** The most that it may be. */
  goal?: number;
  /**
   * Times are printed and fail nothing: by the clock they differ with what else the machine does, and where
   * work is counted instead, a fix of a few lines may exceed a goal that was narrowly met.
   */
  isTime?: boolean;
};

const lastRun = path.join(root, '.cache/bench.json');

async function measureBytecode(bundle: string): Promise<Measurement[]> {
  const bytes = readFileSync(await compileForPhone(bundle));
  return [
    { name: 'Android bytecode', value: bytes.length / 1e6, unit: 'MB', goal: 8.5 },
    {
      name: 'Android bytecode, compressed',
      value: brotliCompressSync(bytes).length / 1e6,
      unit: 'MB',
      goal: 2.8,
    },
  ];
}

/** Every other script in the folder prints its measurements, one line of JSON each. */
async function runScript(file: string): Promise<Measurement[]> {
  const { code, output } = await runQuietly('node', [file]);
  if (code !== 0) throw new Error(output);
  return output
    .split('\n')
    .filter((line) => line.startsWith('{'))
    .map((line) => JSON.parse(line));
}

const fails = ({ value, goal = Infinity, isTime }: Measurement) => !isTime && value > goal;

if (import.meta.main) {
  await writeGeneratedTypes();
  const bundle = await step('Scripts for Android', () => bundleForPhone());
  const measurements = [
    ...(await step('Android bytecode', () => measureBytecode(bundle))),
    ...(await step("Start in a phone's engine", () => measureStartOnPhone(bundle))),
    ...(await step('First screen in a browser', measureFirstScreen)),
  ];
  for (const file of globSync('scripts/bench/*.ts', { cwd: root })) {
    if (/first-screen|phone-start/.test(file)) continue;
    measurements.push(...(await step(path.basename(file, '.ts'), () => runScript(file))));
  }

  const before: Measurement[] = existsSync(lastRun)
    ? JSON.parse(readFileSync(lastRun, 'utf8'))
    : [];
  console.log();
  for (const measurement of measurements) {
    const { name, value, unit, goal } = measurement;
    const last = before.find((other) => other.name === name)?.value;
    const figures = [
      `${Number(value.toFixed(2))} ${unit}`.padStart(12),
      last === undefined ? '' : `last run ${Number(last.toFixed(2))}`,
      goal === undefined ? '' : `goal ${goal}: ${value <= goal ? 'met' : 'missed'}`,
      fails(measurement) ? 'FAILS' : '',
    ];
    console.log(`${name.padEnd(66)}${figures.filter(Boolean).join('   ')}`);
  }
  mkdirSync(path.dirname(lastRun), { recursive: true });
  writeFileSync(lastRun, JSON.stringify(measurements, null, 2));
  process.exit(measurements.some(fails) ? 1 : 0);
}
