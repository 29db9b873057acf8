/** How the engine itself does something later. Imported before the phone's clock takes that name. */
export const nextTurn = globalThis.setTimeout as (run: () => void) => void;
