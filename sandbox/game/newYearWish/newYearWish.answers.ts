/*
 * Runs a wish event in which the player picks one award for each of four stages, confirms the
 * picks, and then claims the stages as knots come in. Deeds such as logins, daily tasks and
 * payments earn the knots, and the player's knot count is the progress that Tiers measures. The
 * picks and two flags live in the wish state of the run: isMade locks the picks and opens the
 * claims, isBought closes the sale. Claiming all five stages opens a gift sold for money.
 */
import * as wire from '#activity/newYearWish/messages';
import { TEXT_PICK_FIRST } from '#activity/newYearWish/texts';
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import { MoneyId } from '#core/money/MoneyId';
import { PropBaseCmdVo } from '#items/prop/messages';
import { rechargeType } from '#pay/recharge/rechargeType';
import type { Amount } from '../bag/Bag';
import { addItems } from '../bag/items';
import { type Deed, onDeed } from '../deeds';
import { operateEvent } from '../events/schedule';
import { Tiers } from '../events/tiers';
import type { Game } from '../Game';
import { changePlayer } from '../player';
import { sellForMoney } from '../recharge/payments';
import { need, Refused } from '../refusal';

/** How many knots a deed earns. */
const KNOTS: Partial<Record<Deed['kind'], number>> = { loginDay: 20, dailyTask: 2, pay: 0.1 };

const item = (tid: number, count = 1): Amount => ({ tid, count });
const stage = (id: number, score: number, choice: readonly Amount[], awards: readonly Amount[] = []) => {
  return { id, need: score, choice, awards };
};
/**
 * The first four stages offer a choice and have no awards of their own; the last has fixed awards
 * and nothing to choose. The picking and claiming below rely on this split.
 */
const STAGES = [
  stage(1, 20, [item(110053, 3), item(110043, 2), item(111103, 4), item(110033, 3)]),
  stage(2, 60, [item(110054, 2), item(110118, 2), item(111104, 2), item(110034, 2)]),
  stage(3, 120, [item(110055), item(110401, 3), item(110062, 3), item(110012, 3)]),
  stage(4, 200, [item(110055, 3), item(110401, 6), item(110402, 2), item(110034, 10)]),
  stage(wire.LAST_STAGE, 300, [], [item(110057, 2), item(110402, 5), item(MoneyId.GOLD_COIN, 888)]),
];
const GIFT = { innerId: 1, name: '如愿福礼', price: 30 };
const IN_GIFT = [item(MoneyId.GOLD_COIN, 600), item(110057, 1), item(110055, 3), item(110054, 5)];

export default function newYearWish(game: Game): void {
  const event = operateEvent(game, {
    type: OPERATE_ACTIVITY_TYPE.NEW_YEAR_WISH,
    days: [1, 7],
    every: 14,
    // Progress is read straight from the player, so knots left from an earlier run would count
    // towards the new stages.
    begin: () => changePlayer(game, { chineseKnot: 0 }),
    tell() {
      game.send(wire.M_AA_NEWYEAR_WISH_CFG, {
        innerItemId: GIFT.innerId,
        stageList: STAGES.map(({ id, need, choice, awards }) => {
          return { id, score: need, desc: '', awardList: awards, selectAwardList: choice };
        }).reverse(),
      });
      game.send(wire.M_AA_NEWYEAR_WISH_INFO, {
        isBuy: Number(wish().isBought),
        isFinish: Number(wish().isMade),
        stageList: STAGES.map(({ id }) => {
          return { id, state: Number(tiers.taken().has(id)), awardList: wish().picks.get(id) ?? [] };
        }),
      });
    },
  });
  const wish = event.perRun(() => ({ isMade: false, isBought: false, picks: new Map<number, Amount[]>() }));
  const tiers = new Tiers(game, event, { rows: STAGES, progress: () => game.player.chineseKnot });
  const isDone = () => tiers.taken().size === STAGES.length;

  onDeed(game, ({ kind, count }) => {
    // Rounded up, so a small payment still earns a knot: a count of 25 gives 2.5 and thus 3. Kinds
    // missing from KNOTS give 0 and are passed over.
    const gain = Math.ceil(count * (KNOTS[kind] ?? 0));
    if (gain && event.isRunning) addItems(game, [item(MoneyId.CHINESE_KNOT, gain)]);
  });
  event.on(
    wire.C_AA_NEWYEAR_WISH_AWARD_SELECT,
    ({ id: { value: id }, award: { tid, count } }) => {
      const { choice } = need(STAGES.find((stage) => stage.id === id));
      const award = need(choice.find((award) => award.tid === tid && award.count === count));
      need(!wish().isMade, Refused.CLAIMED);
      // Picking again replaces the earlier pick, which is possible until the wish is made.
      wish().picks.set(id, [award]);
      game.send(wire.M_AA_NEWYEAR_WISH_AWARD_SELECT, { id, award });
    },
    { award: new PropBaseCmdVo() },
  );
  event.on(wire.C_AA_NEWYEAR_WISH_AWARD_SELECT_FINISH, () => {
    // The last stage has an empty choice and can't enter picks, so a size of 4 means that each
    // stage with a choice has its pick.
    need(wish().picks.size === STAGES.length - 1, TEXT_PICK_FIRST);
    wish().isMade = true;
    game.send(wire.M_AA_NEWYEAR_WISH_AWARD_SELECT_FINISH, {});
    event.tell();
  });
  event.on(wire.C_AA_NEWYEAR_WISH_STAGE_DRAW, ({ id: { value: id } }) => {
    need(wish().isMade, Refused.NOT_MET);
    tiers.claim(id);
    // The last stage has no pick, so nothing is added for it here.
    addItems(game, wish().picks.get(id) ?? []);
    game.send(wire.M_AA_NEWYEAR_WISH_STAGE_DRAW, { id });
    event.tell();
  });
  sellForMoney(game, rechargeType.NEW_YEAR_WISH, {
    goods: [GIFT],
    mayBuy: () => event.isRunning && isDone() && !wish().isBought,
    isLeft: () => !wish().isBought,
    showsAwards: true,
    deliver() {
      // Set before event.tell(), which sends isBuy from it. It belongs to the run, so the next run
      // can sell the gift again.
      wish().isBought = true;
      addItems(game, IN_GIFT);
      event.tell();
      game.send(wire.M_AA_NEWYEAR_WISH_AWARD_FIVE, { awardList: IN_GIFT });
      return [];
    },
  });
}
