import { Constants } from '@/shared/configuration/constants';
import { sanitizePhoneNumber } from '@/shared/localization/phone-number';
import { openByPhone } from '@/shared/platform/outgoing-links';

/** The service desk of the insurance carrier, as the phone dials it. */
export const serviceDeskCall =
  `tel:${sanitizePhoneNumber(Constants.INSURANCE_SERVICE_PHONE)}` as const;

/** On a device that can't call, nothing happens: the number is shown beside every button. */
export const callServiceDesk = () => void openByPhone(serviceDeskCall).catch(() => {});
