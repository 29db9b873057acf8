import { Button } from 'design-system';
import { Link, type Href } from 'expo-router';
import type { ComponentProps } from 'react';
import { useIsInFront } from '@/shared/navigation/use-when-in-front';

type LinkButtonProps = Omit<ComponentProps<typeof Button>, 'href'> & { href: Href };

/** Pressed twice, it opens one: where it leads forwards to another screen, so the router can't tell. */
export function LinkButton({ href, ...button }: LinkButtonProps) {
  const isInFront = useIsInFront();
  return (
    <Link href={href} asChild onPress={(event) => isInFront() || event.preventDefault()}>
      <Button {...button} />
    </Link>
  );
}
