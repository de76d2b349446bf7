/*
 * Gives the time without AM or PM, such as 3:07, read again each second until the component
 * unmounts.
 */
import { useEffect, useState } from 'react';

const now = () => new Date().toLocaleTimeString('en-US', { hour: 'numeric', minute: '2-digit' }).replace(/ .*/, '');

export function useClock() {
  const [time, setTime] = useState(now);
  useEffect(() => {
    const timer = setInterval(() => setTime(now()), 1000);
    return () => clearInterval(timer);
  }, []);
  return time;
}
