import introspection from './schema/generated/introspection.json';

/** The API's schema as the request stages read it. It loads with the first client. */
export const introspectionSchema = introspection;
