import { Icon, StatusBadge, Text } from 'design-system';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { RentersInsuranceError } from '@/shared/errors/errors';
import type { CoveragePackage } from '../offer-schemas';
import { isSameCoverageList, selectQuoteWithCoverages } from '../product/coverage-selectors';
import { OptionButton } from '../product/option-button';
import { useCoveragePackagesForName } from '../product/product-info';
import { useCurrentCoverageList } from '../flow/use-current-coverage-list';
import { writePropertyLimits } from './package-facts';
import { useQuotes } from './use-quotes';

/** How much personal property is insured: a tile for each amount. Show it only once there are quotes. */
export function ContentsCoverageInput() {
  const packages = useCoveragePackagesForName('contents');
  if (packages.length === 0) {
    throw new RentersInsuranceError('[Quillmaster] Coverage Packages for "contents" not found.');
  }
  return (
    <View style={styles.tiles}>
      {packages.map((item) => (
        <PackageTile key={item.id} item={item} />
      ))}
    </View>
  );
}

function PackageTile({ item }: { item: CoveragePackage }) {
  const { t } = useTranslation('rentersInsurance', {
    keyPrefix: 'components.contentsCoverageInput',
  });
  const [coverages, replace] = useCurrentCoverageList();
  const { installmentAmount } = selectQuoteWithCoverages(useQuotes(), item.coverageList);
  const isActive = isSameCoverageList(item.coverageList, coverages);
  const { contents, lossOfUse } = writePropertyLimits(item);
  return (
    <OptionButton
      active={isActive}
      trackingId={`ri-coverage-package-${item.name}`}
      onPress={() => replace(item.coverageList)}
      style={styles.tile}
    >
      <View style={styles.side}>
        <Text type={isActive ? 'label-large-prominent' : 'label-large'}>{item.name}</Text>
        <View style={styles.price}>
          <Text type="title-medium">{installmentAmount.format()}</Text>
          <Text type="body-small" color="onSurfaceVariant" aria-label={t('perMonth')}>
            {t('mo')}
          </Text>
        </View>
      </View>
      <View style={styles.side}>
        <Included text={t('inPersonalProperty', { amount: contents })} />
        <Included text={t('inLossOfUse', { amount: lossOfUse })} />
      </View>
      {item.badge !== '' && (
        <View style={styles.badge}>
          <StatusBadge type="success" icon="star" label={item.badge} />
        </View>
      )}
    </OptionButton>
  );
}

const Included = ({ text }: { text: string }) => (
  <View style={styles.included}>
    <Icon name="check" size={16} color="success" />
    <Text type="body-small" style={styles.includedText}>
      {text}
    </Text>
  </View>
);

const styles = StyleSheet.create((theme) => ({
  tiles: { gap: theme.spacing.md },
  // With large text, one side stands below the other.
  tile: { flexWrap: 'wrap', columnGap: theme.spacing.sm, rowGap: theme.spacing.xs },
  side: { maxWidth: '100%', gap: theme.spacing.xxs },
  price: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline' },
  included: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing.xxs },
  includedText: { flexShrink: 1 },
  badge: {
    position: 'absolute',
    top: -theme.spacing.sm,
    right: theme.spacing.md,
    // The tile's border doesn't show through.
    backgroundColor: theme.colors.containerLowest,
    borderRadius: theme.shape.corner.sm,
  },
}));
