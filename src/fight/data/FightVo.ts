import type { BaseFightActionVo, FightActionParams } from './actionVos';
import { FightGodWeaponVo, FightPetVo } from './companions';
import { FightActionState, FightResult, FightType } from './enums';
import { FightProcessVo } from './FightProcessVo';
import { fightModeOf } from './fightModes';
import { LivethingVo } from './LivethingVo';
import type {
  FightBodyMsgVo,
  FightDataMsgVo,
  FightHeroMsgVo,
  FightPlayBackMsgVo,
  LiveFightMsgVo,
  M_CITY_ATTACK,
} from './messages';
import type { FightActionMsgVo, FightRoundMsgVo } from './roundMessages';
import { FightStatisticsVo } from './statistics';

/** The hero id and the body of a city's wall, which fights like a unit. */
const WALL = 999;

const sortByPos = (a: LivethingVo, b: LivethingVo) => a.posIndex - b.posIndex;
const byId = <Vo extends { id: number }>(list: readonly Vo[]) => new Map(list.map((vo) => [vo.id, vo]));
const unitsOf = (records: readonly FightHeroMsgVo[], isAttacker: boolean) =>
  records.map((record) => new LivethingVo().setData(record, isAttacker));

/** One fight. Playing removes its actions, so a fight that may be watched again has to be cloned before. */
export class FightVo {
  isFightReplay = false;
  isTotalWarTopReplay = false;
  /** Set by a mode that shows a result without a fight. */
  isSweep = false;
  /** The campaign's city; 0 for none. */
  sceneId = 0;
  fightType = FightType.FIGHT_CITY;
  /** Whether the attacker has won. */
  isWin = false;
  /** The players' ids, set only in replays. "0" if the defender isn't a player. */
  attackerId = '';
  defenderId = '';
  attName = '';
  attLv = 0;
  attHeadIcon = 0;
  defName = '';
  defLv = 0;
  defHeadIcon = 0;
  attFight = 0;
  defFight = 0;
  /** These counts stay 0 in a replay. */
  attTotalNum = 0;
  attDeadNum = 0;
  defTotalNum = 0;
  defDeadNum = 0;
  /** The city's wall. It has no place on the field, but counts in the defender's bar of troops. */
  defWall: LivethingVo | null = null;
  fightActionState = FightActionState.EXECUTE;
  skillResList: string[] = [];
  skillSoundList: string[] = [];
  /** The units that begin the fight, sorted by place. The battle screen empties these lists. */
  attFightHeroList: LivethingVo[] = [];
  defFightHeroList: LivethingVo[] = [];
  /** The substitutes who haven't entered the fight yet. */
  attSubbedHeroList: LivethingVo[] = [];
  defSubbedHeroList: LivethingVo[] = [];
  /** All units, with the substitutes. These lists don't change during the fight. */
  attHeroList: LivethingVo[] = [];
  defHeroList: LivethingVo[] = [];
  /** What remains to be played, in reverse order: the last entry comes next. */
  process: FightProcessVo[] = [];
  attGodWeapon = new FightGodWeaponVo();
  defGodWeapon = new FightGodWeaponVo();
  attTiredId = 0;
  defTiredId = 0;
  attPetUnlockNum = 0;
  defPetUnlockNum = 0;
  attPetList: FightPetVo[] = [];
  defPetList: FightPetVo[] = [];
  /** The pets by their fighting ids. */
  attPetDic = new Map<number, FightPetVo>();
  defPetDic = new Map<number, FightPetVo>();
  statisticsVo = new FightStatisticsVo();
  private heroDic = new Map<number, LivethingVo>();

  get hasStatistics(): boolean {
    return this.statisticsVo.attackSide.heroStatistics.some(({ heroId }) => heroId > 0);
  }

  get whetherCanBeSkipped(): boolean {
    return this.isFightReplay || (fightModeOf(this.fightType).canSkip?.(this) ?? true);
  }

  /** The action that `takeNextAction` will return. */
  get nextProcessActionVo(): BaseFightActionVo | null {
    const { process } = this;
    for (let i = process.length - 1; i >= 0; i--) if (process[i].actions.length) return process[i].actions[0];
    return null;
  }

  /** Removes the next action from the fight and returns it; null at the end. */
  takeNextAction(): BaseFightActionVo | null {
    const { process } = this;
    while (process.length && !process[process.length - 1].actions.length) process.pop();
    return process[process.length - 1]?.actions.shift() ?? null;
  }

  /** A unit of either side, whether it is on the field or not. */
  getLivethingVo(id: number): LivethingVo | null {
    return this.heroDic.get(id) ?? null;
  }

  parseFightData(message: M_CITY_ATTACK): this {
    this.sceneId = message.sceneId.value;
    this.parseLive(message);
    return this.parseBody(message, message.defWallId.value, message.defWallHp);
  }

  parseFightDataByMsgVo(record: FightDataMsgVo): this {
    this.parseLive(record);
    return this.parseBody(record);
  }

  /** Reads a fight of a replay. The record doesn't contain the fight's type, so the caller has to set it. */
  parseFightPlayBackData(record: FightPlayBackMsgVo): this {
    this.attackerId = record.attackerId.toString();
    this.defenderId = record.defenderId.toString();
    this.attName = record.attName;
    this.attLv = record.attLv.value;
    this.attHeadIcon = record.attHeadPic;
    return this.parseBody(record, record.defWallId, record.defWallHp);
  }

