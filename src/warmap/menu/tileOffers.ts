// The texts and buttons that the menu shows for a tile.

import { ColorUtil } from '#core/color/ColorUtil';
import { MapType } from '#core/const/MapType';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_LEVEL_UNIT } from '#core/text/words';
import { CountryManager } from '#country/nation/CountryManager';
import { escapeMarkup } from '#engine/text/markup';
import { RoleManager } from '#player/role/RoleManager';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { bossLevels, famousBossName, shownLevel } from '../label/tileNames';
import { WarfareMapManager } from '../store/WarfareMapManager';
import type { MapCheckVo } from '../tile/MapCheckVo';
import { MapAreaType, MapConst, MapState } from '../tile/MapConst';
import type { MapVo } from '../tile/MapVo';
import { nationOfMap } from '../tile/questions';
import { OperationType as Op } from './OperationType';

const TEXT_SEIZED = 1000517;

/**
 * This is a function so that the player's current record is read at each use.
 */
const player = () => RoleManager.getInstance().selfPlayerVo;
/**
 * Ownership goes by name, so userName must be compared as it is, before any escaping.
 */
const isOwn = ({ userName }: MapVo) => userName === player().name;

/** The camp that has seized the tile, or 0. Null where land can't be seized. */
function seizeCampOf({ posX, posY }: MapVo): number | null {
  const store = WarfareMapManager.getInstance();
  if (!GameManager.getInstance().isMergeServer) return null;
  // A position without an area counts as land that can't be seized.
  if (store.getMapAreaConfByGridPos(posX, posY)?.type !== MapAreaType.CITY_HUANG) return null;
  // Land without a seizure record gives 0, which differs from null: it can be seized, but nobody
  // holds it yet.
  return store.getMapSeizeVo(posX, posY)?.seizeCamp ?? 0;
}

/**
 * For a player of camp 1, a seizing camp of 0 or 2 gives true, while 1 (already ours) and null
 * (not seizable) give false.
 */
export function canSeize(tile: MapVo): boolean {
  const camp = seizeCampOf(tile);
  return camp !== null && camp !== player().campid;
}

/**
 * The kinds of tile whose title names the camp that seized them. Field bosses are left out here
 * and added for the button alone.
 */
const isOpenLand = (tile: MapVo) =>
  tile.isSpaceType || tile.isPointResourceType || tile.isVillageType || tile.isTreasureBoxType || tile.isFamousBossType;

/**
 * The buttons in the order of display. SEIZE doesn't depend on the camp in the details and comes
 * first, so empty land in the royal area gives SEIZE, MOVING_CITY.
 */
export function operationsOf(tile: MapVo, details: MapCheckVo): Op[] {
  const offersSeize = (isOpenLand(tile) || tile.isFieldBossType) && canSeize(tile);
  return [...(offersSeize ? [Op.SEIZE] : []), ...operationsOfKind(tile, details)];
}

function operationsOfKind(tile: MapVo, { campId, mapState }: MapCheckVo): Op[] {
  // While the details have no campId, the tile counts as foreign.
  const isOurs = campId === player().campid;
  // Used for villages and for the tiles of the default case, which can't be attacked while the
  // player's own camp holds them.
  const attack = isOurs ? [] : [Op.ATTACK];
  switch (tile.type) {
    case MapType.SPACE:
      return [Op.MOVING_CITY];
    case MapType.TREASURE_BOX:
      return [Op.CHECK_INFO, Op.GOTO_PLACE];
    case MapType.PLAYER:
      // There are three cases: the player's own city, told by name; a city of the same camp, which
      // can be defended; and a foreign one, which can be scouted or attacked.
      if (!isOwn(tile)) return isOurs ? [Op.CHECK_INFO, Op.CO_DEFENSE] : [Op.CHECK_INFO, Op.INVESTIGATE, Op.ATTACK];
      return [
        Op.MAIN_CITY_BUFF,
        ...(CountryManager.getInstance().getOfficeHasFreeTimes() ? [Op.COUNTRY_CALL] : []),
        Op.ENTER,
      ];
    case MapType.CITY_RES: {
      // Both buttons run the same function, so this choice changes what the player sees and not
      // what happens.
      const war = tile.isCountryWarJoin ? Op.COUNTRY_WAR_JOIN : Op.COUNTRY_WAR_LAUNCH;
      // Levying is open in any city of the player's camp, RUN_FOR only while the city is in that
      // state. For foreign cities the list is dropped below.
      const ruling = mapState === MapState.RUN_FOR ? [Op.RUN_FOR, Op.LEVY] : [Op.LEVY];
      return [Op.INTRODUCE, Op.CHECK_INFO, war, ...(isOurs ? ruling : [])];
    }
    case MapType.VILLAGE:
      return [Op.INTRODUCE, Op.CHECK_INFO, ...attack];
    case MapType.FAMOUS_BOSS:
      return [Op.INTRODUCE, Op.ATTACK_FAMOUS_BOSS];
    case MapType.MONSTER:
      return [];
    default:
      // A field boss can be attacked whatever camp the details name; other tiles, such as a farm,
      // follow the rule for the player's own camp.
      return tile.isFieldBossType ? [Op.INTRODUCE, Op.ATTACK] : [Op.CHECK_INFO, ...attack];
  }
}

