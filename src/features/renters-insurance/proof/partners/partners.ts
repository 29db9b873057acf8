import type { FeatureFlag } from '@/shared/residency/feature-flags';
import { canopyConnect } from './canopy-connect';
import { measureOne } from './measure-one';
import type { Partner, PartnerName } from './partner';

/** All partners. Where several are switched on, residents are offered the one that comes first here. */
export const partners: Record<PartnerName, Partner> = {
  'canopy-connect': canopyConnect,
  'measure-one': measureOne,
};

export const partnerFlags = Object.values(partners).map(({ flag }) => flag);

export const offeredPartner = (flags: Partial<Record<FeatureFlag, boolean>>) =>
  Object.values(partners).find(({ flag }) => flags[flag]);
