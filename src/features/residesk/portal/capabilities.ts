/** What the app can do for the portal, by the letter that tells the portal so. */
export const Capability = {
  NativeUpload: 'a',
  PostMessage: 'b',
  NativeNavigation: 'c',
  ApplePay: 'd',
  NativeUploadV2: 'e',
  NativeUnitSelector: 'f',
  NativeChat: 'g',
} as const;
export type Capability = (typeof Capability)[keyof typeof Capability];

type CapabilityEntry = { capability: Capability; enabled: boolean; version?: number };

export const serializeCapabilities = (entries: CapabilityEntry[]): string =>
  `AppCapabilities/1 (${entries
    .map(({ capability, enabled, version }) => capability + (enabled ? version || 1 : 0))
    .join('')})`;

/** Reads them back out of a user agent; null when it names none. */
export function parseCapabilities(userAgent: string): CapabilityEntry[] | null {
  const token = /AppCapabilities\/1 \(([^)]+)\)/.exec(userAgent)?.[1];
  if (token === undefined) return null;
  const known: string[] = Object.values(Capability);
  return [...token.matchAll(/([a-z]+)(\d+)/gi)]
    .filter(([, letters]) => known.includes(letters!))
    .map(([, letter, digits]) => {
      const version = Number(digits);
      return { capability: letter as Capability, version, enabled: version !== 0 };
    });
}

/** As this app offers them. */
export const capabilities: CapabilityEntry[] = [
  { capability: Capability.PostMessage, enabled: true },
  { capability: Capability.ApplePay, enabled: false, version: 2 },
  { capability: Capability.NativeUnitSelector, enabled: true },
  { capability: Capability.NativeChat, enabled: true },
];
