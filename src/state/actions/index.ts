// Every action of the app, as one type. A new module of creators joins with one line below.

/** What the action creators of a module return. A parser's record with a free-text `type` is no action. */
type ActionsOf<Module> = {
  [Name in keyof Module]: Module[Name] extends (...args: never[]) => infer Made
    ? Made extends { type: infer Type }
      ? string extends Type
        ? never
        : Made
      : never
    : never;
}[keyof Module];

export type AppAction =
  | ActionsOf<typeof import('../../router/actions')>
  | ActionsOf<typeof import('./analyticsData')>
  | ActionsOf<typeof import('./appMaintenance')>
  | ActionsOf<typeof import('./authStatus')>
  | ActionsOf<typeof import('./botDefence')>
  | ActionsOf<typeof import('./common')>
  | ActionsOf<typeof import('./confetti')>
  | ActionsOf<typeof import('./customerAccount')>
  | ActionsOf<typeof import('./customerHome')>
  | ActionsOf<typeof import('./fuelOffer')>
  | ActionsOf<typeof import('./login')>
  | ActionsOf<typeof import('./logout')>
  | ActionsOf<typeof import('./modal')>
  | ActionsOf<typeof import('./navigation')>
  | ActionsOf<typeof import('./network')>
  | ActionsOf<typeof import('./notifications')>
  | ActionsOf<typeof import('./order')>
  | ActionsOf<typeof import('./orderingSummary')>
  | ActionsOf<typeof import('./orderSetup')>
  | ActionsOf<typeof import('./placeSearch')>
  | ActionsOf<typeof import('./registration')>
  | ActionsOf<typeof import('./rewards')>
  | ActionsOf<typeof import('./screenMessages')>
  | ActionsOf<typeof import('./session')>
  | ActionsOf<typeof import('./startUpAnimation')>
  | ActionsOf<typeof import('./storeDetails')>
  | ActionsOf<typeof import('./stores')>
  | ActionsOf<typeof import('./tabBar')>;

export type ActionType = AppAction['type'];
export type ActionOf<Type extends ActionType> = Extract<AppAction, { type: Type }>;
export type Dispatch = (action: AppAction) => AppAction;
