import { useTranslation } from 'react-i18next';
import type { ViewProps } from 'react-native';

/**
 * What a screen reader hears of an indicator. `progress` is absent while the end is unknown. An
 * indicator without a name of its own says that something loads.
 */
export function useProgressSemantics(label: string | undefined, progress?: number): ViewProps {
  const { t } = useTranslation('designSystem');
  return {
    accessible: true,
    role: 'progressbar',
    'aria-label': label ?? t('skeleton.defaultAriaLabel'),
    ...(progress === undefined
      ? { 'aria-busy': true }
      : {
          'aria-valuemin': 0,
          'aria-valuemax': 100,
          'aria-valuenow': Math.round(clampFraction(progress) * 100),
        }),
  };
}

export function clampFraction(progress: number): number {
  return Math.min(1, Math.max(0, Number.isFinite(progress) ? progress : 0));
}
