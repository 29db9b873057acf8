import { spawn } from 'node:child_process';
import { root } from './step.ts';

if (!process.env.ANDROID_HOME) {
  console.error('Set ANDROID_HOME to your Android SDK, and connect a phone or start an emulator.');
  process.exit(1);
}
spawn('expo', ['run:android'], { cwd: root, stdio: 'inherit' }).on('exit', (code) =>
  process.exit(code ?? 1),
);
