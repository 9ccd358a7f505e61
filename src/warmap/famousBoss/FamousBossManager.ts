/*
 * Keeps the bosses, the player's attack counts and the rankings as the server last sent them, and
 * derives the hunt's times, the attacks left and their price from them. A message replaces the
 * stored records first and sends its event afterwards, so a listener that reads the manager finds
 * the new records. Bosses and counts come in separate messages and are joined by the key of their
 * tile. The list of attacked bosses is rebuilt after either of them, once both have arrived.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ConfigTable } from '#core/config/ConfigTable';
import { listParam, param } from '#core/config/param';
import { WarActivityId } from '#core/const/WarActivityId';
import { TimeUtil } from '#core/date/TimeUtil';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { cityLevel } from '#maincity/level/cityLevel';
import { Message } from '#ui/message/Message';
import { WarActivityManager } from '../activity/WarActivityManager';
import type { WarActivityVo } from '../activity/WarActivityVo';
import { WarfareMapManager } from '../store/WarfareMapManager';
import { keyOf } from '../tile/MapConst';
import { FamousBossConst as Const, TalkType } from './FamousBossConst';
import type * as wire from './messages';
import {
  FamousBossEffectRow,
  FamousBossInfoVo,
  FamousBossRankVo,
  FamousBossTalkConfigVo,
  FamousBossVo,
} from './records';

const TEXT_OUTGROWN = 994257;
/**
 * In seconds, like the client's time that it is added to.
 */
const DAY = 86_400;

export class FamousBossManager extends Manager {
  readonly talks = new ConfigTable(FamousBossTalkConfigVo);
  /** The effects by the boss's id. */
  readonly effects = new ConfigTable(FamousBossEffectRow);

  lastHurtRankVo: FamousBossRankVo | null = null;
  myRankvo: FamousBossRankVo | null = null;
  /** Null until the server has answered. */
  bossRankVoArray: readonly FamousBossRankVo[] | null = null;
  lastHurtRankAwardVo: FamousBossRankVo | null = null;
  bossRankAwardVoArray: readonly FamousBossRankVo[] = [];
  /**
   * By the key of the tile. Null means that no list has come yet, which is not the same as a list
   * without bosses.
   */
  private gBossVoDic: Map<string, FamousBossVo> | null = null;
  private gBossVoDicByAreaId = new Map<number, FamousBossVo>();
  private gBossInfoVoDic: Map<string, FamousBossInfoVo> | null = null;
  /**
   * Holds area ids and not bosses, so that the getter finds the record from the latest list.
   */
  private gAttackBossRecordList: readonly number[] = [];

  /** There are two hunts a day. This is the one that runs, or else the one that is announced. */
  get activityVo(): WarActivityVo | null {
    // An activity that isn't known drops out here, so the list may be empty.
    const hunts = [WarActivityId.FAMOUS_BOSS, WarActivityId.FAMOUS_BOSS2].flatMap(
      (id) => WarActivityManager.getInstance().getActivityVoById(id) ?? [],
    );
    const current = hunts.filter(({ leftTime }) => leftTime > 0);
    // A started hunt goes before one that is only ready. If neither is found, the first known hunt
    // is returned even when its time is over, so callers must look at its state themselves.
    return current.find(({ isStart }) => isStart) ?? current.find(({ isReady }) => isReady) ?? hunts[0] ?? null;
  }

  get isRunning(): boolean {
    const hunt = this.activityVo;
    // The flag alone isn't enough, because the fallback in `activityVo` can return a hunt with no
    // time left.
    return !!hunt?.isStart && hunt.leftTime > 0;
  }

  /** The start that the server has announced; without one, the daily hour from the system parameters. */
  get nextStartTime(): number {
    const hunt = this.activityVo;
    // The end of this state is taken as the next start.
    if (hunt?.isEnd && hunt.leftTime > 0) return hunt.endTime;
    const now = GameManager.getInstance().clientTime;
    const [hour = 0, minute, second] = listParam(Const.PARAM_DAILY_START);
    // The helper works in milliseconds, while the times here are in seconds.
    const today = Math.floor(TimeUtil.getTimeByTimeAndZoneHours(now * 1000, hour, minute, second) / 1000);
    // At the very second of the start the next day counts: with a start at 72000, a time of 71999
    // gives 72000, but 72000 gives 158400.
    return now < today ? today : today + DAY;
  }

