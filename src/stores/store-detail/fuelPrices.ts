import type { IconName } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import type { FuelPrice } from '#/state/actions/stores/storeDetails';

type Chip = { upper: string; lower: string; text: string };

/** As the pumps have them: for cars, for trucks, and for what is neither. */
const CAR: Chip = { upper: colors.highlightYellow, lower: colors.pantone, text: colors.heavyMetal };
const TRUCK: Chip = { upper: colors.ocado, lower: colors.darkGreen, text: colors.white };
const ADDITIVE: Chip = { upper: colors.Tropaz, lower: colors.Biscay, text: colors.pantone };
export const CHIPS = [CAR, TRUCK, ADDITIVE];

type FuelLook = { icon?: IconName; chip: Chip };

const looks: Readonly<Record<string, FuelLook>> = {
  unleaded: { icon: 'fuel', chip: CAR },
  plus: { icon: 'fuel', chip: CAR },
  premium: { icon: 'fuel', chip: CAR },
  super: { icon: 'fuel', chip: CAR },
  xethanol: { icon: 'fuel', chip: CAR },
  diesel: { icon: 'delivery', chip: TRUCK },
  'high speed diesel': { icon: 'delivery', chip: TRUCK },
  'reefer fuel': { icon: 'delivery', chip: TRUCK },
  ethanol: { chip: ADDITIVE },
  'bulk def': { icon: 'delivery', chip: ADDITIVE },
};

export const getFuelLook = ({ description }: FuelPrice): FuelLook =>
  looks[(description ?? '').toLowerCase()] ?? { chip: CAR };

/** Car fuels first. Within a group the gateway's order stays. */
export const sortFuels = (fuels: readonly FuelPrice[]): FuelPrice[] =>
  CHIPS.flatMap(chip => fuels.filter(fuel => getFuelLook(fuel).chip === chip));

/** The tenth of a cent stands small beside the rest. */
export function splitPrice(price: FuelPrice['price']): { dollars: string; tenth: string } | undefined {
  if (price === null || price === undefined || price === '' || !Number.isFinite(Number(price))) return undefined;
  const text = String(price);
  return /\.\d{3}$/.test(text)
    ? { dollars: `$${text.slice(0, -1)}`, tenth: text.slice(-1) }
    : { dollars: `$${Number(price).toFixed(2)}`, tenth: '' };
}
