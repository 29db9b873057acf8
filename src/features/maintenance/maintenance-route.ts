import type { Href } from 'expo-router';

/** The lists. Their folder is called "index", which only the types take for a part of the address. */
export const maintenanceRoute = '/maintenance' as Href;
