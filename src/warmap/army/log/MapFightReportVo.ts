/*
 * Turns a battle log message into a record that the rest of the program can read without knowing
 * the wire types. The constructor does the work once: it unwraps small numbers through `.value`,
 * makes strings of the ids, converts the awards and groups the heroes by player. That grouping in
 * `byPlayer` serves both sides of the battle and, through the camp records, each camp as well. The
 * getters work nothing out in advance; they read the stored fields when asked.
 */
import { StringUtil } from '#core/text/StringUtil';
import { MapBaseVo, NOBODY } from '../../tile/MapBaseVo';
import { type MapAwardVo, toMapAward } from '../../tile/MapCheckVo';
import { MapConst } from '../../tile/MapConst';
import type { MapCampDetailLogMsgVo, MapKDAMsgVo, MapReportMsgVo } from './messages';

/** What one hero has done in a battle. */
export interface MapKDAVo extends Pick<MapKDAMsgVo, 'tid' | 'kills' | 'deaths' | 'prestige' | 'returnNum'> {
  readonly type: number;
  readonly playerId: string;
  readonly playerName: string;
  readonly playerHeadId: number;
}

/** The same for all heroes of one player. */
export class MapFightReportPlayerVo {
  kills = 0;
  deaths = 0;
  prestige = 0;
  returnNum = 0;
  /**
   * Filled by `addData` and then sorted in place by `byPlayer`; `readonly` fixes the array itself,
   * not its contents.
   */
  readonly heroList: MapKDAVo[] = [];

  constructor(
    readonly playerId = '',
    readonly playerName = '',
    readonly playerHeadId = 0,
  ) {}

  /**
   * Totals and list grow in one step, so each total stays the sum over `heroList`. A hero pushed
   * into the list directly would be missing from the totals. Heroes with 30 and 12 kills give 42.
   */
  addData(hero: MapKDAVo): void {
    this.kills += hero.kills;
    this.deaths += hero.deaths;
    this.prestige += hero.prestige;
    this.returnNum += hero.returnNum;
    this.heroList.push(hero);
  }
}

/** Players stand in the order in which they first appear. */
function byPlayer(heroes: readonly MapKDAMsgVo[]): MapFightReportPlayerVo[] {
  const players = new Map<string, MapFightReportPlayerVo>();
  for (const message of heroes) {
    // The id must be a string before it becomes the key of the Map: equal strings meet there,
    // while two separate objects holding the same id would make two players.
    const hero = { ...message, type: message.type.value, playerId: message.playerId.toString() };
    const { playerId, playerName, playerHeadId } = hero;
    // Name and head are taken from the player's first hero; later heroes only add to the entry.
    const player = players.get(playerId) ?? new MapFightReportPlayerVo(playerId, playerName, playerHeadId);
    // Setting a key again does not move it within a Map, so the order of first appearance holds.
    players.set(playerId, player);
    player.addData(hero);
  }
  // By type first, then by tid within a type: (2, 5), (1, 9), (1, 3) become (1, 3), (1, 9), (2,
  // 5).
  for (const { heroList } of players.values()) heroList.sort((a, b) => a.type - b.type || a.tid - b.tid);
  return [...players.values()];
}

/** One camp's share in a battle. */
export class MapCampDetailLogVo {
  readonly campId: number;
  readonly totalHp: number;
  readonly leftHp: number;
  /**
   * Holds one entry per player, not per hero; the heroes are in each entry's `heroList`.
   */
  readonly heroVoArray: readonly MapFightReportPlayerVo[];

  constructor({ campId, totalHp, leftHp, heroList }: MapCampDetailLogMsgVo) {
    this.campId = campId.value;
    this.totalHp = totalHp;
    this.leftHp = leftHp;
    this.heroVoArray = byPlayer(heroList);
  }
}

