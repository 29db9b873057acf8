import { Link, type Href } from 'expo-router';
import type { ReactNode } from 'react';
import { Card } from './card';
import type { IconName } from './icon';
import { ListItemV2 } from './list-item/list-item';

type AppletProps = {
  /** The section that the header leads to. */
  href: Href;
  header: string;
  icon?: IconName;
  trackingId?: string;
  /** A summary of the section; it is no part of the link. */
  children?: ReactNode;
};

/** The card of a section on a home page. */
export const Applet = ({ href, header, icon, trackingId, children }: AppletProps) => (
  <Card padding="none">
    <Link href={href} asChild>
      <ListItemV2
        title={header}
        leadingElement={icon}
        layoutVariant="inline"
        role="link"
        isBodyInteractive
        trailingElement="chevron-right"
        trackingId={trackingId}
      />
    </Link>
    {children}
  </Card>
);
