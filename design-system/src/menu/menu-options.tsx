import { useDeferredValue, useRef, type Ref } from 'react';
import {
  ScrollView,
  View,
  type HostInstance,
  type LayoutChangeEvent,
  type ScrollViewInstance,
} from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { Divider } from '../feedback/divider';
import { MenuOption, type MenuOptionProps } from './menu-option';

/** More than fit into a menu at once. */
const FIRST_DRAWN = 12;

type MenuOptionsProps = {
  options: readonly MenuOptionProps[];
  /** Takes the chosen option, else the first. */
  initialFocus: Ref<HostInstance>;
  divider?: boolean;
  maxHeight: number;
  /** After the choice was reported. */
  onChosen: () => void;
};

/** The options of an open menu, scrolled to the chosen one. */
export const MenuOptions = ({
  options,
  initialFocus,
  divider,
  maxHeight,
  onChosen,
}: MenuOptionsProps) => {
  const list = useRef<ScrollViewInstance>(null);
  const chosen = Math.max(
    options.findIndex((option) => option.isSelected),
    0,
  );
  // All the countries of the world would keep the menu waiting: those out of sight follow.
  const isWhole = useDeferredValue(true, false);
  const drawn = isWhole ? options : options.slice(0, chosen + FIRST_DRAWN);

  const showInMiddle = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    list.current?.scrollTo({ y: layout.y - maxHeight / 2 + layout.height, animated: false });

  return (
    <ScrollView ref={list} contentContainerStyle={styles.options}>
      {drawn.map((option, index) => (
        <View
          key={`${index} ${option.label}`}
          role="none"
          onLayout={option.isSelected ? showInMiddle : undefined}
        >
          {divider && index > 0 && <Divider />}
          <MenuOption
            {...option}
            ref={index === chosen ? initialFocus : undefined}
            onPress={() => {
              option.onPress();
              onChosen();
            }}
          />
        </View>
      ))}
    </ScrollView>
  );
};

const styles = StyleSheet.create((theme) => ({
  options: { paddingVertical: theme.spacing.xs },
}));
