import { Component, type ReactNode } from 'react';

/** Owners clear what a window shows as they close it: it keeps its last look on its way out. */
export class LastShown extends Component<{ isShown: boolean; children: ReactNode }> {
  override shouldComponentUpdate(next: { isShown: boolean }) {
    return next.isShown;
  }

  override render() {
    return this.props.children;
  }
}
