/*
 * Explains in a bottom sheet why a household lacks cover and what it will be charged. The payload
 * passes through `householdTexts`, which picks the translation keys, while the content here
 * prepares the values that fill their placeholders. Both read the same payload, so the chosen
 * sentence and its amounts belong together.
 */
import { Heading, Text, type SheetProps } from 'design-system';
import { Trans, useTranslation } from 'react-i18next';
import { numericDateFormatter } from '@/shared/localization/date-formatters';
import { readDate } from '@/shared/localization/read-date';
import { formatCurrencyWithMinimalPrecision } from '@/shared/money/format-currency';
import type { Money } from '@/shared/money/money';
import { CloseButtonActionSheet } from '../controls/close-button-action-sheet';
import { householdTexts } from './household-texts';
import type { HouseholdCoverage, OccupancyCoverageActionSheetName } from './sheets';

/** Why a household isn't fully covered, and what that costs. */
export function OccupancyCoverageActionSheet({
  payload,
  hide,
}: SheetProps<typeof OccupancyCoverageActionSheetName>) {
  const { t } = useTranslation('rentersInsurance');
  return (
    <CloseButtonActionSheet
      aria-label={t('tpi.occupancyCoverageActionSheet.header')}
      handleClose={() => hide()}
      testID="ri-occupancy-coverage-action-sheet"
    >
      {payload && <OccupancyCoverageActionSheetContent payload={payload} />}
    </CloseButtonActionSheet>
  );
}

/**
 * A missing amount becomes an empty string. A Money of zero is still an object, thus truthy, and
 * is written out as an amount.
 */
const write = (amount?: Money | null) => (amount ? formatCurrencyWithMinimalPrecision(amount) : '');

function OccupancyCoverageActionSheetContent({ payload }: { payload: HouseholdCoverage }) {
  const { t } = useTranslation('rentersInsurance', {
    keyPrefix: 'tpi.occupancyCoverageActionSheet',
  });
  // May be missing: `householdTexts` then takes the "after move-in" text, and the date is left
  // empty.
  const moveIn = readDate(payload.moveInDate);
  const values = {
    lliFee: write(payload.lliFee),
    adminFee: write(payload.adminFee),
    liabilityAmount: write(payload.requiredCoverageAmount),
    moveInDate: moveIn ? numericDateFormatter(moveIn, 'M/d/yyyy') : '',
    roommatesUncovered: t('roommatesUncoveredList', { value: payload.uncoveredTenantNames }),
  };
  // Every text gets all the values and uses those it names. The keys of one row share a Text and
  // so run on as one paragraph; the first key identifies the row, as no two rows begin alike.
  return (
    <>
      <Heading type="label-large">{t('header')}</Heading>
      {householdTexts(payload).map((keys) => (
        <Text key={keys[0]}>
          {keys.map((key) => (
            <Trans
              key={key}
              t={t}
              i18nKey={key}
              values={values}
              components={{ strong: <Text weight="medium" /> }}
            />
          ))}
        </Text>
      ))}
    </>
  );
}
