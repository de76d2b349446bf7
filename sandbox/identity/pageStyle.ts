/*
 * Holds the style sheet of the hosted sign-in pages as one string, with the app's own colours
 * filled in when the module loads. Its selectors rest on the class names, input names and ARIA
 * attributes in the page templates, so a rename there has to be made here too.
 */
import { colors } from '../../src/foundation/colors';

/**
 * Some sizes depend on each other. The reveal button is at least 64px wide and sits 4px from the
 * right, so the password's 76px of padding keep typed text 8px clear of it. The close link centres
 * a 24px icon in 48px, and its margin of -12px brings the icon flush with the edge. The unseen
 * class clips text rather than hiding it with display: none, which would take it from screen
 * readers as well. The disabled rule must follow the active one: they weigh the same, so the later
 * wins.
 */
export const pageStyle = `
header { display: flex; align-items: center; justify-content: space-between; min-height: 48px; }
.brand { font-size: 26px; font-weight: 700; letter-spacing: -0.5px; color: ${colors.red}; }
.close { display: grid; place-items: center; width: 48px; height: 48px; margin-right: -12px; color: ${colors.tundora}; }
.close svg { width: 24px; height: 24px; }
.welcome { display: flex; align-items: center; gap: 16px; }
.welcome div { flex: 1; }
.welcome h1 { margin-bottom: 4px; }
.welcome img { width: 84px; height: 84px; border-radius: 24px; }
.unseen { position: absolute; clip-path: inset(50%); width: 1px; height: 1px; overflow: hidden; }
form { display: grid; gap: 16px; }
label { display: block; font-weight: 600; margin-bottom: 6px; }
label span { font-weight: 400; margin-left: 4px; }
.field { position: relative; }
input {
  width: 100%; height: 52px; padding: 0 16px; border: 1px solid ${colors.boulder}; border-radius: 12px;
  background: ${colors.white}; color: inherit; font: inherit;
}
input[name=password] { padding-right: 76px; }
input:focus-visible { outline-offset: -2px; }
[aria-invalid=true] { border: 2px solid ${colors.red}; }
button { min-height: 52px; border: 0; border-radius: 26px; font: inherit; font-weight: 600; cursor: pointer; }
.main { width: 100%; background: ${colors.red}; color: ${colors.white}; }
.main:active { background: ${colors.redDark}; }
.main:disabled { background: ${colors.darkGray}; cursor: default; }
.reveal {
  position: absolute; right: 4px; bottom: 4px; min-height: 44px; min-width: 64px; border-radius: 10px;
  background: none; color: ${colors.tundora};
}
.problem { padding: 12px 16px; border-radius: 12px; background: ${colors.faintPink}; color: ${colors.redDark}; font-weight: 600; }
.others { display: grid; grid-template-columns: repeat(3, 1fr); gap: 10px; margin-top: 12px; }
.others a {
  display: grid; place-items: center; min-height: 48px; border: 1px solid ${colors.separatorDark}; border-radius: 24px;
  background: ${colors.white}; color: ${colors.heavyMetal}; text-decoration: none;
}
.demo { display: flex; align-items: center; gap: 12px; border: 1px dashed ${colors.mediumGray}; box-shadow: none; padding: 12px 12px 12px 16px; }
.demo button { flex: none; min-height: 44px; padding: 0 16px; background: ${colors.platinum}; color: ${colors.heavyMetal}; }
.other-way { text-align: center; }
.other-way a { display: inline-block; padding: 12px 4px; }
`;
