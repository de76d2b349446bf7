import { StyleSheet, View } from 'react-native';
import { webPage } from '#/foundation/commonUtils';
import { safelyRenderCSV } from '#/foundation/forcedUpgradeHelpers';
import { navigateAction } from '#/router/actions';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { WordLink } from '../buttons/WordLink';
import { BulletPointList } from '../cells/BulletPointList';
import { DialogAnswers, DialogBody, DialogText, DialogTitle, MainAnswer } from './dialogParts';
import { useDialogEnd } from './useDialogEnd';

/** What the new version of the app brings. */
export function WhatsNewModal() {
  const dispatch = useAppDispatch();
  const { links, appSupport } = useAppSelector(state => state.session);
  const { close } = useDialogEnd();
  const news = appSupport?.userMobileAdditionalInfoBody ?? '';
  const url = links?.externalFeedbackPageLink;

  const contactUs = () => {
    close();
    dispatch(navigateAction(webPage(url, { shouldShowBackButton: false, isOfUpgrade: true })));
  };

  return (
    <View style={styles.panel}>
      <DialogBody>
        <DialogTitle>{appSupport?.userMobileAdditionalInfoTitle}</DialogTitle>
        <DialogText>Version {appSupport?.userMobileAdditionalInfoDescription}</DialogText>
        <BulletPointList textItems={news ? safelyRenderCSV(news) : []} listStyle={styles.list} />
      </DialogBody>
      <DialogAnswers>
        <MainAnswer onPress={close}>Thanks, Got It</MainAnswer>
        {url ? (
          <WordLink onPress={contactUs} testID="contact_us_bttn">
            CONTACT US
          </WordLink>
        ) : null}
      </DialogAnswers>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { flexShrink: 1, minHeight: 300, maxHeight: 500 },
  list: { alignSelf: 'stretch', marginTop: 8 },
});
