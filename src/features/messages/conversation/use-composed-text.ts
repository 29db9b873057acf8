import { useEffect, useRef, useState } from 'react';
import { authActor } from '@/shared/session/auth-actor';
import { isAuthenticatedSelector } from '@/shared/session/selectors';
import { moveImages } from '../attachments/selected-images';
import { readDraft, useDraftMessage, writeDraft } from '../use-draft-message';

/** What stands in the field for the next message: at first what was left there the last time. */
export function useComposedText(draftId: string) {
  const { saveDraft, clearDraft } = useDraftMessage(draftId);
  const [text, setText] = useState(() => readDraft(draftId));
  useKeepDraft(draftId, text);
  return {
    text,
    change: (next: string) => {
      setText(next);
      saveDraft(next);
    },
    clear: () => {
      setText('');
      clearDraft();
    },
  };
}

/** The draft waits for the resident, whatever takes the screen away, and follows into a new conversation. */
function useKeepDraft(draftId: string, text: string) {
  const latest = useRef(text);
  useEffect(() => {
    latest.current = text;
  });
  const writtenAs = useRef(draftId);
  useEffect(() => {
    const former = writtenAs.current;
    if (former !== draftId) {
      // The first message has made the conversation.
      writtenAs.current = draftId;
      writeDraft(former, '');
      writeDraft(draftId, latest.current);
      moveImages(former, draftId);
    }
    return () => {
      // With the last letters, which `saveDraft` was about to write. After a sign-out nothing is written.
      if (isAuthenticatedSelector(authActor.getSnapshot())) writeDraft(draftId, latest.current);
    };
  }, [draftId]);
}
