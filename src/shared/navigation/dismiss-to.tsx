import { useRouter, type Href } from 'expo-router';
import { useCallback } from 'react';
import { useFocusEffect } from './use-focus-effect';

/** Shown by a screen that has nothing for this resident: goes back to the address below. */
export function DismissTo({ href }: { href: Href }) {
  const router = useRouter();
  useFocusEffect(useCallback(() => router.dismissTo(href), [router, href]));
  return null;
}
