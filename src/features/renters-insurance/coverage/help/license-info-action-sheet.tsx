/*
 * Shows the agency's licence text, written in Markdown, in a bottom sheet that loads its own data.
 */
import type { SheetProps } from 'design-system';
import { useTranslation } from 'react-i18next';
import { CloseButtonActionSheet } from '../controls/close-button-action-sheet';
import { Markdown } from '../controls/markdown';
import { useLicenseInfo } from '../use-license-info';
import type { LicenseInfoActionSheetName } from './sheets';

/** The licences of the insurance agency. */
export function LicenseInfoActionSheet({ hide }: SheetProps<typeof LicenseInfoActionSheetName>) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'components.legalInfoFooter' });
  // Until there is data, the sheet opens with an empty body that can already be closed. The text
  // appears on the render that brings the data.
  const { data } = useLicenseInfo();
  return (
    <CloseButtonActionSheet
      aria-label={t('licenseInfo')}
      handleClose={() => hide()}
      testID="ri-license-info-action-sheet"
    >
      {data && <Markdown type="body-small">{data.rentersInsuranceLicenseInfo.text}</Markdown>}
    </CloseButtonActionSheet>
  );
}
