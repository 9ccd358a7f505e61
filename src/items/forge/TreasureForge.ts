import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { PropType } from '#core/const/PropType';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import { Timer } from '#core/time/Timer';
import { itemQuestions } from '#ui/item/itemQuestions';
import { BagManager } from '../bag/BagManager';
import { PropManager } from '../prop/PropManager';
import type { TreasureCompoundingMsgVo } from './messages';
import {
  FORGE_SPEED_UP_ITEMS,
  type ForgeMaterial,
  type ForgeTable,
  type MaterialExchangeRow,
  type TreasureCompoundRow,
} from './recipes';
import { TreasureCompoundingVo, TreasureCompoundMaterailExchangeVo, TreasureCompoundVo } from './treasureRecords';

type Reported = Pick<TreasureCompoundingMsgVo, 'tid' | 'startTime' | 'endTime'>;
type Owned = { readonly tid: number };

const TICKS_A_SECOND = 2;

export const held = (tid: number): number => BagManager.getInstance().getPropCountByTid(tid);
const configOf = (tid: number) => PropManager.getInstance().getPropConfigData(tid);
const isTreasure = (tid: number) => configOf(tid)?.type === PropType.TREASURE;

/** The half of `CompoundManager` that makes treasures, which takes time. */
export class TreasureForge extends Manager {
  static readonly SPEED_UP_ITEM_ID_LIST = FORGE_SPEED_UP_ITEMS;

  private readonly gTreasureCompoundDic = this.kept(new Map<number, TreasureCompoundVo>());
  /** By suit and sub-type, the lowest first. */
  private readonly gTreasureCompoundSuitSubTypeDic = this.kept(new Map<number, Map<number, TreasureCompoundVo[]>>());
  private readonly gTreasureCompoundMaterialExchangeDic = this.kept(
    new Map<number, TreasureCompoundMaterailExchangeVo>(),
  );
  private readonly gTreasureCompoundMaterialBreakFromDic = this.kept(new Map<number, ForgeMaterial>());
  private readonly gTreasureCompoundingDic = new Map<number, TreasureCompoundingVo>();
  /** The second up to which ends have been announced. */
  private gOldTime = 0;

  parseTreasureCompoundData(table: ForgeTable<TreasureCompoundRow>): void {
    this.gTreasureCompoundDic.clear();
    this.gTreasureCompoundSuitSubTypeDic.clear();
    for (const [tid, row] of Object.entries(table))
      this.gTreasureCompoundDic.set(Number(tid), new TreasureCompoundVo(Number(tid), row));
  }

  parseTreasureCompoundMaterialExchangeData(table: ForgeTable<MaterialExchangeRow>): void {
    this.gTreasureCompoundMaterialExchangeDic.clear();
    this.gTreasureCompoundMaterialBreakFromDic.clear();
    for (const [key, row] of Object.entries(table)) {
      const vo = new TreasureCompoundMaterailExchangeVo(Number(key), row);
      const [lower] = vo.breakMaterialList;
      this.gTreasureCompoundMaterialExchangeDic.set(vo.tid, vo);
      if (lower) this.gTreasureCompoundMaterialBreakFromDic.set(lower.tid, { tid: vo.tid, num: lower.num });
    }
  }

  get treasureCompoundSuitIdList(): number[] {
    return [...this.suits.keys()].sort((a, b) => a - b);
  }

  getTreasureCompoundMaterialExchangeVo(tid: number): TreasureCompoundMaterailExchangeVo | null {
    return this.gTreasureCompoundMaterialExchangeDic.get(tid) ?? null;
  }

  /** So many of a lower material merge into one of this. */
  getMergeSource(tid: number): ForgeMaterial | null {
    return this.getTreasureCompoundMaterialExchangeVo(tid)?.mergeMaterialList[0] ?? null;
  }

  /** One of a higher material breaks into so many of this. */
  getTreasureCompoundMaterialBreakFrom(tid: number): ForgeMaterial | null {
    return this.gTreasureCompoundMaterialBreakFromDic.get(tid) ?? null;
  }

