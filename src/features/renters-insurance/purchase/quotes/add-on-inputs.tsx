import { Checkbox, CheckboxListItem, Chip, IconButton, SheetManager, Text } from 'design-system';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import {
  getInstallmentAmountDelta,
  isSameCoverageList,
  selectQuoteWithCoverages,
} from '../product/coverage-selectors';
import { useCoveragePackagesForName } from '../product/product-info';
import { useCurrentCoverageList } from '../flow/use-current-coverage-list';
import { SimpleInfoActionSheetName } from '../sheets';
import { findAddOn, findAddOnByType, findWaterBackup, type AddOn } from '../product/add-on-rules';
import { useQuotes } from './use-quotes';

// All of these need quotes: show them only once there are some.

/** Whether an add-on is chosen, what it costs a month, and the way to the other package. */
function useAddOn(addOn: AddOn | undefined) {
  const quotes = useQuotes();
  const [coverages, replace] = useCurrentCoverageList();
  if (!addOn) return undefined;
  const [on, off] = [addOn.on.coverageList, addOn.off.coverageList];
  const isChecked = isSameCoverageList(on, coverages);
  const price = getInstallmentAmountDelta(
    selectQuoteWithCoverages(quotes, on),
    selectQuoteWithCoverages(quotes, off),
  );
  return { isChecked, amount: price.format(), onChange: () => replace(isChecked ? off : on) };
}

type AddOnCheckboxProps = {
  addOn: AddOn | undefined;
  texts: 'earthquakeCoverageInput' | 'petDamageCoverageInput' | 'waterBackupCoverageInput.checkbox';
  trackingId: string;
};

function AddOnCheckbox({ addOn, texts, trackingId }: AddOnCheckboxProps) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: `components.${texts}` });
  const state = useAddOn(addOn);
  if (!state) return null;
  const { amount, ...checkbox } = state;
  const label = t('name');
  return (
    <Checkbox
      {...checkbox}
      text={label}
      aria-label={t('checkboxAccessibilityLabel', { label, amount, interval: t('perMonth') })}
      trackingId={trackingId}
      style={styles.checkbox}
    >
      {' '}
      <Text type="body-small" color="onSurfaceVariant">
        {t('amount', { amount })}
      </Text>
    </Checkbox>
  );
}

export function EarthquakeCoverageInput() {
  const { t } = useTranslation('rentersInsurance', {
    keyPrefix: 'components.earthquakeCoverageInput',
  });
  const addOn = findAddOn(useCoveragePackagesForName('earthquake'), 'earthquake');
  if (!addOn) return null;
  const payload = { headerText: t('name'), bodyText: t('tooltip') };
  return (
    <View style={styles.row}>
      <AddOnCheckbox
        addOn={addOn}
        texts="earthquakeCoverageInput"
        trackingId="ri-earthquake-coverage-checkbox"
      />
      <IconButton
        icon="help-circle-outline"
        type="chat"
        aria-label={t('infoIconAccessibilityLabel')}
        trackingId="ri-earthquake-coverage-help-button"
        onPress={() => void SheetManager.show(SimpleInfoActionSheetName, { payload })}
      />
    </View>
  );
}

export const PetDamageCoverageInput = () => (
  <AddOnCheckbox
    addOn={findAddOn(useCoveragePackagesForName('pet_damage'), 'pet_damage')}
    texts="petDamageCoverageInput"
    trackingId="ri-pet-damage-coverage-checkbox"
  />
);

export function WaterBackupCoverageInput() {
  const { t } = useTranslation('rentersInsurance');
  const [coverages, replace] = useCurrentCoverageList();
  const waterBackup = findWaterBackup(useCoveragePackagesForName('water_backup'), coverages);
  if (!waterBackup) return null;
  const { on, levels } = waterBackup;
  return (
    <View>
      <AddOnCheckbox
        addOn={waterBackup}
        texts="waterBackupCoverageInput.checkbox"
        trackingId="ri-water-backup-coverage-checkbox"
      />
      {levels && isSameCoverageList(on.coverageList, coverages) && (
        <View style={styles.levels}>
          {(['default', 'max'] as const).map((level) => (
            <Chip
              key={level}
              isSelected={levels[level] === on}
              trackingId={`ri-water-backup-coverage-${level}-chip`}
              onPress={() => replace(levels[level].coverageList)}
            >
              {t(`components.waterBackupCoverageInput.chip.${level}`)}
            </Chip>
          ))}
        </View>
      )}
    </View>
  );
}

type CoverageAddOnCheckboxListItemProps = {
  coverageName: string;
  title: string;
  trackingId: string;
};

export function CoverageAddOnCheckboxListItem({
  coverageName,
  title,
  trackingId,
}: CoverageAddOnCheckboxListItemProps) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'singleStepBuyFlow' });
  const packages = useCoveragePackagesForName(coverageName);
  const state = useAddOn(findAddOnByType(packages, coverageName));
  if (!state) return null;
  const { amount, ...checkbox } = state;
  return (
    <CheckboxListItem
      {...checkbox}
      title={title}
      titleType="title-small"
      body={t('coverageAddOnAmount', { amount }).trim()}
      trackingId={trackingId}
    />
  );
}

const styles = StyleSheet.create((theme) => ({
  row: { flexDirection: 'row', alignItems: 'center' },
  checkbox: { flexShrink: 1 },
  levels: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: theme.spacing.xs,
    // Under the text of the checkbox.
    paddingLeft: 24 + theme.spacing.sm,
  },
}));
