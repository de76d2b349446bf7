import type { ReactNode } from 'react';

/** A widget in one of its states. */
type Sample = { name: string; draw: () => ReactNode };
export type SampleGroup = { title: string; samples: readonly Sample[] };
