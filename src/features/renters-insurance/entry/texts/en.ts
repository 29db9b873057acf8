import { en as coverage } from '../../coverage/texts/en';
import { en as proof } from '../../proof/texts/en';
import { en as purchase } from '../../purchase/texts/en';

/** The texts of all four rooms: they share a namespace. */
export const en = { ...purchase, ...proof, ...coverage };
