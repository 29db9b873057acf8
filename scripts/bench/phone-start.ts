import { readFileSync, writeFileSync } from 'node:fs';
import { SourceMap } from 'node:module';
import path from 'node:path';
import { appSettings, fetchForPhone } from '../../e2e/pretend-phone/phone.ts';
import {
  enginePath,
  readAppScripts,
  readPhoneScripts,
} from '../../e2e/pretend-phone/older-engine.ts';
import { startTestSandbox } from '../../sandbox/testing/sandbox-client.ts';
import { bundleForPhone } from '../android-build.ts';
import type { Measurement } from '../bench.ts';
import { root, runOrFail, runQuietly } from '../step.ts';

const RUNS = 15;

/** As a phone sets its engine: while the app starts, nothing is cleaned up. */
const engineSettings = [
  '-Xmicrotask-queue',
  '-gc-alloc-young=false',
  '-gc-revert-to-yg-at-tti',
  '-gc-init-heap=64M',
];

type Start = { time: number; modules: Record<string, number> };

/** Compiles an app with the phone around it, so that the engine only has to run it. */
async function compile(bundle: string, servers: { url: string }): Promise<string> {
  const answers: Record<string, unknown> = {};
  for (const [method, address] of [
    ['GET', '/.well-known/openid-configuration'],
    ['POST', '/version_check'],
  ]) {
    const url = servers.url + address;
    answers[url] = await fetchForPhone({ method: method!, url, body: null }, servers);
  }
  const memory = { 'device-storer': { 'auth-storage': JSON.stringify({ baseUrl: servers.url }) } };
  const install = ['install', appSettings, memory, true].map((detail) => JSON.stringify(detail));
  const scripts = `${bundle}.alone.js`;
  writeFileSync(
    scripts,
    `var answers = ${JSON.stringify(answers)};
    ${readPhoneScripts('start-alone.ts')}
    command(${install.join()});
    ${readAppScripts(bundle).code}`,
  );
  const bytecode = `${scripts}.hbc`;
  await runOrFail(enginePath('hermesc'), ['-emit-binary', '-O', '-w', '-out', bytecode, scripts]);
  return bytecode;
}

async function start(bytecode: string): Promise<Start> {
  const { output } = await runQuietly(enginePath('hermes'), ['-b', ...engineSettings, bytecode]);
  const result = output.trim().split('\n').at(-1)!;
  if (!result.startsWith('{')) throw new Error(output);
  return JSON.parse(result);
}

/** Which library each module of a bundle belongs to. */
function findOwners(bundle: string): Record<string, string> {
  const map = new SourceMap(JSON.parse(readFileSync(`${bundle}.map`, 'utf8')));
  const owners: Record<string, string> = {};
  let end = 0;
  for (const module of readFileSync(bundle, 'utf8').split(/^(?=__d\()/m)) {
    end += module.split('\n').length - 1;
    const id = /^\},(\d+),\[/m.exec(module)?.[1];
    // The last line is the register's, the one before it the module's own.
    const place = map.findEntry(end - 2, Infinity);
    if (!id || !('originalSource' in place)) continue;
    const library = /.*node_modules\/((?:@[^/]+\/)?[^/]+)/.exec(place.originalSource)?.[1];
    owners[id] = library ?? 'the app itself';
  }
  return owners;
}

const median = (values: number[]) => values.toSorted((a, b) => a - b)[values.length >> 1]!;

/** From the start of the scripts to the sign-in page, as an engine feels it that compiles nothing. */
export async function measureStartOnPhone(bundle: string): Promise<Measurement[]> {
  const emptyApp = path.join(root, 'scripts/bench/empty-app');
  const servers = await startTestSandbox();
  const [app, empty] = await Promise.all([
    compile(bundle, servers),
    bundleForPhone(emptyApp, '.cache/empty-app').then((other) => compile(other, servers)),
  ]);
  servers.stop();

  const ratios: number[] = [];
  const starts: Start[] = [];
  for (let run = 0; run < RUNS; run++) {
    const started = await start(app);
    starts.push(started);
    ratios.push(started.time / (await start(empty)).time);
  }
  const owners = findOwners(bundle);
  const shares: Record<string, number> = {};
  const total = starts.reduce((sum, { time }) => sum + time, 0);
  for (const { modules } of starts) {
    for (const [id, time] of Object.entries(modules)) {
      const owner = owners[id] ?? 'the app itself';
      shares[owner] = (shares[owner] ?? 0) + (100 * time) / total;
    }
  }
  return [
    { name: 'Start on a phone, against an empty router app', value: median(ratios), unit: 'times' },
    ...Object.entries(shares)
      .sort(([, one], [, other]) => other - one)
      .slice(0, 8)
      .map(([name, value]) => ({ name: `  of it loading ${name}`, value, unit: '%' })),
    {
      name: 'Modules run on a phone before sign-in',
      value: Object.keys(starts[0]!.modules).length,
      unit: '',
    },
  ];
}
