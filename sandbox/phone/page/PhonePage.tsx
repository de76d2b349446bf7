/*
 * Lays out the whole page: the welcome, the phone and the controls beside it. The phone's state is
 * made here once and handed down.
 */
import { Device } from './Device';
import { Events } from './Events';
import { Icon } from './Icon';
import { Outside } from './Outside';
import { Panel } from './Panel';
import { usePhone } from './usePhone';
import { WhatIf } from './WhatIf';

const Welcome = () => (
  <header>
    <h1>Ruvo</h1>
    <p>Order ahead, collect points, pay at the pump, and find a store on your way.</p>
    <dl className="card account">
      <dt>Sign in as</dt>
      <dd>ann@example.com</dd>
      <dt>Password</dt>
      <dd>ruvo-demo</dd>
    </dl>
  </header>
);

export function PhonePage() {
  // Device, Panel and Outside must get this same object, or a button would steer another phone
  // than the one on the screen.
  const phone = usePhone();
  return (
    <div className="layout">
      <Welcome />
      <main>
        <Device phone={phone} />
      </main>
      <aside>
        <Panel phone={phone} />
        <Outside phone={phone} />
        <WhatIf />
        <Events />
        <a className="open" href={phone.os === 'ios' ? '/app/?os=ios' : '/app/'}>
          <Icon name="open" />
          The app alone
        </a>
      </aside>
    </div>
  );
}
