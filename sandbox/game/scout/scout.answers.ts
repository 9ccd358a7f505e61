/*
 * Lets the player scout cities of other camps and keeps the reports, including those of rivals who
 * scout the player. A request is checked, charged and acknowledged, then the city's wall, plunder
 * and armies are gathered into a report that is filed and sent. A rival's scouting takes the same
 * filing path with the two sides swapped and nothing seen. ScoutLogs holds the reports for the
 * whole game, and the list is sent on entering.
 */
import { SystemItemType } from '#core/config/SystemItemType';
import { MapType } from '#core/const/MapType';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { ArmType } from '#hero/config/configs';
import {
  C_MAP_DETECT,
  C_MAP_DETECT_LOG_DELETE,
  type InvestigateMsgVo,
  M_MAP_DETECT,
  M_MAP_DETECT_LOG,
  M_MAP_DETECT_LOG_ADD,
  M_MAP_DETECT_LOG_DELETE,
} from '#warmap/scout/messages';
import { charge } from '../bag/items';
import type { Side } from '../battle/Side';
import {
  cityOf,
  garrisonOf,
  helpersOf,
  isUnderTruce,
  plunderOf,
  sideOfForce,
  storesOf,
  wallOf,
} from '../cityWar/cities';
import { onEnemyScouts } from '../cityWar/Wars';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { HEROES } from '../hero/tables';
import { parameter } from '../parameter';
import type { Values } from '../records';
import { need, Refused } from '../refusal';
import { sum } from '../sum';
import type { Tile } from '../warmap/Tile';
import { addToDetails, homeOf, tileAt } from '../warmap/tiles';

declare module '../deeds' {
  interface DeedKinds {
    scout: 'cities of other players that were scouted';
  }
}

type Report = Values<InvestigateMsgVo>;

const TEXT_OWN_CAMP = 7503017;
const TEXT_UNDER_TRUCE = 7503018;
/**
 * The most reports that are kept; a further one pushes out the oldest.
 */
const KEPT = 50;

/**
 * The newest report comes first. lastId only grows, so an id isn't given again after its report
 * was deleted or pushed out.
 */
class ScoutLogs {
  all: (Report & { readonly id: number })[] = [];
  lastId = 0;
}

/**
 * A fighter without a quality is reported with 0.
 */
const armyRecordOf = ({ fighters }: Side) => ({
  heroList: fighters.map(({ heroId, level, quality = 0, troops, maxTroops }) => {
    return { heroId, level, quality, soldiers: troops, totalSoldiers: maxTroops };
  }),
});

/**
 * The garrison and the helpers are listed apart, but the fighting power and the troops by arm
 * count both. With 300 infantry in the garrison and 200 among the helpers, infantryNum is 500.
 */
function seenIn(game: Game, city: Tile): Report {
  const { level, defence, most } = wallOf(game, city);
  const garrison = garrisonOf(game, city).map((force) => sideOfForce(game, force));
  const helpers = helpersOf(game, city).map((force) => sideOfForce(game, force));
  const fighters = [...garrison, ...helpers].flatMap((side) => side.fighters);
  // Troops of a hero without a row in HEROES count for no arm.
  const troopsOf = (arm: number) =>
    sum(fighters, ({ heroId, troops }) => (HEROES[heroId]?.armType === arm ? troops : 0));
  return {
    CityWallLv: level,
    cityDefanse: defence,
    maxCityDefanse: most,
    plunderList: plunderOf(game, city),
    armyFighting: sum([...garrison, ...helpers], ({ fight }) => fight),
    infantryNum: troopsOf(ArmType.INFANTRY),
    cavalryNum: troopsOf(ArmType.CAVALRY),
    bowmenNum: troopsOf(ArmType.BOWMEN),
    armyList: garrison.map(armyRecordOf),
    helpArmyList: helpers.map(armyRecordOf),
  };
}

/**
 * Without seen the report names only the two sides, their places and the time, as when a rival
 * scouts the player.
 */
function file(game: Game, from: Tile, city: Tile, seen: Report = {}): void {
  const logs = game.state(ScoutLogs);
  // Both tiles must have an owner, since the report takes id, name and camp from each.
  const [scout, owner] = [need(from.owner), need(city.owner)];
  // The findings are spread in before the time and the id, so they can't replace these two.
  const log = {
    atkUserId: scout.id,
    atkName: scout.name,
    atkCamp: scout.camp,
    atkPosX: from.x,
    atkPosY: from.y,
    defUserId: owner.id,
    defName: owner.name,
    defCamp: owner.camp,
    defPosX: city.x,
    defPosY: city.y,
    ...seen,
    lookTime: game.now(),
    id: ++logs.lastId,
  };
  // A new array is built with the report in front; at 50 reports the last one falls off.
  logs.all = [log, ...logs.all].slice(0, KEPT);
  game.send(M_MAP_DETECT_LOG_ADD, log);
}

export default function scout(game: Game): void {
  const logs = () => game.state(ScoutLogs);
  const home = () => tileAt(game, homeOf(game));
  // The rival's city is where the scouts come from and the player's home is what they look at, the
  // reverse of the player's own request.
  const scoutPlayer = ({ id }: { readonly id: string }) => file(game, cityOf(game, id), home());

  game.onEnter(() => game.send(M_MAP_DETECT_LOG, { list: logs().all }));
  game.on(C_MAP_DETECT, ({ posX, posY }) => {
    const city = tileAt(game, { x: posX.value, y: posY.value });
    need(city.type === MapType.PLAYER, Refused.GONE);
    // This also covers the player's own city, as its owner is of the same camp.
    need(city.owner?.camp !== game.player.camp.value, TEXT_OWN_CAMP);
    need(!isUnderTruce(game, city), TEXT_UNDER_TRUCE);
    const tid = MoneyUtil.changeTypeToId(parameter(SystemItemType.INVESTIGATE_MONEY_TYPE));
    // The price is taken only after the checks on type, camp and truce, so a request refused by
    // them costs nothing.
    charge(game, [{ tid, count: parameter(SystemItemType.INVESTIGATE_MONEY_NUMBER) }]);
    game.send(M_MAP_DETECT, {});
    reportDeed(game, 'scout');
    // The city is looked at now and the findings are stored, so later changes to it don't alter
    // the report.
    file(game, home(), city, seenIn(game, city));
  });
  game.on(
    C_MAP_DETECT_LOG_DELETE,
    ({ list }) => {
      // Ids that aren't in the log are passed over, and the client gets its own list back.
      logs().all = logs().all.filter(({ id }) => !list.includes(id));
      game.send(M_MAP_DETECT_LOG_DELETE, { list });
    },
    { list: [0] },
  );

  onEnemyScouts(game, scoutPlayer);
  // The command draws a rival from another camp and files a report as if that rival had scouted
  // the player.
  game.onGm({ module: '地图', desc: '敌人来侦察', cmd: 'rival scout', example: 'rival scout' }, () =>
    scoutPlayer(game.chance.draw(game.world.rivals.filter(({ camp }) => camp !== game.player.camp.value))),
  );
  // A player's city lists its stores where other tiles have their first awards.
  addToDetails(game, (tile) => (tile.type === MapType.PLAYER ? { firstAwards: storesOf(game, tile) } : undefined));
}
