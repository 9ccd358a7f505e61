import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { FightCmd } from '#core/wire/FightCmd';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { FightPlayBackMsgVo } from '#fight/data/messages';
import { PetQueuePosMsgVo } from '#hero/pet/messages';

export const TEAM_SIZE = 3;
export const TeamStatus = { FORMING: 1, FIGHTING: 2 } as const;
/** The answer to an application or an invitation. */
export const Reply = { ACCEPT: 1, REFUSE: 2 } as const;
/** The id for "no team" or "no player". In a reply, it stands for all teams or players. */
export const NO_ID = '0';

export class TeamPKHeroMsgVo extends BaseMsg {
  heroId = 0;
  level = new Int16();
  fight = 0;
  /** The hero's place, from 1 to 6. */
  pos = new Int8();
  star = new Int16();
  quality = new Int8();
}

export class TeamPKMemberMsgVo extends BaseMsg {
  playerId = new Int64();
  playerName = '';
  vip = new Int16();
  level = new Int16();
  avatar = 0;
  headFrame = new Int16();
  fight = 0;
  militaryLv = new Int16();
  isLeader = new Int8();
  applyTime = 0;
  heroList = [new TeamPKHeroMsgVo()];
  godWeaponId = new Int16();
  /** The member's place in the order of the fights, from 1. */
  battleSort = new Int8();
  petUnlockNum = new Int8();
  petPosList = [new PetQueuePosMsgVo()];
}

export class TeamPKTeamInfoMsgVo extends BaseMsg {
  teamId = new Int64();
  teamName = '';
  needLv = new Int16();
  needFight = 0;
  /** 1 if the leader decides about each applicant. */
  needVerify = new Int8();
  rank = new Int16();
  score = 0;
  /** 1: the team is forming, 2: it takes part in the battles. */
  status = new Int8();
  /** This name and the next are misspelt as in the server's protocol. */
  intviteTime = 0;
  memeberList = [new TeamPKMemberMsgVo()];
}

export class TeamPKTeamBattleInfoMsgVo extends BaseMsg {
  teamId = new Int64();
  teamName = '';
  score = 0;
  oldScore = 0;
  rank = new Int16();
  oldRank = new Int16();
  memberList = [new TeamPKMemberMsgVo()];
}

export class TeamPKLogMsgVo extends BaseMsg {
  time = 0;
  /** 0: the attacker has won. */
  state = new Int8();
  attackPlayer = new TeamPKTeamBattleInfoMsgVo();
  defencePlayer = new TeamPKTeamBattleInfoMsgVo();
  logId = 0;
}

export class TeamPKStageRewardMsgVo extends BaseMsg {
  id = new Int16();
  /** 0: locked, 1: claimable, 2: claimed. */
  status = new Int8();
}

export class C_TEAM_PK_MY_TEAM_INFO extends SteadyCmd {
  static readonly CMD = 52200;
}

export class C_TEAM_PK_RANK extends SteadyCmd {
  static readonly CMD = 52201;
}

export class C_TEAM_PK_LOG extends SteadyCmd {
  static readonly CMD = 52202;
}

export class C_TEAM_PK_LOG_TIME extends SteadyCmd {
  static readonly CMD = 52203;
}

export class C_TEAM_PK_BATTLE extends FightCmd {
  static readonly CMD = 52204;
  teamId = new Int64();
}

export class C_TEAM_PK_PLAYBACK extends FightCmd {
  static readonly CMD = 52205;
  logId = 0;
}

export class C_TEAM_PK_STAGE_LIST extends SteadyCmd {
  static readonly CMD = 52206;
}

export class C_TEAM_PK_STAGE_REWARD extends SteadyCmd {
  static readonly CMD = 52207;
  id = new Int16();
}

export class C_TEAM_PK_TEAM_CREATE extends BaseCmd {
  static readonly CMD = 52208;
  teamName = '';
  needLv = new Int16();
  needFight = 0;
  needVerify = new Int8();
}

export class C_TEAM_PK_TEAM_UPDATE_CONDITION extends BaseCmd {
  static readonly CMD = 52209;
  teamName = '';
  needLv = new Int16();
  needFight = 0;
  needVerify = new Int8();
}

export class C_TEAM_PK_TEAM_BATTLE_SORT extends BaseCmd {
  static readonly CMD = 52210;
  /** The members in the order of their fights; 0 for an empty place. */
  playerIds: Int64[] = [];
}

export class C_TEAM_PK_TEAM_LEADER_CHANGE extends BaseCmd {
  static readonly CMD = 52211;
  playerId = new Int64();
}

export class C_TEAM_PK_TEAM_KICK extends BaseCmd {
  static readonly CMD = 52212;
  playerId = new Int64();
}

export class C_TEAM_PK_TEAM_QUIT extends BaseCmd {
  static readonly CMD = 52213;
}

export class C_TEAM_PK_JOIN extends BaseCmd {
  static readonly CMD = 52214;
}

export class C_TEAM_PK_TEAM_INVITE extends SteadyCmd {
  static readonly CMD = 52215;
  playerId = new Int64();
}

export class C_TEAM_PK_TEAM_SEARCH_TEAM extends SteadyCmd {
  static readonly CMD = 52216;
}

