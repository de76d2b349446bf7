import { Component, type ErrorInfo, type ReactNode } from 'react';
import { captureException } from '#/foundation/crashReport';

type Props = {
  caughtIn: string;
  /** What a report says when nothing was thrown but the drawing failed all the same. */
  unknownError?: string;
  children: ReactNode;
};

/** Reports what fails while a flow is drawn, and draws nothing in its place. */
export class FlowErrorBoundary extends Component<Props, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
    const { caughtIn, unknownError = 'Error swallowed during propagation' } = this.props;
    captureException(error ?? new Error(unknownError), { extra: { caughtIn, componentStack } });
  }

  override render() {
    return this.state.hasFailed ? null : this.props.children;
  }
}
