import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { forgetKeptAnswers } from '#/foundation/localStorage';
import { reloadApp } from '#/platform/reloadApp';
import { hideSplash } from '#/platform/splash';
import { hideStartUpAnimationAction } from '#/state/actions/app/startUpAnimation';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { PageFace } from './PageFace';

/** What the phone keeps for the first view may be what can't be drawn. */
const startAgain = () =>
  forgetKeptAnswers()
    .catch(() => {})
    .then(() => reloadApp());

/** In place of the whole app. */
export function StartAgain() {
  useEffect(hideSplash, []);
  return (
    <View style={styles.page}>
      <PageFace
        picture="warning"
        title="Ruvo Has Stopped"
        text="That’s on our side. Start again, and go on from Home."
        button={{ text: 'Start Again', onPress: startAgain, testID: 'start_again_bttn' }}
      />
    </View>
  );
}

/** In place of one of its flows, which may have failed while the app still opens. */
export function StartFlowAgain() {
  const dispatch = useAppDispatch();
  const isCovered = useAppSelector(state => state.startUpAnimation.isLoading);
  useEffect(() => {
    if (isCovered) dispatch(hideStartUpAnimationAction());
  }, [dispatch, isCovered]);
  return <StartAgain />;
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
