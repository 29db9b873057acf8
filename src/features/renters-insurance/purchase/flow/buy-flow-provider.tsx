/*
 * Loads the saved purchase of a home, checks it against the form's schema and offers it through a
 * context together with `reload`. Each load first settles the last purchase, then asks for the
 * record, and ends in either a value or an error. Errors are kept in state and thrown while
 * rendering.
 */
import {
  createContext,
  use,
  useCallback,
  useEffect,
  useEffectEvent,
  useMemo,
  useState,
  type ReactNode,
} from 'react';
import { ProblemError, isProblem } from '@/shared/api/read-answer';
import { useSender } from '@/shared/outbox/use-send-once';
import { useBuyFlowStore } from '../buy-flow-store';
import { getBuyFlowSchema, type BuyFlowFormValues } from '../form-schemas';
import { buyFlowSaving, loadBuyFlow } from './buy-flow-record';
import {
  BuyFlowErrorSource,
  createBuyFlowError,
  readErrorData,
  useShortBuyFlowErrorEvent,
} from './error-event';
import type { Kept } from './saved-answers';

type BuyFlow = readonly [saved: BuyFlowFormValues | null, reload: () => void];

/**
 * Outside a provider, consumers see a purchase that isn't there and a `reload` without effect.
 */
const BuyFlowContext = createContext<BuyFlow>([null, () => {}]);

/** The saved purchase, null until it is there, and a function that loads it again. */
export const useBuyFlow = () => use(BuyFlowContext);

type BuyFlowProviderProps = {
  residencyId: string;
  /** Finds out what became of the last purchase. */
  settleLast: () => Promise<unknown>;
  children: ReactNode;
};

/**
 * Loads the saved purchase once. Only `reload` and another home load it again, because the form below holds
 * what somebody is typing.
 */
export function BuyFlowProvider({ residencyId, settleLast, children }: BuyFlowProviderProps) {
  const { scope, api } = useSender(buyFlowSaving, '');
  const tellError = useShortBuyFlowErrorEvent();
  // Its value means nothing; raising it makes the effect run again for the same home.
  const [attempt, setAttempt] = useState(0);
  const [{ saved, error }, setLoading] = useState<{ saved?: BuyFlowFormValues; error?: Error }>({});

  // The order matters: the record is read after the last purchase is settled. If settling rejects,
  // nothing is loaded and `fail` takes over.
  const load = useEffectEvent(async () => {
    await settleLast();
    return loadBuyFlow(scope, api);
  });
  const fail = useEffectEvent((cause: Error) => {
    void tellError(BuyFlowErrorSource.BuyFlow, readErrorData(cause));
    setLoading({ error: createBuyFlowError('buy flow', cause) });
  });
  // A problem is an answer, not a rejection, so it is turned into an error here.
  const begin = useEffectEvent((answer: Awaited<ReturnType<typeof load>>) => {
    if (isProblem(answer)) return fail(new ProblemError(answer));
    useBuyFlowStore.getState().reset();
    // The schema uses another name for this field than the server does, so it is renamed before
    // the check.
    const { returningProspect: isReturningProspect, ...kept } = answer;
    const record = { ...(kept satisfies Kept), isReturningProspect };
    // On a mismatch `data` is undefined and `fault` is set, so the render below throws.
    const { data, error: fault } = getBuyFlowSchema().safeParse(record);
    return setLoading({ saved: data, error: fault });
  });

  useEffect(() => {
    let isWanted = true;
    void load().then(
      (answer) => isWanted && begin(answer),
      (cause) => isWanted && fail(cause),
    );
    // An answer for a former home or attempt is dropped, as is one that arrives after unmounting.
    return () => void (isWanted = false);
  }, [residencyId, attempt]);

  // Clearing first makes the context null, so the form below is unmounted and later built anew
  // from the loaded values. Its defaults would not follow otherwise.
  const reload = useCallback(() => {
    setLoading({});
    setAttempt((last) => last + 1);
  }, []);
  const value = useMemo(() => [saved ?? null, reload] as const, [saved, reload]);

  // An error boundary catches what is thrown during rendering, not what an asynchronous function
  // rejects with.
  if (error) throw error;
  return <BuyFlowContext value={value}>{children}</BuyFlowContext>;
}
