// Writes the page of licenses that the app shows. Run it when the app's dependencies or the theme's colours have changed.
import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { darkColors, lightColors } from '../design-system/src/theme/colors.ts';
import { root } from './step.ts';

/** What other packages name as a dependency, but only use while the app is built or developed. */
const buildTools = new RegExp(
  `^(${[
    '@babel/(?!runtime$).*',
    '@expo/(?!ui$|dom-webview$|metro-runtime$).*',
    '@gql.tada/.*',
    '@0no-co/graphqlsp',
    '@jest/.*',
    '@jridgewell/.*',
    '@react-native/(babel|codegen|community|debugger|dev|gradle).*',
    '@types/.*',
    'babel-.*',
    'expo-modules-(autolinking|cli|macros)',
    'flow-(parser|estree)',
    'hermes-compiler',
    'metro(?!-runtime$).*',
    'react-(devtools-core|refresh)',
    'arg|chalk|convert-source-map|debug|find-up|ignore|loose-envify|picocolors|plist|pretty-format',
    'resolve-from|sf-symbols-typescript|tinyglobby|type-fest|ws|xml2js|yargs',
  ].join('|')})$`,
);

type Manifest = {
  name: string;
  license?: string;
  author?: string | { name: string };
  dependencies?: Record<string, string>;
};
const manifest = (folder: string): Manifest =>
  JSON.parse(readFileSync(path.join(folder, 'package.json'), 'utf8'));

/** Where the package of a folder finds another one, as the bundler looks for it. */
function find(name: string, from: string): string | undefined {
  const folder = path.join(from, 'node_modules', name);
  if (existsSync(path.join(folder, 'package.json'))) return folder;
  return from === root ? undefined : find(name, path.dirname(from));
}

function shippedPackages(folder = path.resolve(root), found = new Set<string>()) {
  for (const name of Object.keys(manifest(folder).dependencies ?? {})) {
    const dependency = find(name, folder);
    if (!dependency || found.has(dependency) || buildTools.test(name)) continue;
    found.add(dependency);
    shippedPackages(dependency, found);
  }
  return found;
}

const isNotice = (line: string) =>
  /^\W*(copyright\b.*(\(c\)|©|\d{4})|all rights reserved)/i.test(line);
const isTitle = (line = '') => /^\W*[\w ]*licen[sc]e\W*(\(\w+\)\W*)?$/i.test(line);

/** Texts of one kind differ in who grants them, so that part is kept apart. */
function readLicense(file: string) {
  const lines = readFileSync(file, 'utf8')
    .replace('Copyright [yyyy] [name of copyright owner]', '')
    .split(/\r?\n/)
    .map((line) => line.trim());
  const paragraphs = lines
    .filter((line) => !isNotice(line))
    .join('\n')
    .split(/\n{2,}/)
    .map((paragraph) => paragraph.replaceAll(/(\s|-{4,})+/g, ' ').trim())
    .filter((paragraph) => /\w/.test(paragraph));
  while (isTitle(paragraphs[0])) paragraphs.shift();
  return { notice: lines.filter(isNotice).join(' '), paragraphs };
}

/** One text, and the packages under each copyright notice that stands above it. */
type License = { kind: string; paragraphs: string[]; packages: Map<string, Set<string>> };

