/*
 * Uses the sheet picker unchanged wherever the bundler resolves iOS files.
 */
import { SheetPicker } from './sheetPicker';

export const Picker = SheetPicker;
