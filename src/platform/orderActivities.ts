import { plainStorage } from './plainStorage';

/** What stands on an iPhone's lock screen while an order is on its way. */
export type ActivityFace = { title: string; subtitle: string };

export type OrderActivity = {
  orderId: string;
  title: string;
  time: string;
  address: string;
  name: string;
  message: string;
};

/** The way to the lock screen. What it starts lives on when the app has ended. */
export type ActivityKit = {
  start: (face: ActivityFace) => string | undefined;
  update: (activityId: string, face: ActivityFace) => void;
  stop: (activityId: string, face: ActivityFace) => void;
};

/** An order that is handed over in the drive-through lane, or in any other way. */
type Kind = 'gorvane' | 'pickup';
type Running = OrderActivity & { kind: Kind; activityId: string; orderNumber?: string };

const KEY = 'ruvoOrderActivities';

function toFace({ title, orderNumber, time, address, name, message }: Omit<Running, 'activityId'>): ActivityFace {
  return {
    title: [title, orderNumber && `#${orderNumber}`].filter(Boolean).join(' · '),
    subtitle: [message, [time, address, name.trim()].filter(Boolean).join(' · ')].filter(Boolean).join('\n'),
  };
}

export function createLiveActivities(kit: ActivityKit) {
  const readAll = async (): Promise<Running[]> => JSON.parse((await plainStorage.getItem(KEY)) ?? '[]');
  let last: Promise<unknown> = Promise.resolve();

  /** One change after the other: each begins with what the one before has left. */
  function change(make: (running: Running[]) => Running[]) {
    const done = last.then(async () => plainStorage.setItem(KEY, JSON.stringify(make(await readAll()))));
    last = done.catch(() => {});
    return done;
  }

  const endWhere = (isMeant: (running: Running) => boolean) =>
    change(running => {
      for (const one of running.filter(isMeant)) kit.stop(one.activityId, toFace(one));
      return running.filter(one => !isMeant(one));
    });

  const end = (kind: Kind) => (orderId: string) => endWhere(one => one.kind === kind && one.orderId === orderId);

  const start = (kind: Kind) => async (activity: OrderActivity) => {
    await end(kind)(activity.orderId);
    await change(running => {
      const activityId = kit.start(toFace({ ...activity, kind }));
      return activityId ? [...running, { ...activity, kind, activityId }] : running;
    });
  };

  /** An empty text leaves what there is. */
  const update =
    (kind: Kind) =>
    (orderId: string, message = '', orderNumber = '') =>
      change(running =>
        running.map(one => {
          if (one.kind !== kind || one.orderId !== orderId) return one;
          const next = { ...one, message: message || one.message, orderNumber: orderNumber || one.orderNumber };
          kit.update(one.activityId, toFace(next));
          return next;
        }),
      );

  return {
    startGorvane: start('gorvane'),
    updateGorvane: update('gorvane'),
    endGorvane: end('gorvane'),
    startPickup: start('pickup'),
    updatePickup: update('pickup'),
    endPickup: end('pickup'),
    endAllActivities: () => endWhere(() => true),
    endAllExceptOrders: (orderIds: readonly string[]) => endWhere(({ orderId }) => !orderIds.includes(orderId)),
    findOrderId: async (activityId: string) => {
      await last;
      return (await readAll()).find(one => one.activityId === activityId)?.orderId;
    },
  };
}

/** With it the chain moves what stands on the lock screen, also when the app is closed. */
export type ActivityToken = { activityId: string; orderId: string; pushToken: string };

export type LiveActivities = Omit<ReturnType<typeof createLiveActivities>, 'findOrderId'> & {
  onPushToken: (listener: (token: ActivityToken) => void) => { remove: () => void };
};
