import { Dialog } from 'design-system';
import { usePreventRemove } from 'expo-router';
import { useEffect } from 'react';
import { create } from 'zustand';

type DiscardQuestion = {
  /** The texts of the question. */
  t: (key: 'title' | 'message' | 'discard' | 'keepEditing') => string;
  answer: (mayDiscard: boolean) => void;
};

const useQuestion = create<{ question?: DiscardQuestion }>(() => ({}));
const forget = () => useQuestion.setState({ question: undefined });

/** Asks before a form is left with something that the phone doesn't keep. */
export function useDiscardGuard(isAtRisk: boolean, t: DiscardQuestion['t']) {
  usePreventRemove(isAtRisk, ({ repeat }) => {
    const answer = (mayDiscard: boolean) => {
      forget();
      if (mayDiscard) repeat();
    };
    useQuestion.setState({ question: { t, answer } });
  });
  // Who is signed out meanwhile has nothing left to answer.
  useEffect(() => forget, []);
}

/** Stands above all pages: a link may take the form away while it lies below another one. */
export function LeaveFormDialog() {
  const { question } = useQuestion();
  return question && <DiscardDialog {...question} />;
}

export const DiscardDialog = ({ t, answer }: DiscardQuestion) => (
  <Dialog
    visible
    dismissable
    onDismiss={() => answer(false)}
    headerTitle={t('title')}
    description={t('message')}
    actions={[
      {
        label: t('discard'),
        type: 'text-destructive',
        trackingId: 'discard-dialog-discard',
        disableDismiss: true,
        onPress: () => answer(true),
      },
      { label: t('keepEditing'), trackingId: 'discard-dialog-keep-editing' },
    ]}
    testID="discard-changes-dialog"
  />
);
