import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { EditorField } from '../editor/editor-field';

export function VehicleFormFields({ readOnly }: { readOnly: boolean }) {
  const { t } = useTranslation('account', { keyPrefix: 'label' });
  return (
    <>
      <EditorField
        name="make"
        label={t('make')}
        trackingId="vehicle-make-input"
        isRequired
        isReadOnly={readOnly}
        autoCapitalize="words"
      />
      <EditorField
        name="model"
        label={t('model')}
        trackingId="vehicle-model-input"
        isRequired
        isReadOnly={readOnly}
        autoCapitalize="words"
      />
      <EditorField
        name="color"
        label={t('color')}
        trackingId="vehicle-color-input"
        isReadOnly={readOnly}
      />
      <View style={styles.row}>
        <EditorField
          name="licensePlate"
          label={t('plate')}
          trackingId="vehicle-license-plate-input"
          isReadOnly={readOnly}
          autoCapitalize="characters"
          autoCorrect={false}
          style={styles.half}
        />
        <EditorField
          name="year"
          label={t('year')}
          trackingId="vehicle-year-input"
          isReadOnly={readOnly}
          keyboardType="number-pad"
          style={styles.half}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create((theme) => ({
  row: { flexDirection: 'row', gap: theme.spacing.xs },
  half: { flex: 1 },
}));
