import { Datadog } from '@/shared/monitoring/datadog';

/** The category that the server gives a unit. It decides which of the three shells opens. */
export const UnitType = {
  Onboarding: 'Onboarding',
  Residesk: 'Residesk',
  Hearthlane: 'Hearthlane',
} as const;
export type UnitType = (typeof UnitType)[keyof typeof UnitType];

export type Address = {
  address1: string;
  address2: string | null;
  city: string;
  state: string;
  postalCode: string;
  country: string;
};

export type UnitStatus = 'Current' | 'Future' | 'Past';

export type Unit = {
  category: UnitType;
  uuid: string;
  residencyId?: string;
  status: UnitStatus;
  address: Address;
  /** The unit's portal site. */
  vhostUrl: string;
};

/** Asks for a unit of a category; for `Residesk` also for the portal site that a link names. */
export type UnitRequest = { type: UnitType; initialURL?: string };

export const isOnboardingRoute = (path: string): boolean =>
  ['/onboarding', '/renters-insurance', '/security-deposit-alternative'].some((start) =>
    path.startsWith(start),
  );

const isPortalRoute = (path: string) =>
  ['/webview', '/native', '/embedded'].some((start) => path.startsWith(start));

/** The insurance pages of residents who live in their home. */
const isLiveInInsurance = (path: string) => /^\/renters-insurance\/home(\/|$)/.test(path);

/**
 * Two screens have this address, one for moving in and one for living in. While the app starts, the router
 * takes the second, which is closed to residents who move in.
 */
export const isMistakenAtStart = (route: string, selected?: UnitType): boolean =>
  selected === UnitType.Onboarding && /^\/renters-insurance([?#]|$)/.test(route);

/**
 * What a path of the app asks for: the kind of home that is selected, if that has the screen, else the
 * kind that the screen is made for.
 */
export function unitRequestOf(route: string, selected?: UnitType): UnitRequest {
  const path = route.replace(/[?#].*$/, '');
  if (isPortalRoute(path)) {
    const initialURL = new URLSearchParams(route.slice(path.length)).get('initialURL');
    return { type: UnitType.Residesk, initialURL: initialURL ?? undefined };
  }
  const isAtHome =
    isLiveInInsurance(path) || (selected === UnitType.Hearthlane && path === '/renters-insurance');
  return {
    type: isOnboardingRoute(path) && !isAtHome ? UnitType.Onboarding : UnitType.Hearthlane,
  };
}

export const markOnboardingComplete = (units: Unit[], uuid: string, category: UnitType): Unit[] =>
  units.map((unit) => (unit.uuid === uuid ? { ...unit, category } : unit));

/** A resident who is moving in goes on with that; anybody else finds the unit that was open last. */
export function pickDefaultUnit(units: Unit[], rememberedUuid?: string | null): Unit | undefined {
  const last = units.find(({ uuid }) => uuid === rememberedUuid);
  if (rememberedUuid && !last) {
    Datadog.logWarn('Unit: Last unit is no longer accessible, picking a new default unit');
  }
  const onboarding = units.filter(({ category }) => category === UnitType.Onboarding);
  if (onboarding.length > 0) return last && onboarding.includes(last) ? last : onboarding[0];
  return last ?? firstCurrent(units);
}

const firstCurrent = (units: Unit[]) =>
  units.find(({ status }) => status === 'Current') ?? units[0];

const outcomes = {
  Onboarding: {
    skip: 'Current unit is already onboarding, skip switching unit',
    none: 'No onboarding units to switch to',
    success: 'Switching to onboarding unit',
  },
  Hearthlane: {
    skip: 'Current unit is already Hearthlane, skip switching unit',
    none: 'No Hearthlane units to switch to',
    success: 'Switching to Hearthlane unit',
  },
  Residesk: {
    skip: 'Current unit is already on the linked Residesk vhost, skip switching unit',
    none: 'No Residesk units to switch to',
    success: 'Switching to a Residesk unit on the linked vhost',
  },
};

/** The unit that a link or a notification calls for, or null when the resident has none of the kind. */
export function pickUnitForType(
  { type, initialURL }: UnitRequest,
  currentUuid: string | null | undefined,
  units: Unit[],
): Unit | null {
  const byPortal = type === UnitType.Residesk;
  const candidates = units.filter(
    (unit) =>
      unit.category === type &&
      (!byPortal || initialURL === undefined || isSameHost(unit.vhostUrl, initialURL)),
  );
  const current = candidates.find(({ uuid }) => uuid === currentUuid);
  const pick = current ?? firstCurrentFor(type, candidates) ?? null;

  const kind = type.toLowerCase();
  const context = {
    ...(byPortal && { initialURL }),
    ...(pick && !current && { unit: { uuid: pick.uuid, category: pick.category } }),
  };
  const message = (outcome: 'skip' | 'none' | 'success') =>
    `auth.pickUnitForType ${outcomes[type][outcome]}`;
  if (current) Datadog.logInfo(message('skip'), { status: `skip-already-${kind}`, ...context });
  else if (pick) Datadog.logInfo(message('success'), { status: `success-to-${kind}`, ...context });
  else Datadog.logWarn(message('none'), { status: `no-${kind}-unit`, ...context });
  return pick;
}

// Several homes may be moved into at once; their order is the server's, whatever their status.
const firstCurrentFor = (type: UnitType, candidates: Unit[]) =>
  type === UnitType.Onboarding ? candidates[0] : firstCurrent(candidates);

// A text that is no URL is on no host: a malformed link matches nothing.
function isSameHost(one: string, other: string): boolean {
  try {
    return new URL(one).hostname === new URL(other).hostname;
  } catch {
    return false;
  }
}
