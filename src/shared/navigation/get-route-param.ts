/** A route's parameter as a text. When the address names it twice, the first one counts. */
export const getRouteParam = (param: string | string[] | undefined): string =>
  [param].flat()[0] ?? '';
