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

/** What a won fight has brought. */
export interface FightResultRewardVo {
  readonly heroList: readonly HeroFightExpRewardMsgVo[];
  readonly itemList: readonly PropVo[];
  /** 0 to 3. */
  readonly curStar: number;
}

/** The main-city level from which on each speed may be chosen. */
const RATE_LEVELS: Readonly<Record<number, number | undefined>> = { 1: 1, 2: 1, 3: 12 };
export const TOP_RATE = 3;

/** The fights that wait to be played, the units on the field, and how fast it all goes. */
export class FightManager extends Manager {
  static readonly RATE_CHANGE = 'RATE_CHANGE';
  /** With the record of the substitute, who has his place. */
  static readonly ADD_SUBBED_HERO = 'ADD_SUBBED_HERO';
  /** With the new `isFight`. */
  static readonly FIGHT_STATE_CHANGE = 'FIGHT_STATE_CHANGE';
  /** `fightResultRewardVo` has come, which is after the result view has opened. */
  static readonly REWARD_UPDATE = 'FIGHT_REWARD_UPDATE';

  readonly buffs = new ConfigTable(FightBuffConfigVo, 'id');
  readonly tiredness = new ConfigTable(FightTiredConfigVo);
  readonly scenes = new ConfigTable(FightSceneConfigVo);
  /** The units on the field, by their fighting ids; the map enters them. */
  readonly livethingDic = new Map<number, FightUnit>();

  fightType: FightType | typeof NO_FIGHT = NO_FIGHT;
  /** The report of a nation's battle whose replay was asked for, while its window is open. */
  logVo: MapFightReportVo | null = null;
  /** The last single fight. */
  gfightVo: FightVo | null = null;
  /** The fights of a series; empty outside of one. */
  fightVoArray: readonly FightVo[] = [];
  /** How many of them are over. */
  fightNum = 0;
  /** Null until the server has told. */
  fightResultRewardVo: FightResultRewardVo | null = null;
  /** The campaign shows its tip once after each win. */
  isShowCityBattleTip = false;
  private gReplayFightVoArray: FightVo[] = [];
  private gIsFight = false;
  private gRate = 1;

  /** A fight has been asked for, or is on the screen. */
  get isFight(): boolean {
    return this.gIsFight;
  }

  set isFight(value: boolean) {
    if (value === this.gIsFight) return;
    this.gIsFight = value;
    this.dispatchEvent(new LumEvent(FightManager.FIGHT_STATE_CHANGE, value));
  }

  /** The speed that the player has chosen. At 0, which a new role may have, a fight would never end. */
  get rate(): number {
    return this.gRate;
  }

  set rate(value: number) {
    const rate = Math.max(1, Math.min(TOP_RATE, value));
    if (rate === this.gRate) return;
    this.gRate = rate;
    this.dispatchEvent(new LumEvent(FightManager.RATE_CHANGE));
  }

  /** How fast playback time runs now. */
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
      // The server may leave out who it is where only the player can attack.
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

  /** Also for the modes that have replay messages of their own. */
  parseReplays(fightType: FightType, records: readonly FightPlayBackMsgVo[], result: number): FightVo[] {
    const mode = fightModeOf(fightType);
    return records.map((record) => {
      const isWin = mode.parseResult?.(record, result) ?? result === FightResult.WON;
      return Object.assign(new FightVo().parseFightPlayBackData(record), { fightType, isWin, isFightReplay: true });
    });
  }

  /** Fights that follow each other on one screen, which marks their results. */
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

  /** Plays the kept copy; the result view has to go without its `CLOSE`. */
  enterFightReplay(): void {
    const [kept] = this.gReplayFightVoArray;
    if (!kept) return;
    // The replay's result view offers it once more.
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

  /** Whatever has arrived as a series is played as one. */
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

  /** Clears the field. */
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

  /** What a skipped series or replay has left must not follow the new fight. */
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
