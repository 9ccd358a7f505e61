/*
 * Turns the wire messages of the mode into records for the views: wrapped numbers become plain
 * ones and 64-bit ids become strings. Bigger records are built from smaller ones, so a match holds
 * two players and each player holds a summary made by `summaryOf`. Most records are filled once in
 * their constructor, while those with a `setData` method can be filled again in place. Heroes are
 * the exception to the conversion, since their messages already have plain fields and are used as
 * they are. Teams are converted only when they are read.
 */
import { type ClaimState, claimOrder, claimStateOf } from '#activity/shared/ClaimState';
import { fillFrom } from '#core/wire/values';
import { PLACES } from '#hero/own/HeroBattleInfoVo';
import { PetQueuePosVo } from '#hero/pet/PetQueuePosVo';
import type { PropLike } from '#ui/item/PropRow';
import { nameWithServer } from '../../shared/Combatant';
import type { NamedFace } from '../../shared/PlaybackResultView';
import type * as wire from './messages';
import { MatchState } from './rules';

/**
 * Picks plain fields of the message, so a hero message fits this type without being copied.
 * `Readonly` keeps users of a record from changing the message through it.
 */
type TotalWarHeroVo = Readonly<Pick<wire.TotalWarHeroMsgVo, 'heroId' | 'level' | 'quality' | 'star' | 'pos' | 'fight'>>;

/**
 * Gives one entry for each of `PLACES`, in that order, with `undefined` where no hero stands. The
 * index in the result therefore stands for a place, which a list of just the present heroes
 * couldn't offer. If two heroes had the same place, the first would be taken.
 */
export const byPlace = (heroes: readonly TotalWarHeroVo[]): (TotalWarHeroVo | undefined)[] =>
  PLACES.map((place) => heroes.find(({ pos }) => pos === place));

export class TotalWarBasePlayerVo {
  playerId = '';
  name = '';
  avatar = 0;
  vip = 0;
  level = 0;
  camp = 0;
  headFrame = 0;
  fight = 0;
  militaryLv = 0;

  setData(record: wire.TotalWarBasePlayerMsgVo): this {
    const { name, avatar, fight } = record;
    // These five fields are `Int8` or `Int16` objects on the wire and have to be unwrapped.
    // `avatar` and `fight` are plain already and are copied below. A new field must go into the
    // group that fits its wire type.
    for (const key of ['vip', 'level', 'camp', 'headFrame', 'militaryLv'] as const) this[key] = record[key].value;
    return Object.assign(this, { playerId: record.playerId.toString(), name, avatar, fight });
  }

  /** False for a place in the bracket that no player has reached yet. */
  get isKnown(): boolean {
    // The server's id of 0 arrives here as the string '0', which is truthy, so the id is compared
    // as a number.
    return Number(this.playerId) !== 0;
  }

  /**
   * Renames the fields to those that `NamedFace` expects. The object is made anew at each read and
   * doesn't follow later changes of the player.
   */
  get face(): NamedFace {
    const { avatar: headPic, vip: vipLv, level: lv, headFrame } = this;
    return { headPic, vipLv, lv, headFrame, playerName: nameWithServer(this.playerId, this.name) };
  }
}

export const summaryOf = (record: wire.TotalWarBasePlayerMsgVo) => new TotalWarBasePlayerVo().setData(record);

class TotalWarDeployVo {
  readonly id: number;
  readonly godWeaponId: number;
  readonly heroList: readonly TotalWarHeroVo[];
  readonly petList: readonly PetQueuePosVo[];

  constructor({ id, godWeaponId, heroList, petList }: wire.TotalWarDeployMsgVo) {
    this.id = id;
    this.godWeaponId = godWeaponId.value;
    // `sort` works in place, so the list is copied first. Otherwise the message, which
    // `TotalWarPlayerVo` keeps and reads again, would be reordered.
    this.heroList = [...heroList].sort((a, b) => a.pos - b.pos);
    this.petList = petList.map((pet) => new PetQueuePosVo().parseByQueuePosMsgVo(pet));
  }
}

export class TotalWarPlayerVo {
  readonly playerInfo: TotalWarBasePlayerVo;
  readonly rank: number = 0;
  readonly score: number = 0;
  /** How often other players have liked this one. */
  likeCount = 0;

  /**
   * The message is kept for as long as the player is, because `deployList` reads the teams from it
   * later.
   */
  constructor(private readonly record: wire.TotalWarPlayerMsgVo) {
    this.playerInfo = summaryOf(record.playerinfo);
    fillFrom(this, record);
  }

