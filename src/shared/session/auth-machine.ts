/*
 * Runs the session as an XState machine: it restores stored tokens, looks up the identity service,
 * signs in, renews tokens, picks a unit and signs out. After start-up, control moves between the
 * sign-in screen (awaitSignIn), the signed-in state (keycloak) and logout. The context is the
 * shared state: guards choose the path from it, and actions copy its tokens and base URL to
 * storage. Inside keycloak two regions run side by side, one that gets the units and one that
 * renews tokens on request. When a server can't be reached, the tokens stay in the context and
 * awaitSignIn waits with them; a refusal to renew leads to logout instead.
 */
import { and, assign, enqueueActions, fromPromise, not, setup, stateIn } from 'xstate';
import { createGraphQLClient } from '@/shared/api/create-client';
import { graphqlClientStore, holdClient } from '@/shared/api/graphql-client-store';
import { Constants } from '@/shared/configuration/constants';
import { joinUrl } from '@/shared/configuration/join-url';
import { AuthError } from '@/shared/errors/errors';
import { Datadog, type Context } from '@/shared/monitoring/datadog';
import { clearSecureStoreOnFirstLaunch } from '@/shared/platform/does-nothing-on-android';
import { hideInReports } from '@/shared/platform/private-texts';
import { withTimeLimit } from '@/shared/platform/time-awake';
import { getStorage, setLastHome, setSelectedUnitForUser, setStorage } from './auth-storage';
import { clearPhone, finishClearing, noteSignOut, takeOverPhone } from './clear-phone';
import type {
  AuthActor,
  DiscoveryDocument,
  KeycloakTokens,
  RefreshMode,
  SessionContext,
  SessionEvent,
} from './auth-types';
import { fetchUnits, type UnitChoice } from './fetch-units';
import { getAccessToken } from './get-access-token';
import {
  endSession,
  exchangeCode,
  fetchDiscovery,
  fetchUserInfo,
  isRefusal,
  login,
  type LoginResult,
} from './identity-service';
import { untilServiceAnswers, type Missing } from './service-return';
import { newestRefreshToken, renewTokens } from './token-renewal';
import {
  assertReadable,
  EXPIRY_SKEW_SECONDS,
  getPersonalTexts,
  getUserIdFromToken,
  isTokenExpired,
} from './tokens';
import { UnitType, type Unit } from './units';

/**
 * A proactive refresh counts as consecutive when the one before it succeeded less than this long
 * ago. A gap of exactly 60,000 ms starts a new count.
 */
const CONSECUTIVE_REFRESH_MS = 60_000;
/**
 * The third refresh in such a row still goes through. It sets the flag that makes later proactive
 * requests end without a renewal.
 */
const MAX_CONSECUTIVE_REFRESHES = 3;
/** Nobody waits longer for new tokens. Should they come later, the session takes them all the same. */
const RENEWAL_WAIT_MS = 10_000;
/** A sign-out that the service doesn't answer goes on without the resident. */
const LOGOUT_LIMIT_MS = 3_000;

/**
 * The discovery document has no entry here and is undefined until the first lookup ends;
 * hasDiscovery treats that the same as null. The resets hand out this very timing object again, so
 * actions must replace timing and not change it in place.
 */
const initialContext: SessionContext = {
  keycloakTokens: null,
  baseUrl: Constants.defaultBaseUrl,
  authCode: null,
  codeVerifier: null,
  userInfo: null,
  units: [],
  selectedUnitUuid: null,
  showUnitSelector: false,
  initialRoute: null,
  redirectToKeycloak: true,
  redirectedFromResidesk: false,
  timing: {
    consecutiveProactiveRefreshes: 0,
    lastProactiveRefreshAtMs: null,
    proactiveDisabled: false,
  },
  refreshError: null,
  authError: null,
};

/**
 * These are method names: the logger action calls Datadog by them.
 */
type LogLevel = 'logInfo' | 'logWarn' | 'logError';
type WithDiscovery<Input> = Input & { discovery: DiscoveryDocument };
/**
 * The mode may be left out, and the refreshToken actor then takes it as reactive. The unit region
 * relies on this.
 */
type RefreshInput = WithDiscovery<{
  held: KeycloakTokens;
  mode?: RefreshMode;
  session: AuthActor;
}>;

