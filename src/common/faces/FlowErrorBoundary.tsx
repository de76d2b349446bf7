import { Component, type ErrorInfo, type ReactNode } from 'react';
import { captureException } from '#/foundation/crashReport';
import { StartFlowAgain } from './StartAgain';

type Props = {
  caughtIn: string;
  /** What the report is called in place of what was thrown, which goes with it in words. */
  reportAs?: string;
  /** What a report says when nothing was thrown but the drawing failed all the same. */
  unknownError?: string;
  /** What takes the place of less than a whole flow. */
  instead?: ReactNode;
  children: ReactNode;
};

/** An exception's own fields are left out of its text. */
const toJson = (thrown: unknown) =>
  JSON.stringify(thrown instanceof Error ? { message: thrown.message, stack: thrown.stack } : thrown);

/** Reports what fails while it is drawn. */
export class FlowErrorBoundary extends Component<Props, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
    const { caughtIn, reportAs, unknownError = 'Error swallowed during propagation' } = this.props;
    if (reportAs) captureException(new Error(reportAs), { extra: { caughtIn, error: toJson(error) } });
    else captureException(error ?? new Error(unknownError), { extra: { caughtIn, componentStack } });
  }

  override render() {
    const { instead = <StartFlowAgain />, children } = this.props;
    return this.state.hasFailed ? instead : children;
  }
}
