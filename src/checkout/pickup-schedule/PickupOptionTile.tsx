/*
 * Sets when the order is to be ready, by a few quick buttons or by a picker of days and times. The
 * pickup itself belongs to the parent: quick times are reported through onChangeSelectedPickup,
 * later ones through onPickLater, and the result comes back as a prop. A pickup that isn't among
 * the quick ones is shown as text with an edit link in place of the buttons. Whether the picker is
 * open, and at which day, is also written to the later ref, from which a tile mounted anew starts.
 */
import { type RefObject, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { WordLink } from '#/common/buttons/WordLink';
import { ListPicker } from '#/common/fields/ListPicker';
import { EditLink, Section } from '#/common/order/Section';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { ASAP, DeliveryMethods } from '#/foundation/constants';
import { font, Weights } from '#/foundation/fonts';
import { pillRadius, textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { getWayNames } from '#/foundation/wayNames';
import { phone } from '#/platform/phone';
import {
  getAsapText,
  getTodaysTimes,
  listLaterTimes,
  listQuickPickups,
  type OfferedDay,
  type Pickup,
} from './pickupTimes';

/**
 * The hours are shown when today has this many times left or fewer: 6 brings them up, 7 doesn't.
 */
const FEW_TIMES = 6;

/** The counter is open as long as the store. */
const getHoursTitle = (method: DeliveryMethods) =>
  method === DeliveryMethods.IN_STORE_PICKUP ? 'Hours' : `${getWayNames(method).short} Hours`.trim();

/**
 * timesLeft counts today's times alone. At 0 the note says that the way isn't available now, from
 * 1 to 6 that it closes soon.
 */
type HoursProps = { method: DeliveryMethods; hours: string; timesLeft: number };

/** Tells why there are few times, or none. */
const HoursNote = ({ method, hours, timesLeft }: HoursProps) => (
  <View style={styles.hours}>
    <Text style={styles.hoursText}>{`${getHoursTitle(method)}: ${hours}`}</Text>
    <Text style={styles.warning}>{timesLeft === 0 ? '(Not Available Now)' : '(Closing Soon!)'}</Text>
  </View>
);

type TimeButtonProps = { text: string; isWide: boolean; isChosen: boolean; onPress: () => void };

const TimeButton = ({ text, isWide, isChosen, onPress }: TimeButtonProps) => (
  <Pressable
    style={[styles.time, isWide && styles.wide, isChosen && styles.chosen]}
    accessibilityRole="radio"
    aria-checked={isChosen}
    onPress={onPress}
  >
    <Text style={[styles.timeText, isChosen && styles.chosenText]}>{text}</Text>
  </Pressable>
);

/** While the times are looked up: what stands below doesn't move under a thumb when they come. */
export const TimesToCome = ({ text }: { text: string }) => (
  <>
    <View style={styles.times}>
      {['ASAP', 'second', 'third', 'fourth', 'fifth'].map(name => (
        <View key={name} style={[styles.time, name === ASAP && styles.wide, styles.blank]} />
      ))}
    </View>
    <View style={[styles.more, styles.toCome]}>
      <Text style={textStyles.small} aria-live="polite">
        {text}
      </Text>
    </View>
  </>
);

/** What has been chosen of a later time. The tile itself goes while its times are loaded anew. */
export type LaterChoice = { isOpen: boolean; day?: string };

type PickerProps = {
  days: readonly OfferedDay[];
  later: RefObject<LaterChoice>;
  onChoose: (pickup: Pickup) => void;
};

/** Any day and time that the store has. An iPhone's wheel passes many times on its way to the one that is meant. */
function LaterPicker({ days, later, onChoose }: PickerProps) {
  // Never set again: it is the day list's starting value, which mustn't move while the customer
  // turns the wheel and the ref follows.
  const [firstDay] = useState(later.current.day);
  const [day, setDay] = useState(firstDay);
  const [time, setTime] = useState<string>();
  const times = listLaterTimes(days, day);
  // Shown only when the list of times is empty; with a day set, that means the day has none
  // besides those offered elsewhere.
  const whyNone = day ? 'No other times that day' : 'Choose a day first';
  // Without an argument the time in state is taken. Nothing is reported unless the day is still on
  // offer and there is a time, so Done right after a change of day has no effect.
  function choose(chosen = time) {
    const offered = days.find(one => one.day === day);
    if (offered && chosen) onChoose({ date: offered.date, day, time: chosen });
  }
  // Keeps the day, the ref and the time in step. The time list is keyed by the day, so it is
  // mounted anew and loses its own choice too.
  function chooseDay(value?: string) {
    setDay(value);
    later.current = { isOpen: true, day: value };
    // The chosen time was one of another day.
    setTime(undefined);
  }
  return (
    <View style={styles.picker}>
      <Text style={textStyles.small}>Want something later? Select a different time.</Text>
      <ListPicker
        label="Day"
        items={days.map(one => ({ label: one.date, value: one.day }))}
        defaultValue={firstDay}
        onValueChange={chooseDay}
        hasDoneBar
      />
      <ListPicker
        key={day}
        label="Time"
        items={times.map(text => ({ label: text, value: text }))}
        noChoiceText={times.length > 0 ? undefined : whyNone}
        onValueChange={value => {
          setTime(value);
          // Android reports the pick at once, with no Done to wait for. The value is passed along
          // because setTime shows only in the next render, and choose would still see the old
          // time.
          if (phone.os === 'android') choose(value);
        }}
        hasDoneBar
        onDonePress={choose}
      />
    </View>
  );
}

type Props = {
  days: readonly OfferedDay[];
  /**
   * Undefined while nothing is chosen.
   */
  pickup?: Pickup;
  onChangeSelectedPickup: (pickup?: Pickup) => void;
  later: RefObject<LaterChoice>;
  /** From the list of all days and times. */
  onPickLater: (pickup: Pickup) => void;
  onEdit: () => void;
  method: DeliveryMethods;
  hasAsap: boolean;
  /** "6:00 am - 10:00 pm" */
  hours: string;
  /** The store's. */
  clock?: string;
  /** What it is called, where the phone's is another one. */
  clockName?: string;
};

/** When the order is to be ready. */
export function PickupOptionTile(props: Props) {
  const { days, pickup, onChangeSelectedPickup, later, onPickLater, onEdit } = props;
  const { method, hasAsap, hours, clock, clockName } = props;
  // The ref is read for the first render only; after that openPicker changes both together.
  const [isPickerOpen, setIsPickerOpen] = useState(later.current.isOpen);
  const quick = listQuickPickups(days, hasAsap, clock);
  // Later days don't count. At 0 the picker below opens by itself, even while isPickerOpen is
  // false, and the link to it isn't drawn.
  const timesLeft = getTodaysTimes(days).length;
  // Compares the day and the time, not the objects, so a pickup still matches after the lists have
  // been built anew.
  const isChosen = ({ day, time }: Pickup) => day === pickup?.day && time === pickup?.time;
  // If the quick times are ASAP and 10:15 am and the pickup is 6:00 pm, none matches and the text
  // with the edit link appears. With 10:15 am chosen the buttons stay and that one is filled.
  const isPicked = pickup !== undefined && !quick.some(isChosen);

  // Leaves out the day, so whatever day was remembered is dropped and a tile mounted next starts
  // its picker without one.
  function openPicker(isOpen: boolean) {
    setIsPickerOpen(isOpen);
    later.current = { isOpen };
  }
  // A tap on the chosen time takes the choice back. The picker closes in either case, as a quick
  // time and a later one exclude each other.
  function toggle(option: Pickup) {
    openPicker(false);
    onChangeSelectedPickup(isChosen(option) ? undefined : option);
  }
  // Clears the quick choice as well, so there is no pickup until the picker reports one.
  function askForLater() {
    openPicker(true);
    onChangeSelectedPickup(undefined);
  }

  return (
    <Section title="Set a Pickup Time:" edit={isPicked && <EditLink what="pickup time" onPress={onEdit} />}>
      {clockName !== undefined && (
        <View style={styles.zone}>
          <Icon name="clock" size={16} color={colors.gray} />
          <Text style={textStyles.small}>{`Times displayed in ${clockName} time zone`}</Text>
        </View>
      )}
      {timesLeft <= FEW_TIMES && <HoursNote method={method} hours={hours} timesLeft={timesLeft} />}
      {isPicked ? (
        <Text style={textStyles.body}>
          {`${pickup.date} @ ${pickup.time === ASAP ? getAsapText(clock) : pickup.time}`}
        </Text>
      ) : (
        <>
          <View style={styles.times} role="radiogroup" accessibilityLabel="Pickup time">
            {quick.map(option => (
              <TimeButton
                key={option.time}
                text={option.time === ASAP ? getAsapText(clock) : option.time}
                isWide={option.time === ASAP}
                isChosen={isChosen(option)}
                onPress={() => toggle(option)}
              />
            ))}
          </View>
          {isPickerOpen || timesLeft === 0 ? (
            <LaterPicker days={days} later={later} onChoose={onPickLater} />
          ) : (
            <WordLink
              style={styles.more}
              containerStyle={styles.moreContent}
              onPress={askForLater}
              testID="more_time_options_bttn"
            >
              + MORE TIME OPTIONS
            </WordLink>
          )}
        </>
      )}
    </Section>
  );
}

/**
 * The wide button for ASAP takes at least the room of two of the smallest ones and the gap between
 * them: 98 + 8 + 98 = 204, just under its 205. The blanks shown while loading use the same sizes,
 * which keeps the layout steady.
 */
const styles = StyleSheet.create({
  hours: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 4, marginTop: 6 },
  hoursText: textStyles.small,
  warning: { ...textStyles.small, ...font(Weights.SemiBold), color: colors.red },
  zone: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 4 },
  times: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 10 },
  time: {
    minWidth: 98,
    minHeight: touchSize,
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderWidth: 1.5,
    borderColor: colors.separatorDark,
    borderRadius: pillRadius,
    backgroundColor: colors.white,
  },
  wide: { minWidth: 205 },
  chosen: { borderColor: colors.red, backgroundColor: colors.red },
  blank: { borderColor: colors.lightGrey, backgroundColor: colors.lightGrey },
  toCome: { minHeight: touchSize, justifyContent: 'center' },
  timeText: { ...textStyles.small, ...font(Weights.SemiBold), color: colors.heavyMetal },
  chosenText: { color: colors.white },
  picker: { gap: 8, marginTop: 12 },
  more: { alignSelf: 'center', marginTop: 4 },
  moreContent: { paddingHorizontal: 12 },
});
