import { authActor } from './auth-actor';
import { currentUnitSelector, isSignedOutSelector } from './selectors';

/**
 * For what outlives its screens: `forget` runs when another home is selected, and when somebody signs
 * out. While the session loads its homes anew, the last one counts.
 */
export function onHomeChange(forget: () => void) {
  let known: string | undefined;
  authActor.subscribe((snapshot) => {
    const selected = currentUnitSelector(snapshot)?.residencyId;
    if (!selected && !isSignedOutSelector(snapshot)) return;
    if (known && known !== selected) forget();
    known = selected;
  });
}
