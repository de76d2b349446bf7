import { useEffect, useRef, useState } from 'react';
import { getAvailableEmailApps, hasAvailableEmailApps } from '#/foundation/commonUtils';
import { APPLICATION_ACTION, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { ActionSheet, type ActionSheetHandle } from '#/platform/actionSheet';
import { type MailApp, openMailApp } from '#/platform/mailApps';

const open = (app: MailApp) => () => {
  openMailApp(app).catch(() => captureSentryBreadcrumb(`${app}AppUrlError`, APPLICATION_ACTION));
};

/** The mail apps of this phone, in which a letter of ours may wait. Its owner draws the sheet. */
export function useEmailApps() {
  const sheet = useRef<ActionSheetHandle>(null);
  const [hasApps, setHasApps] = useState(false);

  useEffect(() => {
    hasAvailableEmailApps().then(setHasApps, () => {});
  }, []);

  async function showEmailAppActionSheet() {
    // Looked for anew, since apps come and go.
    const { canOpenMail, canOpenOutlook, canOpenGmail } = await getAvailableEmailApps();
    const choices = [
      ...(canOpenMail ? [{ text: 'Open in Mail', onPress: open('mail') }] : []),
      ...(canOpenOutlook ? [{ text: 'Open in Outlook', onPress: open('outlook') }] : []),
      ...(canOpenGmail ? [{ text: 'Open in Gmail', onPress: open('gmail') }] : []),
    ];
    if (choices.length > 0) sheet.current?.show([...choices, { text: 'Cancel', style: 'cancel' }]);
  }

  return { hasApps, showEmailAppActionSheet, emailAppSheet: <ActionSheet ref={sheet} /> };
}
