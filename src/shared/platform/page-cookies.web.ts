/** A browser lets the app read its own host's, which are the stand-in servers' too. */
export const getCookies = async (_address: string): Promise<string> => document.cookie;
