import { Heading, type SheetProps } from 'design-system';
import { useTranslation } from 'react-i18next';
import { BulletList } from '@/shared/page/bullet-list';
import { CloseButtonActionSheet } from '../../coverage/controls/close-button-action-sheet';
import type { InvalidDocumentHelpActionSheetName } from '../sheets';

/** Says where residents have the page that proves their policy. */
export function InvalidDocumentHelpActionSheet({
  hide,
}: SheetProps<typeof InvalidDocumentHelpActionSheetName>) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'tpi.invalidDocument' });
  return (
    <CloseButtonActionSheet
      aria-label={t('helpTitle')}
      handleClose={() => hide()}
      testID="ri-invalid-document-help-action-sheet"
    >
      <Heading type="title-large" weight="bold">
        {t('helpTitle')}
      </Heading>
      <BulletList
        items={[t('helpTips.searchEmail'), t('helpTips.lookForPage'), t('helpTips.contactAgent')]}
      />
    </CloseButtonActionSheet>
  );
}