  /** The player's teams. They are made only when needed, since the details of few players in a zone are ever opened. */
  get deployList(): TotalWarDeployVo[] {
    // Each read converts all teams again and gives new objects. Code that needs the teams more
    // than once should keep the result.
    return this.record.deployList.map((team) => new TotalWarDeployVo(team));
  }
}

export class TotalWarPlayerInfoVo {
  readonly playerInfo: TotalWarBasePlayerVo;
  readonly score: number;
  readonly oldScore: number;
  readonly rank: number;
  readonly oldRank: number;

  constructor({ playerInfo, score, oldScore, rank, oldRank }: wire.TotalWarPlayerInfoMsgVo) {
    this.playerInfo = summaryOf(playerInfo);
    this.score = score;
    this.oldScore = oldScore;
    this.rank = rank.value;
    this.oldRank = oldRank.value;
  }
}

/**
 * Names one match. The battle id goes together with season and zone in requests for its details.
 * `TotalWarGroupVo` implements this, so a match can itself be passed as the key.
 */
export interface BattleKey {
  readonly season: number;
  readonly zoneId: number;
  readonly battleId: number;
}

/** A match of the knockout. */
export class TotalWarGroupVo implements BattleKey {
  readonly attackPlayer: TotalWarPlayerVo;
  readonly defencePlayer: TotalWarPlayerVo;
  readonly battleTime: number = 0;
  readonly battleId: number = 0;
  readonly zoneId: number = 0;
  /** The match's `Tier`. */
  readonly groupType: number = 0;
  /** The match's place within its tier. */
  readonly groupId: number = 0;
  readonly state: number = 0;

  /**
   * The season is passed separately because the group message doesn't contain it, though
   * `BattleKey` needs it.
   */
  constructor(
    record: wire.TotalWarGroupMsgVo,
    readonly season: number,
  ) {
    this.attackPlayer = new TotalWarPlayerVo(record.attackPlayer);
    this.defencePlayer = new TotalWarPlayerVo(record.defencePlayer);
    fillFrom(this, record);
  }

  get winner(): TotalWarPlayerVo | null {
    // An open match has to be ruled out first, since the next line takes every state but
    // `ATTACKER_WON` as a win of the defender.
    if (this.state === MatchState.OPEN) return null;
    return this.state === MatchState.ATTACKER_WON ? this.attackPlayer : this.defencePlayer;
  }

  /** 0 for the attacker, 1 for the defender, −1 for anybody else. */
  sideOf(player: TotalWarPlayerVo | null | undefined): number {
    // Compares ids and not objects, since each message yields new player objects. With attacker
    // '7' and defender '9', a player with id '9' gives 1 and one with id '5' gives -1.
    const ids = [this.attackPlayer, this.defencePlayer].map(({ playerInfo }) => playerInfo.playerId);
    return player ? ids.indexOf(player.playerInfo.playerId) : -1;
  }
}

/** The matches of a tier in the order of the bracket. The winners of two neighbours meet in the next tier. */
export const matchesOfTier = (matches: readonly TotalWarGroupVo[], tier: number): TotalWarGroupVo[] =>
  matches.filter(({ groupType }) => groupType === tier).sort((a, b) => a.groupId - b.groupId);

export interface TotalWarBattleRecordVo {
  readonly attackerHeroList: readonly TotalWarHeroVo[];
  readonly defenderHeroList: readonly TotalWarHeroVo[];
  readonly state: number;
  readonly playbackId: string;
}

export class TotalWarBattleDetailVo {
  readonly seasonId: number = 0;
  readonly zoneId: number = 0;
  readonly battleId: number = 0;
  readonly attacker: readonly TotalWarBasePlayerVo[];
  readonly defender: readonly TotalWarBasePlayerVo[];
  readonly state: number = 0;
  readonly battleList: readonly TotalWarBattleRecordVo[];

  constructor(message: wire.M_TOTAL_WAR_BATTLE_DETAIL) {
    fillFrom(this, message);
    this.attacker = message.attacker.map(summaryOf);
    this.defender = message.defender.map(summaryOf);
    // `state` must come after the spread, so that the plain number replaces the `Int8` object of
    // the same name. The hero lists are still those of the message.
    this.battleList = message.battleList.map((round) => ({ ...round, state: round.state.value }));
  }
}

