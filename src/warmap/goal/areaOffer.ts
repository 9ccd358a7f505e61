// The invitation to move the city inwards, into an area that the goals have opened.
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { RoleManager } from '#player/role/RoleManager';
import { Message } from '#ui/message/Message';
import type { MapAreaRow } from '../store/configs';
import { WarfareMapManager } from '../store/WarfareMapManager';
import { MapAreaType } from '../tile/MapConst';
import { WorldGoalManager } from './WorldGoalManager';

const { getLanguage } = LanguageUtil;
const TEXT_CAPITAL_LOCKED = 32624;
const TEXT_PROVINCES_CLOSED = 59114;
const TEXT_GOAL_OPEN = 32636;
const TEXT_PROVINCE_LOCKED = 32617;
const PROVINCE_TEXTS = [59112, 1000561];
const CAPITAL_TEXTS = [59113, 59204];

export const AreaOfferType = { PROVINCE: 1, CAPITAL: 2 } as const;

export interface AreaOffer {
  /** The area's id. */
  readonly param: number;
  /** One of `AreaOfferType`. */
  readonly type: number;
  readonly title: string;
  readonly tips: string;
  readonly btnlab: string;
}

const store = () => WarfareMapManager.getInstance();

/**
 * The next area towards the capital, or the capital's area itself once that is open. Null if the player's city is there
 * already.
 */
export function nextArea(): MapAreaRow | null {
  const parentOf = (id = 0) => store().getMapAreaConfById(store().getMapAreaConfById(id)?.parent_area ?? 0) ?? null;
  const parent = parentOf(RoleManager.selfPlayerVo.cityAreaId);
  const above = parentOf(parent?.id);
  return above && store().getMoveCityHasUnlockAreaById(above.id) ? above : parent;
}

function provinceRefusal(): number {
  const goals = WorldGoalManager.getInstance();
  if (goals.goalAreaStatus === 1) return TEXT_PROVINCES_CLOSED;
  return goals.isProvinceGoalFinished ? TEXT_PROVINCE_LOCKED : TEXT_GOAL_OPEN;
}

/** Opens the dialog, or says why the area is closed. */
export function offerArea(areaId: number, kind: number): void {
  const isCapital = kind === MapAreaType.CITY_HUANG;
  if (!isCapital && kind !== MapAreaType.CITY_ZHOU) return;
  if (!store().getMoveCityHasUnlockAreaById(areaId)) {
    Message.say(isCapital ? TEXT_CAPITAL_LOCKED : provinceRefusal());
    return;
  }
  const [tips, btnlab] = (isCapital ? CAPITAL_TEXTS : PROVINCE_TEXTS).map((text) => getLanguage(text));
  const type = isCapital ? AreaOfferType.CAPITAL : AreaOfferType.PROVINCE;
  const title = `worldGoal_go_json.worldGoal_go_title${type}_png`;
  GameDispatcher.send(EventName.WORLDGOAL_GO_VIEW_SHOW, { param: areaId, type, title, tips, btnlab });
}
