import { Text, type SheetProps } from 'design-system';
import { CloseButtonActionSheet } from '../../controls/close-button-action-sheet';
import type { SimpleInfoActionSheetName } from '../sheets';

export const SimpleInfoActionSheet = ({
  payload: { headerText, bodyText },
  hide,
}: SheetProps<typeof SimpleInfoActionSheetName>) => (
  <CloseButtonActionSheet
    aria-label={headerText}
    handleClose={() => hide()}
    trackingId="ri-simple-info-action-sheet-close-button"
    testID="ri-simple-info-action-sheet"
  >
    <Text type="label-large-prominent" role="heading">
      {headerText}
    </Text>
    <Text type="body-medium" color="onSurfaceVariant">
      {bodyText}
    </Text>
  </CloseButtonActionSheet>
);
