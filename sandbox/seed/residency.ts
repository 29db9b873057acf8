/*
 * Builds a residency record for each of a resident's homes, together with the feature flags that
 * go with the resident. Records are keyed `residency-` plus the home's id, the form the other
 * seeds use too, so one id finds a home's data in all of them. It also holds `dateIn`, which the
 * payment seeds share so that their days are counted in the same time zone.
 */
import type { ResidentName } from './resident-names.ts';
import { maintenanceInstructions } from './maintenance.ts';
import { people } from './session.ts';
import { homes, type Address, type Home } from './homes.ts';

export type ResidencyState = {
  residencies: Record<string, Residency>;
  /** Feature flags by name. The server lists those that are here, on or off. */
  features: Record<string, boolean>;
};

export type Residency = {
  id: string;
  status: Home['status'];
  onboardingStatus: 'NotStarted' | 'InProgress' | 'Complete' | 'Bypassed';
  onboardingOnly: boolean;
  onboardingWaiting: boolean;
  moveInOn: string;
  tenantUuid: string;
  /**
   * Left out while the resident is still moving in; `unitAddress` is there in either case.
   */
  primaryAddress?: Address;
  unitAddress: Address;
  phoneNumber?: { number: string; label?: string };
  residentPerformerEnabled: boolean;
  companySetting: {
    id: string;
    name: string;
    timeZone: string;
    enableOnlineWorkOrders: boolean;
    rentersInsuranceEnabled: boolean;
  };
  propertyContactInfo: {
    id: string;
    portfolioName: string;
    /** A path on these servers, or an address. */
    logoUrl?: string;
    website?: string;
    phoneNumber?: string;
    smsPhoneNumber?: string;
    address?: Address;
  };
  property: {
    id: string;
    propertyType: string;
    /**
     * False for 'living-in' alone, which is also the one home seeded with a `maintenancePolicy`.
     */
    entryPreauthorized: boolean;
    maintenancePolicy?: string;
  };
  /** The management has taken the home from the resident's account. */
  accessRemoved?: boolean;
};

const switchedOn = [
  'documents',
  'edit_addresses',
  'edit_emergency_contacts',
  'edit_phone_numbers',
  'edit_vehicles',
  'email_and_security_settings',
  'flexible_rent',
  'home_page_v2',
  'messages_multiple_images',
  'messages_send_files',
  'move_out_notice',
  'notification_preferences_page',
  'payment_history',
  'pending_payments_warning',
  'renewals',
  'rent_reminders',
  'renters_insurance_home',
  'renters_insurance_tpi',
  'renters_insurance_tpi_upload_result',
  'resident_messages',
  'save_card_from_listings',
  'security_deposit_alternative',
  'security_deposit_return',
  'show_licenses',
  'utility_concierge_kickflip',
  'wallet',
];
/** Where they are off, a policy is proved by uploading it. */
const insurersAccounts = ['renters_insurance_canopy_connect', 'renters_insurance_measure_one'];

/**
 * Used for counting days and sent as each company's time zone, so the two agree.
 */
const timeZone = 'America/Los_Angeles';
/**
 * The Swedish locale writes a day as YYYY-MM-DD, a form that `Date` can parse again.
 */
const calendar = new Intl.DateTimeFormat('sv', { timeZone });
/** The calendar day at the homes. Not all have 24 hours. */
export function dateIn(days: number, now: Date) {
  // A date without a time is parsed as midnight UTC. When it is 05:00 UTC on the 10th, Los Angeles
  // still has the 9th, so counting starts from the 9th.
  const date = new Date(calendar.format(now));
  // UTC days all have 24 hours, so a clock change at the homes can't shift the result. Days past
  // the end of a month roll over: the 28th plus 6 becomes the 3rd after a month of 31 days.
  // Negative counts roll back in the same way.
  date.setUTCDate(date.getUTCDate() + days);
  return date.toISOString().slice(0, 10);
}
/**
 * Days from today to the move, by status, for homes that don't set `movesInDays`. Below zero is in
 * the past.
 */
const movesIn = { Future: 12, Current: -420, Past: -1100 };

/**
 * The order of the spreads matters: `utility_concierge_kickflip` is first set to true with the
 * rest, then replaced by false for 'Moving twice'. That flag is still listed, as off, whereas the
 * insurers' flags are missing altogether for everyone but 'Every kind of home'.
 */
export const seedResidency = (name: ResidentName, now: Date): ResidencyState => ({
  features: {
    ...Object.fromEntries(
      [...switchedOn, ...(name === 'Every kind of home' ? insurersAccounts : [])].map((flag) => [
        flag,
        true,
      ]),
    ),
    // Concierge calls are booked with another partner.
    ...(name === 'Moving twice' && { utility_concierge_kickflip: false }),
  },
  residencies: Object.fromEntries(
    homes(name).map((home) => [
      `residency-${home.id}`,
      residency(home, people[name].phoneNumber, now),
    ]),
  ),
});

function residency(
  { id, status, category, address, building, company, movesInDays, onboardingOnly }: Home,
  phoneNumber: string | undefined,
  now: Date,
): Residency {
  // Decides both the onboarding status and whether there is a primary address.
  const movingIn = category === 'Onboarding';
  // `movesInDays` falls back with `??`, so a 0 is kept and means today. The phone number is left
  // out when there is none. Each address is a copy of its own, so editing one changes neither the
  // others nor the home it came from.
  return {
    id: `residency-${id}`,
    status,
    onboardingStatus: movingIn ? 'NotStarted' : 'Complete',
    onboardingOnly: onboardingOnly ?? false,
    onboardingWaiting: false,
    moveInOn: dateIn(movesInDays ?? movesIn[status], now),
    tenantUuid: `tenant-${id}`,
    unitAddress: { ...address },
    ...(!movingIn && { primaryAddress: { ...address } }),
    ...(phoneNumber && { phoneNumber: { number: phoneNumber, label: 'Mobile' } }),
    residentPerformerEnabled: true,
    companySetting: {
      id: `company-${id}`,
      name: company,
      timeZone,
      enableOnlineWorkOrders: true,
      rentersInsuranceEnabled: true,
    },
    propertyContactInfo: {
      id: `property-contact-${id}`,
      portfolioName: building,
      logoUrl: '/public/images/property-logo.svg',
      website: `www.${building.toLowerCase().replaceAll(' ', '-')}.example`,
      phoneNumber: '(503) 555-0140',
      smsPhoneNumber: '(503) 555-0141',
      address: { ...address, address2: 'Leasing office' },
    },
    property: {
      id: `property-${id}`,
      propertyType: 'MultiFamily',
      entryPreauthorized: id !== 'living-in',
      ...(id === 'living-in' && { maintenancePolicy: maintenanceInstructions }),
    },
  };
}
