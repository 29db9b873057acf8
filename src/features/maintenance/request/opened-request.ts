import { createContext } from 'react';
import type { MaintenanceRequest } from '../use-maintenance-request';

/** The request that both tabs show; missing until it is loaded. The page around them asks for it once. */
export const OpenedRequest = createContext<MaintenanceRequest | undefined>(undefined);
