import { lazy, Suspense, useEffect, useState } from 'react';
import { Dimensions, StyleSheet, View } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { AppEntryPointScreen } from './app-entry-point/AppEntryPointScreen';
import { configureStore } from './appStore';
import { colors } from './foundation/colors';
import { DelayValue } from './foundation/constants';
import { wantsGallery } from './platform/galleryWish';
import { swipeWithMouse } from './platform/mouseSwipe';
import { phone } from './platform/phone';
import { pressWithKeys } from './platform/pressKeys';
import { SafeScreenWrapper } from './platform/safeScreen';
import { keepSplash } from './platform/splash';
import { RootErrorBoundary } from './setup/RootErrorBoundary';
import { useAppActivation } from './setup/useAppActivation';
import { useFonts } from './setup/useFonts';

/** A page for developers, which no customer's browser need load. */
const Gallery = lazy(async () => ({ default: (await import('./gallery/Gallery')).Gallery }));

keepSplash();
swipeWithMouse();
pressWithKeys();
// Made while the script loads, so that the epics hear everything from the first action on.
const store = configureStore();

/** What the first screen is drawn with, until the phone has measured itself. A browser tells nothing ahead. */
const firstMetrics = () =>
  initialWindowMetrics ?? {
    frame: { x: 0, y: 0, ...Dimensions.get('window') },
    insets: { top: 0, right: 0, bottom: 0, left: 0 },
  };

/** Red behind the first screens; Android drops it once they stand, lest it shine through at the edges. */
function useRedBackground() {
  const [isRed, setIsRed] = useState(true);
  useEffect(() => {
    if (phone.os !== 'android') return;
    const timer = setTimeout(() => setIsRed(false), DelayValue.THREE_SECONDS);
    return () => clearTimeout(timer);
  }, []);
  return isRed ? styles.red : undefined;
}

export function App() {
  const isActive = useAppActivation();
  const background = useRedBackground();
  const hasFonts = useFonts();
  if (!isActive || !hasFonts) return <View style={styles.red} />;

  return (
    <RootErrorBoundary>
      <SafeAreaProvider style={background} initialMetrics={firstMetrics()}>
        <SafeScreenWrapper>
          <Provider store={store}>
            <Suspense>{wantsGallery ? <Gallery /> : <AppEntryPointScreen />}</Suspense>
          </Provider>
        </SafeScreenWrapper>
      </SafeAreaProvider>
    </RootErrorBoundary>
  );
}

const styles = StyleSheet.create({ red: { flex: 1, backgroundColor: colors.splashScreenRed } });
