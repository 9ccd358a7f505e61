/*
 * Holds the tables, weapons and forms of the god weapon system and writes the server's messages
 * into them. Weapon and form records are built from the configured rows at first use and then
 * cached, so the views share the same mutable objects and read new progress straight from them.
 * The update methods change the records first and then, where the views must react, send an event.
 * Rows have to be parsed before progress arrives: parsing drops the cached records, and a message
 * for an unknown id changes no record.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { param } from '#core/config/param';
import { SystemIconID } from '#core/const/SystemIconID';
import { Manager } from '#core/state/Manager';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { shortFor } from '#ui/cost/price';
import { Message } from '#ui/message/Message';
import {
  GodWeaponCastingVo,
  GodWeaponChangeLevelUpVo,
  type GodWeaponChangeRow,
  GodWeaponLevelUpVo,
  type GodWeaponRaiseRows,
  GodWeaponRefineVo,
  type GodWeaponRow,
  GodWeaponSkillVo,
  RaiseTable,
} from './configs';
import { type GodWeaponTrack, SIGNET_FIGHT } from './constants';
import { GodWeaponChangeVo } from './GodWeaponChangeVo';
import { GodWeaponVo, LEVEL_FIELDS } from './GodWeaponVo';
import type {
  GodWeaponChangeMsgVo,
  GodWeaponChangeTaskInfoMsgVo,
  GodWeaponLevelMsg,
  M_GODWEAPON_ACTIVE,
  M_GODWEAPON_CHANGE_SELECT,
  M_GODWEAPON_INFO,
  M_GODWEAPON_REBIRTH,
  M_MAGIC_WEAPON_CARVE,
} from './messages';

const TEXT_ACTIVATED = 1000402;
const TEXT_FORM_ON = 1020332;
const TEXT_FORM_OFF = 1020333;

/** The pictures and effects of a weapon, in its own shape or in a form. */
interface GodWeaponLook {
  readonly modelId: number;
  /** The effect before its attack; 0 for the usual one. */
  readonly preAtkEffId: number;
  readonly headpic: number;
}

/** All god weapons and forms, with the player's progress. */
export class GodWeaponManager extends Manager {
  /**
   * The tables and rows go through kept(), unlike the record lists below, which are rebuilt for
   * each login.
   */
  readonly levels = this.kept(new RaiseTable(GodWeaponLevelUpVo));
  readonly skills = this.kept(new RaiseTable(GodWeaponSkillVo));
  readonly refinings = this.kept(new RaiseTable(GodWeaponRefineVo));
  readonly castings = this.kept(new RaiseTable(GodWeaponCastingVo));
  private readonly formLevels = this.kept(new RaiseTable(GodWeaponChangeLevelUpVo));
  private weaponRows: Readonly<Record<string, GodWeaponRow>> = this.kept({});
  private formRows: Readonly<Record<string, GodWeaponChangeRow>> = this.kept({});
  /** Records of weapons and forms have the player's progress, so they are made from the rows again after each login. */
  private weapons: readonly GodWeaponVo[] | null = null;
  private forms: readonly GodWeaponChangeVo[] | null = null;

  parseWeaponCfg(rows: Readonly<Record<string, GodWeaponRow>>): void {
    this.weaponRows = rows;
    // The next getGodWeaponList() builds new records from the new rows. Progress in the old
    // records isn't carried over, and a view that still holds an old record no longer sees
    // updates.
    this.weapons = null;
  }

  parseChangeCfg(rows: Readonly<Record<string, GodWeaponChangeRow>>): void {
    this.formRows = rows;
    this.forms = null;
  }

  parseChangeLevelUpCfg(rows: GodWeaponRaiseRows): void {
    // The cached forms can stay, as they were given this same table object and the rows are parsed
    // into it.
    this.formLevels.parse(rows);
  }

  getGodWeaponList(): readonly GodWeaponVo[] {
    // The row keys are strings, while messages and lookups use numeric ids, so the id is converted
    // here.
    this.weapons ??= Object.entries(this.weaponRows).map(([id, row]) => new GodWeaponVo(Number(id), row));
    return this.weapons;
  }

