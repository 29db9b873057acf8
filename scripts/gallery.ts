import { spawn } from 'node:child_process';
import { root } from './step.ts';

spawn('expo', ['start', '--web', '--port', '8082'], {
  cwd: root,
  // The compiler's settings are the app's: the gallery must not adapt them to itself.
  env: { ...process.env, HEARTHLANE_GALLERY: '1', EXPO_NO_TYPESCRIPT_SETUP: '1' },
  stdio: 'inherit',
}).on('exit', (code) => process.exit(code ?? 1));
