import { en } from './en';
import { es } from './es';

/** The package's texts, for the app to merge into its own tables. */
export const resources = { en: { designSystem: en }, es: { designSystem: es } };
