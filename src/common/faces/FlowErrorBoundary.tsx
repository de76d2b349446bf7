import { Component, type ErrorInfo, type ReactNode } from 'react';
import { captureException } from '#/foundation/crashReport';
import { StartFlowAgain } from './StartAgain';

type Props = {
  caughtIn: string;
  /** What a report says when nothing was thrown but the drawing failed all the same. */
  unknownError?: string;
  /** What takes the place of less than a whole flow. */
  instead?: ReactNode;
  children: ReactNode;
};

/** Reports what fails while it is drawn. */
export class FlowErrorBoundary extends Component<Props, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
    const { caughtIn, unknownError = 'Error swallowed during propagation' } = this.props;
    captureException(error ?? new Error(unknownError), { extra: { caughtIn, componentStack } });
  }

  override render() {
    const { instead = <StartFlowAgain />, children } = this.props;
    return this.state.hasFailed ? instead : children;
  }
}
