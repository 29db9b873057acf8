import { createContext, use } from 'react';

type OpenSheet = { isOpen: boolean; dismiss: () => void };

export const OpenSheetContext = createContext<OpenSheet | null>(null);

/** The sheet around the caller: whether it is open, and how the resident closes it. */
export function useOpenSheet(): OpenSheet {
  const sheet = use(OpenSheetContext);
  if (!sheet) throw new Error('An ActionSheet is shown by the SheetManager');
  return sheet;
}
