import { useRouter, type Href } from 'expo-router';
import { useFocusEffect } from './use-focus-effect';

/** Shown by a screen that has nothing for this resident: goes back to the address below. */
export function DismissTo({ href }: { href: Href }) {
  const router = useRouter();
  useFocusEffect(() => router.dismissTo(href), [router, href]);
  return null;
}
