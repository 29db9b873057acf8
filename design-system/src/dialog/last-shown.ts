import { Component, type ReactNode } from 'react';

/** Keeps the last content while a window fades out, since its owner clears that as it closes. */
export class LastShown extends Component<{ isShown: boolean; children: ReactNode }> {
  override shouldComponentUpdate(next: { isShown: boolean }) {
    return next.isShown;
  }

  override render() {
    return this.props.children;
  }
}