  get bosses(): FamousBossVo[] {
    return [...(this.gBossVoDic?.values() ?? [])];
  }

  get attackBossRecordList(): FamousBossVo[] {
    // The ids are resolved at each read, so an area without a boss in the latest list is left out.
    return this.gAttackBossRecordList.flatMap((areaId) => this.gBossVoDicByAreaId.get(areaId) ?? []);
  }

  initBossVoArray({ bossVoArray }: wire.M_FAMOUS_BOSS_LIST): void {
    const bosses = bossVoArray.map((boss) => new FamousBossVo().setData(boss));
    // Both maps are replaced as a whole and share the same records, so a boss who isn't in the
    // message is gone from both.
    this.gBossVoDic = new Map(bosses.map((boss) => [keyOf(boss.posX, boss.posY), boss]));
    this.gBossVoDicByAreaId = new Map(bosses.map((boss) => [boss.areaId, boss]));
    GameDispatcher.send(EventName.FAMOUS_BOSS_INIT);
    this.updateAttackBossRecordList();
  }

  initBossInfoVoArray({ bossInfoVoArray }: wire.M_FAMOUS_BOSS_INFO_LIST): void {
    const infos = bossInfoVoArray.map((info) => new FamousBossInfoVo().setData(info));
    this.gBossInfoVoDic = new Map(infos.map((info) => [keyOf(info.posX, info.posY), info]));
    this.updateAttackBossRecordList();
  }

  updateBossInfoVo({ bossInfoVo }: wire.M_FAMOUS_BOSS_INFO): void {
    // A single record can't stand in for the list: a map made here would pass the null check in
    // `updateAttackBossRecordList` with the other bosses' counts absent.
    if (!this.gBossInfoVoDic) return;
    const info = new FamousBossInfoVo().setData(bossInfoVo);
    this.gBossInfoVoDic.set(keyOf(info.posX, info.posY), info);
    GameDispatcher.send(EventName.FAMOUS_BOSS_INFO_UPDATE, { posX: info.posX, posY: info.posY });
    this.updateAttackBossRecordList();
  }

  updateBossRankVoArray({ lastHurtVo, myRankVo, rankVoArray }: wire.M_FAMOUS_BOSS_RANK): void {
    this.lastHurtRankVo = new FamousBossRankVo().setData(lastHurtVo);
    this.myRankvo = new FamousBossRankVo().setData(myRankVo);
    this.bossRankVoArray = rankVoArray.map((row) => new FamousBossRankVo().setData(row));
    GameDispatcher.send(EventName.FAMOUS_BOSS_RANK_UPDATE);
  }

  updateBossRankAwardVoArray({ lastAward, rankAwaradList }: wire.M_FAMOUS_BOSS_RANK_AWARD): void {
    // Rank 0 marks the award for the last hit; the award panel shows a text for it.
    this.lastHurtRankAwardVo = new FamousBossRankVo().setDataByAwardMsg(0, { awardList: lastAward });
    this.bossRankAwardVoArray = rankAwaradList.flatMap((band) => {
      // Both ends count: a band from 4 to 6 gives 6 - 4 + 1 = 3 rows, and one from 9 to 8 gives
      // none. The rows of a band share one award list.
      const length = Math.max(0, band.minRank.value - band.maxRank.value + 1);
      return Array.from({ length }, (_, at) => new FamousBossRankVo().setDataByAwardMsg(band.maxRank.value + at, band));
    });
    GameDispatcher.send(EventName.FAMOUS_BOSS_RANK_AWARD_UPDATE);
  }

