/** What a route's parameter says. An address may say it twice: then the first counts. */
export const getRouteParam = (param: string | string[] | undefined): string =>
  [param].flat()[0] ?? '';
