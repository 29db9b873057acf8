import { createServer, type Server } from 'node:net';

const listen = (port: number) =>
  new Promise<Server | undefined>((resolve) => {
    const server = createServer().once('error', () => resolve(undefined));
    server.listen(port, () => resolve(server));
  });

async function isFree(port: number) {
  const server = await listen(port);
  return server !== undefined && new Promise((resolve) => server.close(() => resolve(true)));
}

/** The given port, or the next one that nobody uses. */
export async function freePort(port: number): Promise<number> {
  return (await isFree(port)) ? port : freePort(port + 1);
}

const CLAIMS = 10_000;

/**
 * The same for a server that takes its time to start: until this process ends, nobody else who asks here gets
 * the port.
 */
export async function claimPort(port: number): Promise<number> {
  const claim = await listen(port + CLAIMS);
  claim?.unref();
  if (claim && (await isFree(port))) return port;
  claim?.close();
  return claimPort(port + 1);
}
