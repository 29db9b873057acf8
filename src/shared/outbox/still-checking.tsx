import { Text } from 'design-system';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';

type StillCheckingProps = {
  /** Of `useSendOnce`. */
  isInDoubt: boolean;
  /** The button that has sent it. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** Takes the place of a button for as long as nobody knows whether what it has sent went through. */
export function StillChecking({ isInDoubt, children, style }: StillCheckingProps) {
  const { t } = useTranslation('common');
  if (!isInDoubt) return children;
  return (
    <View style={[styles.place, style]}>
      <Text type="body-medium" role="status" isCentred>
        {t('stillChecking')}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create((theme) => ({
  place: {
    minHeight: 48,
    flexShrink: 1,
    justifyContent: 'center',
    paddingHorizontal: theme.spacing.md,
  },
}));
