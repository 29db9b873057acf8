import { Button } from 'design-system';
import { StyleSheet } from 'react-native-unistyles';
import { StillChecking } from '@/shared/outbox/still-checking';
import { useParcels } from '@/shared/outbox/use-send-once';
import { requestSending } from '../request-sending';
import type { WidgetProps } from './widget-props';

/** Sends the request, once. */
export function SubmitWidget({ options, answer, handleChange }: WidgetProps) {
  const { parcels } = useParcels(requestSending, '');
  return (
    <StillChecking isInDoubt={parcels.some(({ isInDoubt }) => isInDoubt)}>
      <Button
        haptics
        trackingId="chat-submit"
        text={options[0]?.label ?? ''}
        isDisabled={answer !== undefined}
        onPress={() => handleChange('SUBMIT', { type: 'SubmitWidget', value: null })}
        style={styles.button}
      />
    </StillChecking>
  );
}

const styles = StyleSheet.create((theme) => ({
  button: {
    alignSelf: 'center',
    marginHorizontal: theme.spacing.md,
    marginBottom: theme.spacing.md,
  },
}));
