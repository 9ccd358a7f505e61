/*
 * Defines where the player's own power, city level and hero count come from and which events
 * announce a change. Target and ranking pages share these, and the functions read the current
 * value when called.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { HeroManager } from '#hero/own/HeroManager';
import { cityLevel } from '#maincity/level/cityLevel';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import type { Standing } from '../shared/targets/Target';

export const POWER: Standing = {
  value: () => RoleManager.selfPlayerVo.fight,
  source: () => RoleManager.selfPlayerVo,
  changes: [SelfPlayerVo.FIGHT_CHANGE],
};

export const CITY_LEVEL: Standing = {
  value: () => cityLevel(),
  source: () => GameDispatcher.getInstance(),
  changes: [EventName.MAIN_CITY_UPGRADE_LEVEL],
};

/**
 * Counts heroes regardless of quality. The hero ranking replaces `value` but relies on these
 * events.
 */
export const HERO_COUNT: Standing = {
  value: () => HeroManager.getInstance().heroListVo.length,
  source: () => HeroManager.getInstance(),
  changes: [EventName.HERO_MSG_VO_UPDATE, EventName.ADD_HERO_LIST, EventName.DELETE_HERO],
};
