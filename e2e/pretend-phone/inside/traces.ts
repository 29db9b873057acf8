import { openStore } from './memory.ts';

const traces = openStore('traces');

/** What a resident has left outside of the app's own stores, by its name, until the app has it deleted. */
export const isLeft = (name: string) => traces.read(name) !== undefined;
export const leaveTrace = (name: string) => traces.write(name, true);
export const deleteTrace = (name: string) => traces.write(name);
