import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { LumEvent } from '#core/bus/LumEvent';
import { ConfigTable } from '#core/config/ConfigTable';
import { Manager } from '#core/state/Manager';
import type { PropVo } from '#items/prop/PropVo';
import { cityLevel } from '#maincity/level/cityLevel';
import { RoleManager } from '#player/role/RoleManager';
import type { MapFightReportVo } from '#warmap/report/MapFightReportVo';
import type { FightSubbedHeroActionVo } from './actionVos';
import { FightBuffConfigVo, FightSceneConfigVo, FightTiredConfigVo, type SceneEffectData } from './configs';
import { FightBelong, FightResult, type FightType, NO_FIGHT, WARFARE_MAP_FIGHTS } from './enums';
import type { FightUnit } from './FightUnit';
import { FightVo } from './FightVo';
import { fightModeOf, guardOf } from './fightModes';
import type {
  FightPlayBackMsgVo,
  HeroFightExpRewardMsgVo,
  M_CITY_ATTACK,
  M_FIGHT_DATA_LIST,
  M_FIGHT_PLAY_BACK,
} from './messages';

/** The rewards of a won fight. */
export interface FightResultRewardVo {
  readonly heroList: readonly HeroFightExpRewardMsgVo[];
  readonly itemList: readonly PropVo[];
  /** The number of stars, 0 to 3. */
  readonly curStar: number;
}

/** The main city's level that each playback speed needs. */
const RATE_LEVELS: Readonly<Record<number, number | undefined>> = { 1: 1, 2: 1, 3: 12 };
export const TOP_RATE = 3;

/** The fights that are to be played, the units on the field, and the playback speed. */
export class FightManager extends Manager {
  static readonly RATE_CHANGE = 'RATE_CHANGE';
  /** The data is the record of the substitute, whose place is already set. */
  static readonly ADD_SUBBED_HERO = 'ADD_SUBBED_HERO';
  /** The data is the new `isFight`. */
  static readonly FIGHT_STATE_CHANGE = 'FIGHT_STATE_CHANGE';
  /** Sent when `fightResultRewardVo` has come, which is after the result view has opened. */
  static readonly REWARD_UPDATE = 'FIGHT_REWARD_UPDATE';

  readonly buffs = new ConfigTable(FightBuffConfigVo, 'id');
  readonly tiredness = new ConfigTable(FightTiredConfigVo);
  readonly scenes = new ConfigTable(FightSceneConfigVo);
  /** The units on the field, by their fighting ids. The battle screen fills this. */
  readonly livethingDic = new Map<number, FightUnit>();

  fightType: FightType | typeof NO_FIGHT = NO_FIGHT;
  /** The report of a nation's battle whose replay was asked for, while its window is open. */
  logVo: MapFightReportVo | null = null;
  /** The last single fight. */
  gfightVo: FightVo | null = null;
  /** The fights of a series; empty outside of one. */
  fightVoArray: readonly FightVo[] = [];
  /** How many fights of the series are over. */
  fightNum = 0;
  /** Null until the server has sent the rewards. */
  fightResultRewardVo: FightResultRewardVo | null = null;
  /** The campaign shows its tip once after each win. */
  isShowCityBattleTip = false;
  private gReplayFightVoArray: FightVo[] = [];
  private gIsFight = false;
  private gRate = 1;

  /** Whether a fight has been asked for or is on the screen. */
  get isFight(): boolean {
    return this.gIsFight;
  }

  set isFight(value: boolean) {
    if (value === this.gIsFight) return;
    this.gIsFight = value;
    this.dispatchEvent(new LumEvent(FightManager.FIGHT_STATE_CHANGE, value));
  }

  /**
   * The speed that the player has chosen, at least 1. The server may send 0 for a new player, and then a fight would
   * never end.
   */
  get rate(): number {
    return this.gRate;
  }

  set rate(value: number) {
    const rate = Math.max(1, Math.min(TOP_RATE, value));
    if (rate === this.gRate) return;
    this.gRate = rate;
    this.dispatchEvent(new LumEvent(FightManager.RATE_CHANGE));
  }

  /** The present speed of playback time. */
  getRate(): number {
    return this.fightType === NO_FIGHT ? 1 : this.gRate;
  }

  mayPlayAt(rate: number): boolean {
    return cityLevel() >= (RATE_LEVELS[Math.min(rate, TOP_RATE)] ?? 1);
  }

  /** Lowers a speed that the player's level doesn't allow. */
  setFightMaxRate(): void {
    while (this.rate > 1 && !this.mayPlayAt(this.rate)) this.rate--;
  }

  updateFightData(message: M_CITY_ATTACK): FightVo {
    const fight = withPlayerAttacking(new FightVo().parseFightData(message));
    this.begin(fight.fightType);
    const guard = guardOf(fight);
    if (guard) Object.assign(fight, { defName: guard.name, defHeadIcon: guard.headpic });
    this.gfightVo = fight;
    if (this.isShowFightReplay(fight.fightType)) this.gReplayFightVoArray = [new FightVo().clone(fight)];
    return fight;
  }

