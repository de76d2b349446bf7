import { type CSSProperties, useLayoutEffect, useRef } from 'react';
import { createRoot } from 'react-dom/client';
import { onHardwareBack } from './hardwareBack';
import { useNews } from './secondTap';

export type WalletLine = { label: string; value: string };
/** How the customer ended the sheet, or the bank for the customer. */
const ANSWERS = ['Pay', 'Cancel', 'Fail'] as const;
export type WalletAnswer = (typeof ANSWERS)[number];

type Props = {
  wallet: string;
  lines: readonly WalletLine[];
  total?: WalletLine;
  onAnswer: (answer: WalletAnswer) => void;
};

const NOTE = 'A card made up for the sandbox';

const SHEET: CSSProperties = {
  boxSizing: 'border-box',
  width: '100%',
  maxWidth: 480,
  maxHeight: '80%',
  margin: 'auto auto 0',
  padding: '24px 24px 32px',
  border: 0,
  borderRadius: '20px 20px 0 0',
  boxShadow: '0 0 0 100vmax rgba(0, 0, 0, 0.4)',
  font: '16px/24px system-ui, Roboto, sans-serif',
};
const LINE: CSSProperties = { display: 'flex', justifyContent: 'space-between', gap: 16 };
const BUTTON: CSSProperties = {
  width: '100%',
  minHeight: 48,
  marginTop: 8,
  border: 0,
  borderRadius: 24,
  background: '#ececec',
  font: 'inherit',
  cursor: 'pointer',
};
const PAY: CSSProperties = { ...BUTTON, marginTop: 24, background: '#000', color: '#fff', fontWeight: 600 };

const Line = ({ label, value }: WalletLine) => (
  <div style={LINE}>
    <span>{label}</span>
    <span>{value}</span>
  </div>
);

function WalletSheet({ wallet, lines, total, onAnswer }: Props) {
  const dialog = useRef<HTMLDialogElement>(null);
  useNews();
  useLayoutEffect(() => {
    dialog.current?.showModal();
    const back = onHardwareBack(() => {
      onAnswer('Cancel');
      return true;
    });
    return back.remove;
  }, [onAnswer]);

  return (
    <dialog ref={dialog} aria-label={wallet} style={SHEET} onCancel={() => onAnswer('Cancel')}>
      <h2 style={{ margin: '0 0 4px', fontSize: 22 }}>{wallet}</h2>
      <p style={{ margin: '0 0 16px', color: '#666' }}>{NOTE}</p>
      {lines.map((line, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the lines never change, and two can be the same
        <Line key={place} {...line} />
      ))}
      {total && (
        <strong>
          <Line {...total} />
        </strong>
      )}
      {ANSWERS.map(answer => (
        <button key={answer} type="button" style={answer === 'Pay' ? PAY : BUTTON} onClick={() => onAnswer(answer)}>
          {answer}
        </button>
      ))}
    </dialog>
  );
}

/** Shows what a phone's wallet would, and waits for the customer. */
export const askWallet = (sheet: Omit<Props, 'onAnswer'>): Promise<WalletAnswer> =>
  new Promise(resolve => {
    const host = document.body.appendChild(document.createElement('div'));
    const root = createRoot(host);
    const onAnswer = (answer: WalletAnswer) => {
      root.unmount();
      host.remove();
      resolve(answer);
    };
    root.render(<WalletSheet {...sheet} onAnswer={onAnswer} />);
  });