  get changeVoList(): readonly GodWeaponChangeVo[] {
    this.forms ??= Object.entries(this.formRows)
      .map(([id, row]) => new GodWeaponChangeVo(Number(id), row, this.formLevels))
      .sort((a, b) => a.sort - b.sort);
    return this.forms;
  }

  getGodWeaponVoById(id: number): GodWeaponVo | null {
    return this.getGodWeaponList().find((weapon) => weapon.id === id) ?? null;
  }

  /**
   * Returns a new array at each call, which callers may sort in place. The records in it are still
   * the shared ones.
   */
  getGodWeaponAitiveList(): GodWeaponVo[] {
    return this.getGodWeaponList().filter(({ isAction }) => isAction);
  }

  getHighestFightGodWeapon(): GodWeaponVo | null {
    const active = this.getGodWeaponAitiveList();
    // With no active weapon the sorted array is empty, and the missing first element becomes null.
    return active.sort((a, b) => this.getGodWeaponFight(b.id) - this.getGodWeaponFight(a.id))[0] ?? null;
  }

  /**
   * Meant for a changeId above 0. Weapons without a form hold 0 after a form is taken off, so a
   * search for 0 could return any one of them.
   */
  getGodWeaponByChangeId(changeId: number): GodWeaponVo | null {
    return this.getGodWeaponList().find((weapon) => weapon.changeId === changeId) ?? null;
  }

  getChangeVo(changeId: number): GodWeaponChangeVo | null {
    return this.changeVoList.find((form) => form.changeId === changeId) ?? null;
  }

  /** The looks of a weapon, which may be another player's. Null if the tables don't have the weapon or the form. */
  lookOf(id: number, changeId: number): GodWeaponLook | null {
    // Zero or less stands for no form, and the weapon record itself then serves as the look.
    if (changeId <= 0) return this.getGodWeaponVoById(id);
    const form = this.getChangeVo(changeId);
    return form && { modelId: form.modelId, preAtkEffId: form.preAttackEffect, headpic: form.headPic };
  }

  getLvUpConfByIdAndLv(id: number, level: number): GodWeaponLevelUpVo | null {
    return this.levels.get(id, level);
  }

  getSkillConfByIdAndLv(id: number, level: number): GodWeaponSkillVo | null {
    return this.skills.get(id, level);
  }

  getRefineConfByIdAndLv(id: number, level: number): GodWeaponRefineVo | null {
    return this.refinings.get(id, level);
  }

  getCastingConfByIdAndLv(id: number, level: number): GodWeaponCastingVo | null {
    return this.castings.get(id, level);
  }

  getChangeLvUpConfByIdAndLv(changeId: number, level: number): GodWeaponChangeLevelUpVo | null {
    return this.formLevels.get(changeId, level);
  }

  /**
   * Adds the fight of the current row on each of the four tracks to the signets' share. With 2
   * signets at 30 each the sum starts at 60; rows worth 100, 50 and 20 and one missing row bring
   * it to 230. An unknown weapon counts 0.
   */
  getGodWeaponFight(id: number): number {
    const weapon = this.getGodWeaponVoById(id);
    if (!weapon) return 0;
    const rows = [
      this.levels.get(id, weapon.level),
      this.skills.get(id, weapon.skillLevel),
      this.refinings.get(id, weapon.refineLevel),
      this.castings.get(id, weapon.castingLevel),
    ];
    return rows.reduce((sum, row) => sum + (row?.fight ?? 0), weapon.hadUseSignet * param(SIGNET_FIGHT));
  }

  canGodWeaponActive({ isAction, itemCost }: GodWeaponVo): boolean {
    // A weapon without a price is never reported as ready, though nothing would be short for it.
    return !isAction && itemCost.length > 0 && !shortFor(itemCost);
  }

  checkWeaponBubble(weapon: GodWeaponVo): boolean {
    // For an active weapon the answer is about the forms as a whole, so it is the same for every
    // active weapon.
    return weapon.isAction ? this.checkAllChangeBubble() : this.canGodWeaponActive(weapon);
  }

