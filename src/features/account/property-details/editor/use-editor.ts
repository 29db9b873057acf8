import { useRouter } from 'expo-router';
import { useRef, useState } from 'react';
import type { FieldValues, Path, UseFormReturn } from 'react-hook-form';
import { ProblemError } from '@/shared/api/read-answer';
import { useSubmit } from '@/shared/forms/use-submit';
import { useWhen } from '@/shared/hooks/use-when';
import type { Sending } from '@/shared/outbox/sending';
import { useSendOnce } from '@/shared/outbox/use-send-once';
import type { Saved } from './saved';

/** What an editor sends: what its form holds, and whose it is. */
export type Edited<Values> = { residencyId: string; values: Values };

type Editor<Values extends FieldValues, Content extends Edited<Values>, Note> = {
  form: UseFormReturn<Values, unknown, Values>;
  sending: Sending<Content, unknown, Note>;
  /** What goes along with the form's values. */
  about: Omit<Content, 'values'> & { residencyId: string };
  /** Which one is edited, where a home has several. */
  subject?: string;
  saved: Saved;
  /** What the form began with. Without it, saving would empty what the server has. */
  record?: { isLoading: boolean; isMissing: boolean; reload: () => unknown };
  failureText: string;
};

/**
 * "Save" of an editor: checks the form, sends it once, and leads back to the page that it was opened from.
 * When it isn't saved, the form keeps what was typed and says why.
 */
export function useEditor<
  Values extends FieldValues,
  Content extends Edited<Values>,
  Note = Content,
>({
  form,
  sending,
  about,
  subject = '',
  saved,
  record,
  failureText,
}: Editor<Values, Content, Note>) {
  const router = useRouter();
  const { residencyId } = about;
  const hasSent = useRef(false);
  const { send, isSending, isInDoubt, failure, mayHaveArrived } = useSendOnce(sending, {
    subject: `${residencyId}/${subject}`,
    onArrived: (_answer, { values }) => {
      // An editor that was closed meanwhile has sent this: the one that is open now stays.
      if (!hasSent.current) return;
      // What was typed since the press is still to be saved.
      const isAll = Object.entries(values).every(
        ([name, value]) => form.getValues(name as Path<Values>) === value,
      );
      if (!isAll) return;
      // Not as "residencyId", which would choose that home.
      const params = { saved, savedFor: residencyId };
      router.dismissTo({ pathname: '/account/property-details', params }, { withAnchor: true });
    },
  });
  const take = (values: Values) => {
    hasSent.current = send({ ...about, values } as unknown as Content) || hasSent.current;
  };
  const saving = useSubmit(
    form,
    { send: take, isSending, failure, mayHaveArrived },
    { failureText },
  );

  // When the answer was lost, the server may have saved it: the page below reads the record again.
  const isRefused = failure instanceof ProblemError;
  useWhen(!isRefused && failure, () => record?.reload());

  const [hasPressedInVain, setHasPressedInVain] = useState(false);
  const isMissing = record?.isMissing ?? false;
  return {
    save: () => {
      setHasPressedInVain(isMissing);
      if (isMissing) record?.reload();
      else saving.submit();
    },
    isSaving: saving.isSending,
    isInDoubt,
    isSaveDisabled: saving.isSending || (record?.isLoading ?? false),
    failure: isMissing && hasPressedInVain ? failureText : saving.failure,
  };
}
