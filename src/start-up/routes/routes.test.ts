import { globSync } from 'node:fs';
import { getStateFromPath as matchAmongAll } from 'expo-router/build/fork/getStateFromPath';
import { getNavigationConfig } from 'expo-router/build/getLinkingConfig';
import { getRoutes as readRoutes } from 'expo-router/build/getRoutes';
import type { RequireContext } from 'expo-router/build/types';
import { getStateFromPath } from './match-address';
import { getRoutes } from './route-tree';

const contextOf = (root: string): RequireContext => {
  const files = globSync('**/*.{ts,tsx}', { cwd: root }).map((file) => `./${file}`);
  const context = (file: string) => ({ file });
  return Object.assign(context, { keys: () => files.sort(), resolve: String, id: root });
};
const options = { skipGenerated: true, ignoreEntryPoints: true, platform: 'android' };

test.each(['src/app', 'gallery/app'])(
  'the routes of %s are those that the router reads',
  (root) => {
    const files = contextOf(root);
    const routes = getRoutes(files, options);
    const routers = readRoutes(files, options)!;
    expect(routes).toEqual(withFunctions(routers));
    expect(routes.children[0]!.loadRoute()).toEqual({ file: routes.children[0]!.contextKey });
  },
);

function withFunctions(node: ReturnType<typeof readRoutes>): unknown {
  return {
    ...node,
    loadRoute: expect.any(Function),
    children: node?.children.map((child) => withFunctions(child)),
  };
}

test('every address leads where the router itself leads it, from everywhere', () => {
  const files = contextOf('src/app');
  const config = getNavigationConfig(readRoutes(files, options)!, true, {
    sitemap: true,
    notFound: true,
  });
  const places = [
    ...[undefined, [], ['sign-in'], ['(app)', '(residesk)', 'webview']],
    ...[
      ['(app)', '(live-in)', '(tabs)', 'contact'],
      ['dev', 'responsive-tabs', '(examples)'],
    ],
    ...[
      ['(app)', '(live-in)', '(modals)', 'maintenance', 'new'],
      ['(app)', '(onboarding)'],
    ],
  ];
  const addresses = new Set([
    ...['', '/', 'payments', '//payments', '/payments//', '/./payments', '/a/../payments'],
    ...[
      '/sign-in?code=7&state=a%2Fb',
      '/payments?a=1&a=2#bills',
      '/payments#/contact',
      '/#a',
      '?a=1',
    ],
    ...[
      '/pay%6Dents',
      '/maintenance/%2E%2E',
      '/maintenance/a%2Fb',
      '/maintenance/é b',
      '/Payments',
    ],
    ...['/contact/messages/Q2hhdDo3==', '/contact/messages/(7)', '/contact/messages/chat:7'],
    ...[
      '/unknown',
      '/unknown/7',
      '/renters-insurance/buy/unknown',
      '/(app)',
      '/(unknown)/payments',
    ],
    ...['hearthlane://payments', 'https://portal.example/payments', '/_sitemap', '/+not-found'],
  ]);
  for (const file of files.keys()) {
    const full = file.slice(1).replace(/(\/(index|_layout))?\.tsx?$/, '');
    const short = full.replace(/\/\([^/]*\)/g, '');
    const filled = short.replace(/\[\w+\]/g, '7');
    const group = /^(\/\([^/]*\))*/.exec(full)![0];
    for (const address of [full, short, filled, group + filled, `${filled}/more`]) {
      addresses.add(address || '/');
    }
    addresses.add(`${short.replace(/\[\w+\]/g, 'new')}/?title=A%20b&id=7#end`);
    addresses.add(filled.slice(0, filled.lastIndexOf('/')));
  }
  const differing = [...addresses].flatMap((address) =>
    places.flatMap((from) => {
      const [own, routers] = [getStateFromPath, matchAmongAll].map((match) =>
        JSON.stringify(match(address, config, from)),
      );
      return own === routers ? [] : [{ address, from, own, routers }];
    }),
  );
  expect(addresses.size).toBeGreaterThan(600);
  expect(differing).toEqual([]);
});
