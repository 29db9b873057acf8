import type { ReactNode } from 'react';
import { View, type StyleProp, type TextStyle } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { PressableSurface, type PressableSurfaceProps } from '../press/pressable-surface';
import { Text } from '../text';
import type { ColorRole } from '../theme/colors';
import type { TextWeight, TypeName } from '../theme/typography';
import { withTracking } from '../tracking/with-tracking';
import { ListItemIcon } from './list-item-icon';
import { ListItemStylesheet } from './list-item-stylesheet';
import type { Slot, SlotProps } from './slot';

export type ListItemLayout = 'inline' | 'stacked-single-line' | 'stacked-multi-line';

export type ListItemProps = Omit<PressableSurfaceProps, 'children' | 'layerColor'> & {
  /** An element takes the place of the title's text. */
  title?: ReactNode;
  body?: ReactNode;
  layoutVariant?: ListItemLayout;
  leadingElement?: Slot;
  trailingElement?: Slot;
  /** A short text before the trailing slot: an amount, a date. */
  trailingSupportText?: string;
  /** Whether the row itself can be pressed. Absent: when it has something to do. */
  isBodyInteractive?: boolean;
  titleType?: TypeName;
  bodyType?: TypeName;
  titleColor?: ColorRole;
  bodyColor?: ColorRole;
  titleWeight?: TextWeight;
  /** 0: no limit. */
  titleNumberOfLines?: number;
  bodyNumberOfLines?: number;
  titleStyle?: StyleProp<TextStyle>;
  bodyStyle?: StyleProp<TextStyle>;
  leadingIconColor?: ColorRole;
  trailingIconColor?: ColorRole;
  /** A count, or an empty text for a dot. */
  notificationBadge?: number | string;
  borderWidth?: number;
  borderColor?: ColorRole;
  stateLayerColor?: ColorRole;
  maxFontSizeMultiplier?: number;
  /** What stands under the texts. */
  children?: ReactNode;
};

const drawSlot = (slot: Slot | undefined, props: SlotProps, color?: ColorRole) => {
  if (!slot) return null;
  return typeof slot === 'function' ? (
    slot(props)
  ) : (
    <ListItemIcon {...props} name={slot} color={color} />
  );
};

export const UntrackedListItemV2 = ({
  title,
  body,
  layoutVariant = 'inline',
  leadingElement,
  trailingElement,
  trailingSupportText,
  isBodyInteractive,
  titleType = 'title-medium',
  bodyType = 'body-medium',
  titleColor = 'onSurface',
  bodyColor = 'onSurfaceVariant',
  titleWeight,
  titleNumberOfLines = 1,
  bodyNumberOfLines = layoutVariant === 'stacked-multi-line' ? 2 : 1,
  titleStyle,
  bodyStyle,
  leadingIconColor,
  trailingIconColor,
  notificationBadge: _notificationBadge,
  borderWidth,
  borderColor = 'outlineVariant',
  stateLayerColor = 'onSurface',
  maxFontSizeMultiplier,
  children,
  onPress,
  onClick,
  style,
  ...rest
}: ListItemProps) => {
  const slotProps: SlotProps = { style: ListItemStylesheet.slot };
  const isInteractive = isBodyInteractive ?? Boolean(onPress || onClick);
  const text = { maxFontSizeMultiplier };

  return (
    <PressableSurface
      {...rest}
      layerColor={isInteractive ? stateLayerColor : undefined}
      onPress={isInteractive ? onPress : undefined}
      onClick={isInteractive ? onClick : undefined}
      style={[
        ListItemStylesheet.row,
        styles.height(layoutVariant),
        borderWidth ? styles.border(borderWidth, borderColor) : undefined,
        style,
      ]}
    >
      {drawSlot(leadingElement, slotProps, leadingIconColor)}
      <View style={ListItemStylesheet.texts}>
        {typeof title === 'string' ? (
          <Text
            {...text}
            type={titleType}
            color={titleColor}
            weight={titleWeight}
            numberOfLines={titleNumberOfLines}
            style={titleStyle}
          >
            {title}
          </Text>
        ) : (
          title
        )}
        {typeof body === 'string' ? (
          <Text
            {...text}
            type={bodyType}
            color={bodyColor}
            numberOfLines={bodyNumberOfLines}
            style={bodyStyle}
          >
            {body}
          </Text>
        ) : (
          body
        )}
        {children}
      </View>
      {trailingSupportText && (
        <Text {...text} type="label-medium" color="onSurfaceVariant">
          {trailingSupportText}
        </Text>
      )}
      {drawSlot(trailingElement, slotProps, trailingIconColor)}
    </PressableSurface>
  );
};

const TrackedListItem = withTracking(UntrackedListItemV2, {
  componentName: 'ListItem',
  handlersToTrack: { onPress: 'press', onClick: 'press' },
});

/** One row of a list. */
export const ListItemV2 = (props: ListItemProps & { trackingId?: string }) => (
  <TrackedListItem
    {...props}
    isBodyInteractive={props.isBodyInteractive ?? Boolean(props.onPress || props.onClick)}
  />
);

const styles = StyleSheet.create((theme) => ({
  height: (layout: ListItemLayout) => ({
    minHeight: { inline: 56, 'stacked-single-line': 72, 'stacked-multi-line': 88 }[layout],
  }),
  border: (borderWidth: number, role: ColorRole) => ({
    borderColor: theme.colors[role],
    borderWidth,
  }),
}));
