/*
 * Offers seven single-item gifts by day through `runDayGifts`, which keeps their states, and
 * translates them into this feature's messages.
 */
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import { C_SIGN_IN_GIFT_TAKE, M_SIGN_IN_GIFT_INFO, M_SIGN_IN_TAKE_REWARD_RETURN } from '#activity/signGift/messages';
import { type DayGift, runDayGifts } from '../events/dayGifts';
import type { Game } from '../Game';

const PRIZES = [111101, 110052, 110401, 111009, 110053, 110056, 110057];

/**
 * Used for the list and for a claim's answer, so a gift looks the same in both.
 */
const record = ({ day, state, awards }: DayGift) => ({ day, state, rewardList: awards });

export default function signGift(game: Game): void {
  const { event, claim } = runDayGifts(game, {
    type: OPERATE_ACTIVITY_TYPE.SIGNIN_GIFT,
    prizes: PRIZES.map((tid) => ({ tid, count: 1 })),
    tell: (gifts) => game.send(M_SIGN_IN_GIFT_INFO, { itemList: gifts.map(record) }),
  });
  event.on(C_SIGN_IN_GIFT_TAKE, ({ day }) => game.send(M_SIGN_IN_TAKE_REWARD_RETURN, record(claim(day.value))));
}
