// Stands for every part of a library that `scripts/unused-parts.ts` names.
module.exports = new Proxy(
  {},
  {
    get(_part, name) {
      // Asked when another module passes this one on.
      if (name === '__esModule') return undefined;
      // Some libraries list their parts as they load, and call them later.
      return function () {
        throw new Error(`"${String(name)}" is left out of the app: see scripts/unused-parts.ts.`);
      };
    },
  },
);
