// Stands for every part of a library that `scripts/unused-parts.ts` names.
module.exports = new Proxy(
  {},
  {
    get(_part, name) {
      // Asked of every module that another passes on.
      if (name === '__esModule') return undefined;
      throw new Error(`"${String(name)}" is left out of the app: see scripts/unused-parts.ts.`);
    },
  },
);
