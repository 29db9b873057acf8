import { createElement, useEffect, type ComponentType, type ReactNode } from 'react';
import { sheetComponentOf } from './registered-sheets';
import { OpenSheetContext } from './open-sheet-context';
import type { SheetId } from './sheet-id';
import { removeAllSheets, SheetManager, useSheets, type OpenSheet } from './sheet-manager';

type FrameProps = { dismiss: () => void; children: ReactNode };

type SheetProviderProps = {
  /** The home and resident that the sheets are for: when it changes, all sheets close. */
  owner?: string;
  /** Drawn around each sheet, to catch its errors before they replace the screens beneath. */
  Frame?: ComponentType<FrameProps>;
  children: ReactNode;
};

const NoFrame = ({ children }: FrameProps) => children;

/** The place of all bottom sheets: around the app's screens, once. */
export function SheetProvider({ owner, Frame = NoFrame, children }: SheetProviderProps) {
  useEffect(() => removeAllSheets, [owner]);
  return (
    <>
      {children}
      <Sheets Frame={Frame} />
    </>
  );
}

type SheetFrame = { Frame: ComponentType<FrameProps> };

const Sheets = ({ Frame }: SheetFrame) =>
  useSheets(({ sheets }) => sheets).map(({ key, ...sheet }) => (
    <OneSheet key={key} {...sheet} Frame={Frame} />
  ));

function OneSheet({ id, payload, isOpen, Frame }: Omit<OpenSheet, 'key'> & SheetFrame) {
  const hide = (result?: unknown) =>
    SheetManager.hide(id as SheetId<unknown, unknown>, { payload: result });
  const dismiss = () => void hide();
  return (
    <OpenSheetContext value={{ isOpen, dismiss }}>
      <Frame dismiss={dismiss}>
        {createElement(sheetComponentOf(id), { payload: payload as never, hide })}
      </Frame>
    </OpenSheetContext>
  );
}
