import { AFTERNOON_HOURS_LIMIT, FIRST_NAME_LENGTH, MORNING_HOURS_LIMIT } from '../constants';
import { now } from '../dates';

/** The greeting of Home at the phone's hour. A long name is left out, so that it fits on its line. */
export function getGreetingMessage(firstName?: string | null): string {
  const name = firstName && firstName.length <= FIRST_NAME_LENGTH ? firstName : '';
  const { hour } = now();
  if (hour < MORNING_HOURS_LIMIT) return name ? `Good morning, ${name}!` : 'Good morning!';
  if (hour < AFTERNOON_HOURS_LIMIT) return name ? `Hey ${name}, let's do lunch!` : "Let's do lunch!";
  return name ? `${name}, tonight, we Ruvo!` : 'Tonight, we Ruvo!';
}
