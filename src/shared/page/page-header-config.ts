import type { HeaderTitleSettings } from 'design-system';
import type { Href } from 'expo-router';
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** How a modal page is left: by a text button, the stack's own back control, or an icon. */
export type DismissType = 'button' | 'back' | 'icon' | 'backIcon';

export type HeaderRightProps = { style: StyleProp<ViewStyle>; isLandscapeLayout: boolean };

export type PageHeaderConfig = Omit<
  HeaderTitleSettings,
  'isLandscapeLayout' | 'headerHeight' | 'scrollOffset'
> & {
  /** The title in the page, and of a modal header. */
  title: string;
  /** The title in a page's header and of the document, where it differs from `title`. */
  headerTitle?: string;
  /** A solid header over bare children. Unless set, modal pages have one and others don't. */
  showHeader?: boolean;
  /** The page puts its title into its header. Unless set, modal pages do. */
  installTitle?: boolean;
  /** Right-hand element of a page header. */
  headerRight?: (props: HeaderRightProps) => ReactNode;
  /** Right-hand element of a modal header. */
  HeaderRight?: ReactNode;
  dismissType?: DismissType;
  /** Text of the dismiss button, spoken for the icons. "Cancel" unless set. */
  dismissText?: string;
  /** Takes the place of leaving at once, for a page that asks first. */
  onDismiss?: () => void;
  /** Dismissing goes straight to this route. */
  forceDismissRoute?: Href;
  /** Where dismissing goes when there is nothing to go back to. */
  fallbackDismissRoute?: Href;
  /** The header stands above top tabs. */
  withTabs?: boolean;
};
