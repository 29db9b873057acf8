import { useEffect } from 'react';
import { usePageContext } from './page-context';

/** For what would lie under the feedback button in a page that doesn't scroll as a whole. */
export function useHideFeedbackButton(isTaken: boolean) {
  const { buttonPlace } = usePageContext();
  useEffect(() => buttonPlace.setState({ isTaken }), [buttonPlace, isTaken]);
}
