/*
 * Converts a battle log from the server's message into the object that the report panels read.
 * Wire ids and enum values become plain strings and numbers, and the heroes of each side are
 * grouped by player, with sums for each of them. The constructor does all of this once. Afterwards
 * the battle data is readonly, and only the fields about sharing can be changed.
 */
import { StringUtil } from '#core/text/StringUtil';
import { fillFrom } from '#core/wire/values';
import { MapBaseVo, NOBODY } from '../tile/MapBaseVo';
import { type MapAwardVo, toMapAward } from '../tile/MapCheckVo';
import { MapConst } from '../tile/MapConst';
import type { MapCampDetailLogMsgVo, MapKDAMsgVo, MapReportMsgVo } from './messages';

/** What one hero has done in a battle. */
export interface MapKDAVo extends Pick<MapKDAMsgVo, 'tid' | 'kills' | 'deaths' | 'prestige' | 'returnNum'> {
  readonly type: number;
  readonly playerId: string;
  readonly playerName: string;
  readonly playerHeadId: number;
}

/** The sums of all heroes of one player. */
export class MapFightReportPlayerVo {
  kills = 0;
  deaths = 0;
  prestige = 0;
  returnNum = 0;
  readonly heroList: MapKDAVo[] = [];

  constructor(
    readonly playerId = '',
    readonly playerName = '',
    readonly playerHeadId = 0,
  ) {}

  /**
   * Sums and list grow together, so heroes must be added through this method and not pushed to
   * `heroList`. It doesn't check that the hero belongs to this player.
   */
  addData(hero: MapKDAVo): void {
    this.kills += hero.kills;
    this.deaths += hero.deaths;
    this.prestige += hero.prestige;
    this.returnNum += hero.returnNum;
    this.heroList.push(hero);
  }
}

/** Groups the heroes by player, in the order of each player's first hero. */
function byPlayer(heroes: readonly MapKDAMsgVo[]): MapFightReportPlayerVo[] {
  const players = new Map<string, MapFightReportPlayerVo>();
  for (const message of heroes) {
    // The copy leaves the message untouched. The id becomes a string because a `Map` compares
    // objects by identity, and equal ids held as objects would not meet.
    const hero = { ...message, type: message.type.value, playerId: message.playerId.toString() };
    const { playerId, playerName, playerHeadId } = hero;
    // Name and head come from the player's first hero; those of later ones are ignored.
    const player = players.get(playerId) ?? new MapFightReportPlayerVo(playerId, playerName, playerHeadId);
    // Setting a known key again doesn't move it, so the heroes of A, B and A give A with two
    // heroes, then B with one.
    players.set(playerId, player);
    player.addData(hero);
  }
  // Sorted once all heroes are in, by type and then by `tid`.
  for (const { heroList } of players.values()) heroList.sort((a, b) => a.type - b.type || a.tid - b.tid);
  return [...players.values()];
}

/** One camp's share in a battle. */
class MapCampDetailLogVo {
  readonly campId: number;
  readonly totalHp: number;
  readonly leftHp: number;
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
  readonly fightId: string = '';
  /** 0: the attacker has won, 1: he has lost. Higher numbers mean that there was no fight. */
  readonly result: number = 0;
  readonly time: number = 0;
  readonly type: number = 0;
  readonly level: number = 0;
  readonly targetName: string = '';
  readonly targetMaxHp: number = 0;
  readonly targetTotalHp: number = 0;
  readonly targetLeftHp: number = 0;
  readonly attackName: string = '';
  readonly attackerId: string = '';
  readonly campId: number = 0;
  readonly totalHp: number = 0;
  readonly leftHp: number = 0;
  readonly attackPosX: number = 0;
  readonly attackPosY: number = 0;
  readonly defendCampId: number = 0;
  readonly ackHeadId: number = 0;
  readonly defHeadId: number = 0;
  /**
   * The lists have no initial value, because the constructor assigns each of them.
   */
  readonly awards: readonly MapAwardVo[];
  readonly lossAwards: readonly MapAwardVo[];
  readonly attackKDA: readonly MapFightReportPlayerVo[];
  readonly defendKDA: readonly MapFightReportPlayerVo[];
  readonly cityDefense: number = 0;
  readonly maxCityDefense: number = 0;
  readonly dropCityDefense: number = 0;
  readonly waveIndex: number = 0;
  readonly royalBattleDefCampId: number = 0;
  readonly occupiedCampId: number = 0;
  readonly campDetailList: readonly MapCampDetailLogVo[];
  readonly dropAwardList: readonly { readonly tid: number; readonly count: number }[];
  readonly returnHpPercent: number = 0;

  /**
   * From here on the fields may be set after construction, as `BattleLogController` does for a log
   * opened through a share.
   */
  isShowShare = true;
  /** The player who shared the report, if it was opened through a link. */
  belongPlayerId = NOBODY;
  belongCampId = 0;

  constructor(log: MapReportMsgVo) {
    super();
    // Comes before the lists, so that the converted ones below have the last word over anything
    // copied under the same names.
    fillFrom(this, log);
    // Kept as it came, unlike the other awards; panels that show it convert it with `toMapAward`.
    this.dropAwardList = log.dropAwardList;
    this.awards = log.awards.map(toMapAward);
    this.lossAwards = log.lossAwards.map(toMapAward);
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

  /** False if the army only gathered resources, or found nobody to fight. */
  get wasFought(): boolean {
    // One hero on either side is enough, since `byPlayer` returns an empty list only for an empty
    // one.
    return this.attackKDA.length > 0 || this.defendKDA.length > 0;
  }
}
