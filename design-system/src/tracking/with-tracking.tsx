import type { ComponentType, FunctionComponent } from 'react';
import { useTrackEvent } from './use-tracking';

/** What is typed into a field must never leave the phone with an event. */
type TrackableProp<Props> = Exclude<keyof Props & string, 'value' | 'defaultValue'>;

type TrackingOptions<Props> = {
  /** The name under which the control reports. */
  componentName?: string;
  /** Field of the event → prop whose value it takes. */
  propsToTrack?: Record<string, TrackableProp<Props>>;
  /** Handler prop → name of the action. */
  handlersToTrack?: Record<string, string>;
};

export type Tracked<Props> = FunctionComponent<Props & { trackingId?: string }>;

type Handler = (...args: unknown[]) => unknown;

/**
 * The component with a `trackingId`: each call of a tracked handler reports the use, then runs the
 * caller's handler.
 */
export const withTracking = <Props extends object>(
  Component: ComponentType<Props>,
  {
    componentName = Component.displayName ?? Component.name,
    propsToTrack = {},
    handlersToTrack = { onPress: 'press', onClick: 'press' },
  }: TrackingOptions<Props> = {},
): Tracked<Props> => {
  const TrackedComponent: Tracked<Props> = ({ trackingId, ...rest }) => {
    const trackEvent = useTrackEvent();
    const props = rest as unknown as Record<string, unknown>;

    const trackedProps = () => ({
      // The router tells the child of a link where it leads.
      ...(typeof props.href === 'string' && { targetUrl: props.href }),
      ...Object.fromEntries(
        Object.entries(propsToTrack).map(([field, prop]) => [field, props[prop]]),
      ),
    });

    // In a browser the router hands its child `onClick` in place of `onPress`: one press, one event.
    const otherPress = props.onClick && !props.onPress ? 'onPress' : 'onClick';
    const handlers: Record<string, Handler> = {};
    for (const name in handlersToTrack) {
      if (name === otherPress) continue;
      handlers[name] = (...args) => {
        trackEvent({ action: handlersToTrack[name], trackingId, componentName, ...trackedProps() });
        return (props[name] as Handler | undefined)?.(...args);
      };
    }
    return <Component {...(rest as unknown as Props)} {...handlers} />;
  };
  TrackedComponent.displayName = `Tracked(${componentName})`;
  return TrackedComponent;
};
