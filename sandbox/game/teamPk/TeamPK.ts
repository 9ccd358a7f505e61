/*
 * Holds the player's team state and builds the teams around it. Other teams are not stored: they
 * are made anew from the rivals at each call, so they are compared by id, and only `shifts`
 * carries their score changes over. The own team is one lasting object that enters the ladder
 * while it fights. The guards build on each other, from the period to having a team to leading it,
 * and the record functions turn teams into what the client reads.
 */
import { rowsOf } from '#content/tables';
import { EmbattleId } from '#core/const/EmbattleId';
import { TEXT_NOT_OPEN_YET } from '#core/text/words';
import { Int64 } from '#core/wire/Int64';
import type { AmountCell } from '#items/prop/amounts';
import * as wire from '#pvp/teamPk/messages';
import { periodAt, TeamPKRules } from '#pvp/teamPk/rules';
import { TEXT_NO_TEAM } from '#pvp/teamPk/texts';
import { sideOfRival, sideOfTeam } from '../battle/sides';
import { lookOf, militaryRankOf, playerAsRival } from '../chart/ranking';
import type { Game } from '../Game';
import { isPlayer } from '../player';
import { rivalsOfAllServers } from '../pvp/farRivals';
import { placesOf, type Series } from '../pvp/series';
import type { Values } from '../records';
import { need, Refused } from '../refusal';
import type { Rival } from '../rivals';
import { StageAwards } from '../stage/stages';

export const RULES = Object.assign(new TeamPKRules(), rowsOf<TeamPKRules>('teamPKRules')[1]);
/**
 * Without shifts the other teams stand at 1600 down to 1015 in steps of 15. Fourteen of them are
 * above 1400, so a new team starts at rank 15.
 */
export const FIRST_SCORE = 1400;
/**
 * Made teams have ids from 100 on, so this one can't clash with them.
 */
export const OWN_TEAM_ID = '1';
const BANNERS = '虎贲 白马 陷阵 丹阳 青州 解烦 无当 飞熊 先登 锦帆'.split(' ');
const BANDS = '义从 铁卫 锐士 同盟 三杰'.split(' ');
const LADDER_SIZE = 40;
const OPEN_TEAMS = 8;

/**
 * Both the player's team and the made ones have this shape. Changes to a made team are lost with
 * the object.
 */
export interface PlayersTeam {
  readonly teamId: string;
  teamName: string;
  needLv: number;
  needFight: number;
  needVerify: number;
  status: number;
  score: number;
  leaderId: string;
  /** In battle order. */
  members: Rival[];
}

/**
 * The two sides are kept as they were at the fight, with old and new score and rank. The series is
 * kept for the playback.
 */
export interface Log {
  readonly logId: number;
  readonly time: number;
  readonly attacker: Values<wire.TeamPKTeamBattleInfoMsgVo>;
  readonly defender: Values<wire.TeamPKTeamBattleInfoMsgVo>;
  readonly series: Series;
}

/** What the team has done in the battles. */
export class Battles {
  energy = RULES.maxEnergy;
  /** 0 while the energy is full. */
  nextEnergyAddTime = 0;
  /**
   * Counts the player's own challenges, won or lost. The stage awards are measured by it.
   */
  attackTimes = 0;
  /** The newest first. */
  logs: Log[] = [];
  /**
   * The newest log's id when the client last reported the log as read.
   */
  readLogId = 0;
  readonly awards = new StageAwards(rowsOf<{ pass_num: number; award: AmountCell[] }>('teamPKStageReward'));
}

export class TeamPK {
  team: PlayersTeam | null = null;
  invitations: PlayersTeam[] = [];
  applicants: Rival[] = [];
  /** True once the player has been in the hall. From then on teams invite him. */
  isKnown = false;
  battles = new Battles();
  /** How much challenges have changed the scores of the other teams. */
  readonly shifts = new Map<string, number>();
}

/**
 * Needs at least one member, since the first becomes the leader. `more` comes last and so
 * overrides the open defaults. The quotient in the band's index keeps names apart: 0 and 10 share
 * a banner but get bands 0 and 1, and the first 50 numbers all differ.
 */
function makeTeam(number: number, members: Rival[], more: Partial<PlayersTeam>): PlayersTeam {
  const teamName =
    BANNERS[number % BANNERS.length] + BANDS[(number + Math.floor(number / BANNERS.length)) % BANDS.length];
  const open = { needLv: 0, needFight: 0, needVerify: 0, status: wire.TeamStatus.FORMING, score: 0 };
  return { teamId: `${100 + number}`, teamName, leaderId: members[0].id, members, ...open, ...more };
}

/**
 * The teams of the player's server that still have a place. Of every six rivals, only the first one or two are in such
 * a team.
 */
