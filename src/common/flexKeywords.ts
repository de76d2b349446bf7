export const JustifyContent = {
  SPACE_EVENLY: 'space-evenly',
  SPACE_AROUND: 'space-around',
  SPACE_BETWEEN: 'space-between',
  FLEX_START: 'flex-start',
  FLEX_END: 'flex-end',
} as const;

export const AlignItems = { FLEX_START: 'flex-start', FLEX_END: 'flex-end', CENTER: 'center' } as const;
