import { authActor } from './auth-actor';
import type { SessionSnapshot } from './auth-types';
import { currentUnitSelector, isSignedOutSelector } from './selectors';

const homeIn = (snapshot: SessionSnapshot) => currentUnitSelector(snapshot)?.uuid;

/**
 * For what outlives its screens: `forget` runs when another home is selected, and when somebody signs
 * out. While the session loads its homes anew, the last one counts.
 */
export function onHomeChange(forget: () => void) {
  let known = homeIn(authActor.getSnapshot());
  authActor.subscribe((snapshot) => {
    const selected = homeIn(snapshot);
    if (!selected && !isSignedOutSelector(snapshot)) return;
    if (known && known !== selected) forget();
    known = selected;
  });
}
