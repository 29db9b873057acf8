/** A browser lets the app reach its own host's, which are the stand-in servers' too. */
export async function clearCookies(): Promise<unknown> {
  for (const cookie of document.cookie.split('; ')) {
    document.cookie = `${cookie.split('=')[0]}=; Path=/; Max-Age=0`;
  }
  return undefined;
}
