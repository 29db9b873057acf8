import { Component, useEffect, type ReactNode } from 'react';
import { isNetworkFailure } from '@/shared/errors/combined-error';
import { onReconnect } from '@/shared/platform/connection';
import { FullScreenError } from './full-screen-error';

type Props = {
  /** Given for a screen: when the resident comes back to it, what has failed is tried again. */
  isFocused?: boolean;
  /** Draws something around the error page. */
  frame?: (page: ReactNode) => ReactNode;
  children: ReactNode;
};
type State = { caught?: { error: unknown } };

/** Shows the error page in place of whatever failed below it; its "Refresh" mounts that afresh. */
export class ErrorPageBoundary extends Component<Props, State> {
  override state: State = {};

  static getDerivedStateFromError = (error: unknown): State => ({ caught: { error } });

  private readonly retry = () => this.setState({ caught: undefined });

  override componentDidUpdate({ isFocused: wasFocused }: Props) {
    if (this.state.caught && this.props.isFocused && wasFocused === false) this.retry();
  }

  override render() {
    const { caught } = this.state;
    const { frame = (page) => page, children } = this.props;
    if (!caught) return children;
    return frame(
      <>
        <FullScreenError error={caught.error} retry={this.retry} />
        <RetryOnReconnect error={caught.error} retry={this.retry} />
      </>,
    );
  }
}

/** When something failed for want of a network, it is tried again with the next one, without a press. */
export function RetryOnReconnect({ error, retry }: { error: unknown; retry: () => unknown }) {
  const isForWantOfNetwork = isNetworkFailure(error);
  useEffect(
    () => (isForWantOfNetwork ? onReconnect(() => void retry()) : undefined),
    [isForWantOfNetwork, retry],
  );
  return null;
}
