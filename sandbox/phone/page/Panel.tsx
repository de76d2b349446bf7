/*
 * Draws the phone's controls from the lists in controls.ts: the choice of system, the buttons,
 * then the switches. It keeps no state; each click calls the phone, whose new state shows at the
 * next render.
 */
import { presses, switches } from './controls';
import { Icon } from './Icon';
import { type Phone, type PhoneOs, SETTINGS } from './usePhone';

const systems: [PhoneOs, string][] = [
  ['android', 'Android'],
  ['ios', 'iPhone'],
];

/**
 * Buttons are keyed by icon, so each needs one of its own; switches are keyed by label, since two
 * share an icon. The settings can be focused from script but not with the Tab key.
 */
export const Panel = ({ phone }: { phone: Phone }) => (
  <section className="card panel" aria-label="Phone">
    <div className="choice">
      {systems.map(([os, name]) => (
        <button key={os} type="button" aria-pressed={phone.os === os} onClick={() => phone.become(os)}>
          {name}
        </button>
      ))}
    </div>
    {presses.map(({ icon, label, isMissing, press }) => (
      <button key={icon} type="button" className="row" disabled={isMissing?.(phone)} onClick={() => press(phone)}>
        <Icon name={icon} />
        {label(phone)}
      </button>
    ))}
    <div id={SETTINGS} className="settings" tabIndex={-1}>
      {switches.map(({ icon, label, isOn, set }) => (
        <button
          key={label}
          type="button"
          className="row"
          role="switch"
          aria-checked={isOn(phone)}
          onClick={() => set(phone, !isOn(phone))}
        >
          <Icon name={icon} />
          {label}
          <span className="switch" />
        </button>
      ))}
    </div>
  </section>
);