const holds = (units: Unit[], uuid: string) => units.some((unit) => unit.uuid === uuid);

/**
 * Returning an empty object makes the calling assign change nothing, so the context keeps its last
 * consistent values while the breach is reported.
 */
function reportBrokenInvariant(invariant: string) {
  Datadog.addError(new AuthError(`Invariant: ${invariant}`));
  return {};
}

/** A request may outlive its session: it must neither use the next one's token nor end that session. */
function createClient(baseUrl: string, actor: AuthActor) {
  // Compares the client object itself, not the user: every entry into keycloak makes a new client,
  // so requests of the earlier one count as over even if the same person signs in again.
  const isOver = () => graphqlClientStore.getState().client !== client;
  const client = createGraphQLClient({
    url: joinUrl(baseUrl, '/graphql'),
    getAccessToken: async (mode) => {
      const token = await getAccessToken(actor, mode);
      // Checked after the wait, because the session can end while the token is being fetched.
      // Checked before it, a late request could go out with the token of whoever signed in
      // meanwhile.
      if (isOver()) throw new AuthError('Not signed in');
      return token;
    },
    isTokenExpired,
    onSessionRevoked: () => {
      // A late answer from an earlier session would otherwise sign out the current one.
      if (!isOver()) actor.send({ type: 'LOGOUT', redirectToKeycloak: true });
    },
  });
  return client;
}

/** Fetches the identity service's addresses and goes on without them when that fails. */
const discoverThen = <Target extends string>(target: Target) =>
  ({
    src: 'discovery',
    // Read when the state is entered. UPDATE_BASE_URL assigns the new address in its transition,
    // before this runs, so the lookup already goes to the new server.
    input: ({ context }: { context: SessionContext }) => ({ baseUrl: context.baseUrl }),
    onDone: {
      target,
      actions: {
        type: 'assignDiscovery',
        params: ({ event }: { event: { output: DiscoveryDocument } }) => event.output,
      },
    },
    onError: {
      target,
      actions: [
        { type: 'assignDiscovery', params: null },
        {
          type: 'logger',
          params: { level: 'logWarn', message: 'Auth: Failed to fetch discovery document' },
        },
      ],
    },
  }) as const;

type Failed = { event: { error: unknown } };

/**
 * Builds an action for an onError transition, so that the error reaches the report with a text
 * saying which step failed.
 */
const reportFailure = (message: string) =>
  ({
    type: 'reportError',
    params: ({ event }: Failed) => ({ error: event.error, message }),
  }) as const;

/**
 * Stands first in the onError lists of both token refreshes. Transitions are tried in order, so
 * behind the unguarded entry it would have no effect.
 */
const ifRefused = {
  type: 'isRefusal',
  params: ({ event }: Failed) => ({ error: event.error }),
} as const;

type TokensRenewed = { event: Extract<SessionEvent, { type: 'TOKENS_RENEWED' }> };

/** Renewed tokens are kept wherever the session is: the old ones are used up. */
const keepTokens = {
  guard: {
    type: 'isOfThisSession',
    // The token that was held when the renewal was asked for. Say the session holds R1: an event
    // with R1 that brings R2 is taken, and R2 is held from then on. A second event with R1 no
    // longer matches and is dropped, as is one that comes when no tokens are held.
    params: ({ event }: TokensRenewed) => event.refreshToken,
  },
  actions: [
    { type: 'assignTokens', params: ({ event }: TokensRenewed) => event.tokens },
    'persistToAuthStorage',
  ],
} as const;

/**
 * The empty objects under types only carry types for the compiler; the real starting values come
 * from initialContext. On a transition XState runs the exit actions first, then those of the
 * transition, then the entry actions, and an action sees what the assigns before it have changed.
 * The order in the action lists below depends on that.
 */
