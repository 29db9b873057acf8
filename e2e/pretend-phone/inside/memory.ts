import { tellHost } from './host.ts';

export type Value = string | number | boolean;
export type Memory = Record<string, Record<string, Value>>;
const memory: Memory = {};

/** What the phone has kept from earlier runs of the app. */
export const remember = (kept: Memory) => void Object.assign(memory, kept);

export function openStore(name: string) {
  const store = () => (memory[name] ??= {});
  return {
    read: (key: string): Value | undefined => store()[key],
    keys: () => Object.keys(store()),
    write(key: string, value?: Value) {
      if (value === undefined) delete store()[key];
      else store()[key] = value;
      tellHost({ store: name, key, value });
    },
  };
}
