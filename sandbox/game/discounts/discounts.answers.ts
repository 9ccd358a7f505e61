/*
 * Sets up five sales of packs that share one mechanism and differ in their offer, calendar and
 * place in the hall. For each sale an event tells the list, the pack seller reports each purchase,
 * and an optional free pack can be claimed once per day or per run. The messages to use come from
 * the offer, so one function serves them all.
 */
import {
  DAY_PACKS,
  type DiscountPack,
  MONTHLY_PACKS,
  NEW_PLAYER_PACKS,
  NEW_SERVER_PACKS,
  WEEKLY_PACKS,
} from '#content/features/discounts/packs';
import { HallType } from '#core/const/HallType';
import { DAILY, MONTHLY, NEW_PLAYER, NEW_SERVER, type Offer, WEEKLY } from '#pay/discounts/offers';
import type { Amount } from '../bag/Bag';
import { addItems } from '../bag/items';
import type { Plan } from '../events/Event';
import { hallEvent } from '../events/schedule';
import type { Game } from '../Game';
import { sellPacks } from '../recharge/packs';

/**
 * What a sale doesn't use itself is handed on as the event's plan, so its calendar is written
 * right here.
 */
interface Sale extends Plan {
  readonly offer: Offer;
  readonly packs: readonly DiscountPack[];
  readonly sort: number;
  readonly hall?: number;
  /** The packs are renewed each day, and not with each run. */
  readonly daily?: boolean;
  readonly free?: readonly Amount[];
}

function sell(game: Game, { offer, packs, free = [], daily = false, hall = HallType.WELFARE, ...plan }: Sale): void {
  // The same record serves the full list and the update after a purchase, so the client sees the
  // count in one form.
  const record = ({ id, limit, awards }: DiscountPack) => ({
    index: id,
    itemId: `${id}`,
    maxCount: limit,
    count: goods.bought(id),
    awardList: awards,
  });
  const event = hallEvent(game, {
    ...plan,
    id: offer.entry,
    hall,
    // Between runs there is no end to tell, so 0 is sent.
    tell: (): void =>
      game.send(offer.List, {
        endTime: event.run?.end ?? 0,
        state: Number(freePack().isTaken),
        list: packs.map(record),
      }),
  });
  const newFreePack = () => ({ isTaken: false });
  // With `daily` a claimed free pack comes back the next day, otherwise only with the next run.
  // The flag is put on each row below too, so the free pack and the paid ones follow the same
  // rhythm.
  const freePack = daily ? event.perDay(newFreePack) : event.perRun(newFreePack);
  const goods = sellPacks(game, event, {
    type: offer.goods,
    rows: packs.map((pack) => ({ ...pack, daily })),
    showsAwards: offer.showsAwards,
    onSold: (pack) => game.send(offer.Update, { updateVo: record(pack) }),
  });
  // Without messages for a free pack there is nothing to claim, even if `free` were filled.
  if (!offer.free) return;
  const { Claim, Claimed } = offer.free;
  event.on(Claim, () => {
    // A repeated claim is answered with `succ: 0` and gives nothing.
    if (freePack().isTaken) return game.send(Claimed, { succ: 0 });
    freePack().isTaken = true;
    addItems(game, free);
    game.send(Claimed, { succ: 1, freeAwardList: free });
  });
}

export default function discounts(game: Game): void {
  sell(game, {
    offer: NEW_PLAYER,
    packs: NEW_PLAYER_PACKS,
    sort: 27,
    daily: true,
    free: [
      { tid: 100002, count: 20 },
      { tid: 100218, count: 2 },
    ],
  });
  sell(game, {
    offer: WEEKLY,
    packs: WEEKLY_PACKS,
    sort: 28,
    days: [1, 7],
    every: 7,
    free: [
      { tid: 100002, count: 50 },
      { tid: 110033, count: 2 },
    ],
  });
  sell(game, {
    offer: MONTHLY,
    packs: MONTHLY_PACKS,
    sort: 29,
    days: [1, 30],
    every: 30,
    free: [
      { tid: 100002, count: 100 },
      { tid: 110054, count: 1 },
    ],
  });
  sell(game, { offer: NEW_SERVER, packs: NEW_SERVER_PACKS, sort: 29, days: [1, 7] });
  // The only one of these sales that leaves the default welfare hall.
  sell(game, { offer: DAILY, packs: DAY_PACKS, sort: 22, hall: HallType.CAMPAIGN, daily: true });
}
