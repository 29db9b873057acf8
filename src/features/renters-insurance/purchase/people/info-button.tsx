import { ListItemIconButton, SheetManager } from 'design-system';
import { SimpleInfoActionSheetName } from '../sheets';

type InfoButtonProps = {
  'aria-label': string;
  trackingId: string;
  /** What it explains, and the explanation. */
  header: string;
  body: string;
};

/** Explains a word beside it. */
export const InfoButton = ({ header, body, ...button }: InfoButtonProps) => (
  <ListItemIconButton
    {...button}
    icon="information-outline"
    onPress={() =>
      void SheetManager.show(SimpleInfoActionSheetName, {
        payload: { headerText: header, bodyText: body },
      })
    }
  />
);
