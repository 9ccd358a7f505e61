/*
 * Forges one treasure at a time and exchanges materials for one another. Starting charges the
 * materials and either hands the treasure over at once for gold or starts a job; a speed-up
 * shortens the job, and collecting checks its end and clears it. All of this shares one anvil per
 * game, on which `job` tells whether the forge is busy, while `tid` stays after the treasure has
 * been collected.
 */
import type { Start } from '../../Account';
// Treasures, which take time, and their materials.

import { AddSpeedType } from '#city/queue/QueueType';
import { materialId, TREASURES } from '#content/features/forge/catalogue';
import { rowsOf } from '#content/tables';
import type { LevelRow } from '#content/tables/buildingLevel';
import { MainCityMapId } from '#core/const/MainCityMapId';
import {
  C_TREASURE_COMPOUND,
  C_TREASURE_COMPOUND_GET,
  C_TREASURE_COMPOUND_MATERIAL_EXCHANGE,
  C_TREASURE_COMPOUND_SPEED,
  M_TREASURE_COMPOUND,
  M_TREASURE_COMPOUND_GET,
  M_TREASURE_COMPOUND_MATERIAL_EXCHANGE,
  M_TREASURE_COMPOUND_SPEED,
} from '#items/forge/messages';
import {
  ExchangeType,
  FORGE_SPEED_UP_ITEMS,
  forgingTime,
  type MaterialExchangeRow,
  type TreasureCompoundRow,
} from '#items/forge/recipes';
import { M_EQUIPPED_TREASURE_LIST } from '#items/treasure/messages';
import { addItems, charge, giveItems } from '../bag/items';
import { City } from '../city/City';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { tellHeroes } from '../hero/owning';
import { goldFor, type Job, speedUp, startJob } from '../queue/jobs';
import { need, Refused } from '../refusal';
import { SLACK } from '../time';
import { Cells } from '../treasure/Cells';

declare module '../deeds' {
  interface DeedKinds {
    forgeTreasure: 'treasures that were collected, of the template';
    exchangeMaterial: 'merges and breaks, of the `ExchangeType`';
  }
}

const RECIPES = rowsOf<TreasureCompoundRow>('treasureCompound');
const EXCHANGES = rowsOf<MaterialExchangeRow>('treasureMaterialExchange');
const LEVELS = rowsOf<Record<number, LevelRow | undefined>>('buildingLevel')[MainCityMapId.FORGE];

class Anvil {
  /** The treasure that was begun last. */
  tid = 0;
  /** Its job, until it has been collected. */
  job: Job | null = null;

  /**
   * Both times are 0 when there is no job, so a collected treasure is still named but shows no
   * running time.
   */
  get record() {
    return { tid: this.tid, startTime: this.job?.startTime ?? 0, endTime: this.job?.endTime ?? 0 };
  }
}

const anvil = (game: Game) => game.state(Anvil);
/**
 * The command must name the treasure on the anvil, and its job must still be there. A wrong id and
 * a second collection are refused alike.
 */
const jobFor = (game: Game, tid: number) => need(anvil(game).tid === tid ? anvil(game).job : null, Refused.GONE);

const tellCells = (game: Game) =>
  game.send(M_EQUIPPED_TREASURE_LIST, {
    treasureList: game.state(Cells).records,
    compoundList: anvil(game).tid ? [anvil(game).record] : [],
  });

/**
 * Ends both ways of forging. The caller must have set `tid` on the anvil, as the treasure is read
 * from there, and must have checked that it is due.
 */
function handOver(game: Game): void {
  const { tid } = anvil(game);
  anvil(game).job = null;
  giveItems(game, [{ tid, count: 1 }]);
  reportDeed(game, 'forgeTreasure', { of: tid });
}

function seed(game: Game, start: Start): void {
  if (start === 'new') return;
  if (start === 'late') addItems(game, [{ tid: TREASURES[0].tid, count: 1 }]);
  // Two kinds of material in three grades each: 40, 4 and 2 pieces, or 40, 20 and 2 for a late
  // start.
  const materials = [0, 1].flatMap((kind) =>
    [40, start === 'late' ? 20 : 4, 2].map((count, grade) => ({ tid: materialId(kind, grade), count })),
  );
  addItems(game, [
    ...materials,
    { tid: FORGE_SPEED_UP_ITEMS[0], count: 12 },
    { tid: FORGE_SPEED_UP_ITEMS[1], count: 3 },
  ]);
}

