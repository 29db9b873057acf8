import build from '@/shared/configuration/build.json';

/** What the resolver answers when it can't tell what a link stands for. */
export const RESOLVE_FAILURE_URL = `https://${build.platformWebDomain}/deeplink-resolve-failure`;
