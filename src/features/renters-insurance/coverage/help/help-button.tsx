/*
 * An icon button that opens the general help sheet by its id, so that sheet has to be registered
 * under the same id, as `helpSheets` does.
 */
import { IconButton, SheetManager } from 'design-system';
import { useTranslation } from 'react-i18next';
import { HelpActionSheetName } from './sheets';

export function HelpButton() {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'components.helpButton' });
  return (
    <IconButton
      icon="help-circle-outline"
      aria-label={t('label')}
      trackingId="ri-help-button"
      testID="buy-flow-help-button"
      onPress={() => void SheetManager.show(HelpActionSheetName)}
    />
  );
}
