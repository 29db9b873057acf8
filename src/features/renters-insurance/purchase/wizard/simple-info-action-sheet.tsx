import { Heading, Text, type SheetProps } from 'design-system';
import { CloseButtonActionSheet } from '../../coverage/controls/close-button-action-sheet';
import type { SimpleInfoActionSheetName } from '../sheets';

export const SimpleInfoActionSheet = ({
  payload: { headerText, bodyText },
  hide,
}: SheetProps<typeof SimpleInfoActionSheetName>) => (
  <CloseButtonActionSheet
    aria-label={headerText}
    handleClose={() => hide()}
    testID="ri-simple-info-action-sheet"
  >
    <Heading type="label-large-prominent">{headerText}</Heading>
    <Text type="body-medium" color="onSurfaceVariant">
      {bodyText}
    </Text>
  </CloseButtonActionSheet>
);
