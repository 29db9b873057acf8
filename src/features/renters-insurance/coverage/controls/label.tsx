import { Text, type TextProps } from 'design-system';

/** Names a value, always in the same quiet colour. */
export const Label = (props: TextProps) => <Text {...props} color="onSurfaceVariant" />;
