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

  get record() {
    return { tid: this.tid, startTime: this.job?.startTime ?? 0, endTime: this.job?.endTime ?? 0 };
  }
}

export default function treasure(game: Game): void {
  const anvil = () => game.state(Anvil);
  const jobFor = (tid: number) => need(anvil().tid === tid ? anvil().job : null, Refused.GONE);
  const tellCells = () =>
    game.send(M_EQUIPPED_TREASURE_LIST, {
      treasureList: game.state(Cells).records,
      compoundList: anvil().tid ? [anvil().record] : [],
    });

  function handOver(): void {
    const { tid } = anvil();
    anvil().job = null;
    giveItems(game, [{ tid, count: 1 }]);
    reportDeed(game, 'forgeTreasure', { of: tid });
  }

  game.onSeed((start) => {
    if (start === 'new') return;
    if (start === 'late') addItems(game, [{ tid: TREASURES[0].tid, count: 1 }]);
    const materials = [0, 1].flatMap((kind) =>
      [40, start === 'late' ? 20 : 4, 2].map((count, grade) => ({ tid: materialId(kind, grade), count })),
    );
    addItems(game, [
      ...materials,
      { tid: FORGE_SPEED_UP_ITEMS[0], count: 12 },
      { tid: FORGE_SPEED_UP_ITEMS[1], count: 3 },
    ]);
  });

  game.onEnter(tellCells);

  game.on(C_TREASURE_COMPOUND, ({ tid, isEquip, isFinish: { value: isFinish } }) => {
    const recipe = need(RECIPES[tid], Refused.NOT_POSSIBLE);
    need(!anvil().job, Refused.BUSY);
    const level = game.state(City).buildings.get(MainCityMapId.FORGE)?.level ?? 0;
    const seconds = forgingTime(recipe.need_time, LEVELS?.[level]?.data ?? 0);
    const cells = game.state(Cells);
    const needed = Object.values(recipe.material_list);
    const cell = isEquip.value && cells.cellOf((worn) => needed.some((material) => material.tid === worn.tid));
    const materials = needed.map((material) => ({
      tid: material.tid,
      count: material.num - Number(material.tid === cells.worn.get(cell)?.tid),
    }));
    charge(game, isFinish ? [...materials, goldFor(seconds)] : materials);
    if (cells.worn.delete(cell)) {
      tellHeroes(game);
      tellCells();
    }
    anvil().tid = tid;
    if (isFinish) handOver();
    // The client sees the end by its own clock.
    else anvil().job = startJob(game, { seconds, items: FORGE_SPEED_UP_ITEMS, onEnd: () => {} });
    game.send(M_TREASURE_COMPOUND, { compound: anvil().record });
  });

  game.on(C_TREASURE_COMPOUND_SPEED, ({ tid, speedTid, num }) => {
    const job = jobFor(tid);
    speedUp(game, {
      queueId: job.queueId,
      addSpeedType: speedTid ? AddSpeedType.ITEM : AddSpeedType.GOLD,
      propId: speedTid,
      propCount: num,
    });
    job.endTime = Math.max(job.endTime, job.startTime);
    game.send(M_TREASURE_COMPOUND_SPEED, { compound: anvil().record });
  });

  game.on(C_TREASURE_COMPOUND_GET, ({ tid }) => {
    need(jobFor(tid).endTime <= game.now() + SLACK, Refused.TOO_EARLY);
    handOver();
    game.send(M_TREASURE_COMPOUND_GET, { compound: anvil().record });
  });

  game.on(C_TREASURE_COMPOUND_MATERIAL_EXCHANGE, ({ tid, type: { value: type }, num }) => {
    const isMerge = type === ExchangeType.MERGE;
    const [terms] = Object.values(EXCHANGES[tid]?.[isMerge ? 'merge_material_list' : 'break_material_list'] ?? {});
    need(terms && num > 0, Refused.NOT_POSSIBLE);
    const lower = { tid: terms.tid, count: terms.num * num };
    const higher = { tid, count: num };
    charge(game, [isMerge ? lower : higher]);
    addItems(game, [isMerge ? higher : lower]);
    game.send(M_TREASURE_COMPOUND_MATERIAL_EXCHANGE, { type, tid, num });
    reportDeed(game, 'exchangeMaterial', { count: num, of: type });
  });
}
