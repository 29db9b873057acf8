import { StyleSheet } from 'react-native-unistyles';

/** Who speaks: the signed-in resident, the other party of the chat, or the AI concierge. */
export type MessageRole = 'user' | 'pm' | 'ai';

/** The bottom corner of a bubble that is square and so points at the sender. */
type MessageTail = 'left' | 'right' | 'none';

export const messageTail = (role: MessageRole): MessageTail =>
  (({ user: 'right', pm: 'left' }) as const)[role as 'user' | 'pm'] ?? 'none';

/** Side of the avatar column. */
export const AVATAR_SIZE = 32;

export const BUBBLE_MAX_WIDTH = 300;

export const chatStyles = StyleSheet.create((theme) => ({
  messageBodyContainer: (role: MessageRole, tail: MessageTail) => ({
    // The concierge's text has no bubble, which would cut letters that begin left of their line.
    ...(role === 'ai'
      ? {}
      : {
          borderRadius: theme.shape.corner.md,
          overflow: 'hidden',
          backgroundColor:
            role === 'user' ? theme.colors.primaryFixedDim : theme.colors.containerLow,
          maxWidth: BUBBLE_MAX_WIDTH,
          paddingHorizontal: theme.spacing.sm,
          paddingVertical: theme.spacing.xs,
        }),
    ...(tail === 'left' && { borderBottomLeftRadius: theme.shape.corner.none }),
    ...(tail === 'right' && { borderBottomRightRadius: theme.shape.corner.none }),
  }),
}));
