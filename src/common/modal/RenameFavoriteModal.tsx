import { type Ref, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Action } from 'redux';
import { colors } from '#/foundation/colors';
import { innerRadius } from '#/foundation/scale';
import { trackAction } from '#/state/analytics/interactions';
import { RENAME_FAVORITE_MODAL } from '#/state/analytics/vocabulary';
import { Icon } from '../pictures/Icon';
import { getPlaceholderImage, ImageWithPlaceholder } from '../pictures/ImageWithPlaceholder';
import { ButtonPair } from './ButtonPair';
import type { DialogHandle } from './dialogLayer';
import { DialogBody, DialogText, DialogTitle } from './dialogParts';
import { NameField } from './NameField';
import { useDialogEnd } from './useDialogEnd';
import { useDeed, useDialogHandle } from './useDialogHandle';

type Favorite = { alias: string; favoriteId?: string | number; isCombo?: boolean };

type Props = Partial<Favorite> & {
  ref?: Ref<DialogHandle>;
  imageUrl?: string | null;
  subtitle?: string;
  confirmAction?: (favorite: Favorite) => Action;
};

const track = (action: 'cancel' | 'save') =>
  trackAction('order_favorite_rename_item', { action, app_screen_view: RENAME_FAVORITE_MODAL });

/** Gives a favourite item a name of the customer's own. */
export function RenameFavoriteModal(props: Props) {
  const { ref, alias = '', favoriteId, isCombo, imageUrl, subtitle, confirmAction } = props;
  const [name, setName] = useState(alias);
  const perform = useDeed();
  const { close } = useDialogEnd();
  useDialogHandle(ref, {
    onClose: () => {
      const chosen = name.trim();
      if (!confirmAction || !chosen || chosen === alias) return;
      track('save');
      perform(confirmAction({ alias: chosen, favoriteId, isCombo }));
    },
    onDismiss: () => track('cancel'),
  });
  return (
    <>
      <DialogBody>
        <Icon name="heart" size={30} color={colors.red} isFilled />
        <DialogTitle style={styles.title}>Rename favorite</DialogTitle>
        <View style={styles.picture}>
          <ImageWithPlaceholder
            source={{ uri: imageUrl }}
            placeholderSource={getPlaceholderImage(imageUrl)}
            customStyle={PICTURE}
            imageStyle={PICTURE}
            resizeMode="contain"
          />
        </View>
        <NameField label="Name" value={name} onChange={setName} />
        {subtitle ? <DialogText>{subtitle}</DialogText> : null}
      </DialogBody>
      <ButtonPair main={{ text: 'Save', onPress: close }} />
    </>
  );
}

const PICTURE = { width: 128, height: 80 };

const styles = StyleSheet.create({
  title: { marginTop: 8 },
  picture: { ...PICTURE, marginTop: 12, borderRadius: innerRadius, overflow: 'hidden' },
});
