import { useCallback } from 'react';
import { useEventStream } from '@/shared/event-stream/use-event-stream';
import { useBuyFlowForm } from '../flow/buy-flow-form';
import type { BuyFlowFormValues } from '../form-schemas';
import type { Coverage } from '../offer-schemas';
import { selectRoommatesIncludedInPolicy } from '../product/coverage-selectors';
import { useCurrentCoverageList } from '../flow/use-current-coverage-list';
import { usePropertyType } from '../product/use-property-type';

const NAME = 'renters_insurance_one_tap_buy_flow';

type Coverages = readonly Coverage[];
type SendEvent = ReturnType<typeof useEventStream>;

/** Where a purchase on one screen stands, for the business. */
function describe(
  { policy, policyholder, property }: BuyFlowFormValues,
  coverages: Coverages,
  propertyType: string | null,
) {
  const amountOf = (wanted: string) =>
    coverages.find(({ name }) => name === wanted)?.amount?.value ?? 0;
  const has = (wanted: string) => coverages.some(({ name }) => name === wanted);
  // The form may hold no address yet.
  const address: Partial<typeof property.address> = property.address ?? {};
  return {
    coverage_limit: amountOf('contents'),
    device_type: 'android',
    earthquake_coverage: has('earthquake'),
    water_backup_coverage: coverages.some(
      ({ name, type }) => name === 'water_backup' && type !== 'disabled',
    ),
    pet_damage: has('pet_damage'),
    no_of_roommates: selectRoommatesIncludedInPolicy(policyholder.roommates ?? []).length,
    liability: amountOf('liability'),
    mobile_app: true,
    policy_number: null as string | null,
    payment_plan: policy.paymentPlan,
    property_type: propertyType ?? '',
    addr_1: address.address1,
    addr_2: address.address2 ?? '',
    city: address.city,
    state: address.state,
    postal_code: address.postalCode,
    coverage_start_date: policy.effectiveDate,
  };
}
export type OneTapEvent = ReturnType<typeof describe>;

/** Tells of a purchase on one screen. Nothing waits for it. */
export function recordOneTapBuyFlowEvent(
  record: BuyFlowFormValues,
  coverages: Coverages,
  propertyType: string | null,
  send: SendEvent,
) {
  void send({ eventName: NAME, eventData: describe(record, coverages, propertyType) });
}

export const recordBoughtPolicy = (event: OneTapEvent, policyNumber: string, send: SendEvent) =>
  void send({ eventName: NAME, eventData: { ...event, policy_number: policyNumber } });

/** Gives the way to tell how the purchase stands at that moment. */
export function useRecordOneTapBuyFlow() {
  const { getValues } = useBuyFlowForm();
  const [coverages] = useCurrentCoverageList();
  const propertyType = usePropertyType();
  const send = useEventStream();
  return useCallback(
    () => recordOneTapBuyFlowEvent(getValues(), coverages, propertyType, send),
    [getValues, coverages, propertyType, send],
  );
}

/** For `usePaymentInformation`: what is told of the purchase once the policy has its number. */
export function useOneTapEvent() {
  const [coverages] = useCurrentCoverageList();
  const propertyType = usePropertyType();
  return (values: BuyFlowFormValues) => describe(values, coverages, propertyType);
}
