export function getDefaultCoveragePackage(propertyType: string | null, isPlusOffered = false) {
  if (propertyType === 'StudentHousing') return 'WardellaLite';
  return isPlusOffered ? 'WardellaPlus' : 'WardellaBasic';
}
