import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ConfigTable } from '#core/config/ConfigTable';
import { param } from '#core/config/param';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { Manager } from '#core/state/Manager';
import { amountsOf } from '#items/prop/amounts';
import { RoleManager } from '#player/role/RoleManager';
import type { Cost } from '#ui/cost/price';
import { HeroManager } from '../own/HeroManager';
import {
  C_DRAGON_ARTERY_ELITE_BREAK,
  C_DRAGON_ARTERY_ELITE_DRAW,
  type M_DRAGON_ARTERY_DATA_UPDATE,
  type M_DRAGON_ARTERY_ELITE_INFO,
  type M_DRAGON_ARTERY_INFO_UPDATE,
  type M_DRAGON_ARTERY_PROTO_RETURN,
  type M_DRAGON_ARTERY_SLOT_LIST_UPDATE,
} from './messages';
import {
  ArteryParam,
  DragonArteryEliteInfoVo,
  DragonArteryInfoVo,
  DragonArteryLvlupConfigVo,
  DragonArterySlotConfigVo,
  DragonArterySlotVo,
  DragonArteryStarAddConfigVo,
  DragonArteryStepupConfigVo,
  ELITE,
  type StepupRow,
} from './records';

/** Hero experience is stored neither with the currencies nor in the bag. */
export const heldOf = (tid: number): number =>
  tid === MoneyId.GENERALS_EXP ? Number(RoleManager.selfPlayerVo.heroExp) : MoneyUtil.getItemCountbytid(tid);

const isMet = (costs: readonly Cost[] | null | undefined) => !!costs?.every(({ tid, count }) => heldOf(tid) >= count);

/**
 * The dragon artery. Heroes in its slots share its level. The player improves it by the break and by the increase, and
 * makes elites in its refinery.
 */
export class DragonArteryManager extends Manager {
  readonly breakRows = new ConfigTable(DragonArteryLvlupConfigVo, undefined, { costItem: amountsOf });
  readonly starAddRows = new ConfigTable(DragonArteryStarAddConfigVo);
  readonly slotRows = new ConfigTable(DragonArterySlotConfigVo);
  /** The ids of the heroes who set the artery's level, the highest first. */
  envoyList: readonly number[] = [];
  slotList: readonly DragonArterySlotVo[] = [];
  private readonly stepups = this.kept(new Map<number, DragonArteryStepupConfigVo>());
  private info: DragonArteryInfoVo | null = null;
  private elite = new DragonArteryEliteInfoVo();
  // Whether the break and the increase may have red dots. Each dot ends when the player has looked, until his next
  // login.
  private gBoolean1 = true;
  private gBoolean2 = true;

  parseStepupConfig(table: Readonly<Record<string, StepupRow>>): void {
    this.stepups.clear();
    for (const [key, row] of Object.entries(table)) {
      this.stepups.set(row.level, new DragonArteryStepupConfigVo().setData(Number(key), row));
    }
  }

  getLvlConfig(breakLvl: number): DragonArteryLvlupConfigVo | null {
    return this.breakRows.get(breakLvl);
  }

  getStepupConfigDic(level: number): DragonArteryStepupConfigVo | null {
    return this.stepups.get(level) ?? null;
  }

  getStepupConfigList(): DragonArteryStepupConfigVo[] {
    return [...this.stepups.values()];
  }

  getStarAddConfig(): DragonArteryStarAddConfigVo[] {
    return this.starAddRows.all();
  }

  getSlotConfigVo(slot: number): DragonArterySlotConfigVo | null {
    return this.slotRows.get(slot);
  }

  getDragonArteryInfo(): DragonArteryInfoVo | null {
    return this.info;
  }

  getEliteInfo(): DragonArteryEliteInfoVo {
    return this.elite;
  }

  get dragonArteryLevel(): number {
    return this.info?.lvl ?? 0;
  }

  get totalSlotNum(): number {
    return this.slotRows.all().length;
  }

  get unlockSlotNum(): number {
    return this.slotList.filter(({ unlock }) => unlock).length;
  }

  get topLevel(): number {
    return param(ArteryParam.CAP) + (this.info?.breakMaxLvl ?? 0);
  }

  /** The price of opening the break, or of its next level. */
  get nextBreak(): DragonArteryLvlupConfigVo | null {
    return this.info && this.getLvlConfig(this.info.breakLvl + Number(this.info.isBreakOpen));
  }

  /** Whether the break is open and can't be raised. Without a row for its next level, nobody knows the price. */
  get isBreakAtTop(): boolean {
    return !!this.info?.isBreakOpen && (this.info.lvl >= this.topLevel || !this.nextBreak);
  }

  /** The row of the present increase level. A table may begin at level 1, so the first step may have none. */
  get stepup(): DragonArteryStepupConfigVo | null {
    return this.info && this.getStepupConfigDic(this.info.increaseLvl);
  }

  get nextStepup(): DragonArteryStepupConfigVo | null {
    return this.info && this.getStepupConfigDic(this.info.increaseLvl + 1);
  }

