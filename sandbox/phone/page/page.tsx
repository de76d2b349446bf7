import { createRoot } from 'react-dom/client';
import { PhonePage } from './PhonePage';

const ON_A_REAL_PHONE = '(max-width: 600px) and (pointer: coarse)';

// A phone drawn on a phone would be a toy: there the app takes the whole screen.
if (matchMedia(ON_A_REAL_PHONE).matches) location.replace(`/app/${location.search}`);

const place = document.getElementById('page');
if (place) createRoot(place).render(<PhonePage />);
