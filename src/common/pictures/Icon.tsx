/*
 * Maps the app's own icon names to Lucide components and draws one of them by name. The table is
 * the single source: the type of the allowed names and the list of them at run time both come from
 * its keys, so an entry added, renamed or removed there changes both. A name leads to its
 * function, the function to the component, and the component is drawn with the size, colour and
 * fill that the props settle.
 */
import type { LucideIcon } from 'lucide-react-native';
import ArrowLeft from 'lucide-react-native/icons/arrow-left';
import BadgeCheck from 'lucide-react-native/icons/badge-check';
import Ban from 'lucide-react-native/icons/ban';
import Bell from 'lucide-react-native/icons/bell';
import Calendar from 'lucide-react-native/icons/calendar';
import Car from 'lucide-react-native/icons/car-front';
import Check from 'lucide-react-native/icons/check';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import ChevronUp from 'lucide-react-native/icons/chevron-up';
import ChevronsRight from 'lucide-react-native/icons/chevrons-right';
import CircleAlert from 'lucide-react-native/icons/circle-alert';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import CircleHelp from 'lucide-react-native/icons/circle-question-mark';
import CircleUser from 'lucide-react-native/icons/circle-user-round';
import Clock from 'lucide-react-native/icons/clock';
import CloudOff from 'lucide-react-native/icons/cloud-off';
import Coffee from 'lucide-react-native/icons/coffee';
import Copy from 'lucide-react-native/icons/copy';
import CreditCard from 'lucide-react-native/icons/credit-card';
import Charger from 'lucide-react-native/icons/ev-charger';
import ExternalLink from 'lucide-react-native/icons/external-link';
import Eye from 'lucide-react-native/icons/eye';
import EyeOff from 'lucide-react-native/icons/eye-off';
import FileText from 'lucide-react-native/icons/file-text';
import Flame from 'lucide-react-native/icons/flame';
import Footprints from 'lucide-react-native/icons/footprints';
import Fuel from 'lucide-react-native/icons/fuel';
import Gift from 'lucide-react-native/icons/gift';
import Heart from 'lucide-react-native/icons/heart';
import House from 'lucide-react-native/icons/house';
import Info from 'lucide-react-native/icons/info';
import List from 'lucide-react-native/icons/list';
import Locate from 'lucide-react-native/icons/locate-fixed';
import Lock from 'lucide-react-native/icons/lock';
import LogOut from 'lucide-react-native/icons/log-out';
import Mail from 'lucide-react-native/icons/mail';
import MapIcon from 'lucide-react-native/icons/map';
import MapPin from 'lucide-react-native/icons/map-pin';
import Menu from 'lucide-react-native/icons/menu';
import Minus from 'lucide-react-native/icons/minus';
import Navigation from 'lucide-react-native/icons/navigation';
import Package from 'lucide-react-native/icons/package';
import Phone from 'lucide-react-native/icons/phone';
import Pin from 'lucide-react-native/icons/pin';
import Plus from 'lucide-react-native/icons/plus';
import Receipt from 'lucide-react-native/icons/receipt-text';
import Refresh from 'lucide-react-native/icons/rotate-cw';
import Sandwich from 'lucide-react-native/icons/sandwich';
import Scan from 'lucide-react-native/icons/scan-barcode';
import Search from 'lucide-react-native/icons/search';
import Settings from 'lucide-react-native/icons/settings';
import Share from 'lucide-react-native/icons/share';
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import ShoppingBag from 'lucide-react-native/icons/shopping-bag';
import Star from 'lucide-react-native/icons/star';
import Store from 'lucide-react-native/icons/store';
import Ticket from 'lucide-react-native/icons/ticket';
import Toilet from 'lucide-react-native/icons/toilet';
import Trash from 'lucide-react-native/icons/trash-2';
import AlertTriangle from 'lucide-react-native/icons/triangle-alert';
import Truck from 'lucide-react-native/icons/truck';
import Wallet from 'lucide-react-native/icons/wallet';
import Wifi from 'lucide-react-native/icons/wifi';
import X from 'lucide-react-native/icons/x';
import { StyleSheet } from 'react-native';
import { colors } from '#/foundation/colors';

/**
 * The app's line icons under its own words. Each comes by its own path, since the whole family would be in every bundle, and
 * out of a function, since its module runs when it is first named.
 */
