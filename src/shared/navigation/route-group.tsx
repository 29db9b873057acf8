import type { Href } from 'expo-router';
import { createContext, use, type ReactNode } from 'react';

type RouteGroup = 'live-in' | 'onboarding' | 'residesk' | 'embedded';

export const RouteGroupContext = createContext<RouteGroup | undefined>(undefined);

export const RouteGroupProvider = (props: { group: RouteGroup; children: ReactNode }) => (
  <RouteGroupContext value={props.group}>{props.children}</RouteGroupContext>
);

/** Screens that stand in several groups, and their address in each. */
const sharedRoutes = {
  conversation: {
    'live-in': '/contact/messages/[conversationId]',
    onboarding: '/onboarding/messages/[conversationId]',
    embedded: '/embedded/messages/[conversationId]',
    residesk: '/native/messages/[conversationId]',
  },
} as const satisfies Record<string, Partial<Record<RouteGroup, string>>>;

type SharedRoute = keyof typeof sharedRoutes;

/** Makes links to a shared screen that stay in the current group. */
export function useSharedRoute<Name extends SharedRoute>(name: Name) {
  const group = use(RouteGroupContext);
  if (!group) throw new Error('useSharedRoute must be used within a RouteGroupProvider');
  const pathname = sharedRoutes[name]?.[group];
  if (!pathname) throw new Error(`No shared route '${name}' defined for route group '${group}'`);
  // A phone's build has no routes of the embedded group.
  return (params: Record<string, string>) => ({ pathname, params }) as Href;
}
