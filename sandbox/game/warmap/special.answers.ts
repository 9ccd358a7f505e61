// The finds near the player's city, which the client places by itself.

import { MoneyId } from '#core/money/MoneyId';
import { MoneyType } from '#core/money/MoneyType';
import {
  C_COLLECT_SPECIAL_RESOURCE,
  C_RECEIVE_SPECIAL_RESOURCE,
  M_ADD_SPECIAL_RESOURCE,
  M_RECEIVE_SPECIAL_RESOURCE,
  M_REMOVE_SPECIAL_RESOURCE,
  M_SPECIAL_RESOURCE_LIST,
  M_UPDATE_SPECIAL_RESOURCE,
} from '#warmap/tile/messages';
import { addItems, charge, costsOf } from '../bag/items';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { parameter } from '../parameter';
import { need, Refused } from '../refusal';
import { SLACK } from '../time';

/**
 * Declaration merging adds this key to the `DeedKinds` of `../deeds`; it serves the type checker
 * alone and leaves nothing at run time.
 */
declare module '../deeds' {
  interface DeedKinds {
    specialResource: 'special resources that were received, of their row';
  }
}

const [WAITING, COLLECTING] = [1, 2];
const Gain = { COPPER: 3, ITEM: 4, CURRENCY: 5 } as const;
const [QUICK_BUILD, QUICK_RECRUIT, BRONZE_CHEST] = [111101, 111024, 110052];
const PARAM_AT_ONCE = 175;
const TEXT_TOO_MANY = 7402002;
const NEXT_AFTER = 600;

/** By their rows of `specialResource`, from 1. */
const KINDS = [
  { costCount: 500, seconds: 30, gainType: Gain.ITEM, gainId: QUICK_BUILD, gainCount: 2 },
  { costCount: 0, seconds: 10, gainType: Gain.CURRENCY, gainId: MoneyId.FOOD, gainCount: 3000 },
  { costCount: 1000, seconds: 60, gainType: Gain.ITEM, gainId: BRONZE_CHEST, gainCount: 1 },
  { costCount: 800, seconds: 30, gainType: Gain.ITEM, gainId: QUICK_RECRUIT, gainCount: 2 },
  { costCount: 0, seconds: 20, gainType: Gain.COPPER, gainId: MoneyId.COPPER_COIN, gainCount: 2000 },
];

/** The kinds come in turn. */
function findOf(resourceId: number) {
  // Ids start at 1 and the rows repeat: id 3 gives index 2 and so row 3, while id 6 gives 5 % 5 =
  // 0 and so row 1 again. `resourceTId` is the index plus one, which is why the handlers below
  // read `KINDS[resourceTId - 1]`.
  const at = (resourceId - 1) % KINDS.length;
  const cost = { costType: MoneyType.COPPER_COIN_CONFIG, costCount: KINDS[at].costCount };
  return { resourceId, resourceTId: at + 1, ...cost, state: WAITING, startTime: 0, endTime: 0 };
}

class Finds {
  readonly byId = new Map([1, 2, 3].map((id) => [id, findOf(id)]));
  /**
   * Must stay below `byId`, since fields are initialised in order and this one reads its size. It
   * starts at 3, so the first replacement gets id 4.
   */
  lastId = this.byId.size;
}

export default function specialResources(game: Game): void {
  const finds = () => game.state(Finds).byId;

  game.onEnter(() => game.send(M_SPECIAL_RESOURCE_LIST, { list: [...finds().values()] }));

  game.on(C_COLLECT_SPECIAL_RESOURCE, ({ resourceId }) => {
    const find = need(finds().get(resourceId), Refused.GONE);
    need(find.state === WAITING, Refused.BUSY);
    // Counts the finds whose time is still running. One that is ready but not yet received takes
    // up no place, and neither does a waiting one, whose `endTime` is 0.
    const running = [...finds().values()].filter(({ endTime }) => endTime > game.now() + SLACK);
    need(running.length < parameter(PARAM_AT_ONCE), TEXT_TOO_MANY);
    // The price is taken after the checks and before the find changes, so a charge that throws
    // leaves the find waiting.
    charge(game, costsOf([{ type: find.costType, val: find.costCount }]));
    const endTime = game.now() + KINDS[find.resourceTId - 1].seconds;
    // Changes the object inside the map, so the handler for receiving sees the new state and end.
    // A find of row 1 that is started at 1000 ends at 1030.
    Object.assign(find, { state: COLLECTING, startTime: game.now(), endTime });
    game.send(M_UPDATE_SPECIAL_RESOURCE, { resource: find });
  });

  game.on(C_RECEIVE_SPECIAL_RESOURCE, ({ resourceId }) => {
    const find = need(finds().get(resourceId), Refused.GONE);
    // The time alone would not do: a waiting find has an `endTime` of 0 and would pass as finished
    // without having been paid for.
    need(find.state === COLLECTING && find.endTime <= game.now() + SLACK, Refused.TOO_EARLY);
    const gain = KINDS[find.resourceTId - 1];
    addItems(game, [{ tid: gain.gainId, count: gain.gainCount }]);
    // Once the find is out of the map, a second order for the same id is refused as gone, so the
    // gain is given once.
    finds().delete(resourceId);
    game.send(M_RECEIVE_SPECIAL_RESOURCE, gain);
    game.send(M_REMOVE_SPECIAL_RESOURCE, { resourceId });
    reportDeed(game, 'specialResource', { of: find.resourceTId });
    // Each received find brings one new one 600 seconds later, so there are at most three at a
    // time. `lastId` only grows, so ids are not used twice and the rows go on in turn: ids 4 and 5
    // bring rows 4 and 5, and id 6 brings row 1.
    game.at(game.now() + NEXT_AFTER, () => {
      const resource = findOf(++game.state(Finds).lastId);
      finds().set(resource.resourceId, resource);
      game.send(M_ADD_SPECIAL_RESOURCE, { resource });
    });
  });
}
