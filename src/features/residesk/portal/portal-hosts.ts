import build from '@/shared/configuration/build.json';

export const PortalEnvironment = {
  Dev: 'dev',
  QA: 'qa',
  Demo: 'demo',
  Production: 'production',
} as const;
export type PortalEnvironment = (typeof PortalEnvironment)[keyof typeof PortalEnvironment];

/** Where a home's portal site runs. */
export type InternalVhost = {
  /** The labels before the portal domain; "" stands for any of them and has no host. */
  database: string;
  environment: PortalEnvironment;
  host: string | null;
  origin: string | null;
};

export const appName = 'residesk';
/** The port of a portal that runs on the developer's own computer. */
export const devPort = 4000;

const portalDomain = build.portalWebDomain;
const address = /^(?:(?:\w+:)?\/\/)?([^:^/]*)(:\d+)?/;

/** Reads a portal's address, or its bare host. */
export function createDatabase(
  input: string,
  environment?: PortalEnvironment,
): [database: string, environment: PortalEnvironment] {
  if (typeof input !== 'string') throw new Error('database must be a string');
  const { Dev, QA, Production } = PortalEnvironment;
  const [, host = '', port = ''] = address.exec(input.toLowerCase()) ?? [];

  if (environment === Dev && port === '' && (host === '' || host === 'localhost')) {
    return [`localhost:${devPort}`, Dev];
  }
  if (host === '' && environment) return ['', environment];
  if (host === 'localhost' && port) return [host + port, Dev];

  const database = `.${host}`.endsWith(`.${portalDomain}`)
    ? host.slice(0, -portalDomain.length - 1)
    : host;
  if (/\.(qa|demo)$/.test(database)) return [database, QA];
  return database === 'qa' ? ['', QA] : [database, Production];
}

export function createVhost(input: string, environment?: PortalEnvironment): InternalVhost {
  const [database, parsed] = createDatabase(input, environment);
  if (environment && environment !== parsed) {
    throw new Error(
      `Environment mismatch: '${input}' was parsed to be '${database}' for '${parsed}', but was told '${environment}'`,
    );
  }
  const isDev = parsed === PortalEnvironment.Dev;
  const host = isDev ? database : database && `${database}.${portalDomain}`;
  return {
    database,
    environment: parsed,
    host: host || null,
    origin: host ? `${isDev ? 'http' : 'https'}://${host}` : null,
  };
}

export function getBaseUri({ origin, environment }: InternalVhost): string {
  if (!origin) throw new TypeError('Wildcard databases do not have a base URI');
  return environment === PortalEnvironment.Dev ? origin : `${origin}/connect`;
}

/** The page that signs the app's token in, selects the home and leads on to `url`, a path of the portal. */
export function getHomePageUri(
  vhost: InternalVhost,
  { url, unit_uid }: { url?: string; unit_uid?: string },
): string {
  const query = Object.entries({ url, unit_uid })
    .filter(([, value]) => value)
    .map(([name, value]) => `${name}=${encodeURIComponent(value!)}`)
    .join('&');
  return `${getBaseUri(vhost)}/oauth/redirect${query && `?${query}`}`;
}
