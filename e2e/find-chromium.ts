import { execFileSync, spawnSync } from 'node:child_process';
import { existsSync, mkdirSync, mkdtempSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import path from 'node:path';

const answers = (file: string) =>
  spawnSync(file, ['--version'], { stdio: 'ignore', timeout: 20_000 }).status === 0;

const pathOf = (program: string) =>
  spawnSync('sh', ['-c', 'command -v "$0"', program], { encoding: 'utf8' }).stdout.trim();

const programs = [
  'chromium',
  'chromium-browser',
  'google-chrome',
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
];

/** A new installation of the packages removes this folder, so it always holds their browser. */
const unpacked = path.join(import.meta.dirname, '../node_modules/.cache/chromium');

/** Where its fonts are, wherever the project is: the package's own settings name fixed folders. */
const fontSettings = `<?xml version="1.0"?>
<fontconfig>
  <dir prefix="relative">fonts</dir>
  <cachedir prefix="xdg">fontconfig</cachedir>
</fontconfig>
`;

/** Unpacks the browser that comes with the packages. What a stopped run leaves half done is not used. */
function unpackChromium(): string {
  const file = path.join(unpacked, 'chromium');
  if (existsSync(file)) return file;
  mkdirSync(path.dirname(unpacked), { recursive: true });
  const folder = mkdtempSync(`${unpacked}-`);
  try {
    // The package unpacks into the folder for temporary files, which other users may write to.
    execFileSync(
      process.execPath,
      ['-e', 'import("@sparticuz/chromium").then((module) => module.default.executablePath())'],
      { cwd: import.meta.dirname, env: { ...process.env, TMPDIR: folder }, stdio: 'pipe' },
    );
    writeFileSync(path.join(folder, 'fonts/fonts.conf'), fontSettings);
    renameSync(folder, unpacked);
  } catch (error) {
    rmSync(folder, { recursive: true, force: true });
    // Another journey may have been quicker.
    if (!existsSync(file)) throw error;
  }
  return file;
}

/**
 * The browser for the journeys: the one that CHROMIUM_PATH names, the system's, else the one that comes
 * with the project's packages, which needs a few system libraries.
 */
export function findChromium(): string {
  if (process.env.CHROMIUM_PATH) return process.env.CHROMIUM_PATH;
  const system = programs.map(pathOf).find((file) => file && answers(file));
  if (system) return system;
  if (process.platform !== 'linux' || process.arch !== 'x64') {
    throw new Error('The journeys need a browser: install Google Chrome or Chromium.');
  }
  const file = unpackChromium();
  // A machine without a desktop may have no fonts, and words without a font can't be seen or pressed.
  process.env.FONTCONFIG_FILE ??= path.join(unpacked, 'fonts/fonts.conf');
  if (answers(file)) return file;
  const install = 'apt-get update && apt-get install -y libnss3 libexpat1';
  if (process.getuid?.() === 0) {
    console.log('  Installing libnss3 and libexpat1, which the browser needs.');
    execFileSync('sh', ['-c', install], { stdio: ['ignore', 'ignore', 'inherit'] });
    if (answers(file)) return file;
  }
  throw new Error(
    `The browser for the journeys lacks a system library. An administrator installs it with:\n\n  sudo sh -c '${install}'\n`,
  );
}