const icons = {
  age: () => BadgeCheck,
  // A circle around the exclamation mark, where `warning` has a triangle. They are separate
  // entries, so a change to one leaves the other as it is.
  alert: () => CircleAlert,
  back: () => ArrowLeft,
  bag: () => ShoppingBag,
  bell: () => Bell,
  calendar: () => Calendar,
  call: () => Phone,
  car: () => Car,
  charger: () => Charger,
  // The bare tick; `done` is the tick inside a circle.
  check: () => Check,
  clock: () => Clock,
  close: () => X,
  coffee: () => Coffee,
  copy: () => Copy,
  creditCard: () => CreditCard,
  delivery: () => Truck,
  directions: () => Navigation,
  document: () => FileText,
  done: () => CircleCheck,
  down: () => ChevronDown,
  externalLink: () => ExternalLink,
  food: () => Sandwich,
  fuel: () => Fuel,
  gift: () => Gift,
  heart: () => Heart,
  help: () => CircleHelp,
  hide: () => EyeOff,
  home: () => House,
  info: () => Info,
  lane: () => ChevronsRight,
  // `less` and `more` are the minus and plus signs, not chevrons; those are `up`, `down`, `next`
  // and, doubled, `lane`.
  less: () => Minus,
  list: () => List,
  locate: () => Locate,
  lock: () => Lock,
  mail: () => Mail,
  // Imported as MapIcon, since plain Map would hide JavaScript's own Map in this module.
  map: () => MapIcon,
  menu: () => Menu,
  more: () => Plus,
  next: () => ChevronRight,
  none: () => Ban,
  offline: () => CloudOff,
  order: () => Package,
  // The marker of a place on a map. `pinned` is the drawing pin, which Lucide itself calls Pin, so
  // the two are easily mixed up.
  pin: () => MapPin,
  pinned: () => Pin,
  privacy: () => ShieldCheck,
  propane: () => Flame,
  receipt: () => Receipt,
  refresh: () => Refresh,
  restrooms: () => Toilet,
  rewards: () => Star,
  scan: () => Scan,
  search: () => Search,
  settings: () => Settings,
  share: () => Share,
  show: () => Eye,
  signOut: () => LogOut,
  store: () => Store,
  ticket: () => Ticket,
  trash: () => Trash,
  up: () => ChevronUp,
  user: () => CircleUser,
  walk: () => Footprints,
  wallet: () => Wallet,
  warning: () => AlertTriangle,
  wifi: () => Wifi,
} satisfies Record<string, () => LucideIcon>;

/**
 * A union of the literal keys. It stays that narrow because the table is checked with `satisfies`;
 * annotated as a Record with string keys it would widen to string, and a misspelt name would
 * compile.
 */
export type IconName = keyof typeof icons;

/**
 * Object.keys is typed as plain strings, so the filter is there for its type guard: each key is in
 * the table, and none is dropped. The order is that of the entries above.
 */
export const iconNames = Object.keys(icons).filter((name): name is IconName => name in icons);

type Props = {
  name: IconName;
  /**
   * Width and height alike, as the icons are square.
   */
  size?: number;
  /**
   * Colours the lines, and the inside too when `isFilled` is set. Left undefined, as by a control
   * without a tint, it falls back to the default.
   */
  color?: string;
  /** Filled shapes stand for what is chosen: a favourite's heart, the shown tab. */
  isFilled?: boolean;
  /**
   * Counted on Lucide's grid of 24, so lines grow with the icon: 2 at size 48 is drawn 4 wide, and
   * 3 at size 15 a little under 2.
   */
  strokeWidth?: number;
};

/** A picture beside words: screen readers pass over it, the control it stands in has the name. */
export function Icon({ name, size = 24, color = colors.heavyMetal, isFilled = false, strokeWidth = 2 }: Props) {
  // The call hands back the imported component itself, the same one at each render, so React
  // updates the drawing in place. A component created inside these functions would be mounted anew
  // every time. The capital letter makes JSX take it for a component.
  const Drawing = icons[name]();
  return (
    <Drawing
      style={styles.drawing}
      size={size}
      color={color}
      fill={isFilled ? color : 'none'}
      strokeWidth={strokeWidth}
      aria-hidden
    />
  );
}

// Beside a long text a browser would squeeze it.
const styles = StyleSheet.create({ drawing: { flexShrink: 0 } });
