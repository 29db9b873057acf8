const NativeEnvironment = require('jest-expo/src/preset/nativeEnvironment.js');

/**
 * Lets a test move to another time zone with `setTimeZone('Pacific/Guam')`. Only here is the
 * environment of the process at hand; a test sees a copy, which changes nothing.
 */
module.exports = class TimeZoneEnvironment extends NativeEnvironment {
  async setup() {
    await super.setup();
    this.ownTimeZone = process.env.TZ;
    this.global.setTimeZone = (timeZone) => {
      process.env.TZ = timeZone;
    };
  }

  async teardown() {
    if (this.ownTimeZone === undefined) delete process.env.TZ;
    else process.env.TZ = this.ownTimeZone;
    await super.teardown();
  }
};
