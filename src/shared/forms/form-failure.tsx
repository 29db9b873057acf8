import { AlertBanner, useScrollArea } from 'design-system';
import { useRef } from 'react';
import { View, type HostInstance } from 'react-native';
import { useWhen } from '@/shared/hooks/use-when';

type FormFailureProps = { text?: string; onDismiss?: () => void };

/** For what says that something went wrong: it comes into sight, wherever the button was. */
export function useComeIntoSight(text: string | undefined) {
  const element = useRef<HostInstance>(null);
  const area = useScrollArea();
  useWhen(text, () => element.current && area.show(element.current));
  return element;
}

/** Says why a form wasn't taken, at its top. */
export const FormFailure = ({ text, onDismiss }: FormFailureProps) => {
  const banner = useComeIntoSight(text);
  return (
    text && (
      <View ref={banner}>
        <AlertBanner text={text} showCloseIcon={Boolean(onDismiss)} onDismiss={onDismiss} />
      </View>
    )
  );
};
