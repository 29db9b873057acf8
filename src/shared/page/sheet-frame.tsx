import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { ModalWindow } from 'design-system';
import { ErrorPageBoundary } from './error-page-boundary';

type SheetFrameProps = { dismiss: () => void; children: ReactNode };

/** What fails in a sheet takes the place of that sheet alone: the back key leads to what lies beneath. */
export function SheetFrame({ dismiss, children }: SheetFrameProps) {
  const { t } = useTranslation('common', { keyPrefix: 'fullscreenErrorBoundary' });
  return (
    <ErrorPageBoundary
      frame={(page) => (
        <ModalWindow isDismissable onDismiss={dismiss} aria-label={t('header')}>
          {page}
        </ModalWindow>
      )}
    >
      {children}
    </ErrorPageBoundary>
  );
}
