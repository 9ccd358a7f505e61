/*
 * Offers a list of prizes as daily gifts during an event. `runDayGifts` keeps their state, while
 * this code supplies the prizes and the messages.
 */
import { C_GOD_HERO_VISIT_TAKE, M_GOD_HERO_VISIT_INFO, M_GOD_HERO_VISIT_TAKE } from '#activity/heroVisit/messages';
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import { type DayGift, runDayGifts } from '../events/dayGifts';
import type { Game } from '../Game';

const PRIZES = [
  { tid: 110401, count: 3 },
  { tid: 110001, count: 50 },
  { tid: 110053, count: 2 },
  { tid: 110401, count: 5 },
  { tid: 110001, count: 100 },
  { tid: 110055, count: 2 },
  { tid: 110057, count: 1 },
];

/**
 * Shared by the full list and the answer to a claim, so both describe a gift in the same form.
 */
const record = ({ day, state, awards }: DayGift) => ({ day, state, awardList: awards });

export default function heroVisit(game: Game): void {
  const { event, claim } = runDayGifts(game, {
    type: OPERATE_ACTIVITY_TYPE.GOD_HERO_VISIT,
    prizes: PRIZES,
    tell: (gifts) => game.send(M_GOD_HERO_VISIT_INFO, { dataList: gifts.map(record) }),
  });
  event.on(C_GOD_HERO_VISIT_TAKE, ({ day }) => game.send(M_GOD_HERO_VISIT_TAKE, record(claim(day.value))));
}
