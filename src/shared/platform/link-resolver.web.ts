import { browserPhone } from './browser-phone';
import { RESOLVE_FAILURE_URL } from './link-resolver-service';

export const resolveDeeplink = async (url: string): Promise<string> =>
  browserPhone().shortLinks?.[url] ?? RESOLVE_FAILURE_URL;
