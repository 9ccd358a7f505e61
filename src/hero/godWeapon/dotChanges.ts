/*
 * Pairs each event with the dispatcher that sends it, because bag, money and weapon events come
 * from different objects. Callers loop over the pairs and attach their own listener.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { IEventDispatcher } from '#engine/events/IEventDispatcher';
import { BagManager } from '#items/bag/BagManager';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';

/** The events after which the red dots of weapons and forms may change. */
export function dotChanges(): (readonly [IEventDispatcher, string])[] {
  // The dispatchers are looked up at each call, so nothing is fetched while the module loads.
  const bus = GameDispatcher.getInstance();
  return [
    [BagManager.getInstance(), BagManager.UPDATE],
    [RoleManager.selfPlayerVo, SelfPlayerVo.MONEY_UPDATE],
    [bus, EventName.UPDATE_GOD_WEAPON_INFO],
    [bus, EventName.GODWEAPON_CHANGE_ACTIVE_SUCCESS],
    [bus, EventName.GODWEAPON_CHANGE_UPGRADE_SUCCESS],
    [bus, EventName.GODWEAPON_CHANGE_TASK_AWARD_GOT],
  ];
}
