import {
  createContext,
  useContext,
  useInsertionEffect,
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
      // A control must work when its report fails. The dispatcher logs that itself.
    }
  };

/** Sends a record with the data of all scopes around the caller. Never throws. */
export const useTrackEvent = () => sendFrom(useContext(TrackingContext));

type ScopeSettings = { outer: TrackingScope; data?: TrackingData; dispatch?: DispatchTracking };

const createScope = () => {
  let settings: ScopeSettings | undefined;
  const scope: TrackingScope = {
    getData: () => ({ ...settings?.outer.getData(), ...settings?.data }),
    dispatch: (record) => (settings?.dispatch ?? settings?.outer.dispatch)?.(record),
  };
  return {
    update: (next: ScopeSettings) => {
      settings = next;
    },
    Track: ({ children }: PropsWithChildren) => (
      <TrackingContext value={scope}>{children}</TrackingContext>
    ),
    trackEvent: sendFrom(scope),
  };
};

/**
 * A scope of tracking data: everything reported inside `Track`, and by `trackEvent`, carries `data`
 * as it is at that moment. The app's outermost scope also brings the `dispatch` that receives every
 * record.
 */
export const useTracking = (data?: TrackingData, options?: { dispatch?: DispatchTracking }) => {
  const outer = useContext(TrackingContext);
  // Made once: were `Track` a new component, everything inside it would lose its state.
  const [{ update, Track, trackEvent }] = useState(createScope);
  useInsertionEffect(() => update({ outer, data, dispatch: options?.dispatch }));
  return { Track, trackEvent };
};
