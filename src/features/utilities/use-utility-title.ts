import { useTranslation } from 'react-i18next';
import { isUtilityType, utilityTitleKeys } from './utility-kinds';

/** Names a utility. One that the app doesn't know keeps the server's name. */
export function useUtilityTitle() {
  const { t } = useTranslation('onboarding', { keyPrefix: 'utilities' });
  return (kind: string) => (isUtilityType(kind) ? t(utilityTitleKeys[kind]) : kind);
}