  /** Turns this object into a replay of `other`, which must not have been played yet. */
  clone(other: FightVo): this {
    const copies = (units: readonly LivethingVo[]) => units.map((unit) => new LivethingVo().clone(unit));
    Object.assign(this, other, { isFightReplay: true, isTotalWarTopReplay: false });
    this.skillResList = [...other.skillResList];
    this.skillSoundList = [...other.skillSoundList];
    this.attFightHeroList = copies(other.attFightHeroList);
    this.attSubbedHeroList = copies(other.attSubbedHeroList);
    this.attHeroList = [...this.attFightHeroList, ...this.attSubbedHeroList];
    this.defFightHeroList = copies(other.defFightHeroList);
    this.defSubbedHeroList = copies(other.defSubbedHeroList);
    this.defHeroList = [...this.defFightHeroList, ...this.defSubbedHeroList];
    this.process = other.process.map((each) => new FightProcessVo(this, each.round, each.params).clone(each));
    this.attGodWeapon = new FightGodWeaponVo().clone(other.attGodWeapon);
    this.defGodWeapon = new FightGodWeaponVo().clone(other.defGodWeapon);
    this.attPetList = other.attPetList.map((pet) => new FightPetVo().clone(pet));
    this.defPetList = other.defPetList.map((pet) => new FightPetVo().clone(pet));
    this.statisticsVo = new FightStatisticsVo().clone(other.statisticsVo);
    return this.createLookUps();
  }

  parseAttackHeroList(fighting: readonly FightHeroMsgVo[], substitutes: readonly FightHeroMsgVo[]): void {
    const units = unitsOf(fighting, true);
    this.attSubbedHeroList = unitsOf(substitutes, true);
    this.attHeroList = [...units, ...this.attSubbedHeroList];
    this.attFightHeroList = units.sort(sortByPos);
  }

  /**
   * Reads the defenders and the wall. The wall gets the number of troops of the last defender, and `wallHp` only if
   * there are no defenders.
   */
  parseDefendHeroList(
    fighting: readonly FightHeroMsgVo[],
    substitutes: readonly FightHeroMsgVo[],
    wallId = 0,
    wallHp = 0,
  ): void {
    const units = unitsOf(fighting, false);
    this.defSubbedHeroList = unitsOf(substitutes, false);
    this.defHeroList = [...units, ...this.defSubbedHeroList];
    this.defFightHeroList = units.sort(sortByPos);
    const { id, maxHp } = this.defHeroList[this.defHeroList.length - 1] ?? { id: 0, maxHp: wallHp };
    this.defWall = wallId ? Object.assign(new LivethingVo(), { id, tid: WALL, body: WALL, maxHp, hp: maxHp }) : null;
  }

  parseActionList(reference: FightActionMsgVo, round: FightRoundMsgVo, params?: FightActionParams): FightProcessVo {
    const process = new FightProcessVo(this, round.round, params).parse(reference, round);
    if (this.process[0]?.round === process.round) this.process[0].takeHelpOf(process);
    this.process.unshift(process);
    return process;
  }

  private parseLive(record: LiveFightMsgVo): void {
    this.fightType = record.type.value;
    this.attDeadNum = record.attDeadNum.value;
    this.attTotalNum = record.attTotalNum.value;
    this.defDeadNum = record.defDeadNum.value;
    this.defTotalNum = record.defTotalNum.value;
  }

  private parseBody(record: FightBodyMsgVo, wallId = 0, wallHp = 0): this {
    this.isWin = record.result.value === FightResult.WON;
    this.defName = record.defName;
    this.defLv = record.defLv.value;
    this.defHeadIcon = record.defHeadPic;
    this.attFight = record.attFight;
    this.defFight = record.defFight;
    this.parseAttackHeroList(record.attHeroList, record.attSubbedHeroList);
    this.parseDefendHeroList(record.defHeroList, record.defSubbedHeroList, wallId, wallHp);
    for (const round of record.roundVoArray) this.parseRound(round);
    this.attGodWeapon.parseData(record.attGodWeapon);
    this.defGodWeapon.parseData(record.defGodWeapon);
    this.attTiredId = record.attTiredId.value;
    this.defTiredId = record.defTiredId.value;
    this.attPetUnlockNum = record.attPetUnlockNum.value;
    this.defPetUnlockNum = record.defPetUnlockNum.value;
    this.attPetList = record.attPetList.map((pet) => new FightPetVo().parseData(pet));
    this.defPetList = record.defPetList.map((pet) => new FightPetVo().parseData(pet));
    this.statisticsVo.setData(record.statistics);
    return this.createLookUps();
  }

  private parseRound(round: FightRoundMsgVo): void {
    let isFirstActionPerRound = true;
    for (const reference of round.allActionVoArray) {
      // An action of an unknown type is skipped, so the first known one counts as the round's first.
      if (this.parseActionList(reference, round, { isFirstActionPerRound }).actions.length) {
        isFirstActionPerRound = false;
      }
    }
  }

  private createLookUps(): this {
    this.heroDic = byId([...this.attHeroList, ...this.defHeroList]);
    this.attPetDic = byId(this.attPetList);
    this.defPetDic = byId(this.defPetList);
    return this;
  }
}
