export type TobaccoActions = never;
