/** The bundler writes each module as `__d(function…,id,[modules it needs])`, and `__r(id)` where one is to run. */
const MODULE = /},(\d+),(\[[^\]]*\]|\{.*\})\);$/;

export type BuiltModule = { id: number; needs: readonly number[] };

export const splitScript = (script: string) => script.split(/\n(?=__[dr]\()/);

export function readModule(statement: string): BuiltModule | undefined {
  const [, id, needs] = statement.match(MODULE) ?? [];
  return id && needs ? { id: Number(id), needs: Object.values<number>(JSON.parse(needs)) } : undefined;
}
