import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import { C_SIGN_IN_GIFT_TAKE, M_SIGN_IN_GIFT_INFO, M_SIGN_IN_TAKE_REWARD_RETURN } from '#activity/signGift/messages';
import { MoneyId } from '#core/money/MoneyId';
import { operateEvent } from '../events/schedule';
import { Tiers } from '../events/tiers';
import type { Game } from '../Game';

const PRIZE_OF_DAY = [111101, 110052, 110401, 111009, 110053, 110056, 110057];

const DAYS = PRIZE_OF_DAY.map((prize, index) => ({
  id: index + 1,
  need: index + 1,
  awards: [
    { tid: prize, count: 1 },
    { tid: MoneyId.GOLD_COIN, count: 20 * (index + 1) },
    { tid: MoneyId.COPPER_COIN, count: 2000 * (index + 1) },
  ],
}));

export default function signGift(game: Game): void {
  const event = operateEvent(game, {
    type: OPERATE_ACTIVITY_TYPE.SIGNIN_GIFT,
    days: [1, 7],
    every: 14,
    tell: () => game.send(M_SIGN_IN_GIFT_INFO, { itemList: DAYS.map(record) }),
  });
  const tiers = new Tiers(game, event, { rows: DAYS, progress: (): number => event.day });
  const record = (row: (typeof DAYS)[number]) => ({ day: row.id, state: tiers.stateOf(row), rewardList: row.awards });

  event.on(C_SIGN_IN_GIFT_TAKE, ({ day }) => game.send(M_SIGN_IN_TAKE_REWARD_RETURN, record(tiers.claim(day.value))));
}