function answerTreasureCompound(
  game: Game,
  { tid, isEquip, isFinish: { value: isFinish } }: C_TREASURE_COMPOUND,
): void {
  const recipe = need(RECIPES[tid], Refused.NOT_POSSIBLE);
  need(!anvil(game).job, Refused.BUSY);
  const level = game.state(City).buildings.get(MainCityMapId.FORGE)?.level ?? 0;
  // A missing forge counts as level 0, and a level without a row gives a bonus of 0.
  const seconds = forgingTime(recipe.need_time, LEVELS?.[level]?.data ?? 0);
  const cells = game.state(Cells);
  const needed = Object.values(recipe.material_list);
  // If the player allows it, a treasure that is being worn can serve as one of the materials.
  // Otherwise `cell` is false, and the lookups below find nothing.
  const cell = isEquip.value && cells.cellOf((worn) => needed.some((material) => material.tid === worn.tid));
  // The worn treasure stands for one piece of its own material, so a need of 3 is charged as 2
  // from the bag, and a need of 1 as 0.
  const materials = needed.map((material) => ({
    tid: material.tid,
    count: material.num - Number(material.tid === cells.worn.get(cell)?.tid),
  }));
  // Materials and gold go into a single charge, made before the worn treasure is taken off and
  // before the anvil changes.
  charge(game, isFinish ? [...materials, goldFor(seconds)] : materials);
  // `delete` is true only if a treasure was really taken off, and only then do the heroes and
  // cells have to be sent again.
  if (cells.worn.delete(cell)) {
    tellHeroes(game);
    tellCells(game);
  }
  // Must come before `handOver`, which reads the id from the anvil.
  anvil(game).tid = tid;
  if (isFinish) handOver(game);
  // Nothing happens at the job's end, since the client sees it by its own clock.
  else anvil(game).job = startJob(game, { seconds, items: FORGE_SPEED_UP_ITEMS, onEnd: () => {} });
  game.send(M_TREASURE_COMPOUND, { compound: anvil(game).record });
}

function answerSpeed(game: Game, { tid, speedTid, num }: C_TREASURE_COMPOUND_SPEED): void {
  const job = jobFor(game, tid);
  speedUp(game, {
    queueId: job.queueId,
    addSpeedType: speedTid ? AddSpeedType.ITEM : AddSpeedType.GOLD,
    propId: speedTid,
    propCount: num,
  });
  // A speed-up may take off more time than the whole job has; the end is then held at the start,
  // so that the record never shows a negative duration.
  job.endTime = Math.max(job.endTime, job.startTime);
  game.send(M_TREASURE_COMPOUND_SPEED, { compound: anvil(game).record });
}

function answerMaterialExchange(
  game: Game,
  { tid, type: { value: type }, num }: C_TREASURE_COMPOUND_MATERIAL_EXCHANGE,
): void {
  const isMerge = type === ExchangeType.MERGE;
  // In both directions the row is that of the higher material, and only the first entry of its
  // list is used. An unknown id leaves `terms` undefined, which the next check refuses.
  const [terms] = Object.values(EXCHANGES[tid]?.[isMerge ? 'merge_material_list' : 'break_material_list'] ?? {});
  need(terms && num > 0, Refused.NOT_POSSIBLE);
  // If the terms say 4 and `num` is 3, merging takes 12 of the lower material for 3 of the higher.
  // Breaking takes 3 of the higher and gives 3 times the number in its own list.
  const lower = { tid: terms.tid, count: terms.num * num };
  const higher = { tid, count: num };
  charge(game, [isMerge ? lower : higher]);
  addItems(game, [isMerge ? higher : lower]);
  game.send(M_TREASURE_COMPOUND_MATERIAL_EXCHANGE, { type, tid, num });
  reportDeed(game, 'exchangeMaterial', { count: num, of: type });
}

export default function treasure(game: Game): void {
  game.onSeed((start) => seed(game, start));

  game.onEnter(() => tellCells(game));

  game.on(C_TREASURE_COMPOUND, (command) => answerTreasureCompound(game, command));
  game.on(C_TREASURE_COMPOUND_SPEED, (command) => answerSpeed(game, command));

  game.on(C_TREASURE_COMPOUND_GET, ({ tid }) => {
    // The client judges the end by its own clock, so a collection may come early by as much as
    // `SLACK`.
    need(jobFor(game, tid).endTime <= game.now() + SLACK, Refused.TOO_EARLY);
    handOver(game);
    game.send(M_TREASURE_COMPOUND_GET, { compound: anvil(game).record });
  });

  game.on(C_TREASURE_COMPOUND_MATERIAL_EXCHANGE, (command) => answerMaterialExchange(game, command));
}
