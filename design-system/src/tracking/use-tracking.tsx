import {
  createContext,
  useContext,
  useInsertionEffect,
  useRef,
  useState,
  type PropsWithChildren,
} from 'react';

export type TrackingData = Record<string, unknown>;

/** What happened: `action` names it, `trackingId` the control or feature it happened to. */
export type TrackingRecord = TrackingData & { action?: string; trackingId?: string };

export type DispatchTracking = (record: TrackingRecord) => void;

type TrackingScope = { getData: () => TrackingData; dispatch: DispatchTracking };

const TrackingContext = createContext<TrackingScope>({ getData: () => ({}), dispatch: () => {} });

const sendFrom =
  (scope: TrackingScope): DispatchTracking =>
  (record) => {
    try {
      scope.dispatch({ ...scope.getData(), ...record });
    } catch {
      // Whoever reports a use must not fail with the report. The dispatcher logs its own failures.
    }
  };

/** Sends a record with the data of all scopes around the caller. Never throws. */
export const useTrackEvent = () => sendFrom(useContext(TrackingContext));

/**
 * A scope of tracking data: everything reported inside `Track`, and by `trackEvent`, carries `data`
 * as it is at that moment. The app's outermost scope also brings the `dispatch` that receives every
 * record.
 */
export const useTracking = (data?: TrackingData, options?: { dispatch?: DispatchTracking }) => {
  const outer = useContext(TrackingContext);
  const latest = useRef({ outer, data, dispatch: options?.dispatch });
  useInsertionEffect(() => {
    latest.current = { outer, data, dispatch: options?.dispatch };
  });

  // `Track` is a component: were it made anew, everything inside it would lose its state.
  const [scope] = useState(() => {
    const inner: TrackingScope = {
      getData: () => ({ ...latest.current.outer.getData(), ...latest.current.data }),
      dispatch: (record) => (latest.current.dispatch ?? latest.current.outer.dispatch)(record),
    };
    return {
      Track: ({ children }: PropsWithChildren) => (
        <TrackingContext value={inner}>{children}</TrackingContext>
      ),
      trackEvent: sendFrom(inner),
    };
  });

  return scope;
};
