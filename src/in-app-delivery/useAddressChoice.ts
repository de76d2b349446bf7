import { useRef, useState } from 'react';
import { type Observable, of, Subscription, switchMap, tap } from 'rxjs';
import { AddressValidationGranularity, ESTABLISHMENT_ADDRESS_TYPE } from '#/foundation/constants';
import { captureException } from '#/foundation/crashReport';
import type { Whereabouts } from '#/router/types';
import { useVisit } from '#/router/useVisit';
import { getNearestStoreAction, type PlaceDetails } from '#/state/actions/delivery/deliveryAddress';
import type { PlacePrediction } from '#/state/actions/stores/placeSearch';
import { useAppDispatch } from '#/state/hooks';
import {
  type AddressValidationReply,
  getGooglePlacesAdditionalInformation,
  validateSelectedAddress,
} from '#/state/services/stores/places';

/** A door, and not just a street or a town. */
const EXACT: readonly unknown[] = Object.values(AddressValidationGranularity);
const isExact = ({ result }: AddressValidationReply) => EXACT.includes(result?.verdict?.validationGranularity);

export const isBusiness = ({ types }: PlacePrediction) => types.includes(ESTABLISHMENT_ADDRESS_TYPE);

/** The name of a business stands apart from its address. */
function describe(prediction: PlacePrediction) {
  const { main_text, secondary_text } = prediction.structured_formatting;
  return isBusiness(prediction) ? [main_text, secondary_text].filter(Boolean).join(', ') : prediction.description;
}

const reportAs = <Reply>(caughtIn: string) =>
  tap<Reply>({ error: error => captureException(error, { extra: { caughtIn } }) });

export const validate = (address: string) =>
  validateSelectedAddress(address).pipe(reportAs('onAddressClicked(): order list select store '));

/** Emits undefined for an address that isn't exact enough for a driver to find the door. */
const lookUp = (prediction: PlacePrediction): Observable<PlaceDetails | undefined> =>
  validate(describe(prediction)).pipe(
    switchMap(reply =>
      isExact(reply)
        ? getGooglePlacesAdditionalInformation(prediction.place_id).pipe(
            reportAs('onSuggestedPlacePress(): order list select store '),
          )
        : of(undefined),
    ),
  );

/** What has become of the address that was chosen last. */
type Outcome = 'checking' | 'inexact' | 'failed';

/** Makes sure that a place which was found is a door, before somebody is looked for who delivers there. */
export function useAddressChoice(navigation: Whereabouts) {
  const dispatch = useAppDispatch();
  const [outcome, setOutcome] = useState<Outcome>();
  const lookup = useRef(Subscription.EMPTY);
  useVisit(navigation, { end: () => lookup.current.unsubscribe() });

  return {
    outcome,
    choose(prediction: PlacePrediction) {
      lookup.current.unsubscribe();
      setOutcome('checking');
      lookup.current = lookUp(prediction).subscribe({
        next(details) {
          setOutcome(details ? undefined : 'inexact');
          if (details) dispatch(getNearestStoreAction({ placeId: prediction.place_id, address: prediction }, details));
        },
        error: () => setOutcome('failed'),
      });
    },
    /** The customer does something else. */
    forget() {
      lookup.current.unsubscribe();
      setOutcome(undefined);
    },
  };
}
