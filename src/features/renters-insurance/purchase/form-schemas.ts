import { z } from 'zod';
import { i18n } from '@/shared/localization/i18n';
import { readDate } from '@/shared/localization/read-date';
import { writeDay } from '../coverage/write-day';
import { useBuyFlowStore } from './buy-flow-store';
import { normalizeAddressLine } from './compare-addresses';
import { CoverageSchema, ScrubAddressSchema } from './offer-schemas';
import { PaymentPlan } from './purchase-names';

// The messages are in the language of the moment that a schema is built, so every form builds its own.

const letter = 'a-zA-ZÀ-ÖØ-öø-ÿ';
const nameLetters = new RegExp(`^[${letter}'\\-.]*$`);
const nameStart = new RegExp(`^[${letter}]`);

export const phonePatterns = {
  /** With or without a country code, an extension and signs between the groups. */
  northAmerican: /^\s*(?:\+?(\d{1,3}))?[-. (]*(\d{3})[-. )]*(\d{3})[-. ]*(\d{4})(?: *x(\d+))?\s*$/,
  tenDigits: /^\D*(\d\D*){10}$/,
};

export const getFullNameSchema = () => {
  const t = i18n.getFixedT(null, 'rentersInsurance', 'errors.validation');
  const name = (length: number) =>
    z
      .string()
      .trim()
      .min(1, t('noBlank'))
      .max(length, t('nameMaxLength', { length }))
      .regex(nameLetters, t('invalidName.specialChars'))
      .regex(nameStart, t('invalidName.startWithLetter'));
  return z.object({ firstName: name(100), lastName: name(50) });
};

export const getRoommateSchema = () =>
  getFullNameSchema().extend({
    includedInPolicy: z.boolean().nullish(),
    /** The policyholder's. */
    rentersInsuranceId: z.string(),
    /** Only of those who stand in the lease. */
    tenantId: z.string().nullish(),
  });
export type Roommate = z.output<ReturnType<typeof getRoommateSchema>>;

export const getAddressSchema = () => {
  const t = i18n.getFixedT(null, 'rentersInsurance', 'errors.validation');
  const line = (message: string) =>
    z.string().trim().min(1, message).transform(normalizeAddressLine);
  return z.object({
    address1: line(t('invalidAddress')),
    // A house has none.
    address2: z
      .string()
      .nullish()
      .transform((unit) => normalizeAddressLine(unit ?? '')),
    city: line(t('invalidCity')),
    state: z.string().min(1, t('invalidState')),
    postalCode: z.string().regex(/^\d{5}$/, t('invalidPostalCode')),
    /** The server has accepted it, or the resident has chosen what the server proposed. */
    verified: z.boolean(),
  });
};
export type EnteredAddress = z.input<ReturnType<typeof getAddressSchema>>;
export type InsuredAddress = z.output<ReturnType<typeof getAddressSchema>>;

export const getPolicyholderSchema = () => {
  const t = i18n.getFixedT(null, 'rentersInsurance', 'errors.validation');
  return getFullNameSchema().extend({
    phoneNumber: z
      .string()
      .min(1, t('noBlank'))
      .regex(phonePatterns.northAmerican, t('invalidPhone'))
      .regex(phonePatterns.tenDigits, t('invalidPhone')),
    emailAddress: z.string().min(1, t('noBlank')).regex(z.regexes.email, t('invalidEmail')),
  });
};
type Policyholder = z.input<ReturnType<typeof getPolicyholderSchema>>;

/** What a resident is asked for to buy a policy: all that the schema has. */
const isAskedFor: Record<keyof Policyholder, true> = {
  firstName: true,
  lastName: true,
  phoneNumber: true,
  emailAddress: true,
};
export const personFields = Object.keys(isAskedFor) as (keyof Policyholder)[];

/** The bounds come from the product, which may arrive after the form was opened. */
export const getEffectiveDateSchema = () => {
  const t = i18n.getFixedT(null, 'rentersInsurance', 'errors.validation');
  return z
    .string()
    .min(1, t('blankEffectiveDate'))
    .superRefine((day, context) => {
      const { earliestStartDate, latestStartDate } = useBuyFlowStore.getState();
      if (!earliestStartDate || !latestStartDate) return;
      const isDay = /^\d{4}-\d{2}-\d{2}$/.test(day) && readDate(day) !== undefined;
      if (isDay && earliestStartDate <= day && day <= latestStartDate) return;
      const message = t('invalidEffectiveDate', {
        earliestStartDate: writeDay(earliestStartDate),
        latestStartDate: writeDay(latestStartDate),
      });
      context.addIssue({ code: 'custom', message });
    });
};

/**
 * The whole purchase, as it is saved and as the form holds it. Wrong names and addresses pass here, so that
 * a purchase can always be continued: the steps that show them say what is wrong.
 */
export const getBuyFlowSchema = () => {
  const address = getAddressSchema();
  return z.object({
    policy: z.object({
      effectiveDate: getEffectiveDateSchema(),
      coverageList: z.array(CoverageSchema),
      paymentPlan: z.enum(PaymentPlan),
    }),
    policyholder: asItCame(
      getPolicyholderSchema().extend({
        roommates: z.array(getRoommateSchema()).nullish(),
        billingAddress: address.nullish(),
        rentersInsuranceId: z.string(),
      }),
    ),
    property: asItCame(z.object({ address })),
    isReturningProspect: z.boolean(),
    /** The flow to which a saved purchase belongs: its part of the address. */
    schemaName: z.string(),
    stepName: z.string(),
    /** Null when the address couldn't be checked. */
    scrubResult: ScrubAddressSchema.nullish(),
  });
};
export type BuyFlowFormValues = z.output<ReturnType<typeof getBuyFlowSchema>>;

/** Applies the schema where the value is valid, and keeps the value as it is where it isn't. */
const asItCame = <Schema extends z.ZodType>(schema: Schema) =>
  z
    .custom<z.input<Schema>>()
    .transform(
      (value) => (schema.safeParse(value).data ?? withoutTypeNames(value)) as z.output<Schema>,
    );

/** The server refuses its own type names when they come back in an input. */
function withoutTypeNames(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(withoutTypeNames);
  if (typeof value !== 'object' || value?.constructor !== Object) return value;
  return Object.fromEntries(
    Object.entries(value).flatMap(([name, item]) =>
      name === '__typename' ? [] : [[name, withoutTypeNames(item)]],
    ),
  );
}
