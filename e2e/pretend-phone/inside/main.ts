import './built-ins.ts';
import { clock, ring } from './clock.ts';
import { expo, installSettings } from './expo-modules.ts';
import { hearAnswer, hearRefusal, tellFault, tellHost } from './host.ts';
import { remember, type Memory } from './memory.ts';
import { findTurboModule, installAll, workletsProxy } from './native-modules.ts';
import { nativeFabricUIManager, readScreen, resident, tellOfPage } from './surface.ts';

/** The bundle's own register. */
declare const __r: (id: number) => unknown;

type AppRegistry = { runApplication(name: string, settings: object): void };
type DeviceEvents = { emit(name: string, event: object): void };
/** The app's modules that a phone calls, by their names. */
const callable: Record<string, () => unknown> = {};

const emit = (name: string, event: object) =>
  (callable.RCTDeviceEventEmitter!() as DeviceEvents).emit(name, event);

/** What the host asks for. */
const commands = {
  ring,
  hearAnswer,
  hearRefusal,
  install(settings: object, memory: Memory, isConnected: boolean) {
    installSettings(settings, isConnected);
    remember(memory);
  },
  open: () =>
    (callable.AppRegistry!() as AppRegistry).runApplication('main', {
      rootTag: 1,
      initialProps: {},
    }),
  openLink: (url: string) => emit('url', { url }),
  comeBack() {
    for (const app_state of ['background', 'active']) emit('appStateDidChange', { app_state });
  },
  loadAll(count: number) {
    installAll();
    // Loaded by its number first, the module behind this name would wait for itself.
    void globalThis.structuredClone;
    for (let id = 0; id < count; id++) __r(id);
    tellHost({ done: true, screen: [] });
  },
  fetch: (url: string) => void fetch(url),
  tellOfPage(type: string, event: object) {
    tellHost({ done: tellOfPage(type, event), screen: readScreen() });
  },
  try(action: keyof typeof resident, ...names: [string, string]) {
    const done = resident[action](...names);
    tellHost({ done, screen: done ? [] : readScreen() });
  },
};

export function command(name: keyof typeof commands, ...details: unknown[]) {
  try {
    (commands[name] as (...details: unknown[]) => void)(...details);
  } catch (error) {
    tellFault(error, (error as Error).stack);
  }
}

Object.assign(globalThis, clock, {
  command,
  expo,
  nativeFabricUIManager,
  __workletsModuleProxy: workletsProxy,
  __reanimatedModuleProxy: workletsProxy,
  __nativeComponentRegistry__hasComponent: () => true,
  __turboModuleProxy: findTurboModule,
  nativeModuleProxy: {},
  nativeLoggingHook() {},
  RN$Bridgeless: true,
  RN$registerCallableModule: (name: string, load: () => unknown) => (callable[name] = load),
  RN$handleException(error: Error) {
    tellFault(error, error.stack);
    return true;
  },
});
