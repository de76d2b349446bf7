/*
 * Draws the phone around the app: status bar, the app in an iframe, navigation bar, and above them
 * the home screen or a banner. All state comes from the phone object that the caller hands down,
 * and taps go back to it as calls. The app's frame stays in place while the home screen covers it,
 * so leaving the app doesn't end it; only a phone that isn't running shows an empty screen
 * instead.
 */
import { useClock } from './useClock';
import { useEdgeColors } from './useEdgeColors';
import { SCREEN, useFit } from './useFit';
import type { Notice } from './useNews';
import type { Phone } from './usePhone';

function StatusBar() {
  const time = useClock();
  return (
    <div className="statusBar">
      <span>{time}</span>
      <span className="camera" />
      <svg viewBox="0 0 62 14" aria-hidden="true">
        <path d="M0 9h3v4H0zM5 7h3v6H5zM10 4h3v9h-3zM15 1h3v12h-3z" />
        <path d="M24 5a11 11 0 0 1 16 0l-8 8z" />
        <path d="M48 1h9a3 3 0 0 1 3 3v6a3 3 0 0 1-3 3h-9a3 3 0 0 1-3-3V4a3 3 0 0 1 3-3zm13 4h1v4h-1z" />
      </svg>
    </div>
  );
}

/**
 * Without onOpen, as in the banner, a tap does nothing; on the home screen it opens the notice.
 */
const NoticeCard = ({ notice, onOpen }: { notice: Notice; onOpen?: () => void }) => (
  <button type="button" className="notice" onClick={onOpen}>
    <strong>{notice.title}</strong>
    {notice.body}
  </button>
);

/**
 * Live activities are plain sections that can't be tapped, while notices are buttons. They stand
 * in the order in which the news holds them.
 */
const HomeScreen = ({ phone }: { phone: Phone }) => (
  <div className="homeScreen">
    <div className="notices">
      {phone.news.activities.map(({ id, title, subtitle }) => (
        <section key={id} className="notice activity" aria-label="Live activity">
          <strong>{title}</strong>
          {subtitle}
        </section>
      ))}
      {phone.news.notices.map(notice => (
        <NoticeCard key={notice.id} notice={notice} onOpen={() => phone.openNotice(notice)} />
      ))}
    </div>
    <button type="button" className="app" onClick={phone.returnToApp}>
      <img src="/phone/icon.png" alt="" />
      Ruvo
    </button>
  </div>
);

/**
 * Only Android has the back button, which passes 'hardwareBack' to the app rather than moving the
 * page's own history. The last button is a mere drawing.
 */
const NavigationBar = ({ phone }: { phone: Phone }) => (
  <div className="navigationBar">
    {phone.os === 'android' && (
      <button type="button" aria-label="Phone: back" onClick={() => phone.tellApp('hardwareBack')}>
        <svg viewBox="0 0 20 20" aria-hidden="true">
          <path d="M16 3v14L4 10z" />
        </svg>
      </button>
    )}
    <button type="button" aria-label="Phone: home" onClick={phone.leaveApp}>
      <span className="homeButton" />
    </button>
    {phone.os === 'android' && <span className="lastButton" />}
  </div>
);

/**
 * Android is the default and goes unnamed: with no opening it gives '/app/', while an iPhone gives
 * '/app/?os=ios'. The opening is spread last, so its values win over an equal name.
 */
function addressOf({ os, opening }: Phone) {
  const query = new URLSearchParams({ ...(os === 'ios' && { os }), ...opening }).toString();
  return query ? `/app/?${query}` : '/app/';
}

/** 390 × 844 points, of which the app has what the phone's own bars leave. */
export function Device({ phone }: { phone: Phone }) {
  const colors = useEdgeColors(phone.app, phone.isInApp);
  const scale = useFit();
  // In whole pixels, lest what is scaled inside shines through at the edges.
  const size = { width: Math.floor(SCREEN.width * scale), height: Math.floor(SCREEN.height * scale) };
  // The glass takes the rounded size, while the screen keeps its full points and is shrunk by the
  // transform: at a scale of 0.75 the glass is 292 × 633. A new phone.start changes the iframe's
  // key, so React throws the old frame away and the app loads from the beginning. Inert keeps
  // clicks and focus out of the app while the home screen is up.
  return (
    <div className={`device ${phone.os}`}>
      <div className="glass" style={size}>
        <div className="screen" style={{ ...SCREEN, ...colors, transform: `scale(${scale})` }}>
          <StatusBar />
          {phone.isRunning ? (
            <iframe key={phone.start} ref={phone.app} title="Ruvo" src={addressOf(phone)} inert={!phone.isInApp} />
          ) : (
            <div className="off" />
          )}
          <NavigationBar phone={phone} />
          {!phone.isInApp && <HomeScreen phone={phone} />}
          {phone.isInApp && phone.news.banner && (
            <div className="banner" role="status">
              <NoticeCard notice={phone.news.banner} />
            </div>
          )}
        </div>
      </div>
    </div>
  );
}
