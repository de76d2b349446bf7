/*
 * Shows an alert in a browser with the same call as on a phone. `showAlert` puts a new element at
 * the end of the page and renders `AlertDialog` there in a React root of its own, apart from the
 * app's tree and its contexts. The dialog opens itself as a modal. A pressed button closes it,
 * takes down root and element through `onClose`, and only then runs its action.
 */
import { type CSSProperties, useId, useLayoutEffect, useRef } from 'react';
import { createRoot } from 'react-dom/client';
import type { AlertButton } from './alert';
import { onHardwareBack } from './hardwareBack';
import { phone } from './phone';
import { useNews } from './secondTap';

/**
 * The parts are required, the button styles optional: a style without an entry, as on Android,
 * adds nothing to the plain button.
 */
type Look = Record<'card' | 'title' | 'message' | 'buttons' | 'button', CSSProperties> &
  Partial<Record<NonNullable<AlertButton['style']>, CSSProperties>>;

const BUTTON: CSSProperties = { minHeight: 48, border: 0, background: 'none', font: 'inherit', cursor: 'pointer' };

const ANDROID: Look = {
  card: { width: 312, padding: '24px 24px 12px', borderRadius: 28, background: '#f7f2f2', color: '#1d1b1b' },
  title: { margin: '0 0 16px', fontSize: 24, lineHeight: '32px', fontWeight: 400 },
  message: { margin: 0, fontSize: 14, lineHeight: '20px', color: '#4a4646' },
  buttons: { display: 'flex', flexWrap: 'wrap', justifyContent: 'flex-end', marginTop: 12 },
  button: { ...BUTTON, padding: '0 12px', fontSize: 14, fontWeight: 500, color: '#a3262b' },
};

/**
 * The lines between the buttons are the grey ground of `buttons`, seen through gaps of one pixel.
 */
const IOS: Look = {
  card: {
    width: 270,
    padding: '20px 0 0',
    borderRadius: 14,
    background: '#f6f6f6',
    color: '#000',
    textAlign: 'center',
  },
  title: { margin: '0 16px 4px', fontSize: 17, lineHeight: '22px', fontWeight: 600 },
  message: { margin: '0 16px', fontSize: 13, lineHeight: '18px' },
  buttons: { display: 'grid', gap: 1, marginTop: 20, paddingTop: 1, background: '#d1d1d4' },
  button: { ...BUTTON, padding: '0 8px', background: '#f6f6f6', fontSize: 17, color: '#0068d6' },
  cancel: { fontWeight: 600 },
  destructive: { color: '#d70015' },
};

const LOOK = phone.os === 'ios' ? IOS : ANDROID;

type Props = { title: string; message?: string; buttons: AlertButton[]; onClose: () => void };

function AlertDialog({ title, message, buttons, onClose }: Props) {
  const dialog = useRef<HTMLDialogElement>(null);
  useNews();
  const id = useId();

  // Opens the dialog before the browser paints. `showModal` also makes the rest of the page inert,
  // which the `open` attribute alone wouldn't. The back handler is removed on unmounting.
  useLayoutEffect(() => {
    dialog.current?.showModal();
    // Only a button ends it.
    const back = onHardwareBack(() => true);
    return back.remove;
  }, []);

  // The action comes last, so an alert that it shows in turn starts after this one has left the
  // page.
  const press = (button: AlertButton) => {
    dialog.current?.close();
    onClose();
    button.onPress?.();
  };

  // Without a title the message gives the dialog its name. Escape is stopped at the key press,
  // since the browser would otherwise close the dialog without `onClose`. The columns matter only
  // to the iPhone's grid: two buttons share a row, three stand in one column. Android's flex row
  // ignores them.
  return (
    <dialog
      ref={dialog}
      role="alertdialog"
      aria-labelledby={title ? `${id}-title` : `${id}-message`}
      aria-describedby={message && `${id}-message`}
      onKeyDown={event => event.key === 'Escape' && event.preventDefault()}
      style={{
        ...LOOK.card,
        boxSizing: 'border-box',
        maxWidth: 'calc(100vw - 32px)',
        margin: 'auto',
        border: 0,
        overflow: 'hidden',
        boxShadow: '0 0 0 100vmax rgba(0, 0, 0, 0.3)',
        fontFamily: 'system-ui, Roboto, sans-serif',
      }}
    >
      {title !== '' && (
        <h2 id={`${id}-title`} style={LOOK.title}>
          {title}
        </h2>
      )}
      {message && (
        <p id={`${id}-message`} style={{ ...LOOK.message, whiteSpace: 'pre-line' }}>
          {message}
        </p>
      )}
      {/* An iPhone sets two side by side, and more of them one below the other. */}
      <div style={{ ...LOOK.buttons, gridTemplateColumns: buttons.length === 2 ? '1fr 1fr' : '1fr' }}>
        {buttons.map(button => (
          <button
            key={button.text}
            type="button"
            onClick={() => press(button)}
            style={{ ...LOOK.button, ...(button.style && LOOK[button.style]) }}
          >
            {button.text}
          </button>
        ))}
      </div>
    </dialog>
  );
}

/**
 * Left out, the buttons become a single "OK" that does nothing but close.
 */
export function showAlert(title: string, message?: string, buttons: AlertButton[] = [{ text: 'OK' }]) {
  const host = document.body.appendChild(document.createElement('div'));
  const root = createRoot(host);
  // Unmounting first lets React run the dialog's cleanup, which gives up the back button, before
  // the element goes.
  const onClose = () => {
    root.unmount();
    host.remove();
  };
  root.render(<AlertDialog title={title} message={message} buttons={buttons} onClose={onClose} />);
}
