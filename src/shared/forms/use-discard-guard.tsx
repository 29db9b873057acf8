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
const keepAll = () => useQuestion.getState().question?.answer(false);

/** Gives a way to answer in the resident's place, which does nothing once the question is over. */
function askToDiscard(t: DiscardQuestion['t'], onAnswer: DiscardQuestion['answer']) {
  keepAll();
  const answer = (mayDiscard: boolean) => {
    if (useQuestion.getState().question?.answer !== answer) return;
    // At once, or it would take with it the question that follows.
    useQuestion.setState({ question: undefined });
    onAnswer(mayDiscard);
  };
  useQuestion.setState({ question: { t, answer } });
  return answer;
}

/** Asks before a form is left with something that the phone doesn't keep. */
export function useDiscardGuard(isAtRisk: boolean, t: DiscardQuestion['t']) {
  usePreventRemove(isAtRisk, ({ repeat }) => {
    askToDiscard(t, (mayDiscard) => mayDiscard && repeat());
  });
  // Who is signed out meanwhile has nothing left to answer.
  useEffect(() => keepAll, []);
}

/** Stands above all pages: a link may take the form away while it lies below another one. */
export function DiscardDialog() {
  const { question } = useQuestion();
  if (!question) return null;
  const { t, answer } = question;
  return (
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
}
