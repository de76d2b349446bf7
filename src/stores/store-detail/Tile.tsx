import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { font, Weights } from '#/foundation/fonts';
import { sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';

type TileProps = { title: string; isLast?: boolean; children: ReactNode };

/** One subject of the store's details. */
export const Tile = ({ title, isLast = false, children }: TileProps) => (
  <View style={[styles.tile, !isLast && styles.separated]}>
    <Text style={styles.title} accessibilityRole="header">
      {title}
    </Text>
    {children}
  </View>
);

type RowProps = { icon?: IconName; label?: string | null; children?: ReactNode };

export const TileRow = ({ icon, label, children }: RowProps) => (
  <View style={styles.row}>
    <View style={styles.icon}>{icon && <Icon name={icon} size={18} color={colors.red} />}</View>
    <Text style={styles.label}>{label}</Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  tile: { paddingTop: 18, paddingBottom: 12, marginHorizontal: sideMargin },
  separated: { borderBottomWidth: 2, borderBottomColor: colors.separator },
  title: { ...textStyles.small, ...font(Weights.SemiBold), marginBottom: 6 },
  row: { flexDirection: 'row', alignItems: 'center', columnGap: 8, minHeight: 38 },
  icon: { width: 22 },
  label: { ...textStyles.body, ...font(Weights.Medium), flex: 1 },
});
