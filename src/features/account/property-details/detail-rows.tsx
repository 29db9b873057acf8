import { ListItemV2, SkeletonText } from 'design-system';
import { Link, type Href } from 'expo-router';
import type { ComponentProps } from 'react';

type RowProps = Pick<ComponentProps<typeof ListItemV2>, 'layoutVariant'> & {
  title: string;
  href: Href;
  trackingId: string;
};

/** What is known, and leads to its editor. */
export const DetailRow = ({ href, ...row }: RowProps & { body: string }) => (
  <Link href={href} asChild>
    <ListItemV2 {...row} trailingElement="chevron-right" bodyNumberOfLines={0} />
  </Link>
);

/** What is missing, and can be added. */
export const AddRow = ({ href, ...row }: RowProps) => (
  <Link href={href} asChild>
    <ListItemV2
      {...row}
      leadingElement="plus"
      leadingIconColor="primaryText"
      titleColor="primaryText"
    />
  </Link>
);

export const LoadingListItem = () => <ListItemV2 title={<SkeletonText type="title" />} />;