export function openTeams({ world: { rivals } }: Game): PlayersTeam[] {
  // The conditions fall along the list: the first team asks for `levels[3]` and `fights[2]`, and
  // from the fifth on both are 0. Every second team wants to approve its members.
  return Array.from({ length: OPEN_TEAMS }, (_, at) =>
    makeTeam(LADDER_SIZE + at, rivals.slice(6 * at, 6 * at + (at % 3 === 1 ? 1 : 2)), {
      needLv: RULES.levels[3 - at] ?? 0,
      needFight: RULES.fights[2 - at] ?? 0,
      needVerify: at % 2,
    }),
  );
}

/** The rivals on the player's server who are in no team, the strongest first. */
export function freeRivals(game: Game): Rival[] {
  // Compares objects, not ids, so team members must be the very rivals of the world's list. The
  // filter makes a new array, which callers may sort.
  const taken = [...openTeams(game), game.state(TeamPK).team].flatMap((team) => team?.members ?? []);
  return game.world.rivals.filter((rival) => !taken.includes(rival));
}

/** The teams in the battles, the best first. */
export function teamLadder(game: Game): PlayersTeam[] {
  const { team, shifts } = game.state(TeamPK);
  // Rivals of the own server are left out, as they fill the open teams and can be asked into the
  // player's team.
  const far = rivalsOfAllServers(game).filter((rival) => !game.world.rivals.includes(rival));
  // The server is in the id's bits above the lower 32.
  const serverOf = ({ id }: Rival) => BigInt(id) >> 32n;
  const others = Array.from({ length: LADDER_SIZE }, (_, at) => {
    // Each team begins 13 rivals further down the list. So the teams are from all servers, and no rival is in two of
    // them.
    const rest = far.slice(13 * at);
    const members = rest.filter((rival) => serverOf(rival) === serverOf(rest[0])).slice(0, wire.TEAM_SIZE);
    const other = makeTeam(at, members, { status: wire.TeamStatus.FIGHTING });
    // The base score is fixed by the place, so a challenge lasts only through `shifts`. The first
    // team has 1600, and with a shift of -12 it has 1588.
    other.score = 1000 + 15 * (LADDER_SIZE - at) + (shifts.get(other.teamId) ?? 0);
    return other;
  });
  // The own team is listed last and the sort is stable, so at equal scores it ranks behind the
  // others.
  return [...others, ...(team?.status === wire.TeamStatus.FIGHTING ? [team] : [])].sort((a, b) => b.score - a.score);
}

export const sideOfMember = (game: Game, member: Rival) =>
  isPlayer(game, member.id) ? sideOfTeam(game, EmbattleId.TEAM_PK) : sideOfRival(game, member);

export function memberRecord(game: Game, member: Rival, team?: PlayersTeam): Values<wire.TeamPKMemberMsgVo> {
  const isOwn = isPlayer(game, member.id);
  // The member stored in the team is a copy from the time of joining. For the player, the current
  // values are read instead.
  const { id, name, vipLevel, level, headPic, fight } = isOwn ? playerAsRival(game) : member;
  return {
    playerId: id,
    playerName: name,
    vip: vipLevel,
    level,
    avatar: headPic,
    headFrame: lookOf(game, member, 'headFrame'),
    fight,
    militaryLv: militaryRankOf(game, member),
    isLeader: Number(team?.leaderId === id),
    battleSort: (team?.members.indexOf(member) ?? -1) + 1,
    heroList: placesOf(sideOfMember(game, member)).filter(({ heroId }) => heroId),
  };
}

/**
 * By id, because the ladder's teams are new objects each time. Gives 0 for a team that isn't in
 * the ladder, as while it is forming.
 */
export const rankOf = (team: PlayersTeam, ladder: readonly PlayersTeam[]): number =>
  ladder.findIndex(({ teamId }) => teamId === team.teamId) + 1;

/**
 * Without a ladder the rank is 0. The leader is left out here, since each member's record says
 * whether he leads.
 */
export function teamRecord(
  game: Game,
  team: PlayersTeam,
  ladder: readonly PlayersTeam[] = [],
): Values<wire.TeamPKTeamInfoMsgVo> {
  const { leaderId: _, members, ...values } = team;
  return {
    ...values,
    rank: rankOf(team, ladder),
    memeberList: members.map((member) => memberRecord(game, member, team)),
  };
}

export function tellTeam(game: Game): void {
  const { team } = game.state(TeamPK);
  game.player.teamPKTeamId = new Int64(Number(team?.teamId ?? 0));
  game.send(wire.M_TEAM_PK_MY_TEAM_INFO, { list: team ? [teamRecord(game, team, teamLadder(game))] : [] });
}

export const periodOf = (game: Game) => periodAt(RULES, game.now());

/**
 * The period may be one that is still to come; then nothing with teams is allowed yet.
 */
export function needPeriod(game: Game): void {
  need(periodOf(game).startTime <= game.now(), TEXT_NOT_OPEN_YET);
}

export function ownTeam(game: Game): PlayersTeam {
  needPeriod(game);
  return need(game.state(TeamPK).team, TEXT_NO_TEAM);
}

export function ledTeam(game: Game): PlayersTeam {
  const team = ownTeam(game);
  need(isPlayer(game, team.leaderId), Refused.NO_RIGHT);
  return team;
}
