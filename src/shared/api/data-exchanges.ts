import type { Exchange } from '@urql/core';
import { requestPolicyExchange } from '@urql/exchange-request-policy';
import { askAgainAfterFailure } from './ask-again-after-failure';
import { createCacheExchange } from './cache-exchange';
import { keepOrder } from './keep-order';
import { keepToCache } from './keep-to-cache';
import { configuredScalarExchange } from './money-exchange';

const fiveMinutes = 300_000;

/** The stages that decide where an answer comes from and what it looks like, in their order. */
export const createDataExchanges = (): Exchange[] => [
  keepToCache,
  askAgainAfterFailure,
  requestPolicyExchange({
    ttl: fiveMinutes,
    shouldUpgrade: ({ context }) => !context.skipUpgrade,
  }),
  configuredScalarExchange,
  createCacheExchange(),
  keepOrder,
];
