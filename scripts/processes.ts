import { type StdioOptions, spawn } from 'node:child_process';

/** Something that the reader can mend: it is told in its own words, without a trace. */
export class Problem extends Error {}

/** Runs what stands behind a command. */
export const command = (run: () => Promise<unknown>) =>
  run().catch(error => {
    console.error(error instanceof Problem ? error.message : error);
    process.exit(1);
  });

type Options = { env?: Record<string, string>; cwd?: string; stdio?: StdioOptions };

/** Runs a Node program beside this one. It never outlives this one, however that ends. */
export function startNode(args: string[], { env, cwd, stdio = 'inherit' }: Options = {}) {
  const child = spawn(process.execPath, args, { env: { ...process.env, ...env }, cwd, stdio });
  const endChild = () => child.kill();
  const leave = () => process.exit(130);
  process.on('exit', endChild).on('SIGINT', leave).on('SIGTERM', leave);
  child.once('exit', () => process.off('exit', endChild).off('SIGINT', leave).off('SIGTERM', leave));
  return child;
}

/** Runs a Node program to its end and keeps what it says. */
export function runNode(args: string[], options: Omit<Options, 'stdio'> = {}) {
  const child = startNode(args, { ...options, stdio: ['ignore', 'pipe', 'pipe'] });
  let output = '';
  const keep = (text: Buffer) => {
    output += text;
  };
  child.stdout?.on('data', keep);
  child.stderr?.on('data', keep);
  return new Promise<{ isGood: boolean; output: string }>(resolve => {
    child.once('close', code => resolve({ isGood: code === 0, output }));
  });
}
