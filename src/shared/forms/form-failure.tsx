import { AlertBanner, useScrollArea } from 'design-system';
import { useEffect, useEffectEvent, useRef } from 'react';
import { View, type HostInstance } from 'react-native';

type FormFailureProps = { text?: string; onDismiss?: () => void };

/** Says why a form wasn't taken, at its top: it comes into sight, wherever the button was. */
export const FormFailure = ({ text, onDismiss }: FormFailureProps) => {
  const banner = useRef<HostInstance>(null);
  const area = useScrollArea();
  const show = useEffectEvent(() => banner.current && area.show(banner.current));
  useEffect(() => {
    if (text) show();
  }, [text]);

  return (
    text && (
      <View ref={banner}>
        <AlertBanner text={text} showCloseIcon={Boolean(onDismiss)} onDismiss={onDismiss} />
      </View>
    )
  );
};
