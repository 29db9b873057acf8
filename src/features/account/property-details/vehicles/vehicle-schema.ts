import type { TFunction } from 'i18next';
import { z } from 'zod';
import { requiredText } from '../editor/required-text';
import type { Vehicle } from './use-vehicles';

const isYear = (text: string, maxYear: number) => {
  const year = Number(text);
  return text.trim() === '' || (year >= 1900 && year <= maxYear);
};

export const vehicleCreateSchema = (t: TFunction<'account', 'vehiclesPage'>) => {
  const required = requiredText(t('validations.required'));
  const maxYear = new Date().getFullYear() + 1;
  return z.object({
    make: required,
    model: required,
    color: z.string(),
    licensePlate: z.string(),
    year: z
      .string()
      .refine((text) => isYear(text, maxYear), t('validations.yearBetween', { maxYear })),
  });
};

export type VehicleValues = z.infer<ReturnType<typeof vehicleCreateSchema>>;

/** What the form holds of a vehicle, and at first of a new one. */
export const vehicleValues = (vehicle?: Vehicle): VehicleValues => ({
  make: vehicle?.make ?? '',
  model: vehicle?.model ?? '',
  color: vehicle?.color ?? '',
  licensePlate: vehicle?.licensePlate ?? '',
  year: vehicle?.year ?? '',
});
