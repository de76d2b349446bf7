import type { ComponentType, ReactNode } from 'react';

/** An entry of a name table. The dialog is named by a function, so that its module runs when it is first shown. */
export const dialog = <Props extends object>(getDialog: () => ComponentType<Props>) => ({
  draw(props: Props): ReactNode {
    const Dialog = getDialog();
    return <Dialog {...props} />;
  },
});
