/*
 * Runs a lottery whose draws also light cells on a board of five by five. Lit cells complete
 * lines, completed lines count towards the line stages, and the number of draws counts towards a
 * separate row of stages. Lines and stages are claimed through Tiers, which reads its progress
 * from the lit cells or from Draws. Once the lines and line stages are all claimed, the next tell
 * wipes the board for another round within the same run, while the draw stages carry on.
 */
import { DrawKind } from '#activity/drawShared/messages';
import {
  C_AA_NATIONAL_DAY_LINE_DRAW,
  C_AA_NATIONAL_DAY_LINE_STAGE_DRAW,
  C_AA_NATIONAL_DAY_LOTTERY,
  C_AA_NATIONAL_DAY_STAGE_DRAW,
  LineType,
  M_AA_NATION_DAY_LINE_DRAW,
  M_AA_NATIONAL_DAY_CFG,
  M_AA_NATIONAL_DAY_INFO,
  M_AA_NATIONAL_DAY_LINE_STAGE_DRAW,
  M_AA_NATIONAL_DAY_LOTTERY,
  M_AA_NATIONAL_DAY_STAGE_DRAW,
  StageType,
} from '#activity/nationalDay/messages';
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import { addItems } from '../bag/items';
import { Draws, prize } from '../events/draws';
import { operateEvent } from '../events/schedule';
import { Tiers } from '../events/tiers';
import type { Game } from '../Game';
import { need } from '../refusal';

const CANDLE = { tid: 110525, count: 1 };
const SIZE = 5;
const SIDE = [1, 2, 3, 4, 5];
/** The factor 7 spreads the numbers over the board. */
const GRID = SIDE.flatMap((row) =>
  SIDE.map((col) => {
    const id = (row - 1) * SIZE + col;
    // As 7 and 25 share no factor, the numbers 1 to 25 each appear once: id 1 gets 8, id 2 gets 15
    // and id 25 gets 1. Another factor must keep this property.
    return { id, row, col, num: ((id * 7) % (SIZE * SIZE)) + 1 };
  }),
);
type Cell = (typeof GRID)[number];

/**
 * The cells are found by testing the whole board, so a line is described by its rule alone. The
 * rule has to match exactly SIZE cells, or need no longer fits the line.
 */
const line = (id: number, type: number, val: number, tid: number, count: number, has: (cell: Cell) => boolean) => {
  const cells = GRID.filter(has).map((cell) => cell.id);
  return { id, type, val, need: SIZE, awards: [{ tid, count }], cells };
};
const ROW_AWARDS = [110043, 110033, 111103, 110017, 113009];
const COLUMN_AWARDS = [110053, 110401, 110034, 113006, 110118];
/**
 * Ids run on from rows 1 to 5 through columns 6 to 10 to the diagonals. TO_LEFT covers the cells
 * 5, 9, 13, 17 and 21, TO_RIGHT the cells 1, 7, 13, 19 and 25.
 */
const LINES = [
  ...SIDE.map((at) => line(at, LineType.ROW, at, ROW_AWARDS[at - 1], 3, ({ row }) => row === at)),
  ...SIDE.map((at) => line(SIZE + at, LineType.COLUMN, at, COLUMN_AWARDS[at - 1], 2, ({ col }) => col === at)),
  line(11, LineType.TO_LEFT, 0, 110054, 3, ({ row, col }) => row + col === SIZE + 1),
  line(12, LineType.TO_RIGHT, 0, 110055, 1, ({ row, col }) => row === col),
];
/**
 * Here need counts finished lines, so it can't exceed the 12 in LINES. A CHOICE stage gives one of
 * its awards, picked by place from 1; a FIXED stage has a single award, at place 1.
 */
const LINE_STAGES = [
  { id: 1, need: 1, type: StageType.FIXED, awards: [{ tid: 110034, count: 2 }] },
  {
    id: 2,
    need: 3,
    type: StageType.CHOICE,
    awards: [
      { tid: 113006, count: 5 },
      { tid: 110401, count: 2 },
      { tid: 110017, count: 20 },
    ],
  },
  { id: 3, need: 5, type: StageType.FIXED, awards: [{ tid: 110054, count: 2 }] },
  {
    id: 4,
    need: 8,
    type: StageType.CHOICE,
    awards: [
      { tid: 110402, count: 3 },
      { tid: 110118, count: 5 },
      { tid: 110019, count: 10 },
    ],
  },
  {
    id: 5,
    need: 12,
    type: StageType.CHOICE,
    awards: [
      { tid: 110057, count: 2 },
      { tid: 110055, count: 4 },
      { tid: 110001, count: 50 },
      { tid: 110402, count: 10 },
    ],
  },
];
const STAGES = [
  { id: 1, need: 5, awards: [{ tid: 110053, count: 2 }] },
  { id: 2, need: 15, awards: [{ tid: 110034, count: 3 }] },
  { id: 3, need: 30, awards: [{ tid: 110054, count: 3 }] },
  { id: 4, need: 60, awards: [{ tid: 110055, count: 2 }] },
  { id: 5, need: 100, awards: [{ tid: 110057, count: 2 }] },
];
const PRIZES = [
  prize(1, 113009, 1, 2500),
  prize(2, 110033, 1, 2500),
  prize(3, 111103, 1, 2000),
  prize(4, 110043, 1, 1500),
  prize(5, 110053, 1, 1000),
  prize(6, 110054, 1, 400),
  prize(7, 110055, 1, 100),
];

