import { authActor } from './auth-actor';
import type { SessionSnapshot } from './auth-types';
import { onHomeChange } from './on-home-change';

/** The session as somebody uses a home, or while its homes are loaded, or at its end. */
const session = (uuid?: string, isSignedOut = false) =>
  ({
    context: {
      // A home with a portal may have no residency.
      units: uuid ? [{ uuid }] : [],
      selectedUnitUuid: uuid ?? 'one',
      keycloakTokens: isSignedOut ? null : {},
    },
    matches: () => isSignedOut,
  }) as unknown as SessionSnapshot;

test('what belongs to a home is forgotten with it, not while the session loads', () => {
  jest.spyOn(authActor, 'getSnapshot').mockReturnValue(session('one'));
  const subscribe = jest.spyOn(authActor, 'subscribe').mockImplementation();
  const forget = jest.fn();
  onHomeChange(forget);
  const tell = subscribe.mock.lastCall?.[0] as (snapshot: SessionSnapshot) => void;

  for (const snapshot of [session('one'), session(), session('one')]) tell(snapshot);
  expect(forget).not.toHaveBeenCalled();
  tell(session('two'));
  expect(forget).toHaveBeenCalledTimes(1);
  tell(session(undefined, true));
  tell(session('two'));
  expect(forget).toHaveBeenCalledTimes(2);
});
