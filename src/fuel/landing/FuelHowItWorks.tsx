/*
 * Shows how to fuel up with the app, as a scrolling list of four illustrated steps between a red
 * header and a footer. The header's close button and the footer's button both go back to the page
 * before.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { PageFooter } from '#/common/faces/PageFooter';
import { RedBand } from '#/common/headers/RedBand';
import type { ScreenProps } from '#/router/types';
import { type Step, Steps } from '../Steps';

/**
 * Each line break is set by hand, so a new text needs its own.
 */
const steps: readonly Step[] = [
  { icon: 'scan', text: 'Enter\npump number' },
  { icon: 'creditCard', text: 'Select or add\npayment method' },
  { icon: 'list', text: 'Choose fuel\ntype or grade' },
  { icon: 'fuel', text: 'Grab the nozzle\nand fuel up' },
];

/** The four steps to a full tank. */
export const FuelHowItWorksScreen = ({ navigation }: ScreenProps) => (
  <View style={styles.page}>
    <RedBand navigation={navigation} title={'How To Fuel Up\nwith the App'} onClose={() => navigation.goBack()} />
    <ScrollView contentContainerStyle={styles.steps}>
      <Steps steps={steps} />
    </ScrollView>
    <PageFooter main={{ text: 'Got It!', onPress: () => navigation.goBack(), testID: 'got_it_bttn' }} />
  </View>
);

// The page draws its own RedBand, so the navigator must not add a header.
FuelHowItWorksScreen.navigationOptions = { header: null };

const styles = StyleSheet.create({ page: { flex: 1 }, steps: { padding: 24 } });
