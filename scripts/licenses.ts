// Writes the page of licenses that the app shows. Run it when the app's dependencies or the theme's colours have changed.
import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { darkColors, lightColors } from '../design-system/src/theme/colors.ts';
import { bundleForPhone } from './android-build.ts';
import { linkedLibraries } from './check-android-project.ts';
import { writeGeneratedTypes } from './prepare.ts';
import { root, step } from './step.ts';

type Manifest = {
  name: string;
  license?: string;
  author?: string | { name: string };
};
const manifest = (folder: string): Manifest =>
  JSON.parse(readFileSync(path.join(folder, 'package.json'), 'utf8'));

/** The package that a file belongs to, as a folder. */
const packageOf = (file: string) => /^.*node_modules\/(?:@[^/]+\/)?[^/]+/.exec(file)?.[0];

/** The packages in the phone's scripts, those with a native part, and the fonts. */
async function shippedPackages() {
  const map = JSON.parse(readFileSync(`${await bundleForPhone()}.map`, 'utf8'));
  const sources = map.sections.flatMap((section: { map: { sources: string[] } }) =>
    section.map.sources.map((source) => path.join(root, source)),
  );
  const fontList = readFileSync(path.join(root, 'design-system/src/fonts.web.ts'), 'utf8');
  const fonts = [...fontList.matchAll(/require\('(.+\.ttf)'\)/g)].map(([, font]) =>
    path.join(root, 'node_modules', font!),
  );
  const folders = [...sources, ...(await linkedLibraries()), ...fonts].map(packageOf);
  return new Set(folders.filter((folder) => folder !== undefined));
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

await writeGeneratedTypes();
const packages = await step('Scripts for Android', shippedPackages);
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
body { margin: 0 auto; max-width: 42rem; padding: 16px 16px 88px; background: var(--page); color: var(--text); font: 1rem/1.5 system-ui, sans-serif; overflow-wrap: anywhere; }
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
${collectLicenses(packages).map(drawLicense).join('\n')}
</body>
</html>
`;

const file = path.join(root, 'public/licenses/licenses.html');
mkdirSync(path.dirname(file), { recursive: true });
writeFileSync(file, page);
console.log(`${file}: ${Math.round(page.length / 1000)} kB`);
