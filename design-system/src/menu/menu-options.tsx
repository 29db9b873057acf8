import { startTransition, useEffect, useRef, useState, type Ref } from 'react';
import {
  ScrollView,
  View,
  type HostInstance,
  type LayoutChangeEvent,
  type ScrollViewInstance,
} from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { Divider } from '../feedback/divider';
import { MenuOption, OPTION_HEIGHT, type MenuOptionProps } from './menu-option';

/** More options than a menu shows at once, and few enough to draw without a wait. */
const AT_ONCE = 12;

type MenuOptionsProps = {
  options: readonly MenuOptionProps[];
  /** Takes the chosen option, else the first. */
  initialFocus: Ref<HostInstance>;
  divider?: boolean;
  maxHeight: number;
  /** After the choice was reported. */
  onChosen: () => void;
};

type RowProps = Pick<MenuOptionsProps, 'divider' | 'onChosen'> & {
  option: MenuOptionProps;
  ref?: Ref<HostInstance>;
  onLayout?: (event: LayoutChangeEvent) => void;
};

/** A component of its own, so that rows aren't drawn again when others follow. */
const Row = ({ option, ref, divider, onLayout, onChosen }: RowProps) => (
  <View role="none" onLayout={onLayout}>
    {divider && <Divider />}
    <MenuOption
      {...option}
      ref={ref}
      onPress={() => {
        option.onPress();
        onChosen();
      }}
    />
  </View>
);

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
  // All the countries of the world would keep the menu waiting: it opens with those around the chosen
  // one, and the others follow a few at a time.
  const [reach, setReach] = useState(AT_ONCE);
  const isWhole = reach >= options.length;
  useEffect(() => {
    if (!isWhole) startTransition(() => setReach(reach + AT_ONCE));
  }, [isWhole, reach]);

  const showInMiddle = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    list.current?.scrollTo({ y: layout.y - maxHeight / 2 + layout.height, animated: false });

  const from = Math.max(chosen - reach, 0);
  const drawn = options.slice(from, chosen + reach);

  return (
    <ScrollView ref={list} contentContainerStyle={styles.options}>
      <View style={{ height: from * OPTION_HEIGHT }} />
      {drawn.map((option, place) => (
        <Row
          key={`${from + place} ${option.label}`}
          {...{ option, onChosen }}
          ref={from + place === chosen ? initialFocus : undefined}
          divider={divider && from + place > 0}
          onLayout={option.isSelected ? showInMiddle : undefined}
        />
      ))}
      <View style={{ height: (options.length - from - drawn.length) * OPTION_HEIGHT }} />
    </ScrollView>
  );
};

const styles = StyleSheet.create((theme) => ({
  options: { paddingVertical: theme.spacing.xs },
}));
