import { Button } from 'design-system';
import { useTranslation } from 'react-i18next';
import type { StyleProp, ViewStyle } from 'react-native';
import { Constants } from '@/shared/configuration/constants';
import { AppMetadataDialog } from './app-metadata-dialog';

export function AppVersionButton({ style }: { style?: StyleProp<ViewStyle> }) {
  const { t } = useTranslation('common', { keyPrefix: 'aboutApp' });
  return (
    <AppMetadataDialog
      trigger={({ onPress }) => (
        <Button
          type="text"
          text={t('versionButton', { version: Constants.VERSION_NUMBER })}
          style={style}
          trackingId="app-version-information"
          onPress={onPress}
        />
      )}
    />
  );
}
