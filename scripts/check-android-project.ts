import { existsSync, globSync, readFileSync } from 'node:fs';
import path from 'node:path';
import plugins from 'expo/config-plugins';
import { iconFace } from '../design-system/src/fonts.ts';
import { typography } from '../design-system/src/theme/typography.ts';
import build from '../src/shared/configuration/build.json' with { type: 'json' };
import { libraryNames } from '../src/shared/platform/library-names.ts';
import { root, runOrFail } from './step.ts';

const { readAndroidManifestAsync, getMainActivityOrThrow } = plugins.AndroidConfig.Manifest;
const manifestOf = (folder: string) =>
  readAndroidManifestAsync(path.join(root, folder, 'src/main/AndroidManifest.xml'));

const findLinked = async (list: 'react-native-config' | 'resolve') =>
  JSON.parse(
    await runOrFail('expo-modules-autolinking', [list, '--json', '--platform', 'android']),
  );

/** The folders of the libraries whose native part is built into the app. */
export async function linkedLibraries(): Promise<string[]> {
  const [{ dependencies }, { modules }] = await Promise.all([
    findLinked('react-native-config'),
    findLinked('resolve'),
  ]);
  return [
    ...Object.values<{ root: string }>(dependencies).map((library) => library.root),
    ...modules.flatMap(({ projects }: { projects: { sourceDir: string }[] }) =>
      projects.map(({ sourceDir }) => path.dirname(sourceDir)),
    ),
  ];
}

/** Whether a library's sources for phones hold a name, as a text of its own. */
const knows = (library: string, name: string) =>
  globSync(`node_modules/${library}/android/src/main/**/*.{kt,java}`, { cwd: root }).some((file) =>
    readFileSync(path.join(root, file), 'utf8').includes(`"${name}"`),
  );

/** A library may have moved it: then it lacks what is looked for. */
const source = (file: string) =>
  existsSync(path.join(root, file)) ? readFileSync(path.join(root, file), 'utf8') : '';

/** Checks the generated project for faults that only a phone or a store would show. */
export async function checkAndroidProject() {
  const gradle = source('android/app/build.gradle');
  const code = 'android/app/src/main/java/com/hearthlane/resident';
  const app = await manifestOf('android/app');
  const browser = await manifestOf('node_modules/expo-web-browser/android');
  const libraries = await linkedLibraries();
  const modules = JSON.stringify(await findLinked('resolve'));

  const [, release = ''] =
    gradle.split(/^ {4}buildTypes \{$/m)[1]?.split(/^ {8}release \{$/m) ?? [];
  const optional = app.manifest['uses-feature']
    ?.filter(({ $ }) => $['android:required'] === 'false')
    .map(({ $ }) => $['android:name']);
  const { $: main } = getMainActivityOrThrow(app);
  const browserTask = browser.manifest.application?.[0]?.activity?.find(
    ({ $ }) => $['android:name'] === '.BrowserProxyActivity',
  )?.$['android:taskAffinity'];

  const styles = Object.values(typography).flatMap((sizes) => Object.values(sizes));
  const faces = new Set([iconFace, ...styles.map(({ fontFamily }) => fontFamily)]);
  const packed = globSync('android/app/src/main/assets/fonts/*', { cwd: root });
  const scripts = globSync('{src,design-system/src}/**/*.{ts,tsx}', { cwd: root });

  const faults = Object.entries({
    'A release is signed with the key that everybody has.':
      !/signingConfig signingConfigs\.release$/m.test(release) || /configs\.debug/i.test(release),
    'A release without a key of its own is not stopped.':
      !/'preReleaseBuild' \}.*dependsOn 'checkReleaseKey'/.test(gradle),
    'The version is not that of build.json.':
      !gradle.includes(`versionName "${build.versionNumber}"`) ||
      !gradle.includes(`versionCode ${build.buildNumber}\n`),
    'A store would hide the app from devices without a camera.':
      !optional?.includes('android.hardware.camera') ||
      !optional.includes('android.hardware.camera.autofocus'),
    'What residents type would be copied off the phone.':
      app.manifest.application?.[0]?.$['android:allowBackup'] !== 'false',
    'A text or an icon has no font.': [...faces].some(
      (face) => !packed.some((file) => path.basename(file) === `${face}.ttf`),
    ),
    'A text asks for a weight or slant that a phone would take from its own fonts.': scripts.some(
      (file) => /fontWeight:|fontStyle: 'italic'/.test(source(file)),
    ),
    'A library packs a font that the app brings itself.': libraries.some(
      (library) => globSync('fonts/*.ttf', { cwd: library }).length > 0,
    ),
    'A link back into the app would start it a second time.':
      main['android:launchMode'] !== 'singleTask',
    // A start by the icon clears what lies over the app in its own task.
    'A page would close when the resident leaves it to fetch a code.':
      !browserTask || browserTask === main['android:taskAffinity'],
    'A purchase would be sent again when its connection breaks.':
      !source(`${code}/MainApplication.kt`).includes('useOwnHttpClient()\n    loadReactNative(') ||
      !source(`${code}/HttpClient.kt`).includes('isOneShot() = true') ||
      !source(
        'node_modules/expo/android/src/main/java/expo/modules/fetch/ExpoFetchModule.kt',
      ).includes('OkHttpClientProvider.createClient('),
    'A tap on a link or notification would open the home page when the system has ended the app.':
      !/: AppActivity\(\) \{\n.*onCreate.*\n +forgetEarlierLink\(/.test(
        source(`${code}/MainActivity.kt`),
      ) ||
      !source('android/gradle.properties').includes('EX_UPDATES_ANDROID_DELAY_LOAD_APP=false') ||
      !source('node_modules/expo-updates/android/build.gradle').includes(
        '"EX_UPDATES_ANDROID_DELAY_LOAD_APP"',
      ),
    'A web page that wants a photo would get no camera.':
      !/\.packages\.apply \{\n +giveWebPagesCamera\(\)/.test(
        source(`${code}/MainApplication.kt`),
      ) ||
      !source(
        'node_modules/react-native-webview/android/src/newarch/com/reactnativecommunity/webview/RNCWebViewModule.java',
      ).includes(
        'startPhotoPickerIntent(final ValueCallback<Uri[]> callback, final String[] acceptTypes, final boolean allowMultiple, final boolean isCaptureEnabled)',
      ),
    'What web pages have kept would outlive a sign-out.':
      !modules.includes('"com.hearthlane.resident.PageTraces"') ||
      !source(
        'node_modules/react-native-webview/android/src/main/java/com/reactnativecommunity/webview/RNCWebViewModuleImpl.java',
      ).includes('storageDir = mContext.getExternalFilesDir(null)'),
    'English texts would stand on pages for a language that is written from right to left.':
      app.manifest.application?.[0]?.$['android:supportsRtl'] !== 'false',
    'A text size changed in the settings would close the open page.': !main['android:configChanges']
      ?.split('|')
      .includes('fontScale'),
    ...Object.fromEntries(
      Object.entries(libraryNames).flatMap(([library, names]) =>
        (typeof names === 'string' ? [names] : Object.values(names)).map((name) => [
          `${library} has no "${name}" any more: mend library-names.ts.`,
          !knows(library, name),
        ]),
      ),
    ),
  }).filter(([, isFault]) => isFault);
  if (faults.length) throw new Error(faults.map(([fault]) => fault).join('\n'));
}
