import { createServer, ServerResponse, type IncomingMessage } from 'node:http';
import type { AddressInfo } from 'node:net';
import { contentRoutes } from './content-host.ts';
import { controlRoutes } from './control.ts';
import {
  allowCrossOrigin,
  findHandler,
  hangUp,
  readExchange,
  send,
  sendJson,
  type Exchange,
  type Routes,
} from './http.ts';
import { benefitsRoutes } from './pages/benefits.ts';
import { depositPartnerRoutes } from './pages/deposit-partner.ts';
import { insurerSignInRoutes } from './pages/insurer-sign-in.ts';
import { cardCheckoutRoutes } from './pages/card-checkout.ts';
import { lenderRoutes } from './pages/lender.ts';
import { partnerPageRoutes } from './pages/partner-page.ts';
import { portalRoutes } from './pages/portal.ts';
import { renewalRoutes } from './pages/renewals.ts';
import { schedulingRoutes } from './pages/scheduling.ts';
import { servicePageRoutes } from './pages/service-pages.ts';
import { pictureRoutes } from './pictures/pictures.ts';
import { graphqlEndpoint } from './resident-api/graphql-endpoint.ts';
import { createServers, type Servers } from './servers.ts';
import { appReportRoutes } from './app-reports.ts';
import { versionCheckRoutes } from './version-check.ts';

/** Starts all stand-in servers on one port; port 0 takes a free one. */
export async function startSandbox({ port }: { port: number }) {
  const servers = await createServers();
  const control = controlRoutes(servers);
  const routes: Routes = {
    'POST /graphql': graphqlEndpoint(servers),
    ...servers.identity.routes,
    ...servers.storage.routes,
    ...versionCheckRoutes(servers),
    ...appReportRoutes(servers),
    ...servicePageRoutes,
    ...partnerPageRoutes,
    ...lenderRoutes(servers),
    ...insurerSignInRoutes,
    ...cardCheckoutRoutes,
    ...benefitsRoutes(servers),
    ...depositPartnerRoutes,
    ...portalRoutes(servers),
    ...renewalRoutes(servers),
    ...schedulingRoutes(servers),
    ...pictureRoutes,
    ...contentRoutes,
  };

  // A connection that ends after a time of its own may do so just as the next request goes out on it.
  const server = createServer({ keepAliveTimeout: 0 }, async (request, response) => {
    // Without a whole request the caller has gone: a phone that lost its network.
    const exchange = await readExchange(request, response).catch(() => undefined);
    if (!exchange) return void response.destroy();
    try {
      await answer(exchange, request);
    } catch (error) {
      console.error(error);
      send(exchange, 500, error instanceof Error ? error.stack : String(error));
    }
  });

  async function answer(exchange: Exchange, request: IncomingMessage) {
    allowCrossOrigin(exchange);
    if (exchange.method === 'OPTIONS') return send(exchange, 204);
    const controls = findHandler(control, exchange);
    if (controls) return controls(exchange);
    servers.requests.add(exchange);
    const handler = findHandler(routes, exchange) ?? ((unknown) => send(unknown, 404, 'Not found'));
    return answerAsPrepared(servers, exchange, handler, request);
  }

  await new Promise<void>((resolve, reject) => {
    server.once('error', reject).listen(port, resolve);
  });
  return {
    url: `http://localhost:${(server.address() as AddressInfo).port}`,
    stop: () =>
      new Promise<void>((resolve) => {
        server.close(() => resolve());
        server.closeAllConnections();
      }),
  };
}

async function answerAsPrepared(
  { answers }: Servers,
  exchange: Exchange,
  handler: (exchange: Exchange) => unknown,
  request: IncomingMessage,
) {
  const { answer, delay = 0 } = answers.take(exchange.url.pathname) ?? {};
  exchange.delay = delay;
  if (!answer) return handler(exchange);
  if ('status' in answer) return send(exchange, answer.status);
  if ('data' in answer) return sendJson(exchange, answer.data);
  if ('error' in answer || 'problem' in answer) return sendJson(exchange, answer, 400);
  if (answer.none === 'after') {
    await handler({ ...exchange, delay: 0, response: new ServerResponse(request) });
  }
  return hangUp(exchange);
}
