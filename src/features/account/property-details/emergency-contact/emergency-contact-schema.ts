import type { TFunction } from 'i18next';
import { z } from 'zod';
import { requiredText } from '../editor/required-text';
import type { EmergencyContact } from './use-emergency-contact';

export const emergencyContactCreateSchema = (t: TFunction<'account', 'emergencyContactPage'>) => {
  const required = requiredText(t('validations.required'));
  return z.object({
    name: required,
    relationship: z.string(),
    address: z.string(),
    phoneNumber: required,
    email: z.string(),
  });
};

export type EmergencyContactValues = z.infer<ReturnType<typeof emergencyContactCreateSchema>>;

/** What the form holds of a contact, and at first of none. */
export const emergencyContactValues = (contact?: EmergencyContact): EmergencyContactValues => ({
  name: contact?.name ?? '',
  relationship: contact?.relationship ?? '',
  address: contact?.address ?? '',
  phoneNumber: contact?.phoneNumber ?? '',
  email: contact?.email ?? '',
});
