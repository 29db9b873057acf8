import type { ComponentProps } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { EditorField } from '../editor/editor-field';
import type { VehicleValues } from './vehicle-schema';

type FieldProps = Omit<ComponentProps<typeof EditorField>, 'name'>;

const required = { isRequired: true, autoCapitalize: 'words' } as const;

export function VehicleFormFields({ readOnly }: { readOnly: boolean }) {
  const { t } = useTranslation('account', { keyPrefix: 'label' });
  const fields: Record<keyof VehicleValues, FieldProps> = {
    make: { ...required, label: t('make'), trackingId: 'vehicle-make-input' },
    model: { ...required, label: t('model'), trackingId: 'vehicle-model-input' },
    color: { label: t('color'), trackingId: 'vehicle-color-input' },
    licensePlate: {
      label: t('plate'),
      trackingId: 'vehicle-license-plate-input',
      autoCapitalize: 'characters',
      autoCorrect: false,
      style: styles.half,
    },
    year: {
      label: t('year'),
      trackingId: 'vehicle-year-input',
      keyboardType: 'number-pad',
      style: styles.half,
    },
  };
  return (
    <View style={styles.fields}>
      {Object.entries(fields).map(([name, props]) => (
        <EditorField key={name} name={name} isReadOnly={readOnly} style={styles.whole} {...props} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create((theme) => ({
  fields: { flexDirection: 'row', flexWrap: 'wrap', gap: theme.spacing.sm },
  whole: { flexBasis: '100%' },
  half: { flexBasis: '40%', flexGrow: 1 },
}));
