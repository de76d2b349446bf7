import type { SlicesOf } from '#/state/storeRef';
import { actionSheetModalReducer } from './actionSheetModal';
import { analyticsReducer } from './analyticsData';
import { analyticTrackReducer } from './analyticTrack';
import { appMaintenanceStatusReducer } from './appMaintenance';
import { confettiReducer } from './confetti';
import { deviceSettingsReducer } from './deviceSettings';
import { dynamicContentReducer } from './dynamicContent';
import { fingerPrintCanceledReducer } from './fingerPrintModal';
import { loadingReducer } from './loading';
import { modalReducer } from './modal';
import { networkReducer } from './network';
import { startUpAnimationReducer } from './startUpAnimation';
import { tabBarReducer } from './tabBar';

export const appSlices = {
  appMaintenance: appMaintenanceStatusReducer,
  analytics: analyticTrackReducer,
  analyticsData: analyticsReducer,
  actionSheetModal: actionSheetModalReducer,
  confetti: confettiReducer,
  deviceSettings: deviceSettingsReducer,
  dynamicContent: dynamicContentReducer,
  fingerPrintModal: fingerPrintCanceledReducer,
  loading: loadingReducer,
  modal: modalReducer,
  network: networkReducer,
  startUpAnimation: startUpAnimationReducer,
  tabBar: tabBarReducer,
};

declare module '#/state/storeRef' {
  interface RootState extends SlicesOf<typeof appSlices> {}
}
