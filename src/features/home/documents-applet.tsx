import { Applet } from 'design-system';
import { useTranslation } from 'react-i18next';
import { useFeatures } from '@/shared/residency/use-features';

export function DocumentsApplet() {
  const { t } = useTranslation('documents');
  if (!useFeatures(['documents']).data?.documents) return null;
  return (
    <Applet
      href="/documents"
      header={t('documentsTitle')}
      icon="file"
      trackingId="documents-applet"
    />
  );
}
