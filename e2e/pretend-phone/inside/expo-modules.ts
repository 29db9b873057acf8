import { EventEmitter } from './event-emitter.ts';
import { askHost, tellHost } from './host.ts';
import { noteMissing } from './missing-parts.ts';
import { openStore } from './memory.ts';
import { network } from './network.ts';
import { deleteTrace, isLeft } from './traces.ts';

const secrets = openStore('secrets');
const system = openStore('system');
const browsers = {
  preferredBrowserPackage: 'pretend.browser',
  servicePackages: ['pretend.browser'],
};

class FileSystemDirectory extends EventEmitter {
  constructor(readonly uri: string) {
    super();
  }
  validatePath() {}
  get exists() {
    return isLeft(this.uri);
  }
  delete() {
    deleteTrace(this.uri);
  }
}

/** Only folders are left behind here. */
class FileSystemFile extends FileSystemDirectory {
  override get exists() {
    return false;
  }
}

const members: Record<string, object> = {
  FileSystem: { FileSystemDirectory, FileSystemFile, cacheDirectory: 'file:///cache' },
  ExpoApplication: {
    applicationId: 'com.hearthlane.resident',
    nativeApplicationVersion: '1.0.0',
    nativeBuildVersion: '1',
    androidId: 'pretend-phone',
  },
  ExpoAsset: { downloadAsync: async (url: string) => url },
  ExpoCrypto: {
    getRandomValues: (bytes: Uint8Array) => bytes.set(bytes.map(() => Math.random() * 256)),
    randomUUID: () =>
      '00000000-0000-4000-8000-000000000000'.replace(/0/g, () =>
        Math.floor(Math.random() * 16).toString(16),
      ),
    digestStringAsync: (algorithm: string, text: string) =>
      askHost({ digest: { algorithm, text } }),
  },
  ExpoDevice: { deviceType: 1, isDevice: true, modelName: 'Pretend', osVersion: '16' },
  ExpoFetchModule: network,
  ExpoFontLoader: { getLoadedFonts: () => [], loadAsync: async () => {} },
  ExpoImage: {
    clearMemoryCache: async () => deleteTrace('pictures in memory'),
    clearDiskCache: async () => deleteTrace('pictures'),
  },
  ExpoLocalization: {
    getLocales: () => [{ languageTag: 'en-US', languageCode: 'en', regionCode: 'US' }],
    getCalendars: () => [{ calendar: 'gregory', timeZone: 'America/Los_Angeles' }],
  },
  ExpoNotificationChannelManager: {
    getNotificationChannelsAsync: async () => [],
    setNotificationChannelAsync: async (id: string) => ({ id }),
  },
  ExpoNotificationPresenter: {
    dismissAllNotificationsAsync: async () => deleteTrace('notifications'),
  },
  ExpoNotificationPermissionsModule: {
    requestPermissionsAsync: async () => ({ status: 'granted', granted: true }),
  },
  ExpoNotificationsEmitter: {
    getLastNotificationResponse: () => JSON.parse(String(system.read('last tap') ?? null)),
    clearLastNotificationResponse: () => system.write('last tap'),
  },
  ExpoPushTokenManager: {
    getDevicePushTokenAsync: async () => 'pretend-push-token',
    unregisterForNotificationsAsync: async () => deleteTrace('push token'),
  },
  ExpoScreenOrientation: { lockAsync: async () => {} },
  ExpoSecureStore: {
    getValueWithKeySync: (key: string) => secrets.read(key) ?? null,
    setValueWithKeySync: (value: string, key: string) => secrets.write(key, value),
    deleteValueWithKeyAsync: async (key: string) => secrets.write(key),
  },
  ExpoSplashScreen: {
    hide() {},
    internalPreventAutoHideAsync: async () => {},
    internalMaybeHideAsync: async () => {},
  },
  ExpoUpdates: { isEnabled: false, runtimeVersion: '1.0.0' },
  PageTraces: { removeAsync: async () => deleteTrace('pages') },
  ExpoWebBrowser: {
    getCustomTabsSupportingBrowsersAsync: async () => browsers,
    openBrowserAsync: async (url: string) => (tellHost({ browser: url }), { type: 'opened' }),
  },
};

const notInstalled = ['ExpoGo', 'ExpoObserve'];
const modules: Record<string, object> = {};

/** Many modules are only loaded on the way, or asked for what nothing on it depends on. */
const createModule = (name: string) =>
  noteMissing(name, Object.assign(new EventEmitter(), members[name]), (member) => {
    if (member.endsWith('Async')) return async () => {};
    return /^[A-Z]/.test(member) ? EventEmitter : undefined;
  });

export const expo = {
  EventEmitter,
  NativeModule: EventEmitter,
  SharedObject: EventEmitter,
  SharedRef: EventEmitter,
  modules: new Proxy(modules, {
    get: (_target, name: string) =>
      notInstalled.includes(name) ? undefined : (modules[name] ??= createModule(name)),
  }),
  getViewConfig: () => null,
};

/** What is known of a phone only when the app starts on it. */
export function installSettings(manifest: object, isConnected: boolean) {
  members.ExponentConstants = {
    manifest,
    executionEnvironment: 'bare',
    getWebViewUserAgentAsync: async () => 'Pretend',
  };
  members.ExpoNetwork = { getNetworkStateAsync: async () => ({ isConnected }) };
}
