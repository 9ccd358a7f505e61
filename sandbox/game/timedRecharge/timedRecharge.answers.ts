/*
 * Rewards the total that a player pays during the event, in seven tiers. Tiers counts the payments
 * and keeps the state of each tier; the code here supplies the rows and puts the results into
 * messages. Gold and copper follow from the amount needed: the tier for 60 adds 6 gold and 6000
 * copper to its chest and prize.
 */
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import { MoneyId } from '#core/money/MoneyId';
import {
  C_LIMITED_ACC_TAKE_REWARD,
  LIMITED_ACC_STATE,
  M_LIMITED_ACC_INFO,
  M_LIMITED_ACC_TAKE_REWARD_RETURN,
} from '#pay/timedRecharge/messages';
import { operateEvent } from '../events/schedule';
import { Tiers } from '../events/tiers';
import type { Game } from '../Game';

/**
 * Passed to Tiers as a list, so their order matters: not reached, ready to claim, claimed.
 */
const { NOT, CANGET, GOT } = LIMITED_ACC_STATE;

/** The chest of each tier and what comes with it. */
const ROWS = [
  [60, 110052, 110044, 2],
  [300, 110053, 110401, 2],
  [680, 110053, 110118, 2],
  [1280, 110054, 110402, 5],
  [3280, 110054, 110012, 8],
  [6480, 110055, 110034, 12],
  [10000, 110057, 110940, 10],
].map(([need, chest, prize, count], at) => ({
  id: at + 1,
  need,
  awards: [
    { tid: chest, count: 1 },
    { tid: prize, count },
    { tid: MoneyId.GOLD_COIN, count: need / 10 },
    { tid: MoneyId.COPPER_COIN, count: need * 100 },
  ],
}));

export default function timedRecharge(game: Game): void {
  const event = operateEvent(game, {
    type: OPERATE_ACTIVITY_TYPE.LIMITED_ACC,
    days: [1, 7],
    every: 14,
    tell: (): void =>
      game.send(M_LIMITED_ACC_INFO, {
        payTotal: tiers.progress(),
        itemList: tiers
          .list()
          .map(({ id, state, need, awards }) => ({ index: id, state, needPay: need, rewardList: awards })),
      }),
  });
  const tiers = new Tiers(game, event, { rows: ROWS, deed: 'pay', codes: [NOT, CANGET, GOT] });

  // Claiming comes first, because the reply is built from the row it returns.
  event.on(C_LIMITED_ACC_TAKE_REWARD, ({ index }) => {
    const { id, awards } = tiers.claim(index.value);
    game.send(M_LIMITED_ACC_TAKE_REWARD_RETURN, { index: id, state: GOT, rewardList: awards });
  });
}
