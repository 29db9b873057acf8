import { useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/** Scrolled down that far, one reads on below. */
const HALF_A_ROW = 40;

/**
 * What gets news moves to the top, unless the resident has scrolled down: then each row stays where it
 * is, under the thumb that may be about to press it, and changes only what it says.
 */
export function useSteadyOrder<Conversation extends { id: string }>(conversations: Conversation[]) {
  const [isAtTop, setIsAtTop] = useState(true);
  const [shown, setShown] = useState<string[]>([]);
  const byId = new Map(conversations.map((conversation) => [conversation.id, conversation]));
  const order = isAtTop ? [...byId.keys()] : [...new Set([...shown, ...byId.keys()])];
  if (order.join() !== shown.join()) setShown(order);

  return {
    conversations: order.flatMap((id) => byId.get(id) ?? []),
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      const { contentOffset, layoutMeasurement } = nativeEvent;
      // Behind another page a browser gives the list no room, and no place either.
      if (layoutMeasurement.height > 0) setIsAtTop(contentOffset.y < HALF_A_ROW);
    },
  };
}
