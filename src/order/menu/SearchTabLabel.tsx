import { View } from 'react-native';
import { topTabStyles } from '#/common/headers/navigatorConfig';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { Text } from '#/foundation/Text';

/** It leads to a field rather than to a list, so that its colour stays the same. */
export const SearchTabLabel = () => (
  <View style={topTabStyles.searchTabContainer}>
    <View style={topTabStyles.searchIcon}>
      <Icon name="search" size={16} color={colors.black} />
    </View>
    <Text style={[topTabStyles.tabLabel, { color: colors.black }]}>Search</Text>
  </View>
);
