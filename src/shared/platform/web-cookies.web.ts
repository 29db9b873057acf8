/** Deletes the cookies of the app's own host, which the stand-in servers share. */
export async function clearCookies(): Promise<unknown> {
  for (const cookie of document.cookie.split('; ')) {
    document.cookie = `${cookie.split('=')[0]}=; Path=/; Max-Age=0`;
  }
  return undefined;
}
