import { Fragment } from 'react';

/**
 * Stand for what the router and its native screens put around every screen and link, for things that this
 * app doesn't do: links that grow into their page, data that a server loads for a page, and hiding or
 * freezing pages below others. Around the first page that makes a hundred components. To be dropped when the
 * libraries draw them only where they are used.
 */
export {
  Fragment as default,
  Fragment as NavigationActivityProvider,
  Fragment as RouteActivity,
  Fragment as ZoomTransitionSourceContextProvider,
  Fragment as ZoomTransitionTargetContextProvider,
};

export const resolveLoaderPath = () => null;
