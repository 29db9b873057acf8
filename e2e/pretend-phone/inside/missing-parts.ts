/** What the app has asked of the phone that the pretend one lacks. The newest are enough. */
const asked: { member: string; place: Error }[] = [];
let isNoting = true;
/** While the app is measured, nothing is noted, or that would be measured too. */
export const stopNoting = () => void (isNoting = false);

export const noteMissing = <Part extends object>(
  name: string,
  part: Part,
  standIn: (member: string) => unknown = () => undefined,
): Part =>
  new Proxy(part, {
    get(members, member) {
      if (member in members || typeof member === 'symbol') return Reflect.get(members, member);
      if (isNoting && asked.push({ member: `${name}.${member}`, place: new Error() }) > 100)
        asked.shift();
      return standIn(member);
    },
  });

const lineOf = (stack = '') => /(?:app\.js|android\.bundle):(\d+)/.exec(stack)?.[1];

/** Tells the pretend phone's own gaps from the app's faults. */
export function explainMissing(stack: string): string {
  const line = isNoting && lineOf(stack);
  const lacking = line && asked.find(({ place }) => lineOf(place.stack) === line);
  return lacking ? ` (the pretend phone lacks ${lacking.member}; should it have it?)` : '';
}
