/*
 * Wraps a single screen in the error boundary and hands it a ready-made page to show once that
 * screen fails.
 */
import type { ReactNode } from 'react';
import { backAction } from '#/router/actions';
import { getDispatch } from '#/state/storeRef';
import { FlowErrorBoundary } from './FlowErrorBoundary';
import { PageFace } from './PageFace';

/**
 * Built once at load, so the store's dispatch is looked up at the press and not here.
 */
const broken = (
  <PageFace
    picture="warning"
    title="This Page Doesn’t Open"
    text="That’s on our side, and we’ve been told. The rest of the app is as it was."
    button={{ text: 'Go Back', onPress: () => getDispatch()(backAction()), testID: 'leave_broken_page_bttn' }}
  />
);

/** One screen that is broken takes no other with it. */
export const ScreenBoundary = ({ children }: { children: ReactNode }) => (
  <FlowErrorBoundary caughtIn="ScreenBoundary" instead={broken}>
    {children}
  </FlowErrorBoundary>
);
