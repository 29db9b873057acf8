import type { ComponentType } from 'react';
import { registerSheet, type SheetProps } from 'react-native-actions-sheet';

/** A feature's bottom sheets, each by the id under which it is shown. */
export type Sheets = Record<string, () => ComponentType<SheetProps>>;

/** One line a feature, from its `sheets.ts`: `...paymentsSheets`. */
const sheets: Sheets = {};

/** Makes every sheet known by its id. Its code loads when it is first shown. */
export function registerSheets() {
  for (const [id, load] of Object.entries(sheets)) {
    registerSheet(id, (props: SheetProps) => {
      const Sheet = load();
      return <Sheet {...props} />;
    });
  }
}
