import { RESOLVE_FAILURE_URL } from './link-resolver-service';

/** Short, because the app shows nothing until it knows where a link leads. */
const RESOLVE_LIMIT_MS = 5_000;

/** The page that a short link stands for: one step along it, for the page itself may lead to a sign-in. */
export async function resolveDeeplink(url: string): Promise<string> {
  const controller = new AbortController();
  const timer = setTimeout(() => controller.abort(), RESOLVE_LIMIT_MS);
  try {
    const { headers } = await fetch(url, {
      redirect: 'manual',
      credentials: 'omit',
      signal: controller.signal,
    });
    const location = headers.get('location');
    return location ? new URL(location, url).toString() : RESOLVE_FAILURE_URL;
  } catch {
    return RESOLVE_FAILURE_URL;
  } finally {
    clearTimeout(timer);
  }
}
