import { ChatTextField, type ChatTextFieldProps } from 'design-system';
import { useEffect, useRef, useState } from 'react';
import type { TextInputInstance } from 'react-native';
import { useWhen } from '@/shared/hooks/use-when';
import { Chat, isSecret, resident } from './chat';

const LONGEST_TEXT = 950;

type ChatTextInputProps = Omit<ChatTextFieldProps, 'value' | 'onChangeText' | 'onSend'> & {
  lastChat: Chat | null;
  disabledInput: boolean;
  onSubmission: (answer: Chat) => void;
};

/** Where one types. It takes focus by itself whenever words are asked for. */
export function ChatTextInput({
  lastChat,
  disabledInput,
  onSubmission,
  ...fieldProps
}: ChatTextInputProps) {
  const [text, setText] = useState('');
  const [isTextSecret, setIsTextSecret] = useState(false);
  const field = useRef<TextInputInstance>(null);

  // After another answer to an earlier question, this one would go on with the code of a door.
  if (isTextSecret && !disabledInput && !isSecret(lastChat)) {
    setIsTextSecret(false);
    setText('');
  }

  useEffect(() => {
    if (disabledInput) return undefined;
    const frame = requestAnimationFrame(() => {
      // A phone shows its keyboard only for a field that gets focus anew.
      field.current?.blur();
      field.current?.focus();
    });
    return () => cancelAnimationFrame(frame);
  }, [disabledInput]);

  // The keyboard would hide the chips.
  const isAskedByWidget = Boolean(lastChat?.interactions.length);
  useWhen(isAskedByWidget, () => field.current?.blur());

  const send = () => {
    setText('');
    onSubmission(new Chat(text, { from: resident, parent: lastChat }));
  };
  return (
    <ChatTextField
      {...fieldProps}
      ref={field}
      trackingId="chat-text-input"
      aria-label={disabledInput ? undefined : lastChat?.message}
      value={text}
      onChangeText={(typed) => {
        setText(typed);
        setIsTextSecret(isSecret(lastChat));
      }}
      onSend={send}
      isDisabled={disabledInput}
      maxLength={LONGEST_TEXT}
      useGradientBackground
    />
  );
}
