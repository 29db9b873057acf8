import { Divider, Icon, Skeleton, StatusBadge } from 'design-system';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { Label } from '../../coverage/controls/label';
import { PressableButton } from '../../coverage/controls/pressable-button';
import { useCurrentCoverageList } from '../flow/use-current-coverage-list';
import {
  EarthquakeCoverageInput,
  PetDamageCoverageInput,
  WaterBackupCoverageInput,
} from './add-on-inputs';
import { selectAddOns } from '../product/add-on-rules';

/** What can be insured beside the personal property: folded away, with the number of what is chosen. */
export function CoverageAddOns({ isLoading }: { isLoading: boolean }) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'steps.coverageDetails' });
  const [isExpanded, setIsExpanded] = useState(false);
  const [coverages] = useCurrentCoverageList();
  const { length: count } = selectAddOns(coverages);
  return (
    <Skeleton isLoading={isLoading} style={styles.placeholder}>
      <View>
        <PressableButton
          role="button"
          aria-expanded={isExpanded}
          trackingId="ri-expand-coverage-addons-button"
          onPress={() => setIsExpanded(!isExpanded)}
          style={styles.header}
        >
          <Label type="label-large">{t('addOns')}</Label>
          {count > 0 && <StatusBadge type="success" label={String(count)} style={styles.count} />}
          <Icon
            name="chevron-down"
            color="onSurfaceVariant"
            style={[styles.chevron, isExpanded && styles.turned]}
          />
        </PressableButton>
        <Divider />
        {isExpanded && (
          <View style={styles.addOns}>
            <EarthquakeCoverageInput />
            <PetDamageCoverageInput />
            <WaterBackupCoverageInput />
          </View>
        )}
      </View>
    </Skeleton>
  );
}

const styles = StyleSheet.create((theme) => ({
  placeholder: { height: 48 },
  header: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing.xs, minHeight: 48 },
  count: { alignSelf: 'center' },
  chevron: { marginLeft: 'auto' },
  turned: { transform: [{ rotate: '180deg' }] },
  addOns: { paddingVertical: theme.spacing.xs },
}));
