import { StyleSheet } from 'react-native';
import { ButtonPair } from '#/common/modal/ButtonPair';
import { DialogBody, DialogTitle } from '#/common/modal/dialogParts';
import { StoreAddress, StoreHint, StoreNumber } from '#/common/modal/storeParts';
import { useDeed } from '#/common/modal/useDialogHandle';
import { Icon } from '#/common/pictures/Icon';
import { MapTileView } from '#/common/stores/MapTileView';
import { colors } from '#/foundation/colors';
import type { LoosePosition } from '#/foundation/distance';
import type { Deed } from '#/state/actions/app/modal';
import { useStoreQuestion } from './useStoreQuestion';

type Props = {
  coordinates?: LoosePosition;
  streetAddress?: string;
  crossRoadsText?: string;
  /** City, state and ZIP code. */
  cityState?: string;
  /** Empty when numbers are not to be shown. */
  storeNumber?: string;
  locationDescription?: string | null;
  continueAction?: Deed;
  changeStoreAction?: Deed;
};

/** The phone seems to be elsewhere: asks before a pump is paid at the wrong store. */
export function LocationConfirmationModal(props: Props) {
  const { coordinates, streetAddress, crossRoadsText, cityState, storeNumber, locationDescription } = props;
  const perform = useDeed();
  const { close } = useStoreQuestion();
  // What follows can be another dialog, which takes this one's place.
  const goOn = (next?: Deed) => () => {
    if (!next) return;
    close();
    perform(next);
  };
  return (
    <>
      <MapTileView coordinates={coordinates} style={styles.map} />
      <DialogBody style={styles.body}>
        <Icon name="store" size={48} color={colors.red} strokeWidth={1.5} />
        <DialogTitle style={styles.title}>Is this the right store?</DialogTitle>
        <StoreNumber storeNumber={storeNumber} />
        <StoreAddress lines={[streetAddress, crossRoadsText, cityState]} />
        <StoreHint text={locationDescription} />
      </DialogBody>
      <ButtonPair
        main={{ text: 'Yes, Continue', onPress: goOn(props.continueAction) }}
        other={{ text: 'No, Change Store', onPress: goOn(props.changeStoreAction) }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  // On a small phone it gives way to the words.
  map: { height: 162, minHeight: 96, flexShrink: 100 },
  body: { paddingTop: 20 },
  title: { marginTop: 8 },
});