export class C_TEAM_PK_TEAM_SEARCH_PLAYER extends SteadyCmd {
  static readonly CMD = 52217;
  /** The name to search for. If it is empty, the server suggests players. */
  name = '';
}

export class C_TEAM_PK_TEAM_APPLY extends SteadyCmd {
  static readonly CMD = 52218;
  teamIds: Int64[] = [];
}

export class C_TEAM_PK_TEAM_APPLY_OP extends BaseCmd {
  static readonly CMD = 52219;
  /** 1: accept, 2: refuse. */
  op = new Int8();
  /** The applicant; 0 for all of them. */
  playerId = new Int64();
}

export class C_TEAM_PK_TEAM_INVITE_OP extends BaseCmd {
  static readonly CMD = 52220;
  /** 1: accept, 2: refuse. */
  op = new Int8();
  /** The team that has invited the player; 0 for all of them. */
  teamId = new Int64();
}

export class M_TEAM_PK_MY_TEAM_INFO extends BaseMsg {
  static readonly MSG = 52300;
  /** The player's team; an empty list if he has none. */
  list = [new TeamPKTeamInfoMsgVo()];
}

export class M_TEAM_PK_RANK extends BaseMsg {
  static readonly MSG = 52301;
  list = [new TeamPKTeamInfoMsgVo()];
}

export class M_TEAM_PK_LOG extends BaseMsg {
  static readonly MSG = 52302;
  list = [new TeamPKLogMsgVo()];
  /** The id of the newest entry that the player has seen. */
  readLogId = 0;
}

export class M_TEAM_PK_STAGE_LIST extends BaseMsg {
  static readonly MSG = 52303;
  list = [new TeamPKStageRewardMsgVo()];
}

export class M_TEAM_PK_TEAM_CREATE extends BaseMsg {
  static readonly MSG = 52304;
  team = new TeamPKTeamInfoMsgVo();
}

export class M_TEAM_PK_TEAM_SEARCH_TEAM extends BaseMsg {
  static readonly MSG = 52305;
  list = [new TeamPKTeamInfoMsgVo()];
}

export class M_TEAM_PK_TEAM_INVITE_LIST extends BaseMsg {
  static readonly MSG = 52306;
  inviteList = [new TeamPKTeamInfoMsgVo()];
}

export class M_TEAM_PK_TEAM_INVITE_UPDATE extends BaseMsg {
  static readonly MSG = 52307;
  inviteList = [new TeamPKTeamInfoMsgVo()];
}

export class M_TEAM_PK_TEAM_INVITE_DELETE extends BaseMsg {
  static readonly MSG = 52308;
  teamIds = [new Int64()];
}

export class M_TEAM_PK_TEAM_APPLY_LIST extends BaseMsg {
  static readonly MSG = 52309;
  list = [new TeamPKMemberMsgVo()];
}

export class M_TEAM_PK_TEAM_APPLY_UPDATE extends BaseMsg {
  static readonly MSG = 52310;
  /** The name is misspelt as in the server's protocol. */
  applyLisit = [new TeamPKMemberMsgVo()];
}

/** Applications that are removed. When the team is full, that is all of them. */
export class M_TEAM_PK_TEAM_APPLY_DELETE extends BaseMsg {
  static readonly MSG = 52311;
  playerIds = [new Int64()];
}

export class M_TEAM_PK_TEAM_MEMBER_UPDATE extends BaseMsg {
  static readonly MSG = 52312;
  list = [new TeamPKMemberMsgVo()];
}

export class M_TEAM_PK_MEMBER_QUIT extends BaseMsg {
  static readonly MSG = 52313;
  playerId = new Int64();
}

export class M_TEAM_PK_TEAM_SEARCH_PLAYER extends BaseMsg {
  static readonly MSG = 52314;
  list = [new TeamPKMemberMsgVo()];
}

export class M_TEAM_PK_TEAM_PROTO_RETURN extends BaseMsg {
  static readonly MSG = 52315;
  /** The id of the command that is answered. */
  protoId = 0;
  /** 0, or the id of the text that says why it has failed. */
  errCode = 0;
}

export class M_TEAM_PK_REPORT extends BaseMsg {
  static readonly MSG = 52316;
  result = new Int8();
  attacker = new TeamPKTeamBattleInfoMsgVo();
  defender = new TeamPKTeamBattleInfoMsgVo();
}

export class M_TEAM_PK_BATTLE_DATA extends BaseMsg {
  static readonly MSG = 25327;
  teamList = [new TeamPKTeamInfoMsgVo()];
  rank = new Int16();
  fight = 0;
  /** The challenges that the team has left. */
  energy = new Int8();
  /** When the team gets another challenge; 0 if it has all. */
  nextEnergyAddTime = 0;
  score = 0;
  beginTime = 0;
  /** The team's challenges so far. The awards count them. */
  attackTimes = new Int16();
}

export class M_TEAM_PK_PLAYBACK extends BaseMsg {
  static readonly MSG = 25319;
  /** 1 if the fights follow. */
  status = new Int8();
  fightList = [new FightPlayBackMsgVo()];
  result = new Int8();
  attacker = new TeamPKTeamBattleInfoMsgVo();
  defencer = new TeamPKTeamBattleInfoMsgVo();
}