  /**
   * Removes the ranking. It doesn't tell to which boss it belongs, so it would otherwise be shown for the next boss
   * too.
   */
  forgetRanks(): void {
    // Null takes the ranking back to "not answered". No event is sent, so a view that is already
    // drawn isn't told.
    this.lastHurtRankVo = this.myRankvo = this.lastHurtRankAwardVo = this.bossRankVoArray = null;
    this.bossRankAwardVoArray = [];
  }

  getBossTalkConfig(bossId: number, type: number = TalkType.ON_MAP): FamousBossTalkConfigVo | null {
    // Boss and type must both match, so the rows are searched in order and the first match counts.
    return this.talks.all().find((row) => row.bossId === bossId && row.type === type) ?? null;
  }

  getBossEffect(bossId: number): number {
    return this.effects.get(bossId)?.effect_id ?? 0;
  }

  areaTypeOf(areaId: number): number {
    return WarfareMapManager.getInstance().getMapAreaConfById(areaId)?.type ?? 0;
  }

  /** The highest level that the area admits, if the player is above it; else 0. */
  outgrownCapOf(areaId: number): number {
    // Types count from 1, so type 1 reads the first cap. An unknown area has type 0, finds nothing
    // at -1 and has no limit. With a cap of 60, level 60 gives 0 and level 61 gives 60.
    const cap = listParam(Const.PARAM_LEVEL_CAPS)[this.areaTypeOf(areaId) - 1] ?? Infinity;
    return cityLevel() > cap ? cap : 0;
  }

  /** Tells the player if his level is too high for the boss's area. */
  checkExpeditionCondition({ posX, posY }: { posX: number; posY: number }): boolean {
    const areaId = WarfareMapManager.getInstance().getMapAreaIdByGridPos(posX, posY);
    const cap = this.outgrownCapOf(areaId);
    if (!cap) return true;
    const kind = LanguageUtil.getLanguage(Const.CITY_LANG_ID[this.areaTypeOf(areaId) - 1]);
    Message.say(TEXT_OUTGROWN, kind, cap);
    return false;
  }

  getAttackBossLeftCount(posX: number, posY: number): number {
    const { usedCount, boughtCount } = this.infoAt(posX, posY);
    // With one free attack, one bought and one used, 1 is left. More used than granted still gives
    // 0.
    return Math.max(0, param(Const.PARAM_FREE_ATTACKS) + boughtCount - usedCount);
  }

  isAttackBossCountEnough(posX: number, posY: number): boolean {
    return this.getAttackBossLeftCount(posX, posY) > 0;
  }

  isAttackBossBuyCountEnough(posX: number, posY: number): boolean {
    return this.getAttackBossLeftBuyCount(posX, posY) > 0;
  }

  getAttackBossBuyPrice(posX: number, posY: number): number {
    // The number bought so far is the index of the next price. After the last purchase the result
    // is 0, which doesn't mean free, so check `isAttackBossBuyCountEnough` first.
    return listParam(Const.PARAM_PRICES)[this.infoAt(posX, posY).boughtCount] ?? 0;
  }

  getAttackBossLeftBuyCount(posX: number, posY: number): number {
    // There is one price for each purchase, so three prices and one purchase leave two.
    return Math.max(0, listParam(Const.PARAM_PRICES).length - this.infoAt(posX, posY).boughtCount);
  }

  private infoAt(posX: number, posY: number): FamousBossInfoVo {
    // A boss without a record counts as never attacked. The new record isn't stored, so changing
    // it has no effect on the manager.
    return this.gBossInfoVoDic?.get(keyOf(posX, posY)) ?? new FamousBossInfoVo();
  }

  private updateAttackBossRecordList(): void {
    const { gBossVoDic: bosses, gBossInfoVoDic: infos } = this;
    if (!bosses || !infos) return;
    // Both maps use the same tile key. A boss enters the records with the first attack used;
    // counts for a tile without a boss are skipped.
    this.gAttackBossRecordList = [...infos].flatMap(([key, { usedCount }]) =>
      usedCount > 0 ? (bosses.get(key)?.areaId ?? []) : [],
    );
    GameDispatcher.send(EventName.FAMOUS_BOSS_ATTACK_RECORD_UPDATE);
  }
}
