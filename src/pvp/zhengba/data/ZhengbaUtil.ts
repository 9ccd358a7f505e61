/*
 * Turns a list of cities into the points and lengths of a march, decides whether an army may take
 * an order, and picks the texts, colours and pictures for camps and states. It keeps no state of
 * its own: tables, armies and cities are read from `ZhengbaManager` at the time of each call. For
 * a march, `getPathByCitys` gives the points, and `getDirListByPoss` can then measure the
 * stretches between them.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { StageSize } from '#core/util/GameUtil';
import { fromColor } from '#engine/text/TextRun';
import { Message } from '#ui/message/Message';
import { ZhengbaSeasonManager } from '../season/ZhengbaSeasonManager';
import { TEXT_NO_ARMY, TEXT_NO_TROOPS, TEXT_THERE_ALREADY } from '../texts';
import type { BuildingPos, CityPathCfg, ZhengbaCityCfgVo } from './configs';
import { ZhengbaArmyOpType, ZhengbaCampType, ZhengbaCityType } from './constants';
import { whyClosed } from './openHours';
import type { ZhengbaArmyInfoVo } from './records';
import { refusal } from './refusal';
import { ZhengbaConst } from './ZhengbaConst';
import { ZhengbaManager } from './ZhengbaManager';

const { FREE, MOVE, ATTACK, BATTLE, DEFEND, WORLD_SET_AFK } = ZhengbaArmyOpType;
const { WEI, SHU, WU, QUN } = ZhengbaCampType;
const TEXT_ORDERED_ALREADY = 1020042;
const TEXT_ON_ITS_WAY = 1020044;
const STATE_TEXTS: Readonly<Record<number, number>> = {
  [FREE]: 1020046,
  [MOVE]: 1020047,
  [ATTACK]: 1020048,
  [BATTLE]: 1020049,
  [DEFEND]: 1020050,
};
const CAMP_TEXTS: Readonly<Record<number, number>> = { [WEI]: 7625011, [SHU]: 7625012, [WU]: 7625013, [QUN]: 7625014 };
const STATE_COLORS: Readonly<Record<number, string>> = {
  [FREE]: ColorUtil.GREEN_STR,
  [MOVE]: ColorUtil.YELLOW_STR,
  [DEFEND]: ColorUtil.BLUE_STR,
};
const MODELS = { lord: 8101, lady: 8102, officer: 8103 };
/**
 * Qun has no entry, so its players get a model by post and avatar, as if their camp were unknown.
 */
const CAMP_MODELS: Readonly<Record<number, number>> = { [WEI]: 8103, [SHU]: 8101, [WU]: 8102 };
const FIRST_LADY_AVATAR = 2;
const LAST_LADY_AVATAR = 3;
const RADAR_X = ZhengbaConst.RADAR_WIDTH / ZhengbaConst.MAP_WIDTH;
const RADAR_Y = ZhengbaConst.RADAR_HEIGHT / ZhengbaConst.MAP_HEIGHT;

const map = () => ZhengbaManager.getInstance();

/** The contest's rules of marching, and the colours, names and pictures of camps and states. */
export class ZhengbaUtil {
  /** The points of the road through these cities, with its bends. */
  static getPathByCitys(cityIds: readonly number[]): BuildingPos[] {
    if (cityIds.length < 2) return [];
    const roads = map().getCityPathCfgList();
    // Each city adds the bends that lead to it, then its own point. For cities 1, 2, 3 with a road
    // 1 to 2 over bends 11, 12 and a road 3 to 2 over bends 21, 22, the points are 1, 11, 12, 2,
    // 22, 21, 3. Points that aren't in the tables are dropped.
    return cityIds.flatMap((cityId, at) => {
      const bends: number[] = [];
      // `find` is used for its effect: it stops at the first road that fits, which has then filled
      // `bends`. If no road fits, the two cities are joined by a straight line.
      if (at) roads.find((road) => ZhengbaUtil.checkCityPath(road, cityIds[at - 1], cityId, bends));
      return [...bends.map((id) => map().getBuildingPos(id)), map().tables.getCityPoint(cityId)].flatMap(
        (pos) => pos ?? [],
      );
    });
  }

  /** Whether the road connects the two cities. If so, its bends are added to `bends`, in the order of travel. */
  static checkCityPath(road: CityPathCfg, from: number, to: number, bends: number[]): boolean {
    // `bends` stays untouched unless the road fits, so one array can be passed along many roads.
    // The reversal works on a copy, because `reverse` changes its array and would turn the road
    // round in the shared table.
    if (road.from === from && road.to === to) bends.push(...road.posIds);
    else if (road.from === to && road.to === from) bends.push(...[...road.posIds].reverse());
    else return false;
    return true;
  }

  /** The distances from each point to the next. */
  static getDirListByPoss(points: readonly BuildingPos[]): number[] {
    // After `slice(1)`, index `at` in `points` is the point before. The points (0, 0), (3, 4), (3,
    // 10) give [5, 6], and fewer than two points give an empty list.
    return points.slice(1).map(({ posX, posY }, at) => Math.hypot(posX - points[at].posX, posY - points[at].posY));
  }

