/*
 * Samples the fuel screens: choosing a store, setting an amount and following the steps at the
 * pump. The data is fixed, and the amount is the only thing that changes, held in the state of
 * Amounts.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { StorePicker } from '#/common/stores/StorePicker';
import { FuelAmountSelector } from '#/fuel/payment/AmountSelector';
import { Steps } from '#/fuel/Steps';
import { type FeatureSamples, shown } from '#/gallery/samples';

/**
 * The second store has no locationDescription and a whole-number distance, so the list also shows
 * a row without a hint and has to format both 0.7 and 2.
 */
const stores = [
  {
    storeNumber: '00571',
    storeName: 'Ruvo Main Street',
    address: { streetAddress: '1020 MAIN ST.', city: 'Larkmoor', state: 'KS', zipcode: '67496' },
    geoLocation: { latitude: 38.84, longitude: -97.61 },
    distance: 0.7,
    locationDescription: 'Beside the fire station',
  },
  {
    storeNumber: '00342',
    storeName: 'Ruvo Mill Road',
    address: { streetAddress: '7 MILL RD.', city: 'Tansy Creek', state: 'KS', zipcode: '67497' },
    geoLocation: { latitude: 38.87, longitude: -97.58 },
    distance: 2,
  },
];

const nothing = () => {};
/**
 * The props that don't matter to the sample are spread in together, which leaves the stores and
 * the loading flag to be seen at the call.
 */
const picker = { navigation: shown, onSearch: nothing, onClear: nothing, onChoose: nothing, caughtIn: 'gallery' };

function Amounts() {
  // Starts at maxFillup, which isn't one of the presets: those end at 50, so the selector must
  // show a value of 75 that no preset offers.
  const [amount, setAmount] = useState(75);
  return (
    <FuelAmountSelector
      label="Select Fuel Amount:"
      fuelProperties={{ maxFillup: 75, presets: [5, 10, 20, 30, 40, 50] }}
      fuelingAmount={amount}
      onFuelingAmountChange={setAmount}
    />
  );
}

export const fuelSamples: FeatureSamples = {
  title: 'Fuel',
  samples: [
    {
      name: 'Picks a store from a list',
      // The list needs a bounded height to scroll within.
      draw: () => (
        <View style={{ height: 480 }}>
          <StorePicker {...picker} stores={stores} isLoading={false} />
        </View>
      ),
    },
    { name: 'How much the pump gives', draw: () => <Amounts /> },
    {
      name: 'What to do at the pump',
      draw: () => (
        <Steps
          steps={[
            { icon: 'fuel', text: 'Lift the nozzle from the fuel pump.' },
            { icon: 'list', text: 'Select your fuel grade.' },
          ]}
        />
      ),
    },
  ],
  opens: [],
};