/** The menu's title as markup. */
export function titleOf(tile: MapVo): string {
  // The name may come from a player, so it is escaped before the colour is added. In the other
  // order, the colour's own markup would be escaped too.
  const title = HtmlUtil.color(escapeMarkup(plainTitleOf(tile)), colourOf(tile));
  const camp = isOpenLand(tile) && seizeCampOf(tile);
  // False, null and 0 all end here: the wrong kind of tile, land that can't be seized, and land
  // that nobody has seized.
  if (!camp) return title;
  return LanguageUtil.getLanguage(TEXT_SEIZED, title, nationOfMap.getCampName(camp), MapConst.getCampColor(camp));
}

/**
 * The order decides: a treasure box is white even if it could be attacked, and red for targets
 * comes before green for the player's own city and empty land. The rest is blue.
 */
function colourOf(tile: MapVo): string {
  if (tile.isTreasureBoxType) return '#FFFFFF';
  if (MapConst.isCanAttackPoint(tile)) return ColorUtil.RED_STR;
  return isOwn(tile) || tile.isSpaceType ? ColorUtil.GREEN_STR : ColorUtil.BLUE_STR;
}

/**
 * Returns raw text that may hold a player's name, so titleOf has to escape it.
 */
function plainTitleOf(tile: MapVo): string {
  const level = LanguageUtil.getLanguage(TEXT_LEVEL_UNIT);
  const kind = MapConst.getMapTypeName(tile.type);
  if (tile.isCountryWarType) return tile.mapName;
  if (tile.isFieldBossType) return `[${bossLevels(tile)}${level}]${kind}`;
  // A proper name wins. Otherwise the level goes in front of the kind, so a level 1 village reads
  // 1级村庄; at level 0, or on empty land, the kind stands alone.
  return properNameOf(tile) ?? (tile.level > 0 && !tile.isSpaceType ? `${tile.level}${level}${kind}` : kind);
}

function properNameOf(tile: MapVo): string | null {
  // A city without a user name falls through to null, and so gets the name of its kind.
  if (tile.isCityWarType && tile.userName) return tile.userName;
  if (tile.isTreasureBoxType) return MapConst.getTreasureBoxNameByLv(tile.level);
  return tile.isFamousBossType ? famousBossName(tile) : null;
}

/** The tile's name for a message in the chat, as plain text. */
export function sharedNameOf(tile: MapVo): [name: string, level: number] {
  // Without a map name, even a city or a fort is called by its kind below.
  if (tile.mapName && (tile.isCountryWarType || tile.isUnionFortType)) return [tile.mapName, shownLevel(tile)];
  // A field boss stores a level that has to be converted first; other tiles use theirs as it is.
  const level = tile.isFieldBossType ? WarfareMapManager.getInstance().getMingZhenRealLvl(tile.level) : tile.level;
  return [properNameOf(tile) ?? MapConst.getMapTypeName(tile.type), level];
}
