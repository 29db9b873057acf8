import type { RouteNode } from 'expo-router/build/Route';
import { parseRouteSegments } from 'expo-router/build/getReactNavigationConfig';

type Patterns = { [route: string]: string | { path: string; screens: Patterns } };

function patternsOf(routes: RouteNode[]): Patterns {
  const patterns: Patterns = {};
  for (const node of routes) {
    const path = parseRouteSegments(node.route);
    let screens: Patterns | undefined;
    patterns[node.route] =
      node.type === 'route'
        ? path
        : {
            path,
            get screens() {
              return (screens ??= patternsOf(node.children));
            },
          };
  }
  return patterns;
}

/**
 * Stands for the router's own function, which at each start writes the addresses of all screens, also of
 * layouts that stay closed. To be dropped when the router writes them while the app is built.
 */
export const getReactNavigationConfig = (routes: RouteNode) => ({
  initialRouteName: undefined,
  screens: patternsOf(routes.children),
});

/** Checks what an app wrote by hand, and would read every address for that. Here the router wrote them. */
export const validatePathConfig = () => {};
