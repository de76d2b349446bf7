import type { ComponentProps } from 'react';
import { FormField } from '#/common/forms/FormField';

type Props = Pick<
  ComponentProps<typeof FormField>,
  'value' | 'onEdit' | 'containerStyle' | 'error' | 'hasError' | 'isLast'
>;

/** Of the address that the card's bills go to. */
export const ZipField = (props: Props) => (
  <FormField {...props} kind="zip" label="ZIP Code" testID="add_cc_address_zip" />
);
