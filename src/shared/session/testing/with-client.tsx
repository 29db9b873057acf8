import type { Client } from '@urql/core';
import { Component, type ReactNode } from 'react';
import { Provider } from 'urql';
import { InFront } from './in-front';

/** Gives the client to the hooks of a screen in front, and keeps what they throw. */
export function withClient(client: Client) {
  const errors: unknown[] = [];
  class Wrapper extends Component<{ children?: ReactNode }> {
    override state = { hasFailed: false };
    static getDerivedStateFromError = () => ({ hasFailed: true });
    override componentDidCatch(error: unknown) {
      errors.push(error);
    }
    override render() {
      if (this.state.hasFailed) return null;
      return (
        <InFront>
          <Provider value={client}>{this.props.children}</Provider>
        </InFront>
      );
    }
  }
  return { Wrapper, errors };
}