  /** The materials of the same kind, the lowest first. */
  getTreasureCompoundMaterialExchangeList(tid: number): TreasureCompoundMaterailExchangeVo[] {
    const type = this.getTreasureCompoundMaterialExchangeVo(tid)?.type;
    const kind = [...this.gTreasureCompoundMaterialExchangeDic.values()].filter((vo) => vo.type === type);
    const ladder = kind.filter(({ mergeMaterialList }) => !mergeMaterialList.length).slice(0, 1);
    for (const lower of ladder) {
      const higher = kind.find(({ mergeMaterialList }) => mergeMaterialList[0]?.tid === lower.tid);
      if (higher) ladder.push(higher);
    }
    return ladder;
  }

  getLadder(suit: number, subType: number): readonly TreasureCompoundVo[] {
    return this.suits.get(suit)?.get(subType) ?? [];
  }

  /** For each sub-type the treasure that the player has or is making, or else the best that there is. */
  getTreasureCompoundShowListBySuit(suit: number): TreasureCompoundVo[] {
    const making = this.getMakingTreasureId();
    return this.subTypesOf(suit).map((subType) => {
      const ladder = this.getLadder(suit, subType);
      const withTid = (wanted?: number) => ladder.find(({ tid }) => tid === wanted);
      return withTid(making) ?? withTid(this.getOwnedTreasure(suit, subType)?.tid) ?? ladder[ladder.length - 1];
    });
  }

  /** The recipes above the treasure that the player has. */
  getRecipesAhead(suit: number, subType: number): TreasureCompoundVo[] {
    const owned = this.getOwnedTreasure(suit, subType)?.tid ?? 0;
    return this.getLadder(suit, subType).filter(({ tid }) => tid > owned);
  }

  checkSubTreasureCanMake(suit: number, subType: number): boolean {
    const [next] = this.getRecipesAhead(suit, subType);
    return next?.materialList.every(({ tid, num }) => this.checkMaterialEnough(tid, num)) ?? false;
  }

  checkSuitTreasureCanMake(suit: number): boolean {
    return this.subTypesOf(suit).some((subType) => this.checkSubTreasureCanMake(suit, subType));
  }

  /** Whether it is there as it is needed. One treasure is enough, also a worn one. */
  hasMaterial(tid: number, need: number): boolean {
    return isTreasure(tid) ? itemQuestions.wearsTreasure(tid) || held(tid) > 0 : held(tid) >= need;
  }

  /** The same, or one merge or break away. */
  checkMaterialEnough(tid: number, need: number): boolean {
    if (this.hasMaterial(tid, need)) return true;
    const lower = this.getMergeSource(tid);
    if (lower && held(lower.tid) >= lower.num * (need - held(tid))) return true;
    const higher = this.getTreasureCompoundMaterialBreakFrom(tid);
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

  /** The one that runs, or waits to be collected. */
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

  /** A phone that has slept skips seconds, so the end is looked for in all that have passed. */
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
      // Our clock may be a second behind the server's.
      .filter(({ startTime, endTime }) => startTime > 0 && now >= startTime - 1 && now < endTime)
      .map(({ startTime, endTime }) => ({ id, queueId: 0, isWoorking: true, startTime, endTime }));
    GameDispatcher.send(EventName.BUILD_WORK_UPDATE, { [id]: works });
  }

  /** All items that take off less than is left, and the smallest that covers it; those in the bag come first. */
  getTreasureCompoundSpeedUpIds(seconds: number): number[] {
    const effect = (tid: number) => this.getSpeedItemSpeedUpTime(tid);
    const items = TreasureForge.SPEED_UP_ITEM_ID_LIST;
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

  /** Filed when first asked for: the items' table, which has the sub-types, may be read after ours. */
  private get suits(): ReadonlyMap<number, ReadonlyMap<number, readonly TreasureCompoundVo[]>> {
    const suits = this.gTreasureCompoundSuitSubTypeDic;
    if (suits.size) return suits;
    for (const recipe of this.gTreasureCompoundDic.values()) {
      const subType = configOf(recipe.tid)?.subtype ?? 0;
      const ladders = suits.get(recipe.suit) ?? new Map<number, TreasureCompoundVo[]>();
      suits.set(recipe.suit, ladders.set(subType, [...(ladders.get(subType) ?? []), recipe]));
    }
    return suits;
  }

  private subTypesOf(suit: number): number[] {
    return [...(this.suits.get(suit)?.keys() ?? [])].sort((a, b) => a - b);
  }

  private bestOf(suit: number, subType: number, has: (tid: number) => boolean): Owned | null {
    return (
      this.getLadder(suit, subType)
        .filter(({ tid }) => has(tid))
        .pop() ?? null
    );
  }
}
