import { es as coverage } from '../../coverage/texts/es';
import { es as proof } from '../../proof/texts/es';
import { es as purchase } from '../../purchase/texts/es';

export const es = { ...purchase, ...proof, ...coverage };
