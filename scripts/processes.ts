import { type StdioOptions, spawn } from 'node:child_process';

type Options = { env?: Record<string, string>; stdio?: StdioOptions };

/** Runs a Node program beside this one. It ends when this one does. */
export function startNode(args: string[], { env, stdio = 'inherit' }: Options = {}) {
  const child = spawn(process.execPath, args, { env: { ...process.env, ...env }, stdio });
  const end = () => child.kill();
  process.once('exit', end);
  child.once('exit', () => process.off('exit', end));
  return child;
}

/** Runs a Node program to its end and keeps what it says. */
export function runNode(args: string[], env?: Record<string, string>) {
  const child = startNode(args, { env, stdio: ['ignore', 'pipe', 'pipe'] });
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

// A process that a signal ends tells nobody, and its children would go on.
process.once('SIGINT', () => process.exit(130));
process.once('SIGTERM', () => process.exit(143));
