/*
 * Draws one message of a chat: a row of avatar and body, and below it at most one footer. The role
 * decides side, colours and where an avatar goes, while a few flags worked out at the start decide
 * footer, header and how a screen reader meets the message. The body stacks header, pictures,
 * files and text, and gives way to a loading view while the sender is writing. Pictures keep their
 * own state for the one that is opened over the screen; the rest is drawn from props alone.
 */
import { cloneElement, isValidElement, useState, type ReactElement, type Ref } from 'react';
import { useTranslation } from 'react-i18next';
import {
  useWindowDimensions,
  View,
  type HostInstance,
  type StyleProp,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { getFileTypeInfo } from '../file-upload/file-type-info';
import { Icon } from '../icon';
import { FullscreenViewer } from '../image-viewer/fullscreen-viewer';
import { isWeb } from '../platform-flags';
import { PressableSurface } from '../press/pressable-surface';
import { Text } from '../text';
import { withTracking } from '../tracking/with-tracking';
import { AIAvatar } from './ai-avatar';
import { ChatImage, type ChatImageProps } from './chat-image';
import { ChatMessageSkeleton } from './chat-message-skeleton';
import {
  AVATAR_SIZE,
  BUBBLE_MAX_WIDTH,
  chatStyles,
  messageTail,
  type MessageRole,
} from './chat-styles';
import { ConciergeAtWork } from './concierge-at-work';

/**
 * The name is shown and also picks the icon.
 */
type ChatFile = { name: string; onOpen: () => void };

export type ChatMessageProps = Omit<ViewProps, 'children'> & {
  ref?: Ref<HostInstance>;
  messageRole: MessageRole;
  /** The text. Without one there is no text bubble. */
  children?: string | null;
  /** Shown above the text. */
  images?: ChatImageProps[];
  /** Documents, between the pictures and the text. */
  files?: ChatFile[];
  /** Who sent it, above the message. Never shown over the resident's own. */
  senderLabel?: string;
  /** Who sent it, for screen readers: name it also where `senderLabel` is left out. */
  spokenSender?: string;
  /** Initials, or a picture. */
  avatar?: string | ReactElement<{ style?: StyleProp<ViewStyle> }>;
  /** Keeps the place of an avatar free, to line up with the messages that have one. */
  showAvatarSpacing?: boolean;
  /**
   * Its presence also marks the end of a run of messages: the bubble gets its square corner and
   * more room below.
   */
  timestamp?: string;
  /** In place of the timestamp, normally a `ChatMessageError`. */
  error?: ReactElement;
  /** Normally a `ChatMessageRating`. Shown when there is neither error nor timestamp. */
  ratingActions?: ReactElement;
  /** The sender is still writing. */
  loading?: boolean;
  maxFontSizeMultiplier?: number;
  /** Of the row of avatar and message. */
  style?: StyleProp<ViewStyle>;
};

/**
 * Viewing props are spread after the spoken label, so an aria-label from the caller replaces the
 * joint one where that sits on the outer view. While loading, header, pictures, files and text are
 * left out, but a footer that is passed in still shows.
 */
export function ChatMessage({
  messageRole,
  children,
  images,
  files = [],
  senderLabel,
  spokenSender = senderLabel,
  avatar,
  showAvatarSpacing = false,
  timestamp,
  error,
  ratingActions,
  loading = false,
  maxFontSizeMultiplier,
  style,
  ...viewProps
}: ChatMessageProps) {
  // Counts any of the three, though just one is drawn. A "pm" text with the time "Just now" gets a
  // square left corner; the same text without a footer stays round.
  const hasFooter = Boolean(timestamp || error || ratingActions);
  // The concierge never gets this column, because its avatar stands in the header. An empty avatar
  // with showAvatarSpacing still gives a column, which then stays blank.
  const hasAvatarColumn = messageRole !== 'ai' && Boolean(avatar || showAvatarSpacing);
  // The resident's label is dropped here even when one is passed, but it still serves as the
  // default for spokenSender.
  const hasHeader = messageRole !== 'user' && Boolean(senderLabel);
  // An accessible view hides what is inside it from the screen reader as separate stops. With
  // controls the label therefore goes on the body, and the footer with its buttons stays outside.
  const hasControls = Boolean(error || ratingActions);

  // A phone reads the message in one go, its sender first. A browser reads text after text, and so
  // does a phone where something to open stands between the sender and the text.
  const isReadInOneGo = !isWeb && !loading && !images?.length && files.length === 0;
  // "Resident", "Hello" and "Just now" become "Resident, Hello, Just now". Empty parts are
  // filtered out, so no stray commas are read. With controls the time is left out, since the label
  // then covers just the body. When the message isn't read in one go this is false, and spreading
  // false adds no props.
  const spoken = isReadInOneGo && {
    accessible: true,
    'aria-label': [spokenSender, children, !hasControls && timestamp].filter(Boolean).join(', '),
  };

  return (
    <View
      {...(!hasControls && spoken)}
      {...viewProps}
      style={styles.container(messageRole, hasFooter, Boolean(ratingActions))}
    >
      <View style={[styles.avatarMessageBodyContainer(messageRole), style]}>
        {hasAvatarColumn && <AvatarColumn avatar={avatar} messageRole={messageRole} />}
        {loading ? (
          <Loading messageRole={messageRole} maxFontSizeMultiplier={maxFontSizeMultiplier} />
        ) : (
          <View {...(hasControls && spoken)} style={styles.headerBodyContainer(messageRole)}>
            {spokenSender && !hasHeader && !isReadInOneGo && (
              <Text style={styles.hidden}>{spokenSender}</Text>
            )}
            {hasHeader && (
              <MessageHeader
                senderLabel={senderLabel!}
                messageRole={messageRole}
                hasAvatarColumn={hasAvatarColumn}
                maxFontSizeMultiplier={maxFontSizeMultiplier}
              />
            )}
            {images && <MessageImages images={images} />}
            {files.map(({ name, onOpen }, position) => (
              <OpenFile
                key={position}
                role="link"
                trackingId="chat-message-open-file"
                layerColor="onSurface"
                onPress={onOpen}
                style={[chatStyles.messageBodyContainer(messageRole, 'none'), styles.file]}
              >
                <Icon name={getFileTypeInfo(name).icon} size={24} color="onSurfaceVariant" />
                <Text type="body-large" style={styles.fileName}>
                  {name}
                </Text>
              </OpenFile>
            ))}
            {Boolean(children) && (
              <View
                style={chatStyles.messageBodyContainer(
                  messageRole,
                  hasFooter ? messageTail(messageRole) : 'none',
                )}
              >
                <Text
                  type="body-large"
                  color={messageRole === 'user' ? 'onPrimaryFixed' : 'onSurface'}
                  maxFontSizeMultiplier={maxFontSizeMultiplier}
                >
                  {children}
                </Text>
              </View>
            )}
          </View>
        )}
      </View>
      {error || timestamp ? (
        <View style={styles.footerContainer(messageRole, hasAvatarColumn)}>
          {error ?? (
            <Text
              type="body-small"
              color="onSurfaceVariant"
              maxFontSizeMultiplier={maxFontSizeMultiplier}
            >
              {timestamp}
            </Text>
          )}
        </View>
      ) : (
        ratingActions
      )}
    </View>
  );
}

type PartProps = { messageRole: MessageRole; maxFontSizeMultiplier?: number };

/**
 * Takes the avatar in three forms: nothing, initials or an element. They share one size, so
 * messages with and without an avatar line up.
 */
function AvatarColumn({ avatar, messageRole }: PartProps & Pick<ChatMessageProps, 'avatar'>) {
  // Reached when showAvatarSpacing asked for the column: an empty view of the same size holds the
  // place.
  if (!avatar) return <View style={styles.avatar} />;
  if (typeof avatar === 'string') {
    // The initials don't grow with the system's text size, because the circle around them has a
    // fixed size and would cut them.
    return (
      <View style={[styles.avatar, styles.avatarTextContainer(messageRole)]}>
        <Text
          type="label-large"
          color={messageRole === 'user' ? 'onPrimaryFixed' : 'onSurface'}
          maxFontSizeMultiplier={1}
          numberOfLines={1}
        >
          {avatar}
        </Text>
      </View>
    );
  }
  // The size is put into the picture by cloning it. The picture's own style comes last in the
  // array and so wins over the size given here.
  return (
    <View style={styles.avatar}>
      {isValidElement(avatar)
        ? cloneElement(avatar, { style: [styles.avatar, avatar.props.style] })
        : avatar}
    </View>
  );
}

/**
 * The concierge's avatar sits here beside the name, which is why its messages have no avatar
 * column.
 */
function MessageHeader({
  senderLabel,
  messageRole,
  hasAvatarColumn,
  maxFontSizeMultiplier,
}: PartProps & { senderLabel: string; hasAvatarColumn: boolean }) {
  // The name gets three quarters of the window, less 16 and, with an avatar column, less its 32
  // and a gap of 8. In a window 400 wide that is 300 - 16 - 40 = 244, or 284 without the column. A
  // longer name is cut to one line.
  const { width } = useWindowDimensions();
  return (
    <View style={styles.headerContainer(messageRole)}>
      {messageRole === 'ai' && <AIAvatar maxFontSizeMultiplier={maxFontSizeMultiplier} />}
      <Text
        type="body-small"
        color="onSurfaceVariant"
        maxFontSizeMultiplier={maxFontSizeMultiplier}
        numberOfLines={1}
        style={{ maxWidth: width * 0.75 - 16 - (hasAvatarColumn ? AVATAR_SIZE + 8 : 0) }}
      >
        {senderLabel}
      </Text>
    </View>
  );
}

/**
 * Both wrappers are made once, outside the components. Made during a render they would be new
 * component types each time, and React would mount the pictures and files anew.
 */
const OpenImage = withTracking(PressableSurface, { componentName: 'ChatImage' });
const OpenFile = withTracking(PressableSurface, { componentName: 'ChatFile' });

/**
 * One viewer serves all pictures of the message. The keys are positions, so a picture whose
 * address changes after the upload stays mounted and can keep the old one on show until the new
 * one is there.
 */
function MessageImages({ images }: { images: ChatImageProps[] }) {
  const { t } = useTranslation('designSystem');
  // Undefined means closed. Address and label are copied on the press, so an open viewer keeps its
  // picture even if the message changes behind it.
  const [opened, setOpened] = useState<{ uri: string; label: string }>();
  return (
    <>
      {images.map(({ accessibilityLabel, ...image }, position) => {
        // Both are read here but stay in image, because ChatImage needs them too. During an upload
        // the press does nothing, and aria-busy tells a screen reader that the picture isn't
        // ready.
        const { uri, isLoading } = image;
        // Worked out once for both the small picture and the viewer, so they are announced alike.
        const label = accessibilityLabel ?? t('chatMessage.imageAttachment');
        return (
          <OpenImage
            // An uploaded picture takes the place of the phone's copy under another id.
            key={position}
            trackingId="chat-message-open-image"
            aria-busy={isLoading}
            onPress={() => !isLoading && setOpened({ uri, label })}
            style={styles.imageMessageBodyContainer}
          >
            <ChatImage {...image} accessibilityLabel={label} />
          </OpenImage>
        );
      })}
      {opened && (
        <FullscreenViewer
          visible
          uri={opened.uri}
          accessibilityLabel={opened.label}
          onClose={() => setOpened(undefined)}
        />
      )}
    </>
  );
}

/**
 * The concierge gets texts that change while one waits; the other roles get a placeholder in their
 * own shape.
 */
function Loading({ messageRole, maxFontSizeMultiplier }: PartProps) {
  if (messageRole !== 'ai') return <ChatMessageSkeleton messageRole={messageRole} />;
  return <ConciergeAtWork maxFontSizeMultiplier={maxFontSizeMultiplier} />;
}

const styles = StyleSheet.create((theme) => ({
  // With a footer the room below is small if a rating was passed and medium if not. Without a
  // footer it is medium for the concierge and small for the others. So "pm" messages without a
  // time sit close together, and the one that ends with a time stands apart from what follows.
  container: (role: MessageRole, hasFooter: boolean, hasRating: boolean) => ({
    gap: theme.spacing.xxs,
    paddingBottom: (hasFooter ? hasRating : role !== 'ai') ? theme.spacing.xxs : theme.spacing.md,
  }),
  // Aligned to the bottom, so the avatar stands beside the end of a tall message.
  avatarMessageBodyContainer: (role: MessageRole) => ({
    width: '100%',
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: role === 'user' ? 'flex-end' : 'flex-start',
    gap: theme.spacing.xs,
    paddingHorizontal: theme.spacing.md,
  }),
  avatar: {
    width: AVATAR_SIZE,
    height: AVATAR_SIZE,
    flexShrink: 0,
    borderRadius: theme.shape.corner.full,
    overflow: 'hidden',
  },
  avatarTextContainer: (role: MessageRole) => ({
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: role === 'user' ? theme.colors.primaryFixedDim : theme.colors.containerLow,
  }),
  // The resident's body is as wide as its content and may shrink, so the row can push it to the
  // right. The others fill what the avatar leaves free.
  headerBodyContainer: (role: MessageRole) => ({
    gap: theme.spacing.xxs,
    alignItems: role === 'user' ? 'flex-end' : 'flex-start',
    ...(role === 'user' ? { flexShrink: 1 } : { flex: 1 }),
  }),
  headerContainer: (role: MessageRole) => ({
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    gap: theme.spacing.xs,
    paddingBottom: role === 'ai' ? theme.spacing.xxs : theme.spacing.none,
  }),
  imageMessageBodyContainer: {
    width: BUBBLE_MAX_WIDTH,
    maxWidth: '100%',
    borderRadius: theme.shape.corner.md,
    overflow: 'hidden',
  },
  file: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: theme.spacing.xs },
  fileName: { flexShrink: 1, textDecorationLine: 'underline' },
  // Repeats the row's padding and, with an avatar column, its 32 and the gap, so that the footer
  // of a "pm" message starts under the bubble and not under the avatar. The concierge's footer
  // gets no padding here.
  footerContainer: (role: MessageRole, hasAvatarColumn: boolean) => ({
    ...(role === 'user' && { alignItems: 'flex-end', paddingRight: theme.spacing.md }),
    ...(role === 'pm' && {
      paddingLeft: theme.spacing.md + (hasAvatarColumn ? AVATAR_SIZE + theme.spacing.xs : 0),
    }),
  }),
  // Android's screen reader passes over what has no opacity.
  hidden: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', color: 'transparent' },
}));
