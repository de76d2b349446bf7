/** Runs in the page before anything else: what the owner of a phone that isn't new was asked long ago. */
export function answerOldQuestions(permissions: Record<string, string>) {
  // Frames without a page keep nothing.
  if (origin === 'null') return;
  localStorage.ruvoPhonePermissions ??= JSON.stringify(permissions);
  localStorage.ruvoNotificationsPermission ??= JSON.stringify('IterableRegistered');
}
