import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';

import { Tooltip } from '../feedback/tooltip';
import { UntrackedListItemV2, type ListItemProps } from '../list-item/list-item';
import { ListItemIconButton } from '../list-item/list-item-icon-button';
import { withTracking } from '../tracking/with-tracking';
import { getFileTypeInfo } from './file-type-info';

type ListItemPreviewProps = ListItemProps & {
  fileName: string;
  /** Normally the size. */
  detailsText?: string;
  showDeleteButton?: boolean;
  onDelete?: () => void;
  isInvalid?: boolean;
  /** What is wrong, when invalid. */
  errorText?: string;
};

function UntrackedListItemPreview({
  fileName,
  detailsText,
  showDeleteButton = true,
  onDelete,
  onPress,
  isDisabled = false,
  isInvalid = false,
  errorText,
  leadingIconColor,
  isBodyInteractive,
  style,
  ...listItemProps
}: ListItemPreviewProps) {
  const { t } = useTranslation('designSystem', { keyPrefix: 'fileUpload' });
  const type = getFileTypeInfo(fileName);
  const error = isInvalid ? errorText : undefined;
  const deletion = showDeleteButton ? onDelete : undefined;
  return (
    <Tooltip text={fileName}>
      <UntrackedListItemV2
        borderWidth={1}
        borderColor={isInvalid ? 'error' : 'outlineVariant'}
        layoutVariant="stacked-single-line"
        title={fileName}
        titleNumberOfLines={1}
        body={error || detailsText}
        bodyNumberOfLines={1}
        bodyColor={error ? 'error' : 'onSurfaceVariant'}
        {...(deletion &&
          !isDisabled && {
            accessibilityActions: [{ name: 'delete', label: t('deleteFileAriaLabel') }],
            onAccessibilityAction: deletion,
          })}
        {...listItemProps}
        role={isBodyInteractive && !showDeleteButton ? 'button' : undefined}
        isBodyInteractive={isBodyInteractive}
        onPress={onPress}
        isDisabled={isDisabled}
        leadingElement={type.icon}
        leadingIconColor={isInvalid ? 'error' : (leadingIconColor ?? type.color)}
        trailingElement={
          deletion &&
          ((slot) => (
            <ListItemIconButton
              {...slot}
              icon="trash-can-outline"
              type="standard"
              aria-label={t('deleteFileAriaLabel')}
              isDisabled={isDisabled}
              onPress={deletion}
              trackingId="file-upload-delete"
            />
          ))
        }
        style={[styles.file, style]}
      />
    </Tooltip>
  );
}

const TrackedListItemPreview = withTracking(UntrackedListItemPreview, {
  componentName: 'ListItemPreview',
});

/** A chosen file, with what it is and the way to delete it. */
export function ListItemPreview(props: ListItemPreviewProps & { trackingId?: string }) {
  return <TrackedListItemPreview {...props} isBodyInteractive={!!props.onPress} />;
}

const styles = StyleSheet.create((theme) => ({
  file: { borderRadius: theme.shape.corner.sm, backgroundColor: theme.colors.container },
}));
