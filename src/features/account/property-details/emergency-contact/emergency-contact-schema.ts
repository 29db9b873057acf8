import type { TFunction } from 'i18next';
import { z } from 'zod';
import { requiredText } from '../editor/required-text';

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