  checkChangeBubble(form: GodWeaponChangeVo): boolean {
    if (!SystemOpenManager.getInstance().isSystempOpen(SystemIconID.GOD_WEAPON_CHANGE)) return false;
    if (!this.getGodWeaponAitiveList().length) return false;
    // A form that awaits tasks is judged by its tasks alone; level and price count only for the
    // others.
    if (form.awaitsTasks) return form.hasTaskAward || form.canTaskActive;
    // At the top level there is no further step to pay for, so the mark stays off however much the
    // player owns.
    return form.level < this.formLevels.topOf(form.changeId) && form.canPayStep;
  }

  checkAllChangeBubble(): boolean {
    return this.changeVoList.some((form) => this.checkChangeBubble(form));
  }

  /**
   * Sends no event of its own, unlike most of the single updates below.
   */
  updateWeaponInfo({ list, changeList, changeTaskList }: M_GODWEAPON_INFO): void {
    for (const record of list) this.getGodWeaponVoById(record.id.value)?.parseInfoMsgData(record);
    for (const record of changeList) this.updateChangeLevel(record);
    this.updateChangeTasks(changeTaskList);
  }

  updateWeaponActiveInfo({ activeInfo }: M_GODWEAPON_ACTIVE): void {
    const weapon = this.getGodWeaponVoById(activeInfo.id.value);
    if (!weapon) return;
    // The record is filled before the events go out, so that the main view's search among active
    // weapons can find it.
    weapon.parseInfoMsgData(activeInfo);
    GameDispatcher.send(EventName.UPDATE_GOD_WEAPON_INFO);
    GameDispatcher.send(EventName.OPEN_GOD_WEAPON_MAINVIEW, { weaponId: weapon.id, index: 0 });
    Message.say(TEXT_ACTIVATED, weapon.name);
  }

  /**
   * change() sends UPDATE_GOD_WEAPON_INFO before the success event goes out. GodWeaponMainView
   * compares the levels at the first and decides on the effect at the second, so the order must
   * stay.
   */
  updateTrack(track: GodWeaponTrack, { id, lv }: GodWeaponLevelMsg): void {
    this.change(id.value, (weapon) => {
      weapon[LEVEL_FIELDS[track]] = lv.value;
    });
    GameDispatcher.send(EventName.GODWEAPON_UPGRADE_SUCCESS, track);
  }

  updateSignets({ id, hadUseSignet }: M_MAGIC_WEAPON_CARVE): void {
    this.change(id.value, (weapon) => {
      weapon.hadUseSignet = hadUseSignet.value;
    });
  }

  updateRebirth({ id }: M_GODWEAPON_REBIRTH): void {
    this.change(id.value, (weapon) => weapon.setRebirth());
  }

  updateWeaponChangeSelectInfo({ id, changeId: { value: changeId } }: M_GODWEAPON_CHANGE_SELECT): void {
    Message.say(changeId > 0 ? TEXT_FORM_ON : TEXT_FORM_OFF);
    // A form is worn by one weapon at a time. If weapon 3 wears form 12 and the message gives form
    // 12 to weapon 5, weapon 3 drops to 0 before weapon 5 gets 12. Searching after the assignment
    // could find weapon 5 and strip it again. With changeId 0 there is no earlier wearer to look
    // for.
    const before = changeId > 0 && this.getGodWeaponByChangeId(changeId);
    if (before) before.changeId = 0;
    const weapon = this.getGodWeaponVoById(id.value);
    if (weapon) weapon.changeId = changeId;
    GameDispatcher.send(EventName.GODWEAPON_CHANGE_ID_CHANGE);
  }

  updateChangeLevel({ id, lv }: GodWeaponChangeMsgVo): void {
    const form = this.getChangeVo(id.value);
    if (!form) return;
    // The message has no flag for this: a form that is listed at all counts as active.
    form.isActive = true;
    form.level = lv.value;
  }

  updateChangeTasks(records: readonly GodWeaponChangeTaskInfoMsgVo[]): void {
    for (const { changeId, taskList } of records) this.getChangeVo(changeId.value)?.updateTasks(taskList);
  }

  /**
   * Sends the update event even if the id is unknown, so listeners must cope with an update that
   * changed nothing.
   */
  private change(id: number, act: (weapon: GodWeaponVo) => void): void {
    const weapon = this.getGodWeaponVoById(id);
    if (weapon) act(weapon);
    GameDispatcher.send(EventName.UPDATE_GOD_WEAPON_INFO);
  }
}
