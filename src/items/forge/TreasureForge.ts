import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { PropType } from '#core/const/PropType';
import { GameManager } from '#core/state/GameManager';
import { Timer } from '#core/time/Timer';
import { itemQuestions } from '#ui/item/itemQuestions';
import { BagManager } from '../bag/BagManager';
import { PropManager } from '../prop/PropManager';
import type { CompoundManager } from './CompoundManager';
import type { TreasureCompoundingMsgVo } from './messages';
import { FORGE_SPEED_UP_ITEMS } from './recipes';
import { TreasureCompoundingVo, type TreasureCompoundVo } from './treasureRecords';

export type Reported = Pick<TreasureCompoundingMsgVo, 'tid' | 'startTime' | 'endTime'>;
type Owned = { readonly tid: number };

const TICKS_A_SECOND = 2;

export const held = (tid: number): number => BagManager.getInstance().getPropCountByTid(tid);
const configOf = (tid: number) => PropManager.getInstance().getPropConfigData(tid);
const isTreasure = (tid: number) => configOf(tid)?.type === PropType.TREASURE;

/** Makes the player's own treasures, one at a time. */
export class TreasureForge {
  private readonly gTreasureCompoundingDic = new Map<number, TreasureCompoundingVo>();
  /** Treasures that were finished until this time have been announced. It is in the server's seconds. */
  private gOldTime = 0;

  constructor(private readonly forge: CompoundManager) {}

  /** For each sub-type the treasure in the making, else the one that the player has, else the best one. */
  getTreasureCompoundShowListBySuit(suit: number): TreasureCompoundVo[] {
    const making = this.getMakingTreasureId();
    return this.forge.recipes.subTypesOf(suit).map((subType) => {
      const ladder = this.forge.recipes.getLadder(suit, subType);
      const withTid = (wanted?: number) => ladder.find(({ tid }) => tid === wanted);
      return withTid(making) ?? withTid(this.getOwnedTreasure(suit, subType)?.tid) ?? ladder[ladder.length - 1];
    });
  }

  /** The recipes of treasures that are better than the player's. */
  getRecipesAhead(suit: number, subType: number): TreasureCompoundVo[] {
    const owned = this.getOwnedTreasure(suit, subType)?.tid ?? 0;
    return this.forge.recipes.getLadder(suit, subType).filter(({ tid }) => tid > owned);
  }

  checkSubTreasureCanMake(suit: number, subType: number): boolean {
    const [next] = this.getRecipesAhead(suit, subType);
    return next?.materialList.every(({ tid, num }) => this.checkMaterialEnough(tid, num)) ?? false;
  }

  checkSuitTreasureCanMake(suit: number): boolean {
    return this.forge.recipes.subTypesOf(suit).some((subType) => this.checkSubTreasureCanMake(suit, subType));
  }

  /** Whether the player has enough of a material. Of a treasure he needs only one, and may be wearing it. */
  hasMaterial(tid: number, need: number): boolean {
    return isTreasure(tid) ? itemQuestions.wearsTreasure(tid) || held(tid) > 0 : held(tid) >= need;
  }

  /** Whether the player has enough of a material, or would have it after merging or breaking others once. */
  checkMaterialEnough(tid: number, need: number): boolean {
    if (this.hasMaterial(tid, need)) return true;
    const lower = this.forge.recipes.getMergeSource(tid);
    if (lower && held(lower.tid) >= lower.num * (need - held(tid))) return true;
    const higher = this.forge.recipes.getTreasureCompoundMaterialBreakFrom(tid);
    return !!higher && held(higher.tid) >= Math.ceil(need / higher.num);
  }

  getEquippedTreasureBySuitAndSubType(suit: number, subType: number): Owned | null {
    return this.bestOf(suit, subType, itemQuestions.wearsTreasure);
  }

  getTreasureInBagBySuitAndSubType(suit: number, subType: number): Owned | null {
    return this.bestOf(suit, subType, (tid) => held(tid) > 0);
  }

  getOwnedTreasure(suit: number, subType: number): Owned | null {
    return (
      this.getEquippedTreasureBySuitAndSubType(suit, subType) ?? this.getTreasureInBagBySuitAndSubType(suit, subType)
    );
  }

