/*
 * Draws the plus button that stands before a chat's text field and keeps its height in step with
 * the text size. lineGrowth turns the font scale into extra height, and the field uses the same
 * function for its send button, so both buttons grow alike.
 */
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { IconButton, type IconButtonProps } from '../buttons/icon-button';
import { Icon } from '../icon';
import { getFontScaling } from '../theme/get-font-scaling';
import { typography } from '../theme/typography';

type ChatTextFieldAttachmentIconProps = Partial<IconButtonProps> & {
  trackingId?: string;
  isReadOnly?: boolean;
  maxFontSizeMultiplier?: number;
};

/** The plus before a chat's text field. A menu can take it as its trigger. */
export function ChatTextFieldAttachmentIcon({
  isDisabled = false,
  isReadOnly = false,
  maxFontSizeMultiplier,
  ...buttonProps
}: ChatTextFieldAttachmentIconProps) {
  // Both states block the button, but just isDisabled changes its colour. They are taken out of
  // buttonProps, which is spread last and may replace the icon, label, style or trackingId.
  const { t } = useTranslation('designSystem', { keyPrefix: 'textInput' });
  return (
    <View style={styles.leadingButtonContainer}>
      <IconButton
        icon={({ size }) => <Icon name="plus" size={size} color="primaryText" />}
        aria-label={t('addAttachmentAriaLabel')}
        trackingId="chat-text-field-plus-icon"
        isDisabled={isDisabled || isReadOnly}
        style={[
          styles.leadingButton(lineGrowth(getFontScaling(maxFontSizeMultiplier))),
          isDisabled && styles.disabled,
        ]}
        {...buttonProps}
      />
    </View>
  );
}

/** How much higher a line of the field is than at the normal text size. */
export const lineGrowth = (fontScale: number) =>
  Math.max(0, typography.body.large.lineHeight * (fontScale - 1));

const styles = StyleSheet.create((theme) => ({
  leadingButtonContainer: { alignSelf: 'flex-end' },
  // The growth comes on top of 48. With lines of 24, a scale of 1.5 adds 12 and gives 60; a scale
  // below 1 adds nothing.
  leadingButton: (growth: number) => ({
    width: 48,
    height: 48 + growth,
    backgroundColor: theme.colors.surfaceBright,
  }),
  disabled: { backgroundColor: theme.colors.containerLow },
}));
