// Has a phone load each module when something first asks for it. `scripts/lazy-modules.ts` puts this in
// place of the bundler's own register, which takes up every module of the app as it starts.
(function (global) {
  /** What has begun to load, by its number. */
  const modules = [];
  const errors = [];
  let isGuarded = false;

  function load(id) {
    if (id in errors) throw errors[id];
    try {
      global.__loadModule(id);
      return modules[id].exports;
    } catch (error) {
      modules[id] = undefined;
      errors[id] = error;
      throw error;
    }
  }

  /** Only the outermost module's error is the app's end: others may expect theirs. */
  function loadGuarded(id) {
    if (isGuarded || !global.ErrorUtils) return load(id);
    isGuarded = true;
    try {
      return load(id);
    } catch (error) {
      global.ErrorUtils.reportFatalError(error);
    } finally {
      isGuarded = false;
    }
  }

  function require(id) {
    const module = modules[id];
    return module === undefined ? loadGuarded(id) : module.exports;
  }

  global.__r = require;
  global.__d = function (run, id, dependencies) {
    const module = { id, exports: {} };
    modules[id] = module;
    run(global, require, undefined, undefined, module, module.exports, dependencies);
  };
})(globalThis);