export class TotalWarLogVo {
  readonly time: number;
  readonly isSuccess: boolean;
  readonly attackPlayer: TotalWarPlayerInfoVo;
  readonly defencePlayer: TotalWarPlayerInfoVo;
  readonly logId: number;

  constructor({ time, state, attackPlayer, defencePlayer, logId }: wire.TotalWarLogMsgVo) {
    this.time = time;
    // Success is seen from the attacker's side: state 0 gives true even if the reader of the log
    // was the defender.
    this.isSuccess = state.value === MatchState.ATTACKER_WON;
    this.attackPlayer = new TotalWarPlayerInfoVo(attackPlayer);
    this.defencePlayer = new TotalWarPlayerInfoVo(defencePlayer);
    this.logId = logId;
  }
}

export interface TotalWarRankVo {
  /** The player's rank; 0 if he has none. */
  readonly rank: number;
  readonly playerInfo: TotalWarBasePlayerVo;
  readonly score: number;
}

export class TotalWarTaskVo {
  id = 0;
  num = 0;
  status = 0;

  /**
   * Overwrites the same object, so views that hold this task see the new progress without fetching
   * it again.
   */
  setData({ id, num, status }: wire.TotalWarTaskMsgVo): this {
    return Object.assign(this, { id: id.value, num, status: status.value });
  }

  get state(): ClaimState {
    // The list gives the server's numbers for locked, claimable and claimed, in this order.
    return claimStateOf(this.status, [1, 2, 3]);
  }

  /**
   * Worked out from the present status at each read, so a list has to be sorted again after
   * `setData`.
   */
  get sort(): number {
    return claimOrder(this.state) + 1;
  }
}

/** The player's own rank, score and awards. */
export class TotalWarVo {
  myRank = 0;
  myFight = 0;
  attackCount = 0;
  myScore = 0;
  /** When the season began; 0 if there is none. */
  beginTime = 0;
  seasonId = 0;
  /** When the player can ask for another opponent. */
  cd = 0;
  playerList: readonly TotalWarPlayerVo[] = [];
  secretPlayer = false;
  /** How often the player has liked others. */
  likeCount = 0;
  /** The player's zone in the knockout; 0 if he isn't in it. */
  zoneId = 0;
  likePlayerIdList: string[] = [];

  setData(message: wire.M_TOTAL_WAR_DATA): this {
    // The `Int8` and `Int16` fields are unwrapped here; the loop below copies those that are plain
    // numbers.
    for (const key of ['myRank', 'attackCount', 'seasonId', 'likeCount', 'zoneId'] as const) {
      this[key] = message[key].value;
    }
    for (const key of ['myFight', 'myScore', 'beginTime'] as const) this[key] = message[key];
    this.likePlayerIdList = message.likePlayerIdList.map(String);
    // `M_TOTAL_WAR_DATA` has the same three opponent fields as `M_TOTAL_WAR_REFRESH`, so it can be
    // passed on as it is.
    this.setOpponent(message);
    return this;
  }

  /**
   * Also fits a refresh on its own: it replaces the opponent and the waiting time, and leaves
   * score, rank and likes alone.
   */
  setOpponent({ cd, secretPlayer, playerList }: wire.M_TOTAL_WAR_REFRESH): void {
    this.cd = cd;
    this.secretPlayer = secretPlayer.value === 1;
    this.playerList = playerList.map((player) => new TotalWarPlayerVo(player));
  }
}

/**
 * Both sides are null until `setSides` has run, so a reader has to allow for that.
 */
export class FightTotalWarResultVo {
  attacker: TotalWarPlayerInfoVo | null = null;
  defender: TotalWarPlayerInfoVo | null = null;
  itemList: readonly PropLike[] = [];

  setSides(attacker: wire.TotalWarPlayerInfoMsgVo, defender: wire.TotalWarPlayerInfoMsgVo): void {
    this.attacker = new TotalWarPlayerInfoVo(attacker);
    this.defender = new TotalWarPlayerInfoVo(defender);
  }
}

/**
 * Either side can be absent, so a view must cope with a result that has no player to show.
 */
export interface FightTotalWarTopPlaybackResultVo {
  readonly attacker?: TotalWarBasePlayerVo;
  readonly defender?: TotalWarBasePlayerVo;
  readonly result: number;
}

export const TotalWarPlayerInfoShowType = { CHALLENGE_STAGE: 1, TOP_MATCH_STAGE: 2, GLORY: 3 } as const;
