/*
 * Runs an event in which the player pays to draw from eight fixed prizes and one award of his own
 * choice. The choice, the number of resets and the draw count at the last reset are kept per run,
 * while Draws holds the pool, the fare and what has been won. A choice has to come before a draw,
 * and it lasts until it is used up or the round is reset. After a draw, a reset or a choice the
 * client is sent the state again.
 */
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import {
  C_GODWEAPON_TREASURE_LOTTERY,
  C_GODWEAPON_TREASURE_RESET,
  C_GODWEAPON_TREASURE_SELECT,
  M_GODWEAPON_TREASURE_CFG,
  M_GODWEAPON_TREASURE_INFO,
  M_GODWEAPON_TREASURE_LOTTERY,
  M_GODWEAPON_TREASURE_RESET,
  M_GODWEAPON_TREASURE_SELECT,
} from '#activity/weaponTreasure/messages';
import {
  TEXT_CHOOSE_FIRST,
  TEXT_HELD,
  TEXT_NO_DRAWS,
  TEXT_NO_RESETS,
  TEXT_UNTOUCHED,
  TEXT_USED_UP,
} from '#activity/weaponTreasure/texts';
import { MoneyId } from '#core/money/MoneyId';
import { charge } from '../bag/items';
import { Draws, type Prize, prize, prizeRecord } from '../events/draws';
import { operateEvent } from '../events/schedule';
import type { Game } from '../Game';
import { need } from '../refusal';
import { SWORD_TOMB_ORDER } from './tickets';

const PHOENIX_FAN = 101;
const MOST_DRAWS = 50;
const RESETS = [200, 400, 800];
const { GOD_WEAPON_SBZL: CHIP, GOD_WEAPON_SBFS, GOD_WEAPON_LSS, GOD_WEAPON_HDS, GOD_WEAPON_HLS } = MoneyId;

/**
 * The fourth numbers add up to 9500 and every choice brings 500, so the pool with a choice comes
 * to 10000.
 */
const FIXED = [
  prize(1, CHIP, 5, 600),
  prize(2, MoneyId.GOD_WEAPON_TLDSP, 3, 700),
  prize(3, MoneyId.GOD_WEAPON_YTJSP, 3, 700),
  prize(4, GOD_WEAPON_HLS, 3, 900),
  prize(5, GOD_WEAPON_HDS, 5, 1200),
  prize(6, CHIP, 1, 1600),
  prize(7, GOD_WEAPON_LSS, 5, 1800),
  prize(8, GOD_WEAPON_SBFS, 20, 2000),
];
/** The player adds one of these to the prizes. */
const CHOICES = [
  prize(101, 110057, 1, 500, 1),
  prize(102, 110055, 2, 500, 2),
  prize(103, CHIP, 10, 500, 3),
  prize(104, MoneyId.GOD_WEAPON_TLDSP, 10, 500, 5),
  prize(105, MoneyId.GOD_WEAPON_YTJSP, 10, 500, 5),
  prize(106, GOD_WEAPON_HLS, 10, 500, 10),
  prize(107, GOD_WEAPON_HDS, 10, 500),
  prize(108, 110401, 2, 500),
];

export default function weaponTreasure(game: Game): void {
  const type = OPERATE_ACTIVITY_TYPE.GOD_WEAPON_TREASURE;
  const event = operateEvent(game, {
    type,
    days: [1, 5],
    every: 28,
    tell: (): void => {
      game.send(M_GODWEAPON_TREASURE_CFG, {
        solidList: FIXED.map(prizeRecord),
        selectList: CHOICES.map(prizeRecord),
        costTid: SWORD_TOMB_ORDER,
        resetCostCfgList: RESETS.map((value, at) => ({ type: at + 1, value })),
        changeId: PHOENIX_FAN,
        maxLottery: MOST_DRAWS,
      });
      tellState();
    },
  });
  const round = event.perRun(() => ({ selectId: 0, resetNum: 0, drawnBefore: 0 }));
  // Empty while selectId is 0, since no choice has that id.
  const chosen = () => CHOICES.filter(({ id }) => id === round().selectId);
  const draws = new Draws(game, event, {
    of: type,
    pool: () => [...FIXED, ...chosen()],
    fare: { ticket: { tid: SWORD_TOMB_ORDER, count: 1 } },
  });
  // Counts the draws since the last reset: a total of 70 with 50 before it gives 20.
  const drawn = () => draws.total - round().drawnBefore;
  // A prize without a stock never runs out; one with a stock of 2 is left until it has been won
  // twice.
  const isLeft = ({ id, stock = Number.POSITIVE_INFINITY }: Prize) => draws.won(id) < stock;
  const tellState = () =>
    game.send(M_GODWEAPON_TREASURE_INFO, {
      selectId: round().selectId,
      lotteryNum: drawn(),
      resetNum: round().resetNum,
      lotteryList: CHOICES.map(({ id }) => ({ id, lotteryNum: draws.won(id) })),
    });

  event.on(C_GODWEAPON_TREASURE_LOTTERY, () => {
    need(round().selectId, TEXT_CHOOSE_FIRST);
    need(drawn() < MOST_DRAWS, TEXT_NO_DRAWS);
    const won = draws.draw();
    // An award that can't be won any more doesn't stay chosen. Otherwise the player could neither draw nor choose
    // again.
    if (!chosen().some(isLeft)) round().selectId = 0;
    game.send(M_GODWEAPON_TREASURE_LOTTERY, { awards: won.flatMap(({ awards }) => awards) });
    tellState();
  });
  event.on(C_GODWEAPON_TREASURE_RESET, () => {
    const { resetNum, selectId } = round();
    need(drawn() || selectId, TEXT_UNTOUCHED);
    // The price follows the resets already made: 200, 400, then 800. A fourth finds no entry and
    // is refused before anything is charged.
    charge(game, [{ tid: MoneyId.GOLD_COIN, count: need(RESETS[resetNum], TEXT_NO_RESETS) }]);
    draws.refill();
    // Brings the draw count back to 0 and frees the choice, so the player must choose again before
    // drawing.
    Object.assign(round(), { selectId: 0, resetNum: resetNum + 1, drawnBefore: draws.total });
    game.send(M_GODWEAPON_TREASURE_RESET);
    tellState();
  });
  event.on(C_GODWEAPON_TREASURE_SELECT, ({ selectId }) => {
    const choice = need(CHOICES.find(({ id }) => id === selectId));
    need(!round().selectId, TEXT_HELD);
    need(isLeft(choice), TEXT_USED_UP);
    round().selectId = selectId;
    game.send(M_GODWEAPON_TREASURE_SELECT);
    tellState();
  });
}
