import type { TFunction } from 'i18next';
import { z } from 'zod';
import { needsState } from '@/shared/localization/countries';
import { requiredText } from '../editor/required-text';

export const mailingAddressUpdateSchema = (t: TFunction<'account'>) => {
  const message = t('addressPage.validations.required');
  return z
    .object({
      address1: requiredText(message),
      address2: z.string(),
      city: requiredText(message),
      state: z.string(),
      postalCode: requiredText(message),
      country: z.string().refine((country) => country.trim().length >= 2, message),
    })
    .refine(({ country, state }) => !needsState(country) || state.trim() !== '', {
      path: ['state'],
      message,
    });
};

export type MailingAddressValues = z.infer<ReturnType<typeof mailingAddressUpdateSchema>>;
