import { colors } from '../../src/foundation/colors';

/** For pages on which somebody writes to the chain. */
export const formStyle = `
form { display: grid; gap: 16px; margin-top: 16px; }
textarea { width: 100%; min-height: 96px; padding: 12px; border: 1px solid ${colors.separator}; border-radius: 12px; font: inherit; }
button { min-height: 48px; border: 0; border-radius: 24px; background: ${colors.red}; color: ${colors.white}; font: inherit; font-weight: 600; }
`;
