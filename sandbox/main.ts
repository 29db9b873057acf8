import { parseArgs } from 'node:util';
import { startSandbox } from './start-sandbox.ts';
import { residentNames } from './seed/resident-names.ts';

const { values } = parseArgs({
  options: {
    port: { type: 'string', default: '4000' },
    // For tests: whoever started the servers holds their input open for as long as they are needed.
    'end-with-input': { type: 'boolean', default: false },
  },
});

const { url } = await startSandbox({ port: Number(values.port) });
console.log(`Stand-in servers: ${url}`);
console.log(`Who can sign in: ${residentNames.join(', ')}`);

if (values['end-with-input']) process.stdin.on('end', () => process.exit()).resume();
