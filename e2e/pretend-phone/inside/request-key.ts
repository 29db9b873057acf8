import type { Request } from './network.ts';

/** What makes a request the same in another run. */
export const keyOf = ({ url, body }: Request) => `${url} ${body ?? ''}`;