function collectLicenses(folders: Iterable<string>): License[] {
  const licenses = new Map<string, License>();
  const withoutText: { name: string; kind: string; notice: string }[] = [];

  for (const folder of folders) {
    const { name, license = '', author = '' } = manifest(folder);
    const texts = readdirSync(folder)
      .filter((file) => /^(licen[sc]e|notice)/i.test(file))
      .sort()
      .map((file) => readLicense(path.join(folder, file)));

    const mayChooseMit = license.includes('OR MIT');
    if (mayChooseMit || !texts.length) {
      const authorName = typeof author === 'string' ? author : author.name;
      const notice = texts[0]?.notice ?? authorName.replace(/ [<(].*/, '');
      withoutText.push({ name, kind: mayChooseMit ? 'MIT' : license, notice });
      continue;
    }
    for (const [index, { notice, paragraphs }] of texts.entries()) {
      const letters = paragraphs
        .join('')
        .toLowerCase()
        .replaceAll(/[^a-z]/g, '');
      const kind = license.split(' AND ')[index] ?? license;
      const known = licenses.get(letters) ?? { kind, paragraphs, packages: new Map() };
      licenses.set(letters, known);
      add(known, notice, name);
    }
  }
  for (const { name, kind, notice } of withoutText) {
    const known = [...licenses.values()].find((license) => license.kind === kind);
    if (!known) throw new Error(`${name} comes without the text of its license, ${kind}.`);
    add(known, notice, name);
  }
  return [...licenses.values()].sort((one, other) => other.packages.size - one.packages.size);
}

function add({ packages }: License, notice: string, name: string) {
  packages.set(notice, (packages.get(notice) ?? new Set()).add(name));
}

const escape = (text: string) =>
  text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('>', '&gt;');

type Colors = Record<keyof typeof lightColors, string>;
const colors = ({ surface, containerLowest, onSurface, onSurfaceVariant, primaryText }: Colors) =>
  `--page: ${surface}; --card: ${containerLowest}; --text: ${onSurface}; --quiet: ${onSurfaceVariant}; --link: ${primaryText};`;

/** The licenses are as their authors wrote them; what the app itself says is in the phone's language. */
const inBothLanguages = (english: string, spanish: string) =>
  `<span lang="en">${english}</span><span lang="es">${spanish}</span>`;

/** A line may end between two names, not at a hyphen inside one. */
const unbroken = (name: string) => `<span>${name}</span>`;

const drawLicense = ({ kind, paragraphs, packages }: License) => `
<section>
<h2>${escape(kind.replaceAll('-', ' '))}</h2>
<details>
<summary>${inBothLanguages('Read the license', 'Leer la licencia')}</summary>
${paragraphs.map((paragraph) => `<p>${escape(paragraph)}</p>`).join('\n')}
</details>
<ul>
${[...packages]
  .map(([notice, names]) => ({ notice, names: [...names].sort().map(unbroken).join(', ') }))
  .sort((one, other) => (one.names < other.names ? -1 : 1))
  .map(({ notice, names }) => `<li>${names}${notice && `<small>${escape(notice)}</small>`}</li>`)
  .join('\n')}
</ul>
</section>`;

const page = `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<meta name="color-scheme" content="light dark">
<title>Licenses</title>
<style>
:root { ${colors(lightColors)} }
@media (prefers-color-scheme: dark) { :root { ${colors(darkColors)} } }
body { margin: 0 auto; max-width: 42rem; padding: 16px; background: var(--page); color: var(--text); font: 1rem/1.5 system-ui, sans-serif; overflow-wrap: anywhere; }
section { margin-top: 16px; padding: 16px; border-radius: 12px; background: var(--card); }
h2 { margin: 0; font-size: 1.25rem; }
p { margin: 0 0 12px; }
summary { padding: 12px 0; color: var(--link); cursor: pointer; }
details p, small { color: var(--quiet); font-size: 0.875rem; }
ul { margin: 0; padding: 0; list-style: none; }
li { padding: 8px 0; }
li span { display: inline-block; }
small { display: block; }
:root.spanish [lang=en], :root:not(.spanish) [lang=es] { display: none; }
</style>
<script>
if (navigator.language.startsWith('es')) document.documentElement.classList.add('spanish');
</script>
</head>
<body>
<p>${inBothLanguages(
  'Hearthlane is built with the work of many people who share it freely. Thank you.',
  'Hearthlane se basa en el trabajo de muchas personas que lo comparten libremente. Gracias.',
)}</p>
${collectLicenses(shippedPackages()).map(drawLicense).join('\n')}
</body>
</html>
`;

const file = path.join(root, 'public/licenses/licenses.html');
mkdirSync(path.dirname(file), { recursive: true });
writeFileSync(file, page);
console.log(`${file}: ${Math.round(page.length / 1000)} kB`);
