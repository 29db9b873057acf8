import { createContext, useState, type ReactNode } from 'react';
import { useWhen } from '@/shared/hooks/use-when';
import {
  forgetFeedbackLabel,
  isFeedbackLabelHidden,
  rememberFeedbackLabel,
} from './feedback-label';

const LABEL_TIME = 5000;

/** Whether the feedback button shows its icon only. */
export const FabContext = createContext(false);

/** Shows the feedback button's label for a moment, once in two days. */
export const FabProvider = ({ children }: { children: ReactNode }) => {
  const [isLabelHidden, setIsLabelHidden] = useState(isFeedbackLabelHidden);
  const [isLabelDue] = useState(!isLabelHidden);

  useWhen(isLabelDue, () => {
    forgetFeedbackLabel();
    // Not stopped when the resident signs out: the label has been seen by then.
    setTimeout(() => {
      rememberFeedbackLabel();
      setIsLabelHidden(true);
    }, LABEL_TIME);
  });

  return <FabContext value={isLabelHidden}>{children}</FabContext>;
};
