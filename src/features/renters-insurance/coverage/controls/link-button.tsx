import { Button } from 'design-system';
import { Link, type Href } from 'expo-router';
import type { ComponentProps } from 'react';
import { useIsInFront } from '@/shared/navigation/use-when-in-front';

type LinkButtonProps = Omit<ComponentProps<typeof Button>, 'href'> & { href: Href };

/** Ignores a second press: where `href` redirects, the router can't tell that both open the same screen. */
export function LinkButton({ href, ...button }: LinkButtonProps) {
  const isInFront = useIsInFront();
  return (
    <Link href={href} asChild onPress={(event) => isInFront() || event.preventDefault()}>
      <Button {...button} />
    </Link>
  );
}
