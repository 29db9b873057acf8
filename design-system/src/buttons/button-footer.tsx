import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { Button, FooterRowContext, type ButtonProps } from './button';

type ButtonFooterProps = {
  /** Absent: side by side, the main action first in the code and last in the row. */
  type?: 'stacked';
  showDivider?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

type FooterButtonProps = ButtonProps & { trackingId?: string };

const FooterBackButton = ({ text, ...rest }: Partial<FooterButtonProps>) => {
  const { t } = useTranslation('designSystem');
  return <Button {...rest} text={text ?? t('buttonFooter.backButtonText')} />;
};

const Footer = ({ type, showDivider, style, children }: ButtonFooterProps) => (
  <View style={[styles.footer, showDivider && styles.divider, style]}>
    <View style={[styles.buttons, type !== 'stacked' && styles.sideBySide]}>
      <FooterRowContext value={type !== 'stacked'}>{children}</FooterRowContext>
    </View>
  </View>
);

export const ButtonFooter = Object.assign(Footer, { Button, BackButton: FooterBackButton });

const styles = StyleSheet.create((theme, rt) => ({
  footer: {
    backgroundColor: theme.colors.containerLowest,
    paddingHorizontal: theme.spacing.md,
    paddingBottom: Math.max(rt.insets.bottom, theme.spacing.sm),
    paddingTop: theme.spacing.sm,
  },
  buttons: {
    alignSelf: 'center',
    gap: theme.spacing.xs,
    maxWidth: theme.measure,
    width: '100%',
  },
  sideBySide: { alignItems: 'center', flexDirection: 'row-reverse' },
  divider: { borderTopColor: theme.colors.outlineVariant, borderTopWidth: 1 },
}));
