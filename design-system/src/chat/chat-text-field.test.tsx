/*
 * Checks when a chat text may be sent, by button and by Enter, and what a screen reader hears
 * about its length. The field is controlled, so each case sets the text through value and nothing
 * has to be typed.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import i18next from 'i18next';
import { initReactI18next } from 'react-i18next';
import { resources } from '../texts/resources';
import { ChatTextField, type ChatTextFieldProps } from './chat-text-field';

beforeAll(() => i18next.use(initReactI18next).init({ resources, lng: 'en' }));

const draw = (props: Partial<ChatTextFieldProps>) =>
  render(<ChatTextField value="" onChangeText={() => {}} placeholder="Reply..." {...props} />);

// Just the empty text is blocked by default, so a single space can be sent. An explicit
// disableSendButton replaces that default either way, while "Hello" with a limit of 4 is too long.
it.each<[Partial<ChatTextFieldProps>, boolean]>([
  [{ value: '' }, false],
  [{ value: ' ' }, true],
  [{ value: '', disableSendButton: false }, true],
  [{ value: 'Hello', disableSendButton: true }, false],
  [{ value: 'Hello', maxLength: 4 }, false],
  [{ value: 'Hello', isDisabled: true }, false],
  [{ value: 'Hello', isReadOnly: true }, false],
])('%j can be sent: %s', async (props, canSend) => {
  const onSend = jest.fn();
  await draw({ ...props, onSend, multiline: false });
  await fireEvent.press(screen.getByLabelText('send chat message'));
  expect(onSend).toHaveBeenCalledTimes(canSend ? 1 : 0);
});

it('keeps Enter for new lines on a phone, unless there is only one line', async () => {
  const onSend = jest.fn();
  const pressEnter = () =>
    fireEvent(screen.getByLabelText(/Reply/), 'keyPress', {
      nativeEvent: { key: 'Enter' },
      // The field calls this before it sends, so the made-up event needs it.
      preventDefault: () => {},
    });
  await draw({ value: 'Hello', onSend });
  await pressEnter();
  expect(onSend).not.toHaveBeenCalled();
  await draw({ value: 'Hello', onSend, multiline: false });
  await pressEnter();
  expect(onSend).toHaveBeenCalledTimes(1);
});

it.each([
  [800, 'Reply.... Character count, 12 of 800 characters entered'],
  [undefined, 'Reply.... '],
])('says how much has been written of the %s that are allowed', async (maxLength, name) => {
  // The text has 12 characters. The fourth dot after "Reply" is the one the field puts between
  // name and count.
  await draw({ value: 'Hello there!', maxLength });
  expect(screen.getByLabelText(name)).toBeOnTheScreen();
});
