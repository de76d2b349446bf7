import { useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { ListPickerPanelButton } from '#/common/buttons/ListPickerPanelButton';
import { PanelButton } from '#/common/buttons/PanelButton';
import { DatePicker } from '#/common/fields/DatePicker';
import { ListPicker } from '#/common/fields/ListPicker';
import { type DirectionsHandle, MapGetDirectionsActionSheet } from '#/common/stores/MapGetDirectionsActionSheet';
import { MapTileView } from '#/common/stores/MapTileView';
import { selectedStorePin, storePin } from '#/common/stores/storePins';
import { DEFAULT_WEBVIEW_URL } from '#/foundation/config';
import { Blur } from '#/platform/blur';
import { MapView } from '#/platform/map';
import { WebView } from '#/platform/webView';
import order from '../images/onboarding/order.png';
import type { SampleGroup } from './samples';

const genders = ['Female', 'Male', 'Non-binary', 'Prefer not to say'].map(label => ({ label, value: label }));
const quantities = Array.from({ length: 20 }, (_, place) => String(place + 1)).map(label => ({ label, value: label }));
const BIRTHDAY = '1990-03-07';
const ignore = () => {};

const STORE = { latitude: 38.8361, longitude: -97.6064 };
const stores = ['571', '302', '118', '640'].map((number, place) => ({
  number,
  position: { latitude: STORE.latitude + place * 0.004 - 0.004, longitude: STORE.longitude + (place % 2) * 0.007 },
}));

function StoresOnMap() {
  const [chosen, setChosen] = useState('302');
  const pins = stores.map(({ number, position }) => ({
    id: number,
    position,
    look: number === chosen ? selectedStorePin : storePin,
    isRaised: number === chosen,
    accessibilityLabel: `RUVO #${number}`,
  }));
  return (
    <View style={styles.map}>
      <MapView
        initialRegion={{ ...STORE, latitudeDelta: 0.022, longitudeDelta: 0.022 }}
        pins={pins}
        onPinPress={setChosen}
        showsPhonePosition
      />
    </View>
  );
}

function Directions() {
  const sheet = useRef<DirectionsHandle>(null);
  return (
    <>
      <PanelButton onPress={() => sheet.current?.showMapGetDirectionsActionSheet()}>Get Directions</PanelButton>
      <MapGetDirectionsActionSheet
        ref={sheet}
        coords={STORE}
        name="RUVO #571"
        address={{ address: '412 Main Street', city: 'Larkmoor', state: 'KS', zip: '67496' }}
      />
    </>
  );
}

function Quantity() {
  const [quantity, setQuantity] = useState('1');
  return (
    <ListPickerPanelButton
      label="Quantity"
      items={quantities}
      defaultValue={quantity}
      hasDoneBar
      showChevron
      chevronStyle={styles.chevron}
      onDonePress={setQuantity}
    />
  );
}

export const phoneSamples: SampleGroup = {
  title: 'Choosers, maps and pages',
  samples: [
    {
      name: 'List',
      draw: () => (
        <>
          <ListPicker label="Gender" items={genders} onValueChange={ignore} hasDoneBar />
          <ListPicker label="Wrong gender" items={genders} defaultValue="Male" hasError onValueChange={ignore} />
        </>
      ),
    },
    {
      name: 'Day',
      draw: () => (
        <DatePicker
          label="Birthday"
          defaultValue={BIRTHDAY}
          maxDate="2012-05-02"
          errorMessage="You must be 13 or older."
          onValueChange={ignore}
        />
      ),
    },
    {
      name: 'Quantity',
      draw: () => <Quantity />,
    },
    { name: 'Directions', draw: () => <Directions /> },
    { name: 'Map', draw: () => <StoresOnMap /> },
    { name: 'Store on a tile', draw: () => <MapTileView coordinates={STORE} /> },
    {
      name: 'Web page',
      draw: () => (
        <View style={styles.page}>
          <WebView url={DEFAULT_WEBVIEW_URL} />
        </View>
      ),
    },
    {
      name: 'Blurred ground',
      draw: () => (
        <View style={styles.picture}>
          <Image source={order} style={styles.picture} />
          <Blur style={styles.veil} />
        </View>
      ),
    },
  ],
};

const styles = StyleSheet.create({
  map: { height: 260 },
  page: { height: 200 },
  chevron: { position: 'absolute', right: 14, top: 11 },
  picture: { width: 160, height: 120 },
  veil: { position: 'absolute', top: 0, bottom: 0, right: 0, width: 80 },
});
