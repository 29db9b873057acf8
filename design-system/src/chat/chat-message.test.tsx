/*
 * Renders the chat message with its error and rating parts and checks what a reader, a screen
 * reader and a finger get from it. The cases lean on rules that meet inside the message: error
 * wins over time and time over rating, a footer squares a corner of the bubble, and controls or
 * pictures change how the message is read aloud. Later tests go through steps in a fixed order,
 * because a picture or a loading text depends on what was drawn before it.
 */
import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import i18next from 'i18next';
import { initReactI18next } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { resources } from '../texts/resources';
import { ChatMessage, type ChatMessageProps } from './chat-message';
import { ChatMessageError } from './chat-message-error';
import { ChatMessageRating } from './chat-message-rating';

// The tests look up parts by their English words, so the texts have to be loaded first. Returning
// the promise makes Jest wait for that.
beforeAll(() => i18next.use(initReactI18next).init({ resources, lng: 'en' }));

const error = <ChatMessageError message="Failed to send." onRetry={() => {}} />;
const ratingActions = <ChatMessageRating activeRating={null} onRatingChange={() => {}} />;

// Each row gives a name, the props and the texts that may appear. Rows with several footers prove
// the precedence: time and rating together show just the time, and an error pushes out both.
it.each<[string, Partial<ChatMessageProps>, string[]]>([
  ['the resident as sender', { messageRole: 'user', senderLabel: 'Resident' }, []],
  ['no sender', { messageRole: 'pm', senderLabel: '' }, []],
  ['a sender', { messageRole: 'pm', senderLabel: 'Lakeside' }, ['Lakeside']],
  ['no time', { messageRole: 'pm', timestamp: '' }, []],
  ['a time', { messageRole: 'ai', timestamp: 'Just now', ratingActions }, ['Just now']],
  [
    'an error',
    { messageRole: 'ai', timestamp: 'Just now', ratingActions, error },
    ['Failed to send. '],
  ],
  ['a rating', { messageRole: 'ai', ratingActions }, ['Good response']],
])(
  'with %s, it shows the header and the one footer that belong to it',
  async (_, props, expected) => {
    // The role comes before the spread, so a row can replace it.
    await render(<ChatMessage messageRole="pm" {...props} />);
    // The filter keeps the order of this list, not the order on the screen, so the expected arrays
    // have to follow it.
    const shown = ['Resident', 'Lakeside', 'Just now', 'Failed to send. '].filter((text) =>
      screen.queryByText(text),
    );
    if (screen.queryByLabelText('Good response')) shown.push('Good response');
    expect(shown).toEqual(expected);
  },
);

it('points at its sender only where the run of messages ends', async () => {
  const cornersOf = async (props: Partial<ChatMessageProps>) => {
    await render(
      <ChatMessage messageRole="pm" {...props}>
        Hello
      </ChatMessage>,
    );
    // The text's parent is the bubble, whose styles are flattened to read the two bottom corners.
    const { borderBottomLeftRadius: left, borderBottomRightRadius: right } = StyleSheet.flatten(
      screen.getByText('Hello').parent!.props.style,
    );
    return { left, right };
  };
  // Without a footer neither corner is set. Both are undefined then, which toEqual treats like
  // missing keys.
  expect(await cornersOf({})).toEqual({});
  expect(await cornersOf({ timestamp: 'Just now' })).toEqual({ left: 0 });
  expect(await cornersOf({ timestamp: 'Just now', messageRole: 'user' })).toEqual({ right: 0 });
  // The concierge has a footer here, but its role has no tail.
  expect(await cornersOf({ timestamp: 'Just now', messageRole: 'ai' })).toEqual({});
});

it('is read in one go with its sender, unless it holds controls', async () => {
  const { rerender } = await render(
    <ChatMessage messageRole="user" spokenSender="Resident" timestamp="Just now">
      Hello
    </ChatMessage>,
  );
  expect(screen.getByLabelText('Resident, Hello, Just now')).toBeOnTheScreen();

  // An error is a control, so the label moves from the whole message to its body and the retry
  // link stays reachable.
  await rerender(
    <ChatMessage messageRole="user" spokenSender="Resident" error={error}>
      Hello
    </ChatMessage>,
  );
  expect(screen.getByLabelText('Resident, Hello')).toBeOnTheScreen();

  // A picture can be opened, so there is no joint label, and the sender becomes a text of its own.
  await rerender(
    <ChatMessage messageRole="user" spokenSender="Resident" images={[{ uri: 'file:///sink.jpg' }]}>
      Hello
    </ChatMessage>,
  );
  expect(screen.queryByLabelText(/Resident/)).toBeNull();
  expect(screen.getByText('Resident')).toBeOnTheScreen();
});