  getMakingTreasureId(): number {
    return this.getTreasureCompounding()?.tid ?? 0;
  }

  /** The treasure that is being made, or is finished and not yet collected. */
  getTreasureCompounding(): TreasureCompoundingVo | null {
    return this.records.find(({ endTime }) => endTime > 0) ?? null;
  }

  isTreasureCompoundingNotFinished(): boolean {
    return this.records.some(({ leftTime }) => leftTime > 0);
  }

  hasTreasurCompoundFinished(): boolean {
    return this.getTreasureCompounding()?.leftTime === 0;
  }

  updateTreasureCompoundingList(list: readonly Reported[]): void {
    for (const { tid, startTime, endTime } of list) {
      const record = this.gTreasureCompoundingDic.get(tid) ?? new TreasureCompoundingVo();
      this.gTreasureCompoundingDic.set(tid, Object.assign(record, { tid, startTime, endTime }));
    }
    GameDispatcher.send(EventName.TREASURE_COMPOUNDING_UPDATE);
    this.checkTreasureCountdown();
    this.countWorkItem();
  }

  updateTreasureCompounding(record: Reported): void {
    this.updateTreasureCompoundingList([record]);
  }

  checkTreasureCountdown(): void {
    this.stopTreasureCountdown();
    this.gOldTime = GameManager.getInstance().serverSec;
    if (this.isTreasureCompoundingNotFinished())
      Timer.add(TICKS_A_SECOND, 0, this, this.onTreasureCompoundingCountdown);
  }

  stopTreasureCountdown(): void {
    Timer.remove(this, this.onTreasureCompoundingCountdown);
  }

  /** Announces finished treasures. A phone that has slept skips seconds, so all seconds since the last call count. */
  onTreasureCompoundingCountdown(): void {
    const now = GameManager.getInstance().serverSec;
    const hasEnded = this.records.some(({ endTime }) => this.gOldTime < endTime && endTime <= now);
    this.gOldTime = now;
    if (!this.isTreasureCompoundingNotFinished()) this.stopTreasureCountdown();
    if (!hasEnded) return;
    this.countWorkItem();
    GameDispatcher.send(EventName.TREASURE_COMPOUNDING_UPDATE);
  }

  countWorkItem(): void {
    const now = GameManager.getInstance().serverSec;
    const id = MainCityMapId.FORGE;
    const works = this.records
      // The client's clock may be a second behind the server's, so a job may seem to start in the future.
      .filter(({ startTime, endTime }) => startTime > 0 && now >= startTime - 1 && now < endTime)
      .map(({ startTime, endTime }) => ({ id, queueId: 0, isWoorking: true, startTime, endTime }));
    GameDispatcher.send(EventName.BUILD_WORK_UPDATE, { [id]: works });
  }

  /**
   * The items to offer for the remaining time: all that take off less, and the smallest that takes off all of it. Those
   * in the bag come first.
   */
  getTreasureCompoundSpeedUpIds(seconds: number): number[] {
    const effect = (tid: number) => this.getSpeedItemSpeedUpTime(tid);
    const items = FORGE_SPEED_UP_ITEMS.filter((tid) => effect(tid) > 0);
    const [covering] = items.filter((tid) => effect(tid) >= seconds).sort((a, b) => effect(a) - effect(b));
    return items
      .filter((tid) => effect(tid) < seconds || tid === covering)
      .sort((a, b) => Math.sign(held(b)) - Math.sign(held(a)) || effect(b) - effect(a));
  }

  getSpeedItemSpeedUpTime(tid: number): number {
    return configOf(tid)?.effectParam[0] ?? 0;
  }

  private get records(): TreasureCompoundingVo[] {
    return [...this.gTreasureCompoundingDic.values()];
  }

  private bestOf(suit: number, subType: number, has: (tid: number) => boolean): Owned | null {
    return (
      this.forge.recipes
        .getLadder(suit, subType)
        .filter(({ tid }) => has(tid))
        .pop() ?? null
    );
  }
}
