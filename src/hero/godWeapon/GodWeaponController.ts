/*
 * Connects the god weapon windows with the server and with the rest of the game. Events on the bus
 * open windows or send requests, and the windows call the `onSend` methods directly. Answers first
 * go to the manager, which holds the weapons and forms, and an event tells the windows about them
 * where this class raises one. The command methods change no state themselves.
 */
import { Controller } from '#core/bus/Controller';
import type { BusData } from '#core/bus/EventName';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { type Attempt, attempt } from '#core/wire/Attempt';
import { mayUse } from '#guide/functionOpen/mayUse';
import { Message } from '#ui/message/Message';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import type { UsedWeapons } from './carriers';
import { GodWeaponTrack } from './constants';
import { GodWeaponManager } from './GodWeaponManager';
import type { GodWeaponVo } from './GodWeaponVo';
import * as wire from './messages';

const TEXT_NO_WEAPON = 1020350;

/**
 * Each track has its command first and its answer second. Both the listeners and
 * `onSendWeaponRaiseCMDHandler` read this table, so a new track needs only one entry here.
 */
const RAISES = {
  [GodWeaponTrack.LEVEL]: [wire.C_GODWEAPON_LVUP, wire.M_GODWEAPON_LVUP],
  [GodWeaponTrack.SKILL]: [wire.C_GODWEAPON_SKILLUP, wire.M_GODWEAPON_SKILLUP],
  [GodWeaponTrack.REFINE]: [wire.C_GODWEAPON_REFINEUP, wire.M_GODWEAPON_REFINEUP],
  [GodWeaponTrack.CASTING]: [wire.C_GODWEAPON_CASTING_UPGRADE, wire.M_GODWEAPON_CASTING_UPGRADE],
} as const;

