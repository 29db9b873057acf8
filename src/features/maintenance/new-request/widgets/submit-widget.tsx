import { Button } from 'design-system';
import { StyleSheet } from 'react-native-unistyles';
import type { WidgetProps } from './widget-props';

/** Sends the request, once. */
export function SubmitWidget({ options, answer, handleChange }: WidgetProps) {
  return (
    <Button
      haptics
      trackingId="chat-submit"
      text={options[0]?.label ?? ''}
      isDisabled={answer !== undefined}
      onPress={() => handleChange('SUBMIT', { type: 'SubmitWidget', value: null })}
      style={styles.button}
    />
  );
}

const styles = StyleSheet.create((theme) => ({
  button: { alignSelf: 'center', marginBottom: theme.spacing.md },
}));
