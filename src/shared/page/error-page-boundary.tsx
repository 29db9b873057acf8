import { Component, type ReactNode } from 'react';
import { FullScreenError } from './full-screen-error';

type State = { caught?: { error: unknown } };

/** Shows the error page in place of whatever failed below it; its "Refresh" mounts that afresh. */
export class ErrorPageBoundary extends Component<{ children: ReactNode }, State> {
  override state: State = {};

  static getDerivedStateFromError = (error: unknown): State => ({ caught: { error } });

  private readonly retry = () => this.setState({ caught: undefined });

  override render() {
    const { caught } = this.state;
    return caught ? (
      <FullScreenError error={caught.error} retry={this.retry} />
    ) : (
      this.props.children
    );
  }
}