export class GodWeaponController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.SEND_USE_GOODS, ({ data }) => this.socket.request(wire.C_MAGIC_WEAPON_CARVE, data));
    this.addEventListener(EventName.OPEN_GOD_WEAPON_SIGNET, ({ data }) =>
      PopPanelManager.creatPanel('GodWeaponSignetPanel')?.showPanel(data.vo),
    );
    this.addEventListener(EventName.OPEN_WEAPON_REBIRTH_PRE_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('GodWeaponRebirthPrePanel')?.showPanel(data.vo),
    );
    this.addEventListener(EventName.OPEN_GOD_WEAPON_MAINVIEW, ({ data }) =>
      PopPanelManager.creatPanel('GodWeaponMainView')?.showPanel(data.index, [data.weaponId]),
    );
    this.addEventListener(EventName.REQUEST_WEAPON_REBIRTH_RETURN_PRE, ({ data }) =>
      this.socket.request(wire.C_MAGIC_WEAPON_REBIRTH_PREVIEW, data),
    );
    this.addEventListener(EventName.OPEN_GODWEAPON_CHANGE_PANEL, ({ data }) => this.onOpenChangePanelHandler(data));
  }

  override registerMsgHandler(): void {
    const { socket } = this;
    // Passed along as the third argument wherever a method is handed over by itself, since such a
    // method would otherwise lose its `this`.
    const manager = GodWeaponManager.getInstance();
    socket.addMsgListener(wire.M_GODWEAPON_ACTIVE, manager.updateWeaponActiveInfo, manager);
    socket.addMsgListener(wire.M_GODWEAPON_INFO, manager.updateWeaponInfo, manager);
    // The arrow function keeps the track of its own round, so one method of the manager can serve
    // the answers of all tracks.
    for (const track of Object.values(GodWeaponTrack)) {
      socket.addMsgListener(RAISES[track][1], (message) => manager.updateTrack(track, message));
    }
    socket.addMsgListener(wire.M_GODWEAPON_REBIRTH, manager.updateRebirth, manager);
    socket.addMsgListener(wire.M_MAGIC_WEAPON_CARVE, manager.updateSignets, manager);
    socket.addMsgListener(wire.M_MAGIC_WEAPON_REBIRTH_PREVIEW, ({ list }) =>
      this.dispatcherEvent(EventName.WEAPON_REBIRTH_RETURN_PREVIEW, list),
    );
    // The manager must be updated before the event is sent: the window redraws during the event
    // and would otherwise show the old level.
    socket.addMsgListener(wire.M_GODWEAPON_CHANGE_LVUP, (message) => {
      manager.updateChangeLevel(message);
      this.dispatcherEvent(EventName.GODWEAPON_CHANGE_UPGRADE_SUCCESS, message.id.value);
    });
    // Activation is stored in the same way as a new level, but has its own event, so that the
    // window can play a different effect.
    socket.addMsgListener(wire.M_GODWEAPON_CHANGE_ACTIVE, (message) => {
      manager.updateChangeLevel(message);
      this.dispatcherEvent(EventName.GODWEAPON_CHANGE_ACTIVE_SUCCESS, message.id.value);
    });
    socket.addMsgListener(wire.M_GODWEAPON_CHANGE_SELECT, manager.updateWeaponChangeSelectInfo, manager);
    // New progress and a taken reward raise the same event, as both only require the window to be
    // redrawn.
    socket.addMsgListener(wire.M_GODWEAPON_CHANGE_TASK_UPDATE, ({ changeTaskList }) => {
      manager.updateChangeTasks(changeTaskList);
      this.dispatcherEvent(EventName.GODWEAPON_CHANGE_TASK_AWARD_GOT);
    });
    // The answer names just the form and the task, so the new status is set here. A form that the
    // manager doesn't know is passed over, but the event is still sent.
    socket.addMsgListener(wire.M_GODWEAPON_CHANGE_TASK_GET, ({ changeId, type }) => {
      manager.getChangeVo(changeId.value)?.setTaskHasGot(type.value);
      this.dispatcherEvent(EventName.GODWEAPON_CHANGE_TASK_AWARD_GOT);
    });
  }

  /**
   * Returns the attempt, so the caller can act once the answer is there.
   */
  onSendWeaponActiveCMDHandler(id: number): Attempt<unknown> {
    return attempt(wire.C_GODWEAPON_ACTIVE, { id }).until(wire.M_GODWEAPON_ACTIVE);
  }

  /**
   * Takes the command and its answer from the same entry, so the two can't belong to different
   * tracks.
   */
  onSendWeaponRaiseCMDHandler(track: GodWeaponTrack, id: number): void {
    const [command, answer] = RAISES[track];
    attempt(command, { id }).until(answer);
  }

  onSendWeaponSkillUpCMDHandler(id: number): void {
    this.onSendWeaponRaiseCMDHandler(GodWeaponTrack.SKILL, id);
  }

  onSendWeaponRebirthCMDHandler(id: number, type: number): Attempt<unknown> {
    return attempt(wire.C_GODWEAPON_REBIRTH, { id, type }).until(wire.M_GODWEAPON_REBIRTH);
  }

  onSendWeaponChangeActiveCMDHandler(id: number): void {
    attempt(wire.C_GODWEAPON_CHANGE_ACTIVE, { id }).until(wire.M_GODWEAPON_CHANGE_ACTIVE);
  }

  onSendWeaponChangeLevelUpCMDHandler(id: number): void {
    attempt(wire.C_GODWEAPON_CHANGE_LVUP, { id }).until(wire.M_GODWEAPON_CHANGE_LVUP);
  }

  /**
   * Here `id` is the weapon and `changeId` the form; in the two methods above, `id` is the form. A
   * `changeId` of 0 takes the form off.
   */
  onSendWeaponChangeSelectCMDHandler(id: number, changeId: number): void {
    attempt(wire.C_GODWEAPON_CHANGE_SELECT, { id, changeId }).until(wire.M_GODWEAPON_CHANGE_SELECT);
  }

  /**
   * Several rewards can be requested shortly after one another, and their answers have the same
   * type. The comparison lets an attempt end only with the answer for its own form and task;
   * without it, one row could react to another row's reward.
   */
  onSendWeaponChangeTaskGetCMDHandler(changeId: number, type: number): Attempt<unknown> {
    return attempt(wire.C_GODWEAPON_CHANGE_TASK_GET, { changeId, type }).until(
      wire.M_GODWEAPON_CHANGE_TASK_GET,
      (got) => got.changeId.value === changeId && got.type.value === type,
    );
  }

  showGodWeaponSelectView(chosen: GodWeaponVo | null, used: UsedWeapons | null): void {
    PopPanelManager.creatPanel('GodWeaponSelectView')?.open(chosen, used);
  }

  /** Shows a weapon. With `asOwned` it has the player's levels; `atItsBest` adds what it has at the highest levels. */
  showGodWeaponPreviewView(id: number, asOwned: boolean, atItsBest: boolean): void {
    // An id without a weapon opens nothing.
    const weapon = GodWeaponManager.getInstance().getGodWeaponVoById(id);
    if (weapon) PopPanelManager.creatPanel('GodWeaponPreviewView')?.showPanel(weapon, asOwned, atItsBest);
  }

  /**
   * Opens the forms only if the player may use this function. Without a weapon in the request, or
   * with id 0, the strongest one is taken; if there is none either, a message appears instead of
   * the window.
   */
  private onOpenChangePanelHandler(wish: BusData['OPEN_GODWEAPON_CHANGE_PANEL']): void {
    if (!mayUse(SystemIconID.GOD_WEAPON_CHANGE)) return;
    const id = wish?.id || GodWeaponManager.getInstance().getHighestFightGodWeapon()?.id;
    if (id) PopPanelManager.creatPanel('GodWeaponChangePanel')?.showPanel(wish?.index || null, [id]);
    else Message.say(TEXT_NO_WEAPON);
  }
}
