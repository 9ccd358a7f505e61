/*
 * Keeps the client's state for both types of prayer: the price and wish tables, and one progress
 * record per type. Server messages come in through the `on...` handlers. Those that alter progress
 * update the record and then call `changed`, which refreshes the main city's red dot and notifies
 * the views. The event carries no data, so views read the new state back through `infoOf`.
 * `onPrayHandler` stores nothing; it just converts awards for display.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ConfigTable } from '#core/config/ConfigTable';
import { param } from '#core/config/param';
import { SystemIconID } from '#core/const/SystemIconID';
import { Manager } from '#core/state/Manager';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { BagManager } from '#items/bag/BagManager';
import { wonGodEquip } from '#items/godEquip/wonGodEquip';
import type { PropBaseMsgVo } from '#items/prop/messages';
import type { PropVo } from '#items/prop/PropVo';
import { awardOf } from '#items/prop/propOf';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { RoleManager } from '#player/role/RoleManager';
import { ClaimState } from '../shared/ClaimState';
import {
  type M_GOD_EQUIP_PRAY_DO,
  type M_GOD_EQUIP_PRAY_INFO,
  type M_GOD_EQUIP_PRAY_SET_WISH,
  type M_GOD_EQUIP_PRAY_STAGE_AWARD,
  PRAY_TYPES,
  PrayParam,
  PrayType,
} from './messages';
import { GodEquipmentPrayInfoVo, GodEquipPrayCfgVo, GodEquipPraySelectConfigVo } from './records';

/**
 * Prayers in which the player wins god equipment. There are two types, each with its own prices, wishes and progress.
 */
export class GodEquipmentPrayManager extends Manager {
  readonly prices = new ConfigTable(GodEquipPrayCfgVo);
  readonly wishes = {
    [PrayType.FIRST]: new ConfigTable(GodEquipPraySelectConfigVo, 'id'),
    [PrayType.SECOND]: new ConfigTable(GodEquipPraySelectConfigVo, 'id'),
  };
  private infos: Partial<Record<number, GodEquipmentPrayInfoVo>> = {};

  /** Undefined until the server has sent this type's state. */
  infoOf(type: PrayType): GodEquipmentPrayInfoVo | undefined {
    return this.infos[type];
  }

  getVoFromTypeAndId(type: PrayType, id: number): GodEquipPraySelectConfigVo | null {
    return this.wishes[type].get(id);
  }

  ticketsOf(type: PrayType): number {
    // `PrayParam[type]` is the id of a parameter, and the parameter's value is the tid of the item
    // that pays.
    return BagManager.getInstance().getPropCountByTid(param(PrayParam[type]));
  }

  isOpen(type: PrayType): boolean {
    // The first type has no condition. For the second, a power equal to the parameter is already
    // enough.
    return type === PrayType.FIRST || RoleManager.selfPlayerVo.godEquipMaxFight >= param(PrayParam.MIN_FIGHT);
  }

  isShowBubble(type: PrayType): boolean {
    const info = this.infos[type];
    // Stays false until the server's state has arrived.
    return !!info && (info.freeTimes > 0 || info.hasReward);
  }

  /** Whether the icon needs a red dot. Prayers that aren't open yet don't count. */
  isGodEquipShowBubble(): boolean {
    const isOpen = SystemOpenManager.getInstance().isSystempOpen(SystemIconID.GOD_EQUIP);
    return isOpen && PRAY_TYPES.some((type) => this.isOpen(type) && this.isShowBubble(type));
  }

  onPrayInfo(message: M_GOD_EQUIP_PRAY_INFO): void {
    const type = message.type.value;
    // The record is created once per type and then refilled in place. `pray` and the countdown in
    // `PrayPage` hold on to it in callbacks, so a new object here would leave them reading old
    // numbers.
    this.infos[type] ??= new GodEquipmentPrayInfoVo();
    this.infos[type].setData(message);
    this.changed();
  }

  onPrayWishHandler({ type, wishList }: M_GOD_EQUIP_PRAY_SET_WISH): void {
    const info = this.infos[type.value];
    if (info) info.wishList = wishList.map(({ value }) => value);
    this.changed();
  }

  /** Returns the awards, with god equipment first. */
  onPrayHandler({ awardList, godEquipList }: M_GOD_EQUIP_PRAY_DO): PropVo[] {
    const others = awardList.map(awardOf);
    return [...godEquipList.map(wonGodEquip), ...others];
  }

  /** Returns the awards of the claimed stage. */
  onGetAwardHandler({ type, id }: M_GOD_EQUIP_PRAY_STAGE_AWARD): readonly PropBaseMsgVo[] {
    const info = this.infos[type.value];
    const stage = info?.stateList.find((its) => its.id === id.value);
    if (!info || !stage) return [];
    // The list is read-only, so it is replaced by one with a changed copy of the stage.
    // `hasReward` is computed from this list and stops counting the stage at once.
    info.stateList = info.stateList.map((its) => (its === stage ? { ...its, status: ClaimState.TAKEN } : its));
    this.changed();
    return stage.rewardList;
  }

  private changed(): void {
    MainCityManager.getInstance().updatePlayHallRedBubble();
    GameDispatcher.send(EventName.UPDATE_GOD_EQUIP_PRAY_VIEW);
  }
}