  /**
   * The checks run from the army and the city to the opening hours, the army's state and place,
   * and last its troops, so the player is told the first reason that applies. An unknown city or
   * state is refused without a message.
   */
  static checkArmyCanMove(
    army: ZhengbaArmyInfoVo | null,
    operation: number,
    cityId: number,
    showTips = false,
  ): boolean {
    if (!army) return refusal(showTips, TEXT_NO_ARMY);
    const city = map().getCityCfgById(cityId);
    if (!city) return false;
    const season = ZhengbaSeasonManager.getInstance();
    // Opening hours matter only for a move to a city of another camp. This refusal is shown even
    // if `showTips` is false.
    if (operation === MOVE && map().getCityCamp(cityId) !== season.camp) {
      const closed = whyClosed(city, GameManager.getInstance().clientTime - season.stage2BeginTime);
      if (closed) return refusal(true, ...closed);
    }
    // An order for the player's absence skips the checks of state and place, so a marching army
    // can get one too. It still needs troops.
    if (operation === WORLD_SET_AFK) {
      if (army.afkTargetCity === cityId) return refusal(true, TEXT_ORDERED_ALREADY);
    } else {
      const state = map().getArmyStateCfg(army.actionState);
      if (!state?.nextIds.includes(operation)) {
        if (state && showTips) Message.show(ZhengbaUtil.getArmyStateTips(army.actionState));
        return false;
      }
      // On the march only the destination counts, and `cityId` is compared only for an army that
      // isn't marching.
      if (army.isMarching && army.destination === cityId) return refusal(showTips, TEXT_ON_ITS_WAY);
      if (!army.isMarching && army.cityId === cityId) return refusal(showTips, TEXT_THERE_ALREADY);
    }
    return map().getArmyTroops(army.armyNumber) > 0 || refusal(showTips, TEXT_NO_TROOPS);
  }

  static getStateStr(state: number): string {
    // The test is on the text's id, so state 0, `FREE`, gets its text. States without a text give
    // an empty string.
    return STATE_TEXTS[state] ? LanguageUtil.getLanguage(STATE_TEXTS[state]) : '';
  }

  /** The state's colour, as markup needs it. */
  static getStateStrColor(state: number): string {
    return STATE_COLORS[state] ?? ColorUtil.RED_STR;
  }

  static getArmyStateTips(state: number): string {
    return map().getArmyStateCfg(state)?.tips ?? '';
  }

  static getResId({ weiRes, shuRes, wuRes, neutralRes }: ZhengbaCityCfgVo, camp: number): number {
    // Only a camp without an entry, such as Qun, gets `neutralRes`. A 0 in another camp's column
    // is returned as it is.
    return { [WEI]: weiRes, [SHU]: shuRes, [WU]: wuRes }[camp] ?? neutralRes;
  }

  static getFlagImg(camp: number): string {
    return `zhengba_json.army_flag_${camp}_png`;
  }

  static getCallUpCampFlagImg(camp: number): string {
    return `zhengba_json.call_flag_${camp}_png`;
  }

  static getCampName(camp: number): string {
    return LanguageUtil.getLanguage(CAMP_TEXTS[camp] ?? CAMP_TEXTS[QUN]);
  }

  static getCampColorStr(camp: number): string {
    return fromColor(ColorUtil.getCampColor(camp) ?? ColorUtil.WHITE_NUM);
  }

  /** The camp's name as markup, in its colour. */
  static getCampColorName(camp: number): string {
    return `<font color="${ZhengbaUtil.getCampColorStr(camp)}">${ZhengbaUtil.getCampName(camp)}</font>`;
  }

  /** The model for a player's army. If his camp is known, the model has its colour. */
  static getPlayerModelId(avatar: number, post: number, camp = 0): number {
    // The camp outranks the post, and the post outranks the avatar: avatar 2 with post 1 and no
    // camp gives 8103, and with post 0 it gives 8102.
    if (CAMP_MODELS[camp]) return CAMP_MODELS[camp];
    if (post > 0) return MODELS.officer;
    return avatar >= FIRST_LADY_AVATAR && avatar <= LAST_LADY_AVATAR ? MODELS.lady : MODELS.lord;
  }

  static getRadarCityRes(type: number, camp: number): string {
    return type === ZhengbaCityType.Capital
      ? `zhengba_json.radar_capital_${camp}_png`
      : `zhengba_json.radar_city_${camp}_png`;
  }

  /** The size, on the minimap, of what the camera shows at zoom 1. */
  static getRadarMarkSize({ stageWidth, stageHeight }: StageSize): { width: number; height: number } {
    return { width: stageWidth * RADAR_X, height: stageHeight * RADAR_Y };
  }

  /**
   * Writes into `point` and returns it, so a caller can reuse one object. Without that argument,
   * each call makes a new one.
   */
  static transformeWorldToRadar(x: number, y: number, point = { x: 0, y: 0 }): { x: number; y: number } {
    point.x = x * RADAR_X;
    point.y = y * RADAR_Y;
    return point;
  }
}
