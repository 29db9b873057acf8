/** At the first page, as on a phone. */
export const reloadApp = async (): Promise<void> => window.location.assign('/');
