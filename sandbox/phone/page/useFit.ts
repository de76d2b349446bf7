import { useEffect, useState } from 'react';

export const SCREEN = { width: 390, height: 844 };
/** The phone's frame and the air around it. */
const AROUND = 72;
const SMALLEST = 0.5;

const fittingScale = () => Math.min(1, Math.max(SMALLEST, (window.innerHeight - AROUND) / SCREEN.height));

/** How much smaller the phone is drawn so that a low window shows all of it. */
export function useFit() {
  const [scale, setScale] = useState(fittingScale);
  useEffect(() => {
    const update = () => setScale(fittingScale());
    window.addEventListener('resize', update);
    return () => window.removeEventListener('resize', update);
  }, []);
  return scale;
}
