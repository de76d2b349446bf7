import { Component, type ReactNode } from 'react';
import { StartAgain } from '#/common/faces/StartAgain';

/** The last to catch what fails while drawing. The flows below catch and report their own, so little arrives here. */
export class RootErrorBoundary extends Component<{ children: ReactNode }, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override render() {
    return this.state.hasFailed ? <StartAgain /> : this.props.children;
  }
}
