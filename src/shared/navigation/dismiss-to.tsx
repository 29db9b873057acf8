import { useRouter, type Href } from 'expo-router';
import { useCallback } from 'react';
import { useFocusEffect } from './use-focus-effect';

/** In place of a screen that has nothing for this resident: closes it, and what lies above the address. */
export function DismissTo({ href }: { href: Href }) {
  const router = useRouter();
  useFocusEffect(useCallback(() => router.dismissTo(href), [router, href]));
  return null;
}
