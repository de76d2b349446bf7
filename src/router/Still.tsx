import { Activity, createContext, type ReactNode, useContext } from 'react';

/** True for a flow that the app covers, but has to keep drawn for the sake of one page. */
export const CoverContext = createContext(false);

export const useIsCovered = () => useContext(CoverContext);

type Props = { isHeld?: boolean; children: ReactNode };

/** What does nothing while the app covers it, whatever else has to be kept drawn there. */
export const Still = ({ isHeld = false, children }: Props) => (
  <Activity mode={useIsCovered() && !isHeld ? 'hidden' : 'visible'}>{children}</Activity>
);
