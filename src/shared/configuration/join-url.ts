/** Joins a base URL as somebody typed it, with or without a final slash, and a path that begins with one. */
export const joinUrl = (baseUrl: string, path: string): string => baseUrl.replace(/\/$/, '') + path;
