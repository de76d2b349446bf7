/*
 * Records the steps of a fuel activation: a step viewed, a step failed, and the activation
 * completed. All three build the same fields from one Activation and go straight to tell, so they
 * leave no breadcrumb.
 */
import type { ApiError } from '#/foundation/errors';
import { FUEL } from './customerData';
import { filled, tell, toDetail } from './customerDataEvents';
import type { Id } from './event';

type Activation = {
  transactionId?: Id;
  /** The title of the fuel offer that the customer claimed. */
  promotion?: string;
  storeNumber?: Id;
  storeLocation?: string;
  pumpNumber?: Id;
  paymentMethod?: string;
};

/**
 * An empty activation is valid: it gives the function and six empty texts, so an early step can be
 * told before anything is known.
 */
const activationFields = (activation: Activation) =>
  filled({
    function: FUEL,
    fuel_transaction_id: activation.transactionId,
    promotion: activation.promotion,
    store_number: activation.storeNumber,
    store_location: activation.storeLocation,
    pump_number: activation.pumpNumber,
    payment_method: activation.paymentMethod,
  });

export const trackFuelActivationCompleted = (screen: string, activation: Activation) =>
  tell('Fuel Activation Completed', screen, activationFields(activation));

export const fuelActivationStepViewed = (screen: string, step: string, activation: Activation) =>
  tell('Fuel Activation Step Viewed', screen, { ...activationFields(activation), step_name: step });

/**
 * The failure may be undefined but can't be left out of the call. Without one, response_detail is
 * an empty text.
 */
export const fuelActivationStepFailed = (
  screen: string,
  step: string,
  activation: Activation,
  failure: ApiError | undefined,
) =>
  tell('Fuel Activation Step Failed', screen, {
    ...activationFields(activation),
    step_name: step,
    response_detail: toDetail(failure),
  });
