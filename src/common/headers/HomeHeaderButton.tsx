/*
 * Draws the right end of a header: a button that leads to a store, with the bag next to it. The
 * connected form takes nothing but the sign-in state from the store, so the parent has to say what
 * a press on the pin does.
 */
import { StyleSheet, View } from 'react-native';
import { connect } from 'react-redux';
import type { RootState } from '#/state/storeRef';
import { useRowPress } from '../hooks/debounce';
import { Icon } from '../pictures/Icon';
import { BagButton } from './BagButton';
import { HeaderControl } from './HeaderControl';

const mapState = ({ session }: Pick<RootState, 'session'>) => ({ isLoggedIn: session.authorized });

type Props = { isLoggedIn: boolean; onFindStorePress: () => void };

/** A store and the bag: both are for customers who are signed in. */
export function UnconnectedHomeHeaderButton({ isLoggedIn, onFindStorePress }: Props) {
  const findStore = useRowPress(onFindStorePress);
  // Stands after the hook, since React needs the same hooks at every render, signed in or not.
  if (!isLoggedIn) return null;
  return (
    <View style={styles.row}>
      <HeaderControl name="Find a store" onPress={findStore}>
        <Icon name="pin" />
      </HeaderControl>
      <BagButton />
    </View>
  );
}

export const HomeHeaderButton = connect(mapState)(UnconnectedHomeHeaderButton);

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignSelf: 'stretch' } });
