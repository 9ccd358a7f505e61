import { PER_KIND } from '#content/city/economy';
import { rowsOf } from '#content/tables';
import { MainCityMapId as Id } from '#core/const/MainCityMapId';
import type { Start } from '../../Account';

export interface Building {
  readonly id: number;
  level: number;
  /** The plot on which the building stands; 0 if the building has a fixed place. */
  readonly posId: number;
  /** The queue of the building's upgrade; 0 if it isn't being upgraded. */
  queueId: number;
  /** When the player last harvested the building. */
  harvested: number;
}

type Built = readonly [id: number, level: number, posId?: number];

const MIDDLE: readonly Built[] = [
  [Id.MAINCITY, 5],
  [Id.FORGE, 2],
  [Id.SCIENCE, 3],
  [Id.ALTAR, 1],
  [Id.WALL, 4],
  [Id.STORE, 3],
  [Id.CAMP, 2],
  [Id.INFANTRY_CAMP, 3],
  [Id.CAVALRY_CAMP, 1],
  [Id.PRODUCE_TRAINING, 2],
  [Id.PRODUCE_FOOD + 1, 3, 102],
  [Id.PRODUCE_FOOD + 2, 1, 103],
  [Id.PRODUCE_WOOD + 1, 2, 106],
  [Id.PRODUCE_STONE + 1, 2, 105],
  [Id.PRODUCE_COPPER + 1, 1, 201],
];

/** The buildings with a fixed place. */
const halls = (level: number) => MIDDLE.filter(([, , posId]) => !posId).map(([id]): Built => [id, level]);

/** The resource buildings at the start: the four kinds in turn, with some plots left to build on. */
function fields(level: number): Built[] {
  const kinds = [Id.PRODUCE_FOOD, Id.PRODUCE_WOOD, Id.PRODUCE_STONE, Id.PRODUCE_COPPER];
  return Object.keys(rowsOf('plot'))
    .filter((_, i) => i % PER_KIND < kinds.length)
    .map((posId, i) => [kinds[i % kinds.length] + 1 + Math.floor(i / kinds.length), level, Number(posId)]);
}

const FIRST: Readonly<Record<Start, readonly Built[]>> = {
  new: halls(1),
  middle: MIDDLE,
  late: [...halls(14), [Id.MAINCITY, 15], ...fields(12)],
};

export class City {
  readonly buildings = new Map<number, Building>();
  /** When the bought build queue ends; 0 for a player who never had one. */
  boughtUntil = 0;
  /** When the wharf's ship left. */
  shipLeft = 0;
  /** When the client was last told what there is to harvest; 0 until it has asked. */
  toldHarvest = 0;
  /** The main-city level up to which the player has claimed his awards. */
  awardedLevel = 0;

  constructor(start: Start) {
    for (const [id, level, posId] of FIRST[start]) this.build(id, level, posId);
  }

  get all(): Building[] {
    return [...this.buildings.values()];
  }

  build(id: number, level: number, posId = 0, harvested = 0): Building {
    const building = { id, level, posId, queueId: 0, harvested };
    this.buildings.set(id, building);
    return building;
  }
}
