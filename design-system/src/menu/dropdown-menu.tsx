import { useRef, useState, type ComponentType, type Ref } from 'react';
import { Modal, View, type HostInstance, type PressableProps } from 'react-native';
import type { IconName } from '../icon';
import { UntrackedListItemV2 } from '../list-item/list-item';

type MenuIcon = {
  androidIconName?: IconName;
  web?: { name: IconName };
  ios?: { name: string };
};

export type MenuItem = {
  label: string;
  onPress?: () => void;
  value?: string;
  leadingIcon?: MenuIcon;
  trailingIcon?: MenuIcon;
};

/** What opens the menu, for the trigger to hand to its own pressable. */
export type MenuTriggerProps = Pick<PressableProps, 'onPress'> & {
  ref: Ref<HostInstance>;
  'aria-expanded': boolean;
};

export type DropdownMenuProps = {
  TriggerComponent: ComponentType<MenuTriggerProps>;
  items: readonly MenuItem[];
  side?: 'top' | 'bottom';
  align?: 'start' | 'end';
  /** Lines between the items. */
  divider?: boolean;
  /** The list scrolls beyond it. */
  maxHeight?: number;
  'aria-label'?: string;
};

/** A menu at its trigger. */
export const DropdownMenu = ({ TriggerComponent, items, ...rest }: DropdownMenuProps) => {
  const trigger = useRef<HostInstance>(null);
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <TriggerComponent ref={trigger} aria-expanded={isOpen} onPress={() => setIsOpen(true)} />
      <Modal transparent visible={isOpen} onRequestClose={() => setIsOpen(false)}>
        <View role="menu" aria-label={rest['aria-label']}>
          {items.map((item) => (
            <UntrackedListItemV2
              key={item.label}
              role="menuitem"
              title={item.label}
              onPress={() => {
                setIsOpen(false);
                item.onPress?.();
              }}
            />
          ))}
        </View>
      </Modal>
    </>
  );
};
