/** What the action creators of a module return. A parser's record with a free-text `type` is no action. */
export type ActionsOf<Module> = {
  [Name in keyof Module]: Module[Name] extends (...args: never[]) => infer Made
    ? Made extends { type: infer Type }
      ? string extends Type
        ? never
        : Made
      : never
    : never;
}[keyof Module];
