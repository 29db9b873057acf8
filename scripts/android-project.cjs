// What the generated Android project has of this app's own.
const { copyFileSync, cpSync, mkdirSync, readFileSync } = require('node:fs');
const path = require('node:path');
const {
  AndroidConfig,
  withAndroidManifest,
  withAppBuildGradle,
  withDangerousMod,
  withGradleProperties,
  withMainActivity,
  withMainApplication,
} = require('expo/config-plugins');

/** The settings that name the key of a release. Their values never reach the project's files. */
const releaseKey = {
  storeFile: 'HEARTHLANE_KEY_FILE',
  storePassword: 'HEARTHLANE_KEY_FILE_PASSWORD',
  keyAlias: 'HEARTHLANE_KEY_ALIAS',
  keyPassword: 'HEARTHLANE_KEY_PASSWORD',
};

const { storeFile, ...words } = releaseKey;
const signing = `        release {
            if (System.getenv('${storeFile}')) {
                storeFile = rootDir.parentFile.toPath().resolve(System.getenv('${storeFile}')).toFile()
            }
${Object.entries(words)
  .map(([property, name]) => `            ${property} = System.getenv('${name}')`)
  .join('\n')}
        }
`;

const keyCheck = `
tasks.register('checkReleaseKey') {
    doLast {
        def missing = ${JSON.stringify(Object.values(releaseKey)).replaceAll('"', "'")}.findAll { !System.getenv(it) }
        if (missing) {
            throw new GradleException('A release is signed with your own key. Set ' + missing.join(', ') + '.')
        }
    }
}
tasks.matching { it.name == 'preReleaseBuild' }.configureEach { dependsOn 'checkReleaseKey' }
`;

/** Changes the one place that looks like this. Without it the build would go on, and be wrong. */
function replaceOnce(text, place, replacement) {
  const [before, after, ...more] = text.split(place);
  if (after === undefined || more.length) {
    throw new Error(`The project's template has changed: look for ${place} in android/app.`);
  }
  return before + replacement + after;
}

/** The project comes with a key that everybody has. Only builds for development may be signed with it. */
const signReleases = (config) =>
  withAppBuildGradle(config, (project) => {
    const file = project.modResults;
    // A project that is brought up to date has it already.
    if (file.contents.includes('checkReleaseKey')) return project;
    file.contents = replaceOnce(
      file.contents,
      /^ {4}signingConfigs \{\n/m,
      `    signingConfigs {\n${signing}`,
    );
    file.contents = replaceOnce(
      file.contents,
      /(?<=^ {8}release \{\n(?: +\/\/.*\n)*) +signingConfig signingConfigs\.debug\n/m,
      '            signingConfig signingConfigs.release\n',
    );
    file.contents += keyCheck;
    return project;
  });

/** Residents can send pictures that they have: a store must not hide the app from tablets without a camera. */
const workWithoutCamera = (config) =>
  withAndroidManifest(config, (project) => {
    const { manifest } = project.modResults;
    const cameras = ['android.hardware.camera', 'android.hardware.camera.autofocus'];
    const others = (manifest['uses-feature'] ?? []).filter(
      ({ $ }) => !cameras.includes($['android:name']),
    );
    manifest['uses-feature'] = [
      ...others,
      ...cameras.map((name) => ({ $: { 'android:name': name, 'android:required': 'false' } })),
    ];
    return project;
  });

const fontList = path.join(__dirname, '../design-system/src/fonts.web.ts');

/** The system finds a font by its file's name when a text needs it. Loaded by the app, all would delay its start. */
const packFonts = (config) =>
  withDangerousMod(config, [
    'android',
    (project) => {
      const folder = path.join(project.modRequest.platformProjectRoot, 'app/src/main/assets/fonts');
      mkdirSync(folder, { recursive: true });
      const fonts = readFileSync(fontList, 'utf8').matchAll(/(\w+): require\('(.+\.ttf)'\)/g);
      for (const [, name, file] of fonts) {
        copyFileSync(require.resolve(file), path.join(folder, `${name}.ttf`));
      }
      return project;
    },
  ]);

const ownCode = path.join(__dirname, 'kotlin');

/** The classes in `scripts/kotlin`, and the places where the project's own take them up. */
const addOwnCode = (config) => {
  config = withDangerousMod(config, [
    'android',
    (project) => {
      const { projectRoot } = project.modRequest;
      const main = AndroidConfig.Paths.getProjectFilePath(projectRoot, 'MainActivity');
      cpSync(ownCode, path.dirname(main), { recursive: true });
      return project;
    },
  ]);
  config = withMainApplication(config, (project) => {
    const file = project.modResults;
    if (file.contents.includes('useOwnHttpClient')) return project;
    const start = '    loadReactNative(this)\n';
    file.contents = replaceOnce(file.contents, start, `    useOwnHttpClient()\n${start}`);
    const packages = '        PackageList(this).packages.apply {\n';
    file.contents = replaceOnce(
      file.contents,
      packages,
      `${packages}          giveWebPagesCamera()\n`,
    );
    return project;
  });
  config = withMainActivity(config, (project) => {
    const file = project.modResults;
    if (file.contents.includes('AppActivity')) return project;
    file.contents = replaceOnce(file.contents, ' : ReactActivity() {', ' : AppActivity() {');
    const start = '  override fun onCreate(savedInstanceState: Bundle?) {\n';
    file.contents = replaceOnce(
      file.contents,
      start,
      `${start}    forgetEarlierLink(savedInstanceState)\n`,
    );
    return project;
  });
  return withGradleProperties(config, (project) => {
    // Otherwise libraries don't hear of a notification whose tap starts the app: it comes before they listen.
    const key = 'EX_UPDATES_ANDROID_DELAY_LOAD_APP';
    project.modResults = project.modResults.filter((property) => property.key !== key);
    project.modResults.push({ type: 'property', key, value: 'false' });
    return project;
  });
};

/** The app draws itself anew in another size of text. The system would end the page that is open for that. */
const followTextSize = (config) =>
  withAndroidManifest(config, (project) => {
    const { $: main } = AndroidConfig.Manifest.getMainActivityOrThrow(project.modResults);
    const changes = new Set(main['android:configChanges'].split('|')).add('fontScale');
    main['android:configChanges'] = [...changes].join('|');
    return project;
  });

module.exports = {
  addOwnCode,
  followTextSize,
  packFonts,
  releaseKey,
  signReleases,
  workWithoutCamera,
};
