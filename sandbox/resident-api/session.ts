/*
 * Answers who is signed in and which units they have, and hands out login tokens. Both ways to a
 * token note it in `state.authTokens`, with what it is for, before it is given away.
 */
import { randomUUID } from 'node:crypto';
import type { User } from '../seed/session.ts';
import { problem, type Context } from './context.ts';

const answer = (user: User) => ({
  __typename: 'User',
  ...user,
  fullName: `${user.firstName} ${user.lastName}`,
});

export const session = {
  units: (_: unknown, { state, origin, headers }: Context) => {
    if (headers['x-bypass-user-lookup'] !== 'true')
      return problem('Ask for them with the header X-Bypass-User-Lookup.');
    // A unit's own `vhostUrl` would win over the origin, as the unit is spread last. Reasons are
    // stored as keys and answered as a list of them.
    return {
      __typename: 'Units',
      units: Object.values(state.units).map((unit) => ({ vhostUrl: origin, ...unit })),
      filteredUnits: Object.entries(state.filteredUnits).map(([uuid, { reasons }]) => ({
        uuid,
        reasons: Object.keys(reasons),
      })),
    };
  },

  user: (_: unknown, { state }: Context) => answer(state.user),

  updateUserMigration: (
    { input }: { input: { hasSeenSplashScreen: boolean } },
    { state }: Context,
  ) => {
    // Stored the other way round: having seen the screen turns it off.
    state.user.showMigrationSplashScreen = !input.hasSeenSplashScreen;
    return answer(state.user);
  },

  loginTokenLinkQuery: (_: unknown, { state, origin }: Context) => {
    const token = randomUUID();
    state.authTokens[token] = 'account';
    return {
      __typename: 'LoginTokenLink',
      tokenLink: `${origin}/identity/account?login_token=${token}`,
    };
  },

  createOneTimeUseAuthToken: ({ input }: { input: { useCase: string } }, { state }: Context) => {
    const token = randomUUID();
    state.authTokens[token] = input.useCase;
    return { __typename: 'CreateOneTimeUseAuthToken', token };
  },
};
