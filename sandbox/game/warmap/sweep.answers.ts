/*
 * Grants the loot of several wins over a world map monster at once, with no march or battle, for
 * one marching order per win and only up to the level that `Conquests` records as beaten.
 */
import { MapType } from '#core/const/MapType';
import { MoneyId } from '#core/money/MoneyId';
import { C_MAP_MONSTER_SWEEP, M_MAP_MONSTER_SWEEP } from '#warmap/tile/messages';
import { addItems, charge } from '../bag/items';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { parameter } from '../parameter';
import { need, Refused } from '../refusal';
import { Conquests } from './conquests';
import { awardsOf } from './worth';

declare module '../deeds' {
  interface DeedKinds {
    sweepMonster: 'monsters of the world map that were swept, of their level';
  }
}

const PARAM_VIP = 901;
const PARAM_MOST = 902;
const TEXT_NOT_BEATEN = 7402003;

export default function monsterSweep(game: Game): void {
  game.on(C_MAP_MONSTER_SWEEP, ({ lvl: { value: level }, count: { value: count } }) => {
    need(game.player.vipLevel.value >= parameter(PARAM_VIP), Refused.NOT_MET);
    // The upper bound on `count` also limits the array that is built below.
    need(level > 0 && count > 0 && count <= parameter(PARAM_MOST));
    need(level <= game.state(Conquests).monsterLevel, TEXT_NOT_BEATEN);
    charge(game, [{ tid: MoneyId.MARCHING_ORDERS, count }]);
    // `awardsOf` is asked once per sweep. A count of 3 gives three lists, which the message keeps
    // apart while the bag gets them joined into one.
    const itemList = Array.from({ length: count }, () => ({ awardList: awardsOf({ type: MapType.MONSTER, level }) }));
    addItems(
      game,
      itemList.flatMap(({ awardList }) => awardList),
    );
    game.send(M_MAP_MONSTER_SWEEP, { lvl: level, count, itemList });
    reportDeed(game, 'sweepMonster', { count, of: level });
  });
}
