import { Link, useRouter, type Href } from 'expo-router';
import type { ComponentProps } from 'react';
import { ButtonFooter } from 'design-system';

type FooterButtonProps = Omit<ComponentProps<typeof ButtonFooter.Button>, 'trackingId' | 'href'>;
type NavigationButtonProps = FooterButtonProps & {
  href?: Href;
  /** Goes back to `href`, closing what lies above it, instead of opening it. */
  dismissTo?: boolean;
  isLink?: boolean;
};

/** The footer's way to the next screen or back. An `onPress` decides for itself where it leads. */
export function NavigationButton({
  href,
  dismissTo = false,
  isLink = false,
  onPress,
  ...button
}: NavigationButtonProps) {
  const router = useRouter();
  const FooterButton = dismissTo ? ButtonFooter.BackButton : ButtonFooter.Button;
  const trackingId = `ri-navigation-${dismissTo ? 'back-' : ''}button`;

  if (isLink && href) {
    return (
      <Link href={href} dismissTo={dismissTo} asChild>
        <FooterButton {...button} trackingId={`${trackingId}-link`} />
      </Link>
    );
  }
  const go = () => {
    if (href) router[dismissTo ? 'dismissTo' : 'navigate'](href);
  };
  return <FooterButton {...button} trackingId={trackingId} onPress={onPress ?? go} />;
}
