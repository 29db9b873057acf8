let last = '';

/** Remembers what a part of the phone was asked for in vain, for whoever reads the error that follows. */
export const noteLacking = <Part extends object>(
  name: string,
  part: Part,
  standIn: (member: string) => unknown = () => undefined,
): Part =>
  new Proxy(part, {
    get(members, member) {
      if (member in members || typeof member === 'symbol') return Reflect.get(members, member);
      last = `${name}.${member}`;
      return standIn(member);
    },
  });

export const lastLacking = () => last;
