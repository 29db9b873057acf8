import type { SessionSnapshot } from './auth-types';
import { UnitType } from './units';

type Selector<Value> = (snapshot: SessionSnapshot) => Value;

const isIn = (snapshot: SessionSnapshot, ...states: (string | object)[]) =>
  states.some((running) => snapshot.matches({ running }));

export const isReadyForAuthInfoSelector: Selector<boolean> = (snapshot) =>
  snapshot.matches('awaitAuthInfo');
export const isAwaitingSignInSelector: Selector<boolean> = (snapshot) =>
  isIn(snapshot, 'awaitSignIn');
/** The servers don't answer; the session asks them again by itself. */
export const isWaitingForServiceSelector: Selector<boolean> = (snapshot) =>
  isIn(snapshot, { awaitSignIn: { idle: 'waitingForService' } });
export const shouldShowSignInSelector: Selector<boolean> = (snapshot) =>
  isIn(snapshot, 'awaitSignIn', 'signIn');
export const isSigningInSelector: Selector<boolean> = (snapshot) =>
  isIn(snapshot, 'signIn', 'authCodeToTokenExchange');

/** Signed in. The units may still be on their way. */
export const isAuthenticatedSelector: Selector<boolean> = (snapshot) => isIn(snapshot, 'keycloak');
/** Signed in, the units are loaded and one is selected. */
export const isLoggedInSelector: Selector<boolean> = (snapshot) =>
  isIn(snapshot, { keycloak: { unit: 'ready' } });

export const isLoggingOutSelector: Selector<boolean> = (snapshot) => isIn(snapshot, 'logout');

/** Somebody is signed in, but their homes can't be loaded yet. */
export const isResumingSelector: Selector<boolean> = (snapshot) =>
  isWaitingForServiceSelector(snapshot) && snapshot.context.keycloakTokens !== null;

/** Nobody is signed in, and no stored session waits for its servers. */
export const isSignedOutSelector: Selector<boolean> = (snapshot) =>
  isLoggingOutSelector(snapshot) ||
  (isAwaitingSignInSelector(snapshot) && !snapshot.context.keycloakTokens);

export const isDiscoveryInvalidSelector: Selector<boolean> = ({ context }) =>
  context.discovery === null;
export const isSignInReadySelector: Selector<boolean> = ({ context }) => Boolean(context.discovery);
export const authErrorSelector = ({ context }: SessionSnapshot) => context.authError;

export const currentUnitSelector = ({ context }: SessionSnapshot) =>
  context.units.find(({ uuid }) => uuid === context.selectedUnitUuid) ?? null;
export const unitTypeSelector = (snapshot: SessionSnapshot) =>
  currentUnitSelector(snapshot)?.category;
export const isOnboardingSelector: Selector<boolean> = (snapshot) =>
  unitTypeSelector(snapshot) === UnitType.Onboarding;
export const unitsSelector = ({ context: { units, selectedUnitUuid } }: SessionSnapshot) => ({
  units,
  selectedUnitUuid,
});

/** A refresh runs, whichever part of the session asked for it. */
export const isRefreshingSelector: Selector<boolean> = (snapshot) =>
  isIn(
    snapshot,
    { keycloak: { refreshToken: 'refreshing' } },
    { keycloak: { unit: 'refreshToken' } },
  );