export default function nationalDay(game: Game): void {
  const type = OPERATE_ACTIVITY_TYPE.NATIONAL_DAY;
  const event = operateEvent(game, {
    type,
    days: [1, 7],
    every: 14,
    tell: (): void => {
      // The reset waits for a tell, so the claim that completes the round is answered from the old
      // board first. The draw stages and the draw total are left out and keep counting.
      if (isUsedUp()) for (const part of [lit(), lines.taken(), lineStages.taken(), choices()]) part.clear();
      game.send(M_AA_NATIONAL_DAY_CFG, {
        gridList: GRID,
        lineAwardList: LINES.map(({ id, type, val, awards }) => ({ id, type, val, awardList: awards })),
        stageList: STAGES.map(({ id, need, awards }) => ({ id, num: need, awardList: awards })),
        lineStageList: LINE_STAGES.map(({ id, need, type, awards }) => ({ id, num: need, type, awardList: awards })),
        costTid: CANDLE.tid,
        costNum: CANDLE.count,
      });
      game.send(M_AA_NATIONAL_DAY_INFO, {
        ...state(),
        gridList: [...lit()],
        drawList: [...stages.taken()],
        lineDrawList: chosen(),
        drawLineList: [...lines.taken()],
      });
    },
  });
  const lit = event.perRun(() => new Set<number>());
  /** For each line stage the award that the player has chosen, by its place from 1. */
  const choices = event.perRun(() => new Map<number, number>());
  const chosen = () => [...choices()].map(([id, awardId]) => ({ id, awardId }));
  const finished = () => LINES.filter(({ cells }) => cells.every((cell) => lit().has(cell))).map(({ id }) => id);
  const draws = new Draws(game, event, { of: type, pool: () => PRIZES, fare: { free: 1, ticket: CANDLE } });
  const stages = new Tiers(game, event, { rows: STAGES, progress: () => draws.total });
  const lines = new Tiers(game, event, {
    rows: LINES,
    // Progress differs from line to line: with cells 1, 2 and 3 lit, row 1 stands at 3 of 5 and
    // column 1 at 1 of 5.
    progress: ({ cells }) => cells.filter((cell) => lit().has(cell)).length,
  });
  const lineStages = new Tiers(game, event, { rows: LINE_STAGES, progress: () => finished().length });
  const isUsedUp = () => lines.taken().size === LINES.length && lineStages.taken().size === LINE_STAGES.length;
  const state = () => ({
    freeNum: draws.freeLeft,
    allLotteryNum: draws.total,
    lineNum: finished().length,
    finishLineList: finished(),
  });

  event.on(C_AA_NATIONAL_DAY_LOTTERY, ({ type: { value: kind } }) => {
    const won = draws.draw(kind === DrawKind.TEN ? 10 : 1);
    const news = won.flatMap(() => {
      // Worked out anew for each prize, since the one before has just lit a cell. With 22 cells
      // lit, ten draws light the last 3 and the other seven add nothing to news, though their
      // prizes are still listed.
      const dark = GRID.filter(({ id }) => !lit().has(id));
      if (!dark.length) return [];
      const { id } = game.chance.draw(dark);
      lit().add(id);
      return id;
    });
    const awardList = won.flatMap(({ awards }) => awards);
    // state() is read after the cells are lit, so the reply already counts lines finished by this
    // draw.
    game.send(M_AA_NATIONAL_DAY_LOTTERY, { type: kind, ...state(), gridInfoList: news, awardList });
  });
  event.on(C_AA_NATIONAL_DAY_STAGE_DRAW, ({ id }) => {
    stages.claim(id);
    game.send(M_AA_NATIONAL_DAY_STAGE_DRAW, { id });
    event.tell();
  });
  event.on(C_AA_NATIONAL_DAY_LINE_DRAW, ({ id }) => {
    lines.claim(id);
    game.send(M_AA_NATION_DAY_LINE_DRAW, { id });
    event.tell();
  });
  event.on(C_AA_NATIONAL_DAY_LINE_STAGE_DRAW, ({ id, awardId: { value: awardId } }) => {
    // An unknown stage, a place of 0 and a place past the end all give undefined here and are
    // refused before the claim.
    const award = need(LINE_STAGES.find((stage) => stage.id === id)?.awards[awardId - 1]);
    // The row's awards are the whole choice, so the callback adds just the chosen one.
    lineStages.claim(id, () => addItems(game, [award]));
    // Stored after the claim, so a refused claim leaves no choice behind. It must also precede
    // event.tell(), which may clear the choices for a new round.
    choices().set(id, awardId);
    game.send(M_AA_NATIONAL_DAY_LINE_STAGE_DRAW, { id, awardId, lineDrawList: chosen() });
    event.tell();
  });
}
