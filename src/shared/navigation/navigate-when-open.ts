import { router, type Href } from 'expo-router';

/**
 * Goes to a screen that can't be opened yet: its route group opens only once the session, or the
 * unit's category, has changed on the screen too.
 */
export function navigateWhenOpen(href: string, how: 'navigate' | 'push' | 'replace' = 'replace') {
  setTimeout(() => router[how](href as Href, { withAnchor: true }));
}
