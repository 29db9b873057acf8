import { create } from 'zustand';
import type { SheetId } from './sheet-id';

export const SHEET_EXIT_MS = 180;

export type OpenSheet = {
  /** Each opening has its own. */
  key: number;
  id: string;
  payload: unknown;
  /** Off: it is on its way out. */
  isOpen: boolean;
};

type Settle = (result: unknown) => void;

/** The sheets that are in sight, the topmost last. */
export const useSheets = create<{ sheets: OpenSheet[] }>(() => ({ sheets: [] }));

/** Whom to tell when an opening has ended. */
const waiting = new Map<number, Settle[]>();
let lastKey = 0;

const isOpenAs = (id: string) => (sheet: OpenSheet) => sheet.id === id && sheet.isOpen;

const whenClosed = <Result>(key: number) =>
  new Promise<Result | undefined>((settle) => {
    waiting.set(key, [...(waiting.get(key) ?? []), settle as Settle]);
  });

const settleAll = (key: number, result?: unknown) => {
  for (const settle of waiting.get(key) ?? []) settle(result);
  waiting.delete(key);
};

const remove = (key: number, result?: unknown) => {
  useSheets.setState(({ sheets }) => ({ sheets: sheets.filter((sheet) => sheet.key !== key) }));
  settleAll(key, result);
};

type ShowOptions<Payload> = {
  payload: Payload;
  /** Without effect: there is one place for all sheets. */
  context?: string;
};

/** Opens and closes the app's bottom sheets, from anywhere. */
export const SheetManager = {
  /**
   * Shows a sheet; one that is open already gets the new payload. Settles when the sheet has closed, with
   * what it was hidden with: nothing, when the resident dismissed it.
   */
  show<Payload, Result>(
    id: SheetId<Payload, Result>,
    ...[options]: undefined extends Payload
      ? [options?: Partial<ShowOptions<Payload>>]
      : [options: ShowOptions<Payload>]
  ): Promise<Result | undefined> {
    const payload = options?.payload;
    const { sheets } = useSheets.getState();
    const open = sheets.find(isOpenAs(id));
    const key = open?.key ?? ++lastKey;
    useSheets.setState({
      sheets: open
        ? sheets.map((sheet) => (sheet === open ? { ...sheet, payload } : sheet))
        : [...sheets, { key, id, payload, isOpen: true }],
    });
    return whenClosed<Result>(key);
  },

  /** Closes a sheet, with what it gives back. Settles when it has closed: at once if it isn't open. */
  async hide<Result>(
    id: SheetId<unknown, Result>,
    { payload: result }: { payload?: Result } = {},
  ): Promise<void> {
    const { sheets } = useSheets.getState();
    const closing = sheets.find(isOpenAs(id)) ?? sheets.find((sheet) => sheet.id === id);
    if (!closing) return;
    const closed = whenClosed(closing.key);
    if (closing.isOpen) {
      useSheets.setState({
        sheets: sheets.map((sheet) => (sheet === closing ? { ...sheet, isOpen: false } : sheet)),
      });
      // A timer, not the animation's end: nothing may keep a closed sheet over the screen.
      setTimeout(() => remove(closing.key, result), SHEET_EXIT_MS);
    }
    await closed;
  },

  /** Closes all sheets as if the resident had dismissed them: call it before another screen opens. */
  hideAll(): void {
    for (const { id } of useSheets.getState().sheets) {
      void SheetManager.hide(id as SheetId<unknown, unknown>);
    }
  },
};

/** Removes all sheets at once, with no result. */
export const removeAllSheets = () => {
  for (const { key } of useSheets.getState().sheets) remove(key);
};
