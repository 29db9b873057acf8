import {
  createRequest,
  type AnyVariables,
  type CombinedError,
  type DocumentInput,
  type OperationContext,
  type RequestPolicy,
} from '@urql/core';
import { useIsFocused } from 'expo-router';
import { use, useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { useClient } from 'urql';
import { ErrorsToHandleInBoundary, hasGraphQLError } from '@/shared/errors/combined-error';
import type { HearthlaneBaseError } from '@/shared/errors/errors';
import { onReturn } from '@/shared/hooks/on-return';
import { useFocusedInterval } from '@/shared/hooks/use-focused-interval';
import { useWhen } from '@/shared/hooks/use-when';
import { isDue, isOutdated } from './answer-age';
import { isJustAsked } from './first-questions';
import { judgeAnswer, lacksPart } from './judge-answer';
import { OutdatedAnswersContext } from './outdated-answers';
import { findProblem, type ProblemError, type ProblemOf } from './read-answer';
import { onUnseenChange } from './unseen-change';
import { useQuery } from './use-query';

/** A screen in front asks for what it lacks sooner than for what may have changed. */
const SOON_MS = 5_000;

type Question<Data, Variables extends AnyVariables, InParts extends boolean = boolean> = {
  query: DocumentInput<Data, Variables>;
  variables: Variables;
  /** Asks nothing yet. What is known stays. */
  pause?: boolean;
  requestPolicy?: RequestPolicy;
  context?: Partial<OperationContext>;
  /**
   * Asks the server at every focus, and when the resident returns to the app after a while. What has
   * failed, or is some minutes old, is asked for again in any case.
   */
  asksOnFocus?: boolean;
  /** Asks the server again and again while the screen is in front. */
  pollMs?: number;
  /** False where nobody waits: the screen doesn't say that this may be out of date. */
  isUrgent?: boolean;
  /**
   * A first answer that fails goes to the error page, as an error of this kind. Without one, only a home
   * that the resident has lost goes there; with `false`, nothing does.
   */
  orThrow?: false | (new (message: string, options?: { cause?: unknown }) => HearthlaneBaseError);
  /**
   * The screen judges each part of the answer by itself: a problem comes as data, beside the parts that
   * are there, and `failure` also says why a part is null. Otherwise it is a failure of the whole.
   */
  inParts?: InParts;
};

/** An answer without the problems that the server may give in its place. */
type Known<Data> = { [Field in keyof Data]: Exclude<Data[Field], ProblemOf<Data[Field]>> };

type Answer<Shown> = {
  /** The last good answer to this very question; missing until there is one. */
  data: Shown | undefined;
  /** Why there is nothing to show. A refresh that fails changes nothing and says nothing here. */
  failure: CombinedError | ProblemError | undefined;
  /** Why the last request brought nothing, also where a former answer still shows. */
  latestFailure: CombinedError | ProblemError | undefined;
  isLoading: boolean;
  /** The server is being asked: what is known may be from before. */
  isAsking: boolean;
  /** What is shown is what the server itself has just said. */
  isCurrent: boolean;
  refresh: () => Promise<unknown>;
};

/**
 * The way in which a screen gets its data. Until the first answer it is loading, or has failed; from then
 * on the last good one stays, whatever a refresh brings. What has failed, or is some minutes old, is asked
 * for again at the next focus and when the resident returns to the app; what has failed or is missing is also
 * asked for in front, after pauses that grow, and when the phone has a network again.
 */
export function useAnswer<
  Data,
  Variables extends AnyVariables,
  const InParts extends boolean = false,
>({
  asksOnFocus = false,
  pollMs,
  isUrgent = true,
  orThrow,
  inParts,
  ...question
}: Question<Data, Variables, InParts>): Answer<InParts extends true ? Data : Known<Data>> {
  const { data: brought, error, isInPart, fetching, stale } = useQuery(question);
  // Where the cache has only a part, nobody could tell what is missing from what isn't there.
  const answer = isInPart ? undefined : brought;
  const { key } = createRequest(question.query, question.variables);
  const { shown, fault } = judgeAnswer(answer, error, inParts);
  const data = useLast(shown, key) as (InParts extends true ? Data : Known<Data>) | undefined;
  const latestFailure = useNews(fault);
  const isHomeGone = ErrorsToHandleInBoundary.some((code) => hasGraphQLError(error, code));
  const failure = isHomeGone || !data || lacksPart(data, error) ? latestFailure : undefined;

  const refresh = useRefresh(question, key);
  const isAsking = fetching || stale;
  const hasFailed = !question.pause && (error !== undefined || findProblem(answer) !== undefined);
  const isDoubtful = useAskAgain({ key, isWished: asksOnFocus, hasFailed, isAsking, refresh });
  // Known before the resident was away for long, and the server hasn't confirmed it yet.
  const isShownOutdated = isDoubtful && data !== undefined && !question.pause;
  useTellScreen(isShownOutdated && isUrgent);
  // Nobody is asking for what is missing or outdated. Its former state may still show, as after a saved change.
  const isForgotten = !isAsking && (!answer || isShownOutdated);
  const intervalMs = hasFailed || isForgotten ? Math.min(pollMs ?? SOON_MS, SOON_MS) : pollMs;
  useFocusedInterval({
    callback: refresh,
    intervalMs,
    disabled: intervalMs === undefined || question.pause,
  });

  if (isHomeGone && orThrow !== false) throw error;
  if (failure && orThrow) throw new orThrow(failure.message, { cause: failure });
  return {
    data,
    failure,
    latestFailure,
    isLoading: !data && !failure,
    isAsking,
    isCurrent: answer !== undefined && !isAsking && !latestFailure,
    refresh,
  };
}

/** A failure that says the same as the last counts as that one: whoever reports it does so once. */
function useNews<Failure extends Error>(failure: Failure | undefined): Failure | undefined {
  const [last, setLast] = useState(failure);
  if (last?.message === failure?.message) return last;
  setLast(failure);
  return failure;
}

/** What was brought last under the same key, also while the cache lacks a part of it. */
function useLast<Data>(data: Data | null | undefined, key: number): Data | undefined {
  const [last, setLast] = useState<{ data?: Data; key: number }>({ key });
  if (last.key === key && (!data || data === last.data)) return last.data;
  const next = { data: data ?? undefined, key };
  setLast(next);
  return next.data;
}

/** Asks the server once more, and gives false when it has no answer. That reaches every screen that shows the same. */
function useRefresh<Data, Variables extends AnyVariables>(
  { query, variables, pause, context }: Question<Data, Variables>,
  key: number,
) {
  const client = useClient();
  return useCallback(
    async () => {
      if (pause) return undefined;
      const terms = { ...context, requestPolicy: 'network-only' } as const;
      const { data, error } = await client.query(query, variables, terms).toPromise();
      return !error && !findProblem(data);
    },
    // The key stands for the document and its variables.
    // oxlint-disable-next-line react-hooks/exhaustive-deps
    [client, key, pause],
  );
}

/** The screen in front says so when what it shows may no longer be so. */
function useTellScreen(isShownOutdated: boolean) {
  const outdated = use(OutdatedAnswersContext);
  const isTold = useIsFocused() && isShownOutdated;
  useEffect(() => {
    if (!isTold || !outdated) return undefined;
    outdated.setState((count) => count + 1, true);
    return () => outdated.setState((count) => count - 1, true);
  }, [isTold, outdated]);
}

type AskAgain = {
  key: number;
  isWished: boolean;
  hasFailed: boolean;
  isAsking: boolean;
  refresh: () => Promise<unknown>;
};

/** Gives true from the moment when an old answer is asked for again until the server has said something new. */
function useAskAgain({ key, isWished, hasFailed, isAsking, refresh }: AskAgain): boolean {
  const client = useClient();
  const isFocused = useIsFocused();
  const [isDoubtful, setIsDoubtful] = useState(false);
  const hasOpened = useRef(false);
  const ask = (isReason: boolean) => {
    setIsDoubtful(isOutdated(client, key));
    if (isReason || isDue(client, key)) void refresh();
  };
  const askAtFocus = useEffectEvent(() => {
    const isKnown = !hasOpened.current && isJustAsked(key);
    hasOpened.current = true;
    ask(hasFailed || (isWished && !isKnown));
  });
  const askAtChange = useEffectEvent(() => ask(true));
  useEffect(() => onUnseenChange(() => askAtChange()), []);
  useEffect(() => {
    if (!isFocused) return undefined;
    askAtFocus();
    // Nothing tells the screen that the phone lay there overnight.
    return onReturn(() => askAtFocus());
  }, [isFocused, refresh]);
  useWhen(isDoubtful && !isAsking && key, () => setIsDoubtful(isOutdated(client, key)));
  return isDoubtful;
}
