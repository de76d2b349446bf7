import type { ComponentType } from 'react';
import { PartBoundary } from '#/foundation/PartBoundary';
import type { DialogEntry } from './dialogLayer';

type Props<Handed> = { getDialog: () => ComponentType<Handed>; handed: Handed };

function Dialog<Handed extends object>({ getDialog, handed }: Props<Handed>) {
  const Named = getDialog();
  return <Named {...handed} />;
}

/** An entry of a name table. The dialog is named by a function, so that its module runs when it is first shown. */
export const dialog = <Handed extends object>(getDialog: () => ComponentType<Handed>) =>
  ({
    draw: (handed: Handed) => (
      <PartBoundary>
        <Dialog getDialog={getDialog} handed={handed} />
      </PartBoundary>
    ),
  }) satisfies DialogEntry;
