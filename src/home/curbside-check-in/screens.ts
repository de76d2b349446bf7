export { CurbsideCheckInScreen } from './CurbsideCheckIn';
export { CheckInArriveScreen } from './subscreens/CheckInArrive';
export { CheckInOrderScreen } from './subscreens/CheckInOrder';
export { CheckInPickUpScreen } from './subscreens/CheckInPickUp';
export { TriviaScreen } from './trivia/Trivia';
