type Open = (link: { path: string; initial: boolean }) => Promise<string>;

/** Starts the app. Here the router hears of links by itself. */
export const startWithLinks = (start: () => void, _open: Open): void => start();
