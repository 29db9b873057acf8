import { createContext } from 'react';
import type { ListedRequest } from '../use-maintenance-requests';

/** What both tabs show. The screen around them asks for it once. */
export const ListedRequests = createContext<{
  requests: ListedRequest[];
  /** The one that the resident has just sent. */
  newId?: string;
}>({ requests: [] });
