import { RadioChip, RadioChipGroup } from 'design-system';
import { useRouter } from 'expo-router';
import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useWhen } from '@/shared/hooks/use-when';
import { useSearchStore } from '@/shared/page/search-store';
import type { WidgetProps } from './widget-props';
import { widgetStyles } from './widget-styles';

const OTHER = 'other';

/** The likeliest issues, and a search among all. */
export function RadioChipsWithOtherModalWidget(props: WidgetProps) {
  const { options, answer, isLocked, handleChange } = props;
  const { t } = useTranslation('maintenance', { keyPrefix: 'requestChat' });
  const type = 'RadioChipsWithOtherModalWidget';
  const predictions = options.filter(({ value }) => value !== OTHER);
  const issues = options.filter(({ value }) => value === OTHER);

  // "Other" takes the mark from the chosen chip, whose answer counts until there is another one.
  const [unmarked, setUnmarked] = useState<typeof answer>();
  const isMarked = answer?.hidden && answer !== unmarked && answer.meta?.type === type;
  const chosen = isMarked ? answer.meta.value : '';
  const search = useIssueSearch((label) => {
    const issue = issues.find((known) => known.label === label);
    if (issue?.id) handleChange(label, { type, value: issue.id }, false);
    return issue?.id !== undefined;
  });

  const handleChip = (value: string) => {
    if (value === OTHER) {
      setUnmarked(answer);
      search(issues.map(({ label }) => label));
      return;
    }
    const label = predictions.find((offered) => offered.value === value)?.label;
    if (label && value !== chosen) handleChange(label, { type, value });
  };
  return (
    <RadioChipGroup value={chosen} onChange={handleChip} style={widgetStyles.chips}>
      {predictions.map(({ value, label, trackingId }) => (
        <RadioChip
          key={value}
          value={value}
          isDisabled={isLocked && value !== chosen}
          trackingId={`chat-radio-${trackingId}`}
        >
          {label}
        </RadioChip>
      ))}
      <RadioChip
        value={OTHER}
        isDisabled={isLocked}
        trackingId="chat-radio-issue-other"
        leadingIcon="magnify"
        leadingIconColor="onSurface"
        aria-label={t('issueOtherAriaLabel')}
      >
        {t('issueOtherLabel')}
      </RadioChip>
    </RadioChipGroup>
  );
}

/** Opens the search; `onPick` says whether it knows what was picked there. */
function useIssueSearch(onPick: (label: string) => boolean) {
  const { t } = useTranslation('maintenance', { keyPrefix: 'requestChat' });
  const router = useRouter();
  const { selectedItem, setSearchModalValues } = useSearchStore();
  const isSearching = useRef(false);

  useWhen(selectedItem, (label) => {
    if (!isSearching.current) return;
    isSearching.current = false;
    if (onPick(label)) setSearchModalValues({ selectedItem: undefined });
  });

  return (data: string[]) => {
    // Other screens search too: what they have left there is no answer.
    setSearchModalValues({
      data,
      title: t('issueSearchModalTitle'),
      placeholder: undefined,
      selectedItem: undefined,
    });
    isSearching.current = true;
    router.navigate('/search-modal');
  };
}
