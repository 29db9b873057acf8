/** Headers as monitoring may see them. */
export const withoutCredentials = (headers: Record<string, string>): Record<string, string> =>
  Object.fromEntries(
    Object.entries(headers).filter(([name]) => !/cookie|authorization/i.test(name)),
  );
