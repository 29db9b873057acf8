import { spawn } from 'node:child_process';
import { root } from './step.ts';

spawn('expo', ['start', '--web', '--port', '8082'], {
  cwd: root,
  env: { ...process.env, HEARTHLANE_GALLERY: '1' },
  stdio: 'inherit',
}).on('exit', (code) => process.exit(code ?? 1));
