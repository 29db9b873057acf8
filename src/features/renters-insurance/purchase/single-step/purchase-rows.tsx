import {
  ListItemGroup,
  ListItemStatusBadgeRow,
  ListItemV2,
  type ListItemProps,
} from 'design-system';
import { useRouter } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import { numericDateFormatter } from '@/shared/localization/date-formatters';
import { readDate } from '@/shared/localization/read-date';
import { useBuyFlowValue } from '../flow/buy-flow-form';
import type { InsuredAddress } from '../form-schemas';
import type { Quote } from '../offer-schemas';
import { writeName } from '../people/write-name';
import { selectRoommatesIncludedInPolicy } from '../product/coverage-selectors';
import { writePrice } from '../quotes/prices';
import { chooseBadge, isComplete } from './insured-details-badge';
import { singleStepRoute } from '../flow/steps';

const join = (parts: (string | null | undefined)[], separator: string) =>
  parts
    .map((part) => part?.trim())
    .filter(Boolean)
    .join(separator);

/** "12 Elm Street, Apt 3, Portland, OR 97212" */
const writeAddress = ({ address1, address2, city, state, postalCode }: Partial<InsuredAddress>) =>
  join([address1, address2, city, join([state, postalCode], ' ')], ', ');

type PurchaseRowsProps = { quote?: Quote; isPlanDisabled: boolean };

/** What is bought and for whom. Each row opens where that is changed. */
export function PurchaseRows({ quote, isPlanDisabled }: PurchaseRowsProps) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'singleStepBuyFlow' });
  const [policy, policyholder, address, scrubResult] = useBuyFlowValue([
    'policy',
    'policyholder',
    'property.address',
    'scrubResult',
  ]);
  const startsOn = readDate(policy.effectiveDate);
  const badge = chooseBadge({ isComplete: isComplete(policyholder), address, scrubResult });
  const roommates = policyholder.roommates ?? [];
  const included = selectRoommatesIncludedInPolicy(roommates);
  return (
    <ListItemGroup dividerType="full">
      <Row
        modal="coverage-plan"
        title={t('coveragePlan')}
        lines={[
          t('wardellaRentersInsurance'),
          startsOn && t('startsOn', { date: numericDateFormatter(startsOn, 'M/d/yyyy') }),
        ]}
        trailingSupportText={quote && writePrice(quote, policy.paymentPlan, t)}
        isDisabled={isPlanDisabled}
      />
      <Row
        modal="insured-details"
        title={t('insuredDetails')}
        lines={[writeName(policyholder), policyholder.phoneNumber, writeAddress(address ?? {})]}
      >
        {badge && (
          <ListItemStatusBadgeRow badges={[{ ...badge, label: t(`badges.${badge.label}`) }]} />
        )}
      </Row>
      {roommates.length > 0 && (
        <Row
          modal="additional-residents"
          title={t('additionalResidents')}
          lines={included.length > 0 ? included.map(writeName) : [t('none')]}
        />
      )}
    </ListItemGroup>
  );
}

type RowProps = Omit<ListItemProps, 'body' | 'onPress'> & {
  modal: 'coverage-plan' | 'insured-details' | 'additional-residents';
  lines: (string | undefined)[];
};

function Row({ modal, lines, isDisabled, ...row }: RowProps) {
  const router = useRouter();
  return (
    <ListItemV2
      {...row}
      role="button"
      layoutVariant="stacked-multi-line"
      body={join(lines, '\n')}
      isDisabled={isDisabled}
      trailingElement={isDisabled ? undefined : 'chevron-right'}
      trackingId={`ri-single-step-${modal}`}
      onPress={() => router.navigate(singleStepRoute(`purchase/edit-${modal}`))}
      style={styles.row}
    />
  );
}

const styles = StyleSheet.create((theme) => ({
  row: { paddingHorizontal: 0, paddingVertical: theme.spacing.sm },
}));