  updateFightDataList({ list }: M_FIGHT_DATA_LIST): void {
    const fights = list.map((record) => {
      const fight = new FightVo().parseFightDataByMsgVo(record);
      // The server may leave out the attacker's name in modes in which only the player can attack.
      if (!fightModeOf(fight.fightType).namesAttacker || !record.atkName) return withPlayerAttacking(fight);
      return Object.assign(fight, {
        attName: record.atkName,
        attLv: record.atkLv.value,
        attHeadIcon: record.atkHeadPic,
      });
    });
    this.setSeries(fights);
  }

  updateReplayFightData({ type, resurlt, fightList }: M_FIGHT_PLAY_BACK): void {
    this.setReplays(this.parseReplays(type.value, fightList, resurlt.value));
  }

  /** Makes the fights of a replay. Modes with replay messages of their own call this too. */
  parseReplays(fightType: FightType, records: readonly FightPlayBackMsgVo[], result: number): FightVo[] {
    const mode = fightModeOf(fightType);
    return records.map((record) => {
      const isWin = mode.parseResult?.(record, result) ?? result === FightResult.WON;
      return Object.assign(new FightVo().parseFightPlayBackData(record), { fightType, isWin, isFightReplay: true });
    });
  }

  /** Sets a series of fights. They follow each other on one screen, which shows the result of each. */
  setSeries(fights: readonly FightVo[]): void {
    if (!fights.length) return;
    this.begin(fights[0].fightType);
    this.fightVoArray = fights;
  }

  setReplays(fights: readonly FightVo[]): void {
    if (!fights.length) return;
    this.begin(fights[0].fightType);
    this.gReplayFightVoArray = [...fights];
  }

  dequeueReplayFightVo(): FightVo | null {
    return this.gReplayFightVoArray.shift() ?? null;
  }

  isShowFightReplay(type: FightType): boolean {
    return fightModeOf(type).keepsReplay ?? false;
  }

  /**
   * Plays the stored copy of the last fight again. Remove the result view before this, but without its `CLOSE` event,
   * which would end the battle.
   */
  enterFightReplay(): void {
    const [kept] = this.gReplayFightVoArray;
    if (!kept) return;
    // Another copy is kept, since the replay's result view offers a replay again.
    this.gReplayFightVoArray.push(new FightVo().clone(kept));
    GameDispatcher.send(EventName.ENTER_FIGHT_REPLAY);
  }

  checkIsWarfareMapFightType(): boolean {
    return WARFARE_MAP_FIGHTS.some((type) => type === this.fightType);
  }

  /** Whether the series has a fight after the one that is played. */
  checkIsMultiFight(): boolean {
    return this.fightNum + 1 < this.fightVoArray.length;
  }

  checkIsWarfareMapMultiFight(): boolean {
    return this.checkIsWarfareMapFightType() && this.gReplayFightVoArray.length > 0;
  }

  /** Whether the present series consists of fights of this type. */
  checkIsMultiFightType(type: FightType): boolean {
    return this.fightVoArray[0]?.fightType === type;
  }

  addSubbedHero({ heroId, belongId, posIndex }: FightSubbedHeroActionVo, fight: FightVo): void {
    const waiting = { [FightBelong.ATTACK]: fight.attSubbedHeroList, [FightBelong.DEFENCE]: fight.defSubbedHeroList }[
      belongId
    ];
    const at = waiting?.map(({ id }) => id).lastIndexOf(heroId) ?? -1;
    if (at < 0) return;
    const [unit] = waiting.splice(at, 1);
    unit.posIndex = posIndex;
    unit.isAttacker = belongId === FightBelong.ATTACK;
    this.dispatchEvent(new LumEvent(FightManager.ADD_SUBBED_HERO, unit));
  }

  /** Removes all units from the field. */
  resetData(): void {
    for (const unit of this.livethingDic.values()) {
      unit.removeFromParent();
      unit.reset();
    }
    this.livethingDic.clear();
  }

  setReward(reward: FightResultRewardVo): void {
    this.fightResultRewardVo = reward;
    this.dispatchEvent(new LumEvent(FightManager.REWARD_UPDATE));
  }

  getSceneEffectData(mapId: number): readonly SceneEffectData[] {
    return this.scenes.get(mapId)?.effects ?? [];
  }

  getFightTiredConfig(tiredId: number): FightTiredConfigVo | null {
    return this.tiredness.get(tiredId);
  }

  getFightBuffConfig(buffTId: number): FightBuffConfigVo | null {
    return this.buffs.get(buffTId);
  }

  /** Forgets the rest of a skipped series or replay, which would be played after the new fight. */
  private begin(type: FightType): void {
    this.fightType = type;
    this.fightVoArray = [];
    this.fightNum = 0;
    this.gReplayFightVoArray = [];
  }
}

function withPlayerAttacking(fight: FightVo): FightVo {
  const { name, sexResId } = RoleManager.selfPlayerVo;
  return Object.assign(fight, { attName: name, attLv: cityLevel(), attHeadIcon: sexResId });
}
