import type { IconName } from '../icon';
import { AnchoredMenu, type AnchoredMenuProps } from './anchored-menu';

/** An icon for each platform; this one draws `androidIconName`. */
type MenuIcon = {
  androidIconName?: IconName;
  web?: { name: string };
  ios?: { name: string };
};

export type MenuItem = {
  label: string;
  onPress?: () => void;
  value?: string;
  leadingIcon?: MenuIcon;
  trailingIcon?: MenuIcon;
  /** In a menu that shows a choice: whether this is it. */
  isSelected?: boolean;
};

export type DropdownMenuProps = Omit<AnchoredMenuProps, 'options' | 'role'> & {
  items: readonly MenuItem[];
};

/** A menu of things to do, at the control that opens it. */
export const DropdownMenu = ({ items, ...rest }: DropdownMenuProps) => (
  <AnchoredMenu
    {...rest}
    role={items.some(({ isSelected }) => isSelected !== undefined) ? 'radiogroup' : 'menu'}
    options={items.map(({ label, onPress, leadingIcon, trailingIcon, isSelected }) => ({
      label,
      isSelected,
      leadingIcon: leadingIcon?.androidIconName,
      trailingIcon: trailingIcon?.androidIconName,
      onPress: () => onPress?.(),
    }))}
  />
);