it('tells a resident who waits that the concierge is still at it', async () => {
  // Has to come before the render, or the component would start real timers.
  jest.useFakeTimers();
  await render(<ChatMessage messageRole="ai" loading />);
  const texts = ['Thinking', 'Working on this...', 'This is taking a bit longer than usual...'];
  // Lists all texts that are on the screen, so a text that fails to go away is noticed too.
  const shown = () => texts.filter((text) => screen.queryByText(text));
  expect(shown()).toEqual([texts[0]]);
  await act(() => jest.advanceTimersByTime(6000));
  expect(shown()).toEqual([texts[1]]);
  // 6000 and 9000 add up to 15 seconds since the render.
  await act(() => jest.advanceTimersByTime(9000));
  expect(shown()).toEqual([texts[2]]);
  jest.useRealTimers();
});

it('keeps the phone’s picture until the uploaded one is there, and tries again after a failure', async () => {
  // Holds the listener that the picture registers, so that the test can decide when loading may be
  // tried again.
  let load = () => {};
  const onMayLoad = (listener: () => void) => {
    load = listener;
    return () => {};
  };
  const draw = (uri: string, isLoading?: boolean) => (
    <ChatMessage messageRole="user" images={[{ uri, isLoading, onMayLoad }]} />
  );
  const picture = () => screen.getByLabelText('Image attachment');
  const { rerender } = await render(draw('file:///sink.jpg', true));
  expect(picture().props).toMatchObject({ blurRadius: 20, placeholder: [] });

  // The new address reaches the same mounted picture, which is how it still knows the former one
  // and can use it as placeholder.
  await rerender(draw('https://files/sink.jpg'));
  expect(picture().props).toMatchObject({
    blurRadius: 0,
    placeholder: [{ uri: 'file:///sink.jpg' }],
  });

  await fireEvent(picture(), 'error', { nativeEvent: { error: 'gone' } });
  expect(screen.getByText('Image unavailable')).toBeOnTheScreen();
  await act(() => load());
  expect(picture().props.source).toEqual([{ uri: 'https://files/sink.jpg' }]);
  // The second failure is ended by a new address instead of by the listener.
  await fireEvent(picture(), 'error', { nativeEvent: { error: 'gone' } });
  await rerender(draw('https://files/sink-again.jpg'));
  expect(picture().props.source).toEqual([{ uri: 'https://files/sink-again.jpg' }]);
});

it('opens a picture over the whole screen, but not while it is uploaded', async () => {
  const finger = userEvent.setup();
  const { rerender } = await render(
    <ChatMessage messageRole="user" images={[{ uri: 'file:///sink.jpg', isLoading: true }]} />,
  );
  // The press is ignored while isLoading is set, so no viewer may appear.
  await finger.press(screen.getByRole('button'));
  expect(screen.queryByLabelText('Close image')).toBeNull();

  await rerender(<ChatMessage messageRole="user" images={[{ uri: 'https://files/sink.jpg' }]} />);
  await finger.press(screen.getByRole('button'));
  await finger.press(screen.getByLabelText('Close image'));
  expect(screen.queryByLabelText('Close image')).toBeNull();
});

it('makes the link that sends again high enough for a thumb', async () => {
  await render(<ChatMessageError message="No" retryMessage="Try again" onRetry={() => {}} />);
  const link = screen.getByRole('button');
  // Nothing is laid out in a test, so the height is reported by hand. 20 with 10 above and 10
  // below makes 40 to touch.
  await fireEvent(link, 'layout', { nativeEvent: { layout: { height: 20 } } });
  expect(screen.getByRole('button').props.hitSlop).toEqual({ top: 10, bottom: 10 });
});

it('takes a rating back when it is pressed again', async () => {
  const onRatingChange = jest.fn();
  await render(
    <View>
      <ChatMessageRating activeRating="positive" onRatingChange={onRatingChange} />
    </View>,
  );
  // activeRating stays "positive" through both presses: the same rating gives null, the other one
  // gives "negative".
  await fireEvent.press(screen.getByLabelText('Good response'));
  await fireEvent.press(screen.getByLabelText('Bad response'));
  expect(onRatingChange.mock.calls).toEqual([[null], ['negative']]);
});
