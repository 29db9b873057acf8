import type { RouteNode } from 'expo-router/build/Route';
import { generateDynamic, type Options } from 'expo-router/build/getRoutes';
import { matchLastGroupName } from 'expo-router/build/matchers';
import type { RequireContext } from 'expo-router/build/types';

type Folder = { layout?: RouteNode; routes: RouteNode[]; folders: Folder[] };

const dynamicPartsOf = (path: string) => (/[[+]/.test(path) ? generateDynamic(path) : null);

/** Sorts the route files into their folders. */
function readFolders(files: RequireContext): Folder {
  const folders: Record<string, Folder> = { '': { routes: [], folders: [] } };
  const openFolder = (path: string): Folder => {
    const known = folders[path];
    if (known) return known;
    const folder = { routes: [], folders: [] };
    openFolder(path.slice(0, Math.max(0, path.lastIndexOf('/')))).folders.push(folder);
    return (folders[path] = folder);
  };
  for (const contextKey of files.keys()) {
    const route = contextKey.slice('./'.length, contextKey.lastIndexOf('.'));
    if (route === '+native-intent') continue;
    const folder = route.slice(0, Math.max(0, route.lastIndexOf('/')));
    const isLayout = route.endsWith('_layout');
    const node: RouteNode = {
      type: isLayout ? 'layout' : 'route',
      loadRoute: () => files(contextKey),
      contextKey,
      route: isLayout ? folder : route,
      dynamic: null,
      children: [],
    };
    if (isLayout) openFolder(folder).layout = node;
    else openFolder(folder).routes.push(node);
  }
  return folders['']!;
}

/** Puts each route below the nearest layout, and names it from there. */
function hangInto(parent: RouteNode | undefined, folder: Folder, above: string): RouteNode {
  const { layout, routes, folders } = folder;
  const nearest = layout ?? parent!;
  let own = above;
  if (layout) {
    parent?.children.push(layout);
    own = layout.route && `${layout.route}/`;
    layout.dynamic = dynamicPartsOf(layout.contextKey);
    layout.groupName = matchLastGroupName(`${own}_layout`);
    layout.route = layout.route.slice(above.length);
  }
  for (const route of routes) {
    route.route = route.route.slice(own.length);
    route.dynamic = dynamicPartsOf(route.route);
    nearest.children.push(route);
  }
  for (const inner of folders) hangInto(nearest, inner, own);
  return nearest;
}

/**
 * Stands for the router's own function, which at each start takes every file name apart many times, also
 * for kinds of routes that this app has none of. To be dropped when the router reads its routes while
 * the app is built.
 */
export const getRoutes = (files: RequireContext, _options: Options): RouteNode =>
  hangInto(undefined, readFolders(files), '');
