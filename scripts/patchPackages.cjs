// Faults in the phones' halves of packages that no version for this Expo mends. Each stands here until one does.
// This runs after every installation, on a machine with nothing but Node.
const { readFileSync, renameSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');

// Expo asks for 1.27.2. That one forgets pins on Android once another takes the place of one, and can't remove them later.
const MAPS = 'react-native-maps/ios/AirMaps';
const PICKER = '@react-native-picker/picker/ios/RNCPicker.mm';
const LIST = 'react-native/Libraries/Components/ScrollView/ScrollView.js';

const followedBy = (text, next) => [text, text + next];

/** A file below `node_modules`, what stands there and what is to stand there. */
const PATCHES = [
  // An iPhone gives a map that is used again its pins before its properties, and they went nowhere.
  // https://github.com/react-native-maps/react-native-maps/pull/5871
  [
    `${MAPS}/RNMapsMapView.mm`,
    ...followedBy(
      '\n- (void)mountChildComponentView:(UIView<RCTComponentViewProtocol> *)childComponentView index:(NSInteger)index{\n',
      '    [self prepareMapView];\n',
    ),
  ],
  // A pin that finds its size only on the map moves up by half of it.
  [
    `${MAPS}/RNMapsMarkerView.mm`,
    ...followedBy(
      '        [_view insertReactSubview:childComponentView atIndex:index];\n    }\n',
      '    [_view layoutIfNeeded];\n',
    ),
  ],
  // The name went to a view that is never shown, and VoiceOver read pins without one.
  [
    `${MAPS}/RNMapsMarkerView.mm`,
    ...followedBy('    REMAP_MAPVIEW_STRING_PROP(title)\n', '    REMAP_MAPVIEW_STRING_PROP(accessibilityLabel)\n'),
  ],
  // A map that is sent far away jumps there. It told nobody, and kept quiet about the customer's next move as well.
  [`${MAPS}/AIRMapManager.m`, 'if (animated && mapView.ignoreRegionChanges)', 'if (mapView.ignoreRegionChanges)'],
  // A map that Android moves to another view before it is ready kept all later pins for a return that never came.
  [
    'react-native-maps/android/src/main/java/com/rnmaps/maps/MapView.java',
    ...followedBy('        attachLifecycleObserver();\n', '        if (savedMapState == null) savedFeatures = null;\n'),
  ],
  // Every turn of a wheel loaded it anew under the finger, which can end the app. Now only other rows do.
  // https://github.com/react-native-picker/picker/issues/676
  [
    PICKER,
    '  _items = [items copy];\n',
    '  if ([_items isEqualToArray:items]) return;\n  _items = [items copy];\n  [self reloadAllComponents];\n',
  ],
  [
    PICKER,
    '  _numberOfLines = numberOfLines;\n',
    '  if (_numberOfLines == numberOfLines) return;\n  _numberOfLines = numberOfLines;\n',
  ],
  [PICKER, '  _font = font;\n', '  if ([_font isEqual:font]) return;\n  _font = font;\n'],
  // The log-in page stands before the app's window, which an app of scenes doesn't tell in the old way.
  // https://github.com/expo/expo/pull/50368
  ['expo-web-browser/ios/WebAuthSession.swift', 'UIApplication.shared.keyWindow ??', 'SceneGeometry.keyWindow() ??'],
  // Android told what its HTTP client calls itself, not its web views. Without any, as while they are updated, it still does.
  // The first to ask waits until they have started, and the app's requests must not stand in line behind that.
  [
    'expo-constants/android/src/main/java/expo/modules/constants/ConstantsModule.kt',
    'return@AsyncFunction System.getProperty("http.agent")\n    }',
    `return@AsyncFunction runCatching { android.webkit.WebSettings.getDefaultUserAgent(appContext.reactContext!!) }
        .getOrElse { System.getProperty("http.agent") }
    }.runOnQueue(appContext.backgroundCoroutineScope)`,
  ],
  // On an iPhone a list took the finger from a pressed button whenever something in it moved, be it by itself. Now only a finger
  // that drags the list is taken. Android's lists never ask.
  // https://github.com/facebook/react-native/pull/57546
  [
    LIST,
    ...followedBy(
      '  _handleScrollBeginDrag: (e: ScrollEvent) => void = (e: ScrollEvent) => {\n',
      '    this._isDragged = true;\n',
    ),
  ],
  // Not at the drag's end, which an iPhone needn't tell of a drag that it breaks off.
  [LIST, ...followedBy('    this._isTouching = true;\n', '    this._isDragged = false;\n')],
  [
    LIST,
    '_handleScrollShouldSetResponder: () => boolean = () => {',
    '_handleScrollShouldSetResponder: (e: ScrollEvent) => boolean = e => {',
  ],
  [
    LIST,
    'return this._isTouching;',
    'return this._isTouching && this._isDragged && e.target === this._scrollView.nativeInstance;',
  ],
];

/** Changes what stands there once. A text that is changed already stays as it is. */
function patch(source, from, to) {
  if (source.includes(to)) return source;
  const [before, after, ...others] = source.split(from);
  if (after === undefined || others.length > 0) {
    throw new Error(`Its package has changed around "${from.trim()}". See whether this patch is still needed.`);
  }
  return before + to + after;
}

for (const [file, from, to] of PATCHES) {
  const path = join(__dirname, '../node_modules', file);
  const source = readFileSync(path, 'utf8');
  const patched = patch(source, from, to);
  if (patched === source) continue;
  // Whoever reads the file meanwhile finds the old one or the new.
  const draft = `${path}.${process.pid}`;
  writeFileSync(draft, patched);
  renameSync(draft, path);
}

module.exports = { patch };
