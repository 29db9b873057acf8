import { writeGeneratedTypes } from './prepare.ts';

await writeGeneratedTypes();
