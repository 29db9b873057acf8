import type { StyleProp, ViewStyle } from 'react-native';

export type FabPosition =
  'top-left' | 'top-right' | 'bottom-left' | 'bottom-right' | StyleProp<ViewStyle>;

export const FeedbackFAB = (_props: { position?: FabPosition }) => null;
