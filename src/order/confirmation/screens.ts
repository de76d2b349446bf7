export { OrderNextStepScreen } from './OrderNextStep';
export { ProcessOrderScreen } from './ProcessOrder';
export { OrderSuccessfulSubmissionScreen } from './SuccessfulSubmission';
