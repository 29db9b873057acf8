import { createElement, useEffect, type ReactNode } from 'react';
import { sheetComponentOf } from './registered-sheets';
import { OpenSheetContext } from './open-sheet-context';
import type { SheetId } from './sheet-id';
import { removeAllSheets, SheetManager, useSheets, type OpenSheet } from './sheet-manager';

type SheetProviderProps = {
  /** Whom the sheets are for: none stays open for the next, be it another home or another resident. */
  owner?: string;
  children: ReactNode;
};

/** The place of all bottom sheets: around the app's screens, once. */
export function SheetProvider({ owner, children }: SheetProviderProps) {
  useEffect(() => removeAllSheets, [owner]);
  return (
    <>
      {children}
      <Sheets />
    </>
  );
}

const Sheets = () =>
  useSheets(({ sheets }) => sheets).map(({ key, ...sheet }) => <OneSheet key={key} {...sheet} />);

function OneSheet({ id, payload, isOpen }: Omit<OpenSheet, 'key'>) {
  const hide = (result?: unknown) =>
    SheetManager.hide(id as SheetId<unknown, unknown>, { payload: result });
  return (
    <OpenSheetContext value={{ isOpen, dismiss: () => void hide() }}>
      {createElement(sheetComponentOf(id), { payload: payload as never, hide })}
    </OpenSheetContext>
  );
}
