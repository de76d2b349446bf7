import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { flex1 } from '#/foundation/layout';
import { useNews } from '#/platform/secondTap';
import { LoadingIndicator } from './LoadingIndicator';

type Props = {
  /** Only while there is nothing to show yet: what is known stays while it is loaded anew. */
  isLoading: boolean;
  loadingMessage?: string;
  /** A `PageFace` in place of the content: it failed, or there is nothing. */
  face?: ReactNode;
  children?: ReactNode;
};

/** The part of a page below its header. It waits in itself, so that the header and its way back stay. */
export function PageArea({ isLoading, loadingMessage, face, children }: Props) {
  useNews(isLoading ? 'waits' : !face);
  if (isLoading) {
    return (
      <View style={flex1}>
        <LoadingIndicator isLoading loadingMessage={loadingMessage} />
      </View>
    );
  }
  return (
    <View style={flex1}>
      {/* Scrolls where a small phone has no room for all of it. */}
      {face ? <ScrollView contentContainerStyle={styles.face}>{face}</ScrollView> : children}
    </View>
  );
}

const styles = StyleSheet.create({ face: { flexGrow: 1 } });
