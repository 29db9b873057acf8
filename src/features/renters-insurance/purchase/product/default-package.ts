export const PropertyTypes = {
  StudentHousing: 'StudentHousing',
  SingleFamily: 'SingleFamily',
  MultiFamily: 'MultiFamily',
  Commercial: 'Commercial',
  Corporate: 'Corporate',
  HOA: 'HOA',
  ManufacturedHousing: 'ManufacturedHousing',
  MixedUse: 'MixedUse',
  SelfStorage: 'SelfStorage',
  Vacation: 'Vacation',
} as const;

/** The names of the packages that a product may offer. */
export const CoveragePackages = {
  WardellaBasic: 'WardellaBasic',
  WardellaLite: 'WardellaLite',
  WardellaPlus: 'WardellaPlus',
} as const;

/** The package that is proposed for a home. */
export const getDefaultCoveragePackage = (propertyType: string | null, isPlusOffered = false) => {
  if (propertyType === PropertyTypes.StudentHousing) return CoveragePackages.WardellaLite;
  return isPlusOffered ? CoveragePackages.WardellaPlus : CoveragePackages.WardellaBasic;
};