  /** The price of the next increase level; null at the top. */
  get increaseCosts(): readonly Cost[] | null {
    return this.nextStepup && (this.stepup ?? this.nextStepup).itemCost;
  }

  /** The factor for the increase's attributes, which depends on the envoys' stars. */
  get starRate(): number {
    const stars = this.info?.envoyMaxStar ?? 0;
    return this.getStarAddConfig().find(({ min, max }) => min <= stars && stars <= max)?.rate ?? 0;
  }

  isHeroInDragonArtery(heroId: number): boolean {
    return heroId > 0 && this.slotList.some((slot) => slot.heroId === heroId);
  }

  /** The heroes of a camp who can enter a slot; camp 0 means any. */
  getSelectableHeroList(camp = 0): number[] {
    return HeroManager.getInstance()
      .heroListVo.filter(({ heroConfigVo }) => !camp || heroConfigVo?.belongCamp === camp)
      .map(({ heroId }) => heroId)
      .filter((id) => !this.envoyList.includes(id) && !this.isHeroInDragonArtery(id));
  }

  isBreakShowBubble(): boolean {
    const { info } = this;
    const cap = param(ArteryParam.CAP);
    if (!info) return false;
    if (!info.isBreakOpen && info.lvl === cap) return isMet(this.nextBreak?.costItem);
    const canRise = this.gBoolean1 && cap <= info.lvl && info.lvl < this.topLevel;
    return canRise && isMet(this.getLvlConfig(info.breakLvl + 1)?.costItem);
  }

  isIncreaseShowBubble(): boolean {
    return this.gBoolean2 && !!this.info?.isIncreaseOpen && isMet(this.increaseCosts);
  }

  get waits(): boolean {
    return this.isBreakShowBubble() || this.isIncreaseShowBubble();
  }

  setgBoolean1(isArmed: boolean): void {
    this.gBoolean1 = isArmed;
    GameDispatcher.send(EventName.UPDATE_DRAGON_ARTERY_BUBBLE);
  }

  setgBoolean2(isArmed: boolean): void {
    this.gBoolean2 = isArmed;
    GameDispatcher.send(EventName.UPDATE_DRAGON_ARTERY_BUBBLE);
  }

  updateDataMsg(message: M_DRAGON_ARTERY_DATA_UPDATE): void {
    const listed = [...message.slotList].sort((a, b) => a.id.value - b.id.value);
    this.envoyList = [...message.envoyList];
    this.slotList = Array.from({ length: this.totalSlotNum }, (_, at) => {
      const slot = new DragonArterySlotVo(at + 1);
      if (listed[at]) slot.setData(listed[at]);
      return slot;
    });
    this.setInfo(new DragonArteryInfoVo(message.level.value, message));
  }

  onDragonArteryInfoUpdateHandler(message: M_DRAGON_ARTERY_INFO_UPDATE): void {
    this.setInfo(new DragonArteryInfoVo(message.lvl.value, message));
  }

  updateSlotListMsg({ slotList }: M_DRAGON_ARTERY_SLOT_LIST_UPDATE): void {
    for (const listed of [...slotList].sort((a, b) => a.id.value - b.id.value)) {
      const slot = this.slotList[listed.id.value - 1];
      if (!slot) continue;
      const hasEntered = !slot.heroId && listed.heroId !== 0;
      slot.setData(listed);
      if (hasEntered) GameDispatcher.send(EventName.OPEN_DRAGON_ARTERY_LEVEL_UP_PANEL, listed.heroId);
    }
    GameDispatcher.send(EventName.DRAGON_ARTERY_SLOT_LIST_UPDATE);
  }

  updateEliteInfo({ eliteNum, heroExp, nextTime }: M_DRAGON_ARTERY_ELITE_INFO): void {
    this.elite = new DragonArteryEliteInfoVo(eliteNum, heroExp, nextTime);
    GameDispatcher.send(EventName.UPDATE_ELITE_PANEL);
  }

  /** Returns the items that the player has got from the answered command. */
  onDragonArteryProtoReturnHandler({ errcode, protoId }: M_DRAGON_ARTERY_PROTO_RETURN): Cost[] {
    const elites = { tid: ELITE, count: this.elite.eliteNum };
    if (errcode) return [];
    if (protoId.value === C_DRAGON_ARTERY_ELITE_DRAW.CMD) return [elites];
    if (protoId.value !== C_DRAGON_ARTERY_ELITE_BREAK.CMD) return [];
    return [{ tid: MoneyId.GENERALS_EXP, count: this.elite.heroExp }, ...(elites.count ? [elites] : [])];
  }

  private setInfo(info: DragonArteryInfoVo): void {
    this.info = info;
    GameDispatcher.send(EventName.DRAGON_ARTERY_DATA_UPDATE);
    GameDispatcher.send(EventName.UPDATE_DRAGON_ARTERY_BUBBLE);
  }
}
