import { Icon, IconButton, Progress, replaceAlpha, Text } from 'design-system';
import { Image } from 'expo-image';
import { useTranslation } from 'react-i18next';
import { Pressable, ScrollView, View } from 'react-native';
import Animated, { FadeIn, FadeOut, LinearTransition } from 'react-native-reanimated';
import { StyleSheet, useUnistyles } from 'react-native-unistyles';
import type { SelectedImage } from './selected-image';

type Handlers = {
  onRemove: (id: string) => void;
  /** Uploads again what has failed. */
  onRetry: () => void;
};

/** The pictures that go with the next message, in a strip above its text. */
export const SelectedImagesPreviews = ({
  images,
  ...handlers
}: Handlers & { images: readonly SelectedImage[] }) => (
  <ScrollView
    horizontal
    testID="image-preview-list"
    showsHorizontalScrollIndicator={false}
    keyboardShouldPersistTaps="handled"
    style={styles.strip}
    contentContainerStyle={styles.tiles}
  >
    {images.map((image) => (
      <Animated.View
        key={image.id}
        entering={FadeIn.duration(300)}
        exiting={FadeOut.duration(200)}
        layout={LinearTransition.duration(200).delay(200)}
      >
        <ImagePreview image={image} {...handlers} />
      </Animated.View>
    ))}
  </ScrollView>
);

function ImagePreview({
  image: { id, uri, fileName, uploadStatus },
  onRemove,
  onRetry,
}: Handlers & { image: SelectedImage }) {
  const { t } = useTranslation('messages', { keyPrefix: 'conversationPage' });
  const { t: tCommon } = useTranslation('designSystem');
  const { colors } = useUnistyles().theme;
  return (
    <View testID={`image-preview-${uri}`}>
      <View style={styles.picture}>
        <Image
          source={uri}
          accessible
          accessibilityLabel={fileName ?? tCommon('chatMessage.imageAttachment')}
          contentFit="cover"
          testID={`image-preview-image-${uri}`}
          style={fill}
        />
      </View>
      {uploadStatus === 'uploading' && (
        <View testID={`image-loading-overlay-${uri}`} style={styles.overlay}>
          <Progress
            type="circular"
            indeterminate
            radius={20}
            strokeWidth={3}
            indicatorColor={colors.primary}
            testID={`image-loading-progress-${uri}`}
          />
        </View>
      )}
      {uploadStatus === 'failed' && (
        <Pressable role="button" onPress={onRetry} style={[styles.overlay, styles.failed]}>
          <Text type="label-large" color="errorText" isCentred>
            {t('tryAgain')}
          </Text>
        </Pressable>
      )}
      <IconButton
        icon={({ color }) => <Icon name="close-circle" size={20} color={color} />}
        type="standard-error"
        aria-label={t('removeImageAriaLabel')}
        trackingId="remove-image"
        hitSlop={10}
        onPress={() => onRemove(id)}
        style={styles.remove}
      />
    </View>
  );
}

const fill = { width: '100%', height: '100%' } as const;

const styles = StyleSheet.create((theme) => ({
  strip: { alignSelf: 'stretch' },
  tiles: {
    gap: theme.spacing.xs,
    paddingHorizontal: theme.spacing.md,
    paddingVertical: theme.spacing.sm,
  },
  picture: { width: 100, height: 100, borderRadius: theme.spacing.sm, overflow: 'hidden' },
  overlay: {
    position: 'absolute',
    inset: 0,
    borderRadius: theme.spacing.sm,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: replaceAlpha(theme.colors.containerLowest, 0.6),
  },
  // Dense enough to read the words on any picture.
  failed: { backgroundColor: replaceAlpha(theme.colors.containerLowest, 0.85) },
  remove: {
    position: 'absolute',
    top: theme.spacing.xs,
    right: theme.spacing.xs,
    width: 20,
    height: 20,
    borderRadius: theme.shape.corner.full,
    backgroundColor: theme.colors.onPrimary,
  },
}));
