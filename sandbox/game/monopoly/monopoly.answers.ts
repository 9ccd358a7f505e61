/*
 * Runs a board event in which throws of a dice move a figure over twenty squares. A throw is a
 * draw among six faces, each of which carries the prize of the square it leads to. It then moves
 * the figure and adds ten points for each pip, and a full score opens a new cycle and doubles a
 * square. The number of throws also opens the stage awards.
 */
import { squareAfter } from '#activity/monopoly/board';
import * as wire from '#activity/monopoly/messages';
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import { MoneyId } from '#core/money/MoneyId';
import { Draws, type Prize } from '../events/draws';
import { operateEvent } from '../events/schedule';
import { Tiers } from '../events/tiers';
import type { Game } from '../Game';

const DICE = { tid: 110560, count: 1 };
const FACES = [1, 2, 3, 4, 5, 6];
const POINTS = 10;
/** The score that ends each cycle. */
const TARGETS = [100, 200, 300, 400, 500];
const Look = { PLAIN: 1, FINE: 2, GRAND: 3 };

/** From the first square on. */
const SQUARES = [
  [Look.GRAND, MoneyId.GOLD_COIN, 50],
  [Look.PLAIN, MoneyId.COPPER_COIN, 20000],
  [Look.PLAIN, 113003, 2],
  [Look.FINE, 110052, 2],
  [Look.PLAIN, 111101, 2],
  [Look.PLAIN, 113006, 2],
  [Look.GRAND, 110511, 2],
  [Look.PLAIN, 113009, 2],
  [Look.FINE, 110401, 1],
  [Look.PLAIN, 111024, 2],
  [Look.GRAND, 110055, 1],
  [Look.PLAIN, MoneyId.COPPER_COIN, 30000],
  [Look.PLAIN, 113013, 2],
  [Look.FINE, 110053, 2],
  [Look.PLAIN, 111103, 2],
  [Look.PLAIN, 120004, 3],
  [Look.GRAND, 110402, 1],
  [Look.PLAIN, 100218, 2],
  [Look.FINE, DICE.tid, 1],
  [Look.PLAIN, 110062, 3],
].map(([type, tid, count], at) => ({ pos: at + 1, type, award: { tid, count } }));

/**
 * The ids and the last two awards follow from the place in the list: the third row gives 3 dice
 * and 150 gold. A row put in between would shift all those after it.
 */
const STAGES = [
  [5, 110052, 3],
  [10, 110053, 3],
  [20, 110054, 3],
  [30, 110055, 2],
  [45, 110055, 4],
  [60, 110057, 3],
].map(([need, chest, count], at) => ({
  id: at + 1,
  need,
  awards: [
    { tid: chest, count },
    { ...DICE, count: at + 1 },
    { tid: MoneyId.GOLD_COIN, count: 50 * (at + 1) },
  ],
}));

export default function monopoly(game: Game): void {
  const type = OPERATE_ACTIVITY_TYPE.MONOPLOY;
  const event = operateEvent(game, {
    type,
    days: [1, 7],
    every: 14,
    tell: (): void => {
      game.send(wire.M_AA_MONOPLOY_CFG, {
        posList: SQUARES.map(({ pos, type, award }) => ({ pos, type, awardList: [award] })),
        stageList: STAGES.map(({ id, need, awards }) => ({ id, needCount: need, awardList: awards })),
        scoreList: TARGETS.map((score, at) => ({ cycle: at + 1, score })),
        ...DICE,
      });
      tellState();
    },
  });
  // Square and cycle count from 1. A new run starts over, with no square doubled.
  const figure = event.perRun(() => ({ square: 1, cycle: 1, score: 0, doubled: [] as number[] }));
  const draws = new Draws(game, event, {
    of: type,
    // Each face of the dice is a prize: that of the square it leads to.
    pool: (): Prize[] =>
      FACES.map((face) => {
        // Squares count from 1 and the array from 0.
        const { pos, award } = SQUARES[squareAfter(figure().square, face) - 1];
        const times = figure().doubled.includes(pos) ? 2 : 1;
        // The faces weigh the same, so the dice is fair. On a doubled square an award of 2 becomes
        // 4.
        return { id: face, awards: [{ ...award, count: times * award.count }], weight: 1 };
      }),
    fare: { free: 1, ticket: DICE },
  });
  const stages = new Tiers(game, event, { rows: STAGES, progress: (): number => draws.total });

  const tellState = () => {
    const { square, cycle, score, doubled } = figure();
    game.send(wire.M_AA_MONOPLOY_INFO, {
      nowPos: square,
      freeNum: draws.freeLeft,
      doublePosList: doubled,
      score,
      cycle,
      count: draws.total,
      stageList: [...stages.taken()],
    });
  };

  /** Adds points. A full score begins the next cycle, except in the last one. */
  function score(points: number): void {
    const own = figure();
    const target = TARGETS[own.cycle - 1];
    // In the last cycle the score stops at the target: 480 and 60 make 500. Before that it may run
    // over, so that the rest can be carried on.
    own.score = Math.min(own.score + points, own.cycle < TARGETS.length ? Number.POSITIVE_INFINITY : target);
    if (own.score < target || own.cycle === TARGETS.length) return;
    // In the first cycle 90 and 60 make 150, so the second begins with 50. One step is enough, as
    // a throw gives at most 60 points and no target is below 100.
    own.score -= target;
    own.cycle++;
    // No square is doubled twice. Four cycles can end in this way, so of the twenty squares some
    // are always left to draw from.
    own.doubled.push(game.chance.draw(SQUARES.filter(({ pos }) => !own.doubled.includes(pos))).pos);
  }

  event.on(wire.C_AA_MONOPLOY_LOTTERY, () => {
    // The draw must come before the move, because the pool reckons from the square where the
    // figure stands.
    const [{ id: num, awards }] = draws.draw();
    figure().square = squareAfter(figure().square, num);
    // The awards are fixed by now, so a square that is doubled here pays double from the next
    // throw on.
    score(POINTS * num);
    game.send(wire.M_AA_MONOPLOY_LOTTERY, { num, awardList: awards });
    tellState();
  });
  event.on(wire.C_AA_MONOPLOY_DRWA, ({ id }) => {
    stages.claim(id.value);
    game.send(wire.M_AA_MONOPLOY_DRAW, { id });
    tellState();
  });
}
