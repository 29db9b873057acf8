import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet, Text } from 'react-native';
import { ChatTextField } from 'design-system';
import { ChatList, useChatList } from './chat-list';

function Conversation({ items }: { items: string[] }) {
  const chat = useChatList();
  return (
    <>
      <ChatList
        chat={chat}
        items={items}
        keyExtractor={(item) => item}
        renderItem={({ item }) => <Text>{item}</Text>}
        anchorIndex={0}
        anchorOffset={0}
      />
      <ChatTextField {...chat.composerProps} value="" onChangeText={() => {}} />
    </>
  );
}

it('puts a band as high as the list above the oldest message, before it draws the first', async () => {
  await render(<Conversation items={['one', 'two']} />);
  expect(screen.queryByTestId('message-list')).toBeNull();

  await fireEvent(screen.getByTestId('message-area'), 'layout', {
    nativeEvent: { layout: { height: 700 } },
  });
  const list = screen.getByTestId('message-list');
  expect(StyleSheet.flatten(list.props.contentContainerStyle).paddingTop).toBe(700);
});