export const authMachine = setup({
  types: {
    context: {} as SessionContext,
    events: {} as SessionEvent,
  },

  actors: {
    rehydrate: fromPromise(async () => {
      // Has to finish before the storage is read, or the read could return what this call is about
      // to clear.
      await clearSecureStoreOnFirstLaunch();
      const stored = getStorage();
      if (stored.keycloakTokens) {
        // If this or anything else here throws, the machine goes on to running with the initial
        // context: no tokens and the default base URL. The resident then ends up at the sign-in
        // screen.
        assertReadable(stored.keycloakTokens);
        await takeOverPhone(getUserIdFromToken(stored.keycloakTokens.idToken));
      } else {
        // Start-up doesn't wait for this.
        void finishClearing();
      }
      return stored;
    }),
    discovery: fromPromise<DiscoveryDocument, { baseUrl: string }>(({ input }) =>
      fetchDiscovery(input.baseUrl),
    ),
    serviceReturn: fromPromise<Awaited<ReturnType<typeof untilServiceAnswers>>, Missing>(
      ({ input, signal }) => untilServiceAnswers(input, signal),
    ),
    login: fromPromise<LoginResult, WithDiscovery<{ initialPathname: string; returned?: string }>>(
      ({ input }) => login(input.discovery, input.returned),
    ),
    authCodeToTokenExchange: fromPromise<
      KeycloakTokens,
      WithDiscovery<{ authCode: string; codeVerifier: string | null }>
    >(async ({ input }) => {
      const tokens = await exchangeCode(input);
      // Awaited before the tokens are handed on, so the session can't start until it is done. If
      // it fails, the whole exchange counts as failed and the tokens are never assigned or stored.
      await takeOverPhone(getUserIdFromToken(tokens.idToken));
      return tokens;
    }),
    refreshToken: fromPromise<{ mode: RefreshMode }, RefreshInput>(
      async ({ input: { mode = 'reactive', ...renewal } }) => {
        // In this mode the actor succeeds without asking for anything, so the machine returns to
        // idle with the tokens it had.
        if (mode !== 'proactive-disabled') {
          await withTimeLimit(() => renewTokens(renewal), RENEWAL_WAIT_MS);
        }
        // Only the mode is handed back. New tokens reach the context through the TOKENS_RENEWED
        // event, which is why they can still be taken after the wait here has ended.
        return { mode };
      },
    ),
    fetchUserInfo: fromPromise<Record<string, unknown>, WithDiscovery<{ session: AuthActor }>>(
      async ({ input: { discovery, session } }) => {
        // The first call passes no mode; the second asks for a token in reactive mode.
        const ask = async (mode?: 'reactive') =>
          fetchUserInfo({ accessToken: await getAccessToken(session, mode), discovery });
        // On a phone whose clock is slow, a token that has run out still looks good.
        return ask().catch((error: unknown) => {
          // Only a refusal is worth another token; a lost connection would fail again. There is
          // one retry, and if that is refused too, the failure is reported and the session stays
          // signed in.
          if (!isRefusal(error)) throw error;
          return ask('reactive');
        });
      },
    ),
    fetchUnits: fromPromise<UnitChoice, Parameters<typeof fetchUnits>[0]>(({ input }) =>
      fetchUnits(input),
    ),
    logout: fromPromise<void, Parameters<typeof endSession>[0]>(async ({ input }) => {
      Datadog.setUser();
      // Not awaited, so that it doesn't hold up the request to the service.
      void noteSignOut();
      const ended = withTimeLimit(async () => {
        // The input was taken when logout began, and this state ignores TOKENS_RENEWED, so a
        // renewal that was still under way may have replaced that token. The lookup shares the
        // time limit with the request: if it takes 2 of the 3 seconds, 1 is left for ending the
        // session.
        const refreshToken = await newestRefreshToken(input.refreshToken);
        await endSession({ ...input, refreshToken });
      }, LOGOUT_LIMIT_MS);
      // By then the screens are gone: an open page would write its cookies again.
      await ended.finally(clearPhone);
    }),
  },

  guards: {
    hasDiscovery: ({ context }) => Boolean(context.discovery),
    hasKeycloakTokens: ({ context }) => Boolean(context.keycloakTokens),
    // Null and an empty string both count as no selection, which sends fetchUnits to logout.
    hasSelectedUnit: (_, uuid: string | null) => Boolean(uuid),
    loginCanceled: (_, type: LoginResult['type']) => type === 'cancel',
    // Recognised by the message text, so rewording the message where it is thrown would turn this
    // case into an ordinary reported failure.
    isAndroidBrowserError: (_, { error }: { error: unknown }) =>
      error instanceof AuthError && error.message.includes('No matching browser activity found'),
    // Without tokens the answer is false: there is nothing to renew.
    keycloakAccessTokenStale: ({ context: { keycloakTokens } }) =>
      keycloakTokens !== null && isTokenExpired(keycloakTokens.accessToken, EXPIRY_SKEW_SECONDS),
    /** There is something to resume, or nothing to sign in with. */
    isWaitingForService: ({ context }) => Boolean(context.keycloakTokens) || !context.discovery,
    isNotRefreshing: not(stateIn({ running: { keycloak: { unit: 'refreshToken' } } })),
    /** Somebody else may have signed in since the tokens were asked for. */
    isOfThisSession: ({ context: { keycloakTokens } }, refreshToken?: string) =>
      keycloakTokens !== null && keycloakTokens.refreshToken === refreshToken,
    /** Only such an answer ends a session; a bad connection never does. */
    isRefusal: (_, { error }: { error: unknown }) => isRefusal(error),
  },

  actions: {
    /** Replaces the tokens that are given and keeps the others; null forgets them all. */
    assignTokens: assign(({ context }, tokens: Partial<KeycloakTokens> | null) => ({
      keycloakTokens: tokens && ({ ...context.keycloakTokens, ...tokens } as KeycloakTokens),
    })),
    /** Tokens are for the server that gave them. */
    dropForeignTokens: assign(({ context }, baseUrl: string) =>
      baseUrl === context.baseUrl ? {} : { keycloakTokens: null },
    ),
    assignBaseUrl: assign((_, baseUrl: string) => ({ baseUrl })),
    assignDiscovery: assign((_, discovery: DiscoveryDocument | null) => ({ discovery })),
    assignAuthCode: assign((_, authCode: string | null) => ({ authCode })),
    assignCodeVerifier: assign((_, codeVerifier: string | null) => ({ codeVerifier })),
    assignUserInfo: assign((_, userInfo: Record<string, unknown>) => ({ userInfo })),
    assignInitialRoute: assign((_, initialRoute: string | null) => ({ initialRoute })),
    assignRedirectToKeycloak: assign((_, redirectToKeycloak: boolean) => ({ redirectToKeycloak })),
    assignAuthError: assign((_, authError: SessionContext['authError']) => ({ authError })),
    clearAuthError: assign({ authError: null }),
    assignRefreshError: assign((_, { error }: { error: unknown }) => ({ refreshError: error })),

    assignUnits: assign(({ context: { selectedUnitUuid } }, units: Unit[]) =>
      selectedUnitUuid === null || holds(units, selectedUnitUuid)
        ? { units }
        : reportBrokenInvariant('units must contain the selected unit'),
    ),
    selectUnit: assign(
      (
        { context: { units } },
        { uuid, showUnitSelector = false }: { uuid: string | null; showUnitSelector?: boolean },
      ) =>
        uuid === null || holds(units, uuid)
          ? { selectedUnitUuid: uuid, showUnitSelector }
          : reportBrokenInvariant('selected unit must be part of available units'),
    ),
    // Runs after selectUnit and reads the selection from the context, so a uuid which selectUnit
    // turned down is not stored; the previous selection is written again.
    persistSelectedUnit: ({ context: { keycloakTokens, selectedUnitUuid, units } }) => {
      if (!keycloakTokens || !selectedUnitUuid) return;
      const unit = units.find(({ uuid }) => uuid === selectedUnitUuid);
      // The last home is overwritten on every selection. A unit of another category, or one that
      // isn't in the list, sets it to undefined, so no residency of an earlier choice is left
      // behind.
      setLastHome(unit?.category === UnitType.Hearthlane ? unit.residencyId : undefined);
      // Stored under the user id from the ID token, so that people who share a device each keep
      // their own selection.
      setSelectedUnitForUser(getUserIdFromToken(keycloakTokens.idToken), selectedUnitUuid);
    },
    // Writes what the context holds at that moment, so it has to come after the assigns in an
    // action list. The machine doesn't wait for the write.
    persistToAuthStorage: ({ context: { keycloakTokens, baseUrl } }) =>
      void setStorage({ keycloakTokens, baseUrl }),
    /** The session still needs its tokens to end, the device doesn't. */
    forgetStoredTokens: ({ context: { baseUrl } }) =>
      void setStorage({ keycloakTokens: null, baseUrl }),

    recordProactiveRefreshSuccess: assign(({ context: { timing } }) => {
      // Refreshes at 0, 50 and 100 seconds count 1, 2 and 3, as each gap is 50 seconds, and the
      // third sets proactiveDisabled. Had the last one come at 110 seconds, its gap of 60 would
      // have put the count back to 1. The gap is measured from the previous refresh, not from the
      // first. Once set, the flag stays until timing is reset, whatever the later counts are.
      const now = Date.now();
      const last = timing.lastProactiveRefreshAtMs;
      const isConsecutive = last !== null && now - last < CONSECUTIVE_REFRESH_MS;
      const count = isConsecutive ? timing.consecutiveProactiveRefreshes + 1 : 1;
      return {
        timing: {
          consecutiveProactiveRefreshes: count,
          lastProactiveRefreshAtMs: now,
          proactiveDisabled: timing.proactiveDisabled || count >= MAX_CONSECUTIVE_REFRESHES,
        },
      };
    }),
    resetProactiveState: assign({ timing: initialContext.timing }),

    // Entering keycloak creates the client and leaving it puts null in its place. The store must
    // hold this same object, because the client's callbacks compare themselves with it.
    initializeGraphqlClient: ({ context, self }) =>
      holdClient(createClient(context.baseUrl, self as AuthActor)),
    // From here on the old client counts as over: its pending requests get an error instead of a
    // token, and it can no longer send LOGOUT.
    destroyGraphqlClient: () => holdClient(null),
    setDatadogUser: ({ context: { keycloakTokens } }) => {
      if (!keycloakTokens) return;
      Datadog.setUser(getUserIdFromToken(keycloakTokens.idToken));
      // The ID token carries personal texts, so they are registered as soon as keycloak is
      // entered, before the requests of this state can fail and be reported.
      hideInReports(getPersonalTexts(keycloakTokens.idToken));
    },

    // The error key is added only when an error is given; spreading false adds nothing. It comes
    // after meta, so it wins over a key of the same name there.
    logger: (_, entry: { level: LogLevel; message: string; error?: unknown; meta?: Context }) =>
      Datadog[entry.level](entry.message, {
        ...entry.meta,
        ...(entry.error !== undefined && { error: entry.error }),
      }),
    reportError: (_, { error, message }: { error: unknown; message?: string }) =>
      Datadog.addError(error, message === undefined ? undefined : { message }),

    resetContext: assign({
      keycloakTokens: null,
      authCode: null,
      codeVerifier: null,
      selectedUnitUuid: null,
      initialRoute: null,
      units: [],
      showUnitSelector: false,
      redirectedFromResidesk: false,
      timing: initialContext.timing,
    }),
  },
}).createMachine({
  id: 'auth',
  context: initialContext,
  initial: 'awaitAuthInfo',
  on: {
    UPDATE_INITIAL_ROUTE: {
      actions: { type: 'assignInitialRoute', params: ({ event }) => event.initialRoute },
    },
    TOKENS_RENEWED: keepTokens,
  },
  states: {
    awaitAuthInfo: { always: 'rehydrate' },

    rehydrate: {
      invoke: {
        src: 'rehydrate',
        onDone: {
          target: 'running',
          actions: [
            { type: 'assignTokens', params: ({ event }) => event.output.keycloakTokens },
            { type: 'assignBaseUrl', params: ({ event }) => event.output.baseUrl },
            { type: 'assignCodeVerifier', params: null },
          ],
        },
        onError: {
          target: 'running',
          actions: reportFailure('Failed to rehydrate auth storage'),
        },
      },
    },

    running: {
      initial: 'discovery',
      states: {
        discovery: {
          id: 'discovery',
          invoke: discoverThen('checkExistingToken'),
        },

        checkExistingToken: {
          id: 'checkExistingToken',
          always: [
            { guard: and(['hasKeycloakTokens', 'hasDiscovery']), target: 'keycloak' },
            { guard: not('hasKeycloakTokens'), target: 'awaitSignIn' },
            {
              target: 'awaitSignIn',
              actions: {
                type: 'logger',
                params: {
                  level: 'logError',
                  message: 'No discovery document ready for logged in user',
                },
              },
            },
          ],
        },

        awaitSignIn: {
          id: 'awaitSignIn',
          initial: 'idle',
          on: {
            // A session that waits for its servers must not come back after a sign-out.
            LOGOUT: { guard: 'hasKeycloakTokens', target: 'logout' },
            SIGN_IN: [
              { guard: 'hasDiscovery', target: 'signIn', actions: 'clearAuthError' },
              {
                actions: {
                  type: 'reportError',
                  // A function, so that the error is created when the event arrives and not once
                  // while the machine is being defined. This branch has no target: the sign-in
                  // screen stays as it is.
                  params: () => ({
                    error: new AuthError('No discovery document ready for fresh login'),
                  }),
                },
              },
            ],
          },
          states: {
            idle: {
              initial: 'check',
              on: {
                UPDATE_BASE_URL: {
                  target: 'discovery',
                  actions: [
                    { type: 'dropForeignTokens', params: ({ event }) => event.baseUrl },
                    { type: 'assignBaseUrl', params: ({ event }) => event.baseUrl },
                    'persistToAuthStorage',
                  ],
                },
              },
              states: {
                check: {
                  always: [
                    { guard: 'isWaitingForService', target: 'waitingForService' },
                    { target: 'settled' },
                  ],
                },
                settled: {},
                // The servers couldn't be reached: the sign-in screen shows, and the session goes on
                // by itself as soon as they answer.
                waitingForService: {
                  on: {
                    TOKENS_RENEWED: { ...keepTokens, target: '#keycloak' },
                    TRY_AGAIN: [
                      { guard: 'hasDiscovery', target: '#keycloak' },
                      { target: '#discovery' },
                    ],
                  },
                  invoke: {
                    src: 'serviceReturn',
                    // The tokens may be null here, since this state also waits when only the
                    // discovery document is missing. The answer leads back to checkExistingToken,
                    // which then chooses between resuming the session and showing the sign-in
                    // screen.
                    input: ({ context: { baseUrl, discovery, keycloakTokens }, self }) => ({
                      baseUrl,
                      discovery,
                      held: keycloakTokens,
                      session: self as AuthActor,
                    }),
                    onDone: {
                      target: '#checkExistingToken',
                      actions: [
                        { type: 'assignDiscovery', params: ({ event }) => event.output.discovery },
                        { type: 'assignUnits', params: ({ event }) => event.output.units },
                      ],
                    },
                  },
                },
              },
            },
            discovery: {
              invoke: discoverThen('idle'),
            },
          },
        },

        signIn: {
          invoke: {
            src: 'login',
            // SIGN_IN is the only way into this state and its guard demands a discovery document,
            // so the assertion holds. The check of the event type is there for the compiler, which
            // sees all events of the machine.
            input: ({ context, event }) => ({
              discovery: context.discovery!,
              initialPathname: context.initialRoute ?? '/',
              returned: event.type === 'SIGN_IN' ? event.returned : undefined,
            }),
            onDone: [
              {
                guard: { type: 'loginCanceled', params: ({ event }) => event.output.type },
                target: 'awaitSignIn',
              },
              {
                target: 'authCodeToTokenExchange',
                actions: [
                  {
                    type: 'assignAuthCode',
                    // A canceled login has already been sent back to awaitSignIn by the branch
                    // above.
                    params: ({ event: { output } }) =>
                      output.type === 'success' ? output.authCode : null,
                  },
                  {
                    type: 'assignCodeVerifier',
                    // Belongs to the code stored just before: the service checks that the verifier
                    // fits the login that produced the code, so the two must come from the same
                    // result.
                    params: ({ event: { output } }) =>
                      output.type === 'success' ? output.codeVerifier : null,
                  },
                ],
              },
            ],
            onError: [
              {
                guard: {
                  type: 'isAndroidBrowserError',
                  // This failure shows the resident a text and isn't reported. The others are
                  // reported and set no authError.
                  params: ({ event }) => ({ error: event.error }),
                },
                target: 'awaitSignIn',
                actions: { type: 'assignAuthError', params: 'auth.cantOpenBrowserError' },
              },
              {
                target: 'awaitSignIn',
                actions: reportFailure('Failed to go through auth flow'),
              },
            ],
          },
        },

        authCodeToTokenExchange: {
          invoke: {
            src: 'authCodeToTokenExchange',
            // Read from the context, where the transition from signIn has just put the code and
            // its verifier.
            input: ({ context: { authCode, codeVerifier, discovery } }) => ({
              authCode: authCode!,
              codeVerifier,
              discovery: discovery!,
            }),
            onDone: {
              target: 'keycloak',
              actions: [
                // Whoever signs in may not be the one whose session waited for its servers.
                'forgetStoredTokens',
                { type: 'assignUnits', params: [] },
                { type: 'assignTokens', params: ({ event }) => event.output },
                'persistToAuthStorage',
              ],
            },
            onError: {
              target: 'awaitSignIn',
              actions: reportFailure('Failed to exchange auth code for token'),
            },
          },
        },

        keycloak: {
          id: 'keycloak',
          type: 'parallel',
          entry: ['initializeGraphqlClient', 'setDatadogUser'],
          exit: 'destroyGraphqlClient',
          // No screen reads it, so none waits for it.
          invoke: {
            src: 'fetchUserInfo',
            // Passes the machine itself, not a token, so that getAccessToken can ask for the token
            // at the time of the request, and once more after a refusal.
            input: ({ context, self }) => ({
              discovery: context.discovery!,
              session: self as AuthActor,
            }),
            onDone: {
              actions: { type: 'assignUserInfo', params: ({ event }) => event.output },
            },
            onError: { actions: reportFailure('Failed to fetch user info') },
          },
          on: {
            SET_UNIT: {
              actions: [
                { type: 'selectUnit', params: ({ event }) => ({ uuid: event.uuid }) },
                'persistSelectedUnit',
                'persistToAuthStorage',
              ],
            },
            OVERRIDE_UNITS: {
              actions: { type: 'assignUnits', params: ({ event }) => event.units },
            },
            LOGOUT: {
              target: 'logout',
              actions: {
                type: 'assignRedirectToKeycloak',
                // Runs after the client has been destroyed and before logout forgets the stored
                // tokens. The value outlives the sign-out, because resetContext leaves it alone.
                params: ({ event }) => event.redirectToKeycloak,
              },
            },
            LOGOUT_RESIDESK: {
              actions: {
                type: 'logger',
                params: { level: 'logWarn', message: 'Auth: Unexpected LOGOUT_RESIDESK' },
              },
            },
          },
          states: {
            unit: {
              initial: 'checkTokenValidity',
              states: {
                checkTokenValidity: {
                  always: [
                    { guard: 'keycloakAccessTokenStale', target: 'refreshToken' },
                    { target: 'fetchUnits' },
                  ],
                },
                refreshToken: {
                  invoke: {
                    src: 'refreshToken',
                    // No mode is given, so this renewal is reactive; unlike the one in the other
                    // region, it leaves the proactive counters as they are. Refresh events are
                    // ignored meanwhile through isNotRefreshing, which avoids two renewals side by
                    // side. When it fails without a refusal, the tokens stay in the context and
                    // awaitSignIn goes on to waitingForService.
                    input: ({ context: { keycloakTokens, discovery }, self }) => ({
                      held: keycloakTokens!,
                      discovery: discovery!,
                      session: self as AuthActor,
                    }),
                    onDone: {
                      target: 'fetchUnits',
                      actions: { type: 'assignRefreshError', params: { error: null } },
                    },
                    onError: [
                      {
                        guard: ifRefused,
                        target: '#logout',
                      },
                      { target: '#awaitSignIn' },
                    ],
                  },
                },
                fetchUnits: {
                  invoke: {
                    src: 'fetchUnits',
                    // After a wait for the servers, the context already has the units that
                    // serviceReturn brought, and they are passed on as known. After a fresh
                    // sign-in the list is empty.
                    input: ({ context }) => ({
                      idToken: context.keycloakTokens!.idToken,
                      initialRoute: context.initialRoute,
                      selectedUnitUuid: context.selectedUnitUuid,
                      known: context.units,
                    }),
                    onDone: [
                      {
                        guard: {
                          type: 'hasSelectedUnit',
                          params: ({ event }) => event.output.selectedUnitUuid,
                        },
                        target: 'ready',
                        actions: [
                          { type: 'assignUnits', params: ({ event }) => event.output.units },
                          {
                            type: 'selectUnit',
                            // The units have to be assigned first, because selectUnit accepts only
                            // a uuid in the context's list. With no units yet and an output of A
                            // and B with B selected, the reverse order would turn B down and
                            // report a broken invariant.
                            params: ({ event: { output } }) => ({
                              uuid: output.selectedUnitUuid,
                              showUnitSelector: output.showUnitSelector,
                            }),
                          },
                          'persistSelectedUnit',
                          'persistToAuthStorage',
                        ],
                      },
                      {
                        target: '#logout',
                        actions: [
                          {
                            type: 'logger',
                            params: {
                              level: 'logError',
                              message: 'Auth: No selected unit for user',
                            },
                          },
                          { type: 'assignAuthError', params: 'auth.noEligibleUnitsError' },
                        ],
                      },
                    ],
                    onError: {
                      target: '#awaitSignIn',
                      actions: reportFailure('Failed to fetch units'),
                    },
                  },
                },
                ready: {},
              },
            },

            refreshToken: {
              initial: 'idle',
              states: {
                idle: {
                  on: {
                    REFRESH_TOKEN_PROACTIVE: { guard: 'isNotRefreshing', target: 'refreshing' },
                    REFRESH_TOKEN_REACTIVE: { guard: 'isNotRefreshing', target: 'refreshing' },
                  },
                },
                refreshing: {
                  entry: { type: 'assignRefreshError', params: { error: null } },
                  invoke: {
                    src: 'refreshToken',
                    // A reactive request renews even after proactive refreshes were disabled. For
                    // example, after three quick proactive refreshes a fourth becomes
                    // proactive-disabled and renews nothing, while a reactive one goes through and
                    // clears the flag. Further refresh events during this state have no handler
                    // and are dropped.
                    input: ({ context: { keycloakTokens, discovery, timing }, event, self }) => ({
                      held: keycloakTokens!,
                      discovery: discovery!,
                      session: self as AuthActor,
                      mode:
                        event.type === 'REFRESH_TOKEN_REACTIVE'
                          ? 'reactive'
                          : timing.proactiveDisabled
                            ? 'proactive-disabled'
                            : 'proactive',
                    }),
                    onDone: {
                      target: 'idle',
                      actions: enqueueActions(({ enqueue, event }) => {
                        const { mode } = event.output;
                        // Only renewals that really took place are counted. The proactive-disabled
                        // mode touches neither the count nor the flag, so waiting alone doesn't
                        // enable proactive refreshes again.
                        if (mode === 'proactive') enqueue('recordProactiveRefreshSuccess');
                        if (mode === 'reactive') enqueue('resetProactiveState');
                        enqueue({
                          type: 'logger',
                          params: {
                            level: 'logInfo',
                            message: `Auth: Refreshed token via ${mode} mode`,
                            meta: { mode },
                          },
                        });
                      }),
                    },
                    onError: [
                      {
                        guard: ifRefused,
                        target: '#logout',
                      },
                      {
                        target: 'idle',
                        actions: {
                          type: 'assignRefreshError',
                          // Anything but a refusal leaves the session signed in with the tokens it
                          // has. The error stays in the context until the next attempt clears it
                          // on entry, and the proactive count is unchanged.
                          params: ({ event }) => ({ error: event.error }),
                        },
                      },
                    ],
                  },
                },
              },
            },
          },
        },

        logout: {
          id: 'logout',
          entry: 'forgetStoredTokens',
          exit: ['resetContext', 'persistToAuthStorage'],
          on: {
            // The end of the session waits for them by itself; the device has forgotten them.
            TOKENS_RENEWED: {},
          },
          invoke: {
            src: 'logout',
            // The context still has the tokens, since entering this state clears them from storage
            // only; resetContext has to wait for the exit. Discovery may be null when a session
            // that was waiting for its servers is signed out. Success and failure both lead to
            // awaitSignIn, and an authError set on the way here is kept for that screen.
            input: ({ context: { keycloakTokens, discovery } }) => ({
              refreshToken: keycloakTokens?.refreshToken,
              discovery,
            }),
            onDone: 'awaitSignIn',
            onError: {
              target: 'awaitSignIn',
              actions: reportFailure('Failed to end session'),
            },
          },
        },
      },
    },
  },
});
