/*
 * Loads the app's typeface when a component mounts and tells it when drawing may begin. Each font
 * file is paired with the description that font() gives for its weight and style, and the whole
 * list is loaded in one call. Success and failure both end in the same settled state, so a broken
 * font can't hold the app back.
 */
import { Asap_400Regular } from '@expo-google-fonts/asap/400Regular';
import { Asap_400Regular_Italic } from '@expo-google-fonts/asap/400Regular_Italic';
import { Asap_500Medium } from '@expo-google-fonts/asap/500Medium';
import { Asap_500Medium_Italic } from '@expo-google-fonts/asap/500Medium_Italic';
import { Asap_600SemiBold } from '@expo-google-fonts/asap/600SemiBold';
import { Asap_600SemiBold_Italic } from '@expo-google-fonts/asap/600SemiBold_Italic';
import { Asap_700Bold } from '@expo-google-fonts/asap/700Bold';
import { Asap_700Bold_Italic } from '@expo-google-fonts/asap/700Bold_Italic';
import { useEffect, useState } from 'react';
import { captureException } from '#/foundation/crashReport';
import { font, Styles, Weights } from '#/foundation/fonts';
import { loadFonts } from '#/platform/fonts';

/**
 * Weight, style and file must agree in each row, or text would be drawn in the wrong cut.
 */
const fontFiles = [
  { ...font(Weights.Regular), file: Asap_400Regular },
  { ...font(Weights.Regular, Styles.Italic), file: Asap_400Regular_Italic },
  { ...font(Weights.Medium), file: Asap_500Medium },
  { ...font(Weights.Medium, Styles.Italic), file: Asap_500Medium_Italic },
  { ...font(Weights.SemiBold), file: Asap_600SemiBold },
  { ...font(Weights.SemiBold, Styles.Italic), file: Asap_600SemiBold_Italic },
  { ...font(Weights.Bold), file: Asap_700Bold },
  { ...font(Weights.Bold, Styles.Italic), file: Asap_700Bold_Italic },
];

/** True once text can be drawn: with the app's typeface, or with the system's when that can't be loaded. */
export function useFonts() {
  const [isSettled, setIsSettled] = useState(false);
  useEffect(() => {
    // The catch stands before the finally, so a failure is reported and handled first, and no
    // rejection is left over.
    loadFonts(fontFiles)
      .catch(error => captureException(error, { extra: { caughtIn: 'useFonts' } }))
      .finally(() => setIsSettled(true));
  }, []);
  return isSettled;
}
