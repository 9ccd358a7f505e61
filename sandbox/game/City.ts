import { MainCityMapId as Id } from '#core/const/MainCityMapId';

export interface Building {
  readonly id: number;
  level: number;
  /** Its plot; 0 for a building with a place of its own. */
  readonly posId: number;
  /** The queue of its upgrade; 0 while none runs. */
  queueId: number;
  /** When it was last emptied; 0 until the server has looked at it. */
  harvested: number;
}

/** A job that runs until `endTime`. */
export interface Queue {
  readonly queueId: number;
  /** One of `QueueType`. */
  readonly state: number;
  readonly startTime: number;
  endTime: number;
}

const FIRST_BUILDINGS = [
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

/** The player's city, as it is some days into the game. */
export class City {
  readonly buildings = new Map<number, Building>();
  readonly queues = new Map<number, Queue>();
  /** When the bought build queue ends; 0 for a player who never had one. */
  boughtUntil = 0;
  /** When the wharf's ship left; 0 until the server has looked at it. */
  shipLeft = 0;
  /** The main-city level up to which he has taken his awards; 0 while he hasn't risen. */
  awardedLevel = 0;
  private lastQueueId = 0;

  constructor() {
    for (const [id, level, posId] of FIRST_BUILDINGS) this.build(id, level, posId);
  }

  build(id: number, level: number, posId = 0, harvested = 0): Building {
    const building = { id, level, posId, queueId: 0, harvested };
    this.buildings.set(id, building);
    return building;
  }

  enqueue(state: number, startTime: number, seconds: number): Queue {
    const queue = { queueId: ++this.lastQueueId, state, startTime, endTime: startTime + seconds };
    this.queues.set(queue.queueId, queue);
    return queue;
  }
}