/** A battle log. */
export class MapFightReportVo extends MapBaseVo {
  readonly fightId: string;
  /** 0: the attacker has won, 1: he has lost; above, it never came to a fight. */
  readonly result: number;
  readonly time: number;
  readonly type: number;
  readonly level: number;
  readonly targetName: string;
  readonly targetMaxHp: number;
  readonly targetTotalHp: number;
  readonly targetLeftHp: number;
  readonly attackName: string;
  readonly attackerId: string;
  readonly campId: number;
  readonly totalHp: number;
  readonly leftHp: number;
  readonly attackPosX: number;
  readonly attackPosY: number;
  readonly defendCampId: number;
  readonly ackHeadId: number;
  readonly defHeadId: number;
  readonly awards: readonly MapAwardVo[];
  readonly lossAwards: readonly MapAwardVo[];
  readonly attackKDA: readonly MapFightReportPlayerVo[];
  readonly defendKDA: readonly MapFightReportPlayerVo[];
  readonly cityDefense: number;
  readonly maxCityDefense: number;
  readonly dropCityDefense: number;
  readonly waveIndex: number;
  readonly royalBattleDefCampId: number;
  readonly occupiedCampId: number;
  readonly campDetailList: readonly MapCampDetailLogVo[];
  readonly dropAwardList: readonly { readonly tid: number; readonly count: number }[];
  readonly returnHpPercent: number;

  isShowShare = true;
  /** Whose it is, when it was opened by a shared link. */
  belongPlayerId = NOBODY;
  /**
   * Not part of the message: the constructor leaves it at 0.
   */
  belongCampId = 0;

  constructor(log: MapReportMsgVo) {
    super();
    this.fightId = log.fightId.toString();
    this.result = log.result.value;
    this.time = log.time;
    // The position belongs to the base class, so it can be set only after `super()`.
    this.posX = log.posX.value;
    this.posY = log.posY.value;
    this.type = log.type.value;
    this.level = log.level.value;
    this.targetName = log.targetName;
    this.targetMaxHp = log.targetMaxHp;
    this.targetTotalHp = log.targetTotalHp;
    this.targetLeftHp = log.targetLeftHp;
    this.attackName = log.attackName;
    this.attackerId = log.attackerId.toString();
    this.campId = log.campId.value;
    this.totalHp = log.totalHp;
    this.leftHp = log.leftHp;
    this.attackPosX = log.attackPosX.value;
    this.attackPosY = log.attackPosY.value;
    this.defendCampId = log.defendCampId.value;
    this.ackHeadId = log.ackHeadId;
    this.defHeadId = log.defHeadId;
    this.cityDefense = log.cityDefense;
    this.maxCityDefense = log.maxCityDefense;
    this.dropCityDefense = log.dropCityDefense;
    this.waveIndex = log.waveIndex.value;
    this.royalBattleDefCampId = log.royalBattleDefCampId.value;
    this.occupiedCampId = log.occupiedCampId.value;
    // This is the message's own array, not a copy, unlike the awards below.
    this.dropAwardList = log.dropAwardList;
    this.returnHpPercent = log.returnHpPercent;
    // `map` also passes the index, so a second parameter added to `toMapAward` would receive it.
    this.awards = log.awards.map(toMapAward);
    this.lossAwards = log.lossAwards.map(toMapAward);
    // The sides are grouped apart, so totals never mix attack and defence.
    this.attackKDA = byPlayer(log.attackKDA);
    this.defendKDA = byPlayer(log.defendKDA);
    this.campDetailList = log.campDetailList.map((camp) => new MapCampDetailLogVo(camp));
  }

  get attackPosStr(): string {
    return StringUtil.getPosStr(this.attackPosX, this.attackPosY);
  }

  get isFieldBossType(): boolean {
    return MapConst.isFieldBoss(this.type);
  }

  /** False for what an army has only gathered, and where it found nobody. */
  get wasFought(): boolean {
    return this.attackKDA.length > 0 || this.defendKDA.length > 0;
  }
}
