/*
 * Runs a long conversation through the chat list, with made-up messages whose number is set in the
 * address. Messages are kept oldest first: older pages are put in front, and sent ones are added
 * at the end. Sending also makes the new message the list's anchor and scrolls to it a little
 * later.
 */
import { Stack, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { ChatMessage, ChatTextField, type MessageRole } from 'design-system';
import { ChatList, useChatList } from '@/shared/chat-list/chat-list';
import { picture } from '../picture';

type Message = { id: string; role: MessageRole; text?: string; picture?: string };

/**
 * Texts of different lengths, so that the rows differ in height. They repeat by age: message 7
 * takes the third, as 7 % 5 is 2.
 */
const sentences = [
  'The heating makes a noise at night.',
  'Thank you, we will send somebody.',
  'Could it be on Thursday, after work? I am at home from five and the whole weekend.',
  'Yes.',
  'Your key is at the front desk. Please bring a document with your picture when you come for it, and ask for the keys of the letter box as well.',
];

/** Message 0 is the newest when the page opens; what is older has larger numbers. */
const messageAt = (age: number): Message => ({
  id: `age-${age}`,
  role: (['user', 'pm', 'user', 'ai'] as const)[age % 4]!,
  text: `${age}: ${sentences[age % 5]}`,
  picture: age % 6 === 4 ? picture(age) : undefined,
});

/**
 * Counts down, so the oldest comes first: olderThan(0, 3) gives age-2, age-1, age-0.
 */
const olderThan = (age: number, count: number) =>
  Array.from({ length: count }, (_, index) => messageAt(age + count - 1 - index));

const drawMessage = ({ item }: { item: Message }) => (
  <ChatMessage
    testID="message"
    messageRole={item.role}
    images={item.picture ? [{ uri: item.picture }] : undefined}
    senderLabel={item.role === 'ai' ? 'AI Concierge' : undefined}
    spokenSender={item.role === 'user' ? 'Resident' : 'Lakeside Apartments'}
    timestamp={item.role === 'ai' ? undefined : '4:02 PM'}
  >
    {item.text}
  </ChatMessage>
);

/** `?count=` messages, and `?older=` more that load in pages of 15 near the top. */
export default function Conversation() {
  const { count = '2000', older = '0' } = useLocalSearchParams<{ count: string; older: string }>();
  // Passed as a function, so the 2000 messages are built for the first render only.
  const [messages, setMessages] = useState(() => olderThan(0, Number(count)));
  const [left, setLeft] = useState(Number(older));
  const [anchorId, setAnchorId] = useState<string>();
  const [text, setText] = useState('');
  const chat = useChatList();

  const loadMoreMessages = () => {
    if (left === 0) return;
    // The last page takes what remains: with `?older=20` the first load brings 15 and the second
    // 5.
    const pageSize = Math.min(15, left);
    // Lowered at once and not when the page arrives, so a call during the 300 ms wait can't count
    // the same messages again.
    setLeft(left - pageSize);
    setTimeout(
      () =>
        setMessages((known) => {
          // Read when the page arrives, so pages that overlap still join up. With age-1999 in
          // front, the next 15 are age-2014 to age-2000. The first message must therefore be one
          // with an `age-` id.
          const oldest = Number(known[0]!.id.replace('age-', ''));
          return [...olderThan(oldest + 1, pageSize), ...known];
        }),
      300,
    );
  };

  const send = () => {
    // The list only grows, so its length gives a new id: 'sent-2000' for the first one by default.
    const id = `sent-${messages.length}`;
    setMessages((known) => [...known, { id, role: 'user', text }]);
    setAnchorId(id);
    setText('');
    // The delay lets the new row be drawn before the list scrolls to its end.
    setTimeout(() => chat.scrollToEnd({ animated: true, closeKeyboard: true }), 400);
  };

  // Looked up by id on each render, because older pages shift the positions: a message sent at
  // 2000 stands at 2015 after a page of 15. Until something is sent, the anchor is 0 and gets no
  // offset.
  const anchorIndex = anchorId ? messages.findIndex(({ id }) => id === anchorId) : 0;
  return (
    <View role="main" style={styles.page}>
      <Stack.Screen options={{ title: 'Chat list' }} />
      <ChatList
        chat={chat}
        items={messages}
        keyExtractor={({ id }) => id}
        renderItem={drawMessage}
        anchorIndex={anchorIndex}
        anchorOffset={anchorIndex > 0 ? 16 : 0}
        onStartReached={loadMoreMessages}
      />
      <ChatTextField
        {...chat.composerProps}
        style={styles.composer}
        value={text}
        onChangeText={setText}
        onSend={send}
        placeholder="Reply..."
      />
    </View>
  );
}

const styles = StyleSheet.create((theme) => ({
  page: { flex: 1, backgroundColor: theme.colors.containerLowest },
  composer: { position: 'absolute', bottom: 0, left: 0, right: 0 },
}));
