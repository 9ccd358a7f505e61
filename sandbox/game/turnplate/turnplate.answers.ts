/*
 * Runs a prize wheel that is paid with score. The score comes from a starting gift and from what
 * the player has paid during the run, less what he has spent on turns. The draws object picks the
 * prizes and counts the turns, and the boxes use its total as their progress. Payments and turns
 * both lead to fresh counts for the client.
 */
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import type { ViewParames } from '#activity/operate/OperateActivityVo';
import {
  C_AA_HAPPY_TURNPLATE_HISTORY,
  C_AA_HAPPY_TURNPLATE_LOTTERY,
  C_AA_HAPPY_TURNPLATE_STAGE_DRAW,
  M_AA_HAPPY_TURNPLATE_CFG,
  M_AA_HAPPY_TURNPLATE_HISTORY,
  M_AA_HAPPY_TURNPLATE_INFO,
  M_AA_HAPPY_TURNPLATE_LOTTERY,
  M_AA_HAPPY_TURNPLATE_STAGE_DRAW,
} from '#activity/turnplate/messages';
import { TEXT_NO_SCORE } from '#activity/turnplate/texts';
import { rowsOf } from '#content/tables';
import { MoneyId } from '#core/money/MoneyId';
import { StringUtil } from '#core/text/StringUtil';
import { onDeed } from '../deeds';
import { Draws, prize } from '../events/draws';
import { operateEvent } from '../events/schedule';
import { deedsOf, Tiers } from '../events/tiers';
import type { Game } from '../Game';
import { need } from '../refusal';
import { sum } from '../sum';

const TEN = 2;
const OWN_LOG = 1;
const LOG_LENGTH = 30;

const RULES = {
  goldToScore: 10,
  lottery1: 10,
  lottery10: 100,
  maxLotteryNum: 200,
};
/** The score that everybody begins with. */
const GIFT = 100;

/** Only items: the counter of a currency would show the prize before the wheel has stopped. */
const PRIZES = [
  prize(1, 110057, 1, 10),
  prize(2, 111009, 2, 180),
  prize(3, 110054, 1, 60),
  prize(4, 110062, 2, 150),
  prize(5, 110055, 1, 20),
  prize(6, 110053, 1, 200),
  prize(7, 110401, 1, 80),
  prize(8, 113009, 1, 300),
];
/**
 * Listed from the largest box down, with ids from 5 to 1. The first needs 200 turns, has id 5 and
 * gives 400 gold coins and 5 of both items.
 */
const BOXES = [200, 100, 60, 30, 10].map((turns, at) => ({
  id: 5 - at,
  need: turns,
  awards: [
    { tid: MoneyId.GOLD_COIN, count: 2 * turns },
    { tid: 110054, count: 5 - at },
    { tid: 110043, count: 5 - at },
  ],
}));

/** The part of the rules that lists the odds. */
function odds(): string {
  const items = rowsOf<{ name: string }>('prop');
  const total = sum(PRIZES, ({ weight }) => weight);
  return PRIZES.map(({ awards: [{ tid, count }], weight }) => {
    // The weights add up to 1000, so a weight of 10 shows as 1%. Number drops the zeros that
    // toFixed leaves, as in 1.00.
    return `${items[tid]?.name}×${count}　${Number(((weight * 100) / total).toFixed(2))}%`;
  }).join('<br>');
}

export default function turnplate(game: Game): void {
  const type = OPERATE_ACTIVITY_TYPE.HAPPT_TURNPLATE;
  const { helpDes = '' } = rowsOf<ViewParames>('operateActivity')[type] ?? {};
  // The callbacks refer to `draws`, `boxes` and `spent`, which are assigned further down, so they
  // must not run before the setup is complete.
  const event = operateEvent(game, {
    type,
    days: [1, 7],
    every: 14,
    parames: () => ({ helpDes: StringUtil.substitute(helpDes, odds()) }),
    tell: (): void => {
      game.send(M_AA_HAPPY_TURNPLATE_CFG, {
        ...RULES,
        awardList: PRIZES.map(({ id, awards: [{ tid, count }] }) => ({ id, tid, num: count })),
        stageList: BOXES.map(({ id, need, awards }) => ({ id, num: need, awardList: awards })),
      });
      game.send(M_AA_HAPPY_TURNPLATE_INFO, { ...counts(), stageList: [...boxes.taken()] });
    },
  });
  const draws = new Draws(game, event, {
    of: type,
    pool: () => PRIZES,
    fare: { free: 1 },
    dailyLimit: RULES.maxLotteryNum,
  });
  const boxes = new Tiers(game, event, { rows: BOXES, progress: () => draws.total });
  const spent = event.perRun(() => ({ score: 0 }));
  // Worked out anew at each call, with no stored balance. With 255 paid and 20 spent it is 100 +
  // 25 - 20 = 105. Without a run, nothing counts as paid.
  const score = () => {
    const paid = event.run ? deedsOf(game, 'pay', event.run) : 0;
    return GIFT + Math.floor(paid / RULES.goldToScore) - spent().score;
  };
  const counts = () => ({
    freeLotteryNum: draws.freeLeft,
    totalLotteryNum: draws.total,
    todayLotteryNum: draws.today,
    score: score(),
  });
  // A payment changes the score, so the panel is sent again while the event runs.
  onDeed(game, ({ kind }) => kind === 'pay' && event.isRunning && event.tell());

  event.on(C_AA_HAPPY_TURNPLATE_LOTTERY, ({ type: { value: kind } }) => {
    const isTen = kind === TEN;
    // A free turn lowers the price of a single draw alone; ten always cost 100. The price is fixed
    // before the draw, because the draw can use up the free turn.
    const price = isTen ? RULES.lottery10 : draws.freeLeft ? 0 : RULES.lottery1;
    need(score() >= price, TEXT_NO_SCORE);
    const won = draws.draw(isTen ? 10 : 1);
    // Deducted after the draw, so a draw that throws costs nothing, and before counts(), so the
    // reply carries the new score.
    spent().score += price;
    game.send(M_AA_HAPPY_TURNPLATE_LOTTERY, {
      type: kind,
      ...counts(),
      awardList: won.flatMap(({ awards }) => awards),
    });
  });
  event.on(C_AA_HAPPY_TURNPLATE_STAGE_DRAW, ({ id }) => {
    boxes.claim(id);
    game.send(M_AA_HAPPY_TURNPLATE_STAGE_DRAW, { id });
  });
  event.on(C_AA_HAPPY_TURNPLATE_HISTORY, ({ type: { value: log } }) => {
    const wins =
      log === OWN_LOG
        ? draws.log.slice(0, LOG_LENGTH).map(({ awards }) => ({ name: game.player.name, awards }))
        : draws.rivalWins(LOG_LENGTH).map(({ rival, awards }) => ({ name: rival.name, awards }));
    game.send(M_AA_HAPPY_TURNPLATE_HISTORY, {
      type: log,
      list: wins.map(({ name, awards: [{ tid, count }] }) => ({ name, tid, num: count })),
    });
  });
}
