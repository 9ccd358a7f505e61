/*
 * Covers a team's life up to the battles: searching, applying, inviting, founding, changing and
 * signing up. Most commands run through `onResult`, which turns a refusal into a result code, so
 * the handlers simply stop at the first unmet condition. Rivals answer by timers, and since the
 * state can change before these fire, they check it again. The team object's identity tells them
 * whether it is still the same team, so settings are changed in place. A full team is handed to
 * `enterBattles`.
 */
import { EmbattleId } from '#core/const/EmbattleId';
import type { BaseCmd, CommandClass } from '#core/wire/BaseCmd';
import { Int64 } from '#core/wire/Int64';
import * as wire from '#pvp/teamPk/messages';
import { TEXT_BAD_NAME, TEXT_FULL, TEXT_HAS_TEAM } from '#pvp/teamPk/texts';
import { playerAsRival } from '../chart/ranking';
import type { Game } from '../Game';
import { Heroes } from '../hero/Heroes';
import { tellTeams } from '../hero/owning';
import { isPlayer } from '../player';
import type { Values } from '../records';
import { need, Refusal, Refused } from '../refusal';
import type { Rival } from '../rivals';
import { enterBattles, tellAll } from './battles';
import {
  Battles,
  freeRivals,
  ledTeam,
  memberRecord,
  needPeriod,
  OWN_TEAM_ID,
  openTeams,
  ownTeam,
  type PlayersTeam,
  TeamPK,
  teamLadder,
  teamRecord,
  tellTeam,
} from './TeamPK';

const TEXT_NOT_FULL = 7626009;
const TEXT_FIXED = 7626021;
const TEXT_NAME_TAKEN = 7626022;
const TEXT_IN_A_TEAM = 7626023;
/** Seconds that a rival takes to answer. */
const THINKING = 2;
const SUGGESTED = 6;
const IDS = [new Int64()];

const state = (game: Game) => game.state(TeamPK);
/**
 * Whatever `act` relies on must be checked inside it, as the player can quit or fill his team
 * before it runs.
 */
const later = (game: Game, act: () => void) => game.at(game.now() + THINKING, act);
const hasRoom = (team: PlayersTeam) => team.members.length < wire.TEAM_SIZE;
const meets = ({ level, fight }: Rival, team: PlayersTeam) => level >= team.needLv && fight >= team.needFight;

/**
 * Commands carry ids as `Int64`, members as strings, so the comparison is made on the text.
 */
const memberOf = (team: PlayersTeam, id: Int64) =>
  need(
    team.members.find((member) => member.id === id.toString()),
    Refused.GONE,
  );

/** For the commands whose success and refusal both come as a result code. */
function onResult<Command extends BaseCmd>(
  game: Game,
  Class: CommandClass<Command>,
  act: (command: Command) => void,
  models?: Values<Command>,
): void {
  // The code goes out after everything `act` has sent, and 0 means success.
  const answer = (command: Command) => {
    let errCode = 0;
    try {
      act(command);
    } catch (error) {
      // Only refusals are an answer to the client. Any other error goes on to the caller, and no
      // result is sent.
      if (!(error instanceof Refusal)) throw error;
      errCode = error.textId;
    }
    game.send(wire.M_TEAM_PK_TEAM_PROTO_RETURN, { protoId: Class.CMD, errCode });
  };
  game.on(Class, answer, models);
}

function forming(team: PlayersTeam): PlayersTeam {
  need(team.status === wire.TeamStatus.FORMING, TEXT_FIXED);
  return team;
}

function needNoTeam(game: Game): void {
  needPeriod(game);
  need(!state(game).team, TEXT_HAS_TEAM);
}

/**
 * Serves founding and later changes. The own team is left out of the name check, so that a leader
 * can change the conditions and keep the name.
 */
function settingsOf(game: Game, { teamName, needLv, needFight, needVerify }: wire.C_TEAM_PK_TEAM_CREATE) {
  need(teamName, TEXT_BAD_NAME);
  const others = [...openTeams(game), ...teamLadder(game)].filter(({ teamId }) => teamId !== state(game).team?.teamId);
  need(!others.some((other) => other.teamName === teamName), TEXT_NAME_TAKEN);
  return { teamName, needLv: needLv.value, needFight, needVerify: needVerify.value };
}

/**
 * Without `teams` it drops all. The default is taken before the state gets its new array, so the
 * message still has the dropped ids.
 */
function dropInvitations(game: Game, teams = state(game).invitations): void {
  state(game).invitations = state(game).invitations.filter((team) => !teams.includes(team));
  game.send(wire.M_TEAM_PK_TEAM_INVITE_DELETE, { teamIds: teams.map(({ teamId }) => teamId) });
}

/**
 * Passing undefined also means all applicants, which `admit` makes use of.
 */
function dropApplicants(game: Game, rivals = state(game).applicants): void {
  state(game).applicants = state(game).applicants.filter((rival) => !rivals.includes(rival));
  game.send(wire.M_TEAM_PK_TEAM_APPLY_DELETE, { playerIds: rivals.map(({ id }) => id) });
}

/**
 * Copies the player's first team. Without a line-up he would lose every fight, and nothing on the way into a team asks
 * him for one.
 */
function lendLineUp(game: Game): void {
  const { teams } = game.state(Heroes);
  const first = teams.get(EmbattleId.NORMAL_ONE);
  // A line-up that the player has already made for these battles is left as it is.
  if (!first || teams.has(EmbattleId.TEAM_PK)) return;
  // A deep copy, so that later changes to one line-up don't reach the other.
  teams.set(EmbattleId.TEAM_PK, structuredClone(first));
  tellTeams(game);
}

/**
 * Makes a new team with its own member list, so the open team or invitation that it came from
 * stays unchanged. The team keeps its id and its leader. All invitations go, since the player can
 * be in one team only.
 */
function join(game: Game, team: PlayersTeam): void {
  lendLineUp(game);
  state(game).team = { ...team, members: [...team.members, playerAsRival(game)] };
  dropInvitations(game);
  tellTeam(game);
}

/**
 * The rival is added before the room is checked. If he took the last place, all applicants are
 * dropped, otherwise only he is. Callers must have made sure that there was room.
 */
function admit(game: Game, team: PlayersTeam, rival: Rival): void {
  team.members.push(rival);
  dropApplicants(game, hasRoom(team) ? [rival] : undefined);
  game.send(wire.M_TEAM_PK_TEAM_MEMBER_UPDATE, { list: [memberRecord(game, rival, team)] });
  tellTeam(game);
}

/**
 * Makes no checks of its own; the callers do that. The score stays 0 until the battles begin.
 */
function found(game: Game, settings: ReturnType<typeof settingsOf>): PlayersTeam {
  lendLineUp(game);
  const leader = playerAsRival(game);
  const status = wire.TeamStatus.FORMING;
  const team = { ...settings, teamId: OWN_TEAM_ID, status, score: 0, leaderId: leader.id, members: [leader] };
  state(game).team = team;
  dropInvitations(game);
  return team;
}

/** The free rivals, those nearest to the player's level first. */
function peers(game: Game): Rival[] {
  const distance = ({ level }: Rival) => Math.abs(level - game.player.mainCityLv.value);
  return freeRivals(game).sort((a, b) => distance(a) - distance(b));
}

/**
 * Tests the team's conditions as they are now, not as they were at the founding. Without approval
 * one rival joins at once; with it, up to three become applicants and replace the earlier ones.
 */
function letRivalsApply(game: Game, team: PlayersTeam): void {
  if (state(game).team !== team || !hasRoom(team)) return;
  const willing = peers(game).filter((rival) => meets(rival, team));
  if (!team.needVerify) {
    if (willing.length) admit(game, team, willing[0]);
    return;
  }
  state(game).applicants = willing.slice(0, 3);
  const applyLisit = state(game).applicants.map((rival) => ({ ...memberRecord(game, rival), applyTime: game.now() }));
  game.send(wire.M_TEAM_PK_TEAM_APPLY_UPDATE, { applyLisit });
}

/**
 * The time is that of sending, as none is kept with the invitations.
 */
const invitationRecords = (game: Game) =>
  state(game).invitations.map((team) => ({ ...teamRecord(game, team), intviteTime: game.now() }));

function answerTeamSearchTeam(game: Game): void {
  const own = state(game);
  const others = openTeams(game).filter(({ teamId }) => teamId !== own.team?.teamId);
  game.send(wire.M_TEAM_PK_TEAM_SEARCH_TEAM, { list: others.map((team) => teamRecord(game, team)) });
  // Only the first search without a team brings invitations, at most two, and only from teams
  // whose conditions the player meets.
  if (own.isKnown || own.team) return;
  own.isKnown = true;
  own.invitations = others.filter((team) => meets(playerAsRival(game), team)).slice(0, 2);
  game.send(wire.M_TEAM_PK_TEAM_INVITE_UPDATE, { inviteList: invitationRecords(game) });
}

function answerTeamSearchPlayer(game: Game, { name }: wire.C_TEAM_PK_TEAM_SEARCH_PLAYER): void {
  // Without a name the suggestions start at a random place near the top, so that they vary. A
  // search by name starts at its best match in level.
  const from = name ? 0 : game.chance.between(0, SUGGESTED);
  const found = peers(game).filter((rival) => rival.name.includes(name));
  const list = found.slice(from, from + SUGGESTED).map((rival) => memberRecord(game, rival));
  game.send(wire.M_TEAM_PK_TEAM_SEARCH_PLAYER, { list });
}

function answerTeamApply(game: Game, { teamIds }: wire.C_TEAM_PK_TEAM_APPLY): void {
  needNoTeam(game);
  // The client may name several teams. The first in the order of `openTeams` whose conditions the
  // player meets is taken, whatever order he sent.
  const asked = openTeams(game).filter(({ teamId }) => teamIds.map(String).includes(teamId));
  const team = need(
    asked.find((each) => meets(playerAsRival(game), each)),
    Refused.NOT_MET,
  );
  // A team that approves its members answers later. If the player has got a team by then, the
  // answer is dropped.
  if (team.needVerify) later(game, () => state(game).team || join(game, team));
  else join(game, team);
}

function answerTeamInviteOp(game: Game, { op, teamId }: wire.C_TEAM_PK_TEAM_INVITE_OP) {
  // `NO_ID` stands for all invitations. Accepting with it takes the first.
  const meant = state(game).invitations.filter((team) => [wire.NO_ID, team.teamId].includes(teamId.toString()));
  // Comes before the checks, so refusing also works outside a period or with a team.
  if (op.value === wire.Reply.REFUSE) return dropInvitations(game, meant);
  needNoTeam(game);
  join(game, need(meant[0], Refused.GONE));
}

function answerTeamApplyOp(game: Game, { op, playerId }: wire.C_TEAM_PK_TEAM_APPLY_OP) {
  const team = ledTeam(game);
  // Here too `NO_ID` means everyone: a refusal then clears the list, while an acceptance admits
  // only the first.
  const meant = state(game).applicants.filter(({ id }) => [wire.NO_ID, id].includes(playerId.toString()));
  if (op.value === wire.Reply.REFUSE) return dropApplicants(game, meant);
  need(hasRoom(team), TEXT_FULL);
  admit(game, team, need(meant[0], Refused.GONE));
}

function answerTeamInvite(game: Game, { playerId }: wire.C_TEAM_PK_TEAM_INVITE): void {
  const team = ledTeam(game);
  need(hasRoom(team), TEXT_FULL);
  // Rivals in an open team or already in the player's team aren't free and are refused.
  const rival = need(
    freeRivals(game).find(({ id }) => id === playerId.toString()),
    TEXT_IN_A_TEAM,
  );
  later(
    game,
    () => state(game).team === team && hasRoom(team) && !team.members.includes(rival) && admit(game, team, rival),
  );
}

function answerTeamCreate(game: Game, command: wire.C_TEAM_PK_TEAM_CREATE): void {
  needNoTeam(game);
  // `settingsOf` runs before `found`, so a bad or taken name leaves the state untouched.
  const team = found(game, settingsOf(game, command));
  game.send(wire.M_TEAM_PK_TEAM_CREATE, { team: teamRecord(game, team) });
  later(game, () => letRivalsApply(game, team));
}

function answerTeamQuit(game: Game): void {
  // A team that has signed up can't be left; it stays until the period ends.
  forming(ownTeam(game));
  state(game).team = null;
  dropApplicants(game);
  tellTeam(game);
}

function answerTeamKick(game: Game, { playerId }: wire.C_TEAM_PK_TEAM_KICK): void {
  const team = forming(ledTeam(game));
  const member = memberOf(team, playerId);
  // The player leads here, so this keeps a leader from kicking himself out; quitting is the way
  // for that.
  need(!isPlayer(game, member.id));
  team.members = team.members.filter((other) => other !== member);
  game.send(wire.M_TEAM_PK_MEMBER_QUIT, { playerId: member.id });
  tellTeam(game);
}

function answerTeamLeaderChange(game: Game, { playerId }: wire.C_TEAM_PK_TEAM_LEADER_CHANGE): void {
  const team = ledTeam(game);
  team.leaderId = memberOf(team, playerId).id;
  // The player no longer leads and could not answer the applicants any more, so they are dropped.
  dropApplicants(game);
  tellTeam(game);
}

function answerTeamBattleSort(game: Game, { playerIds }: wire.C_TEAM_PK_TEAM_BATTLE_SORT): void {
  const team = ledTeam(game);
  // Empty places are skipped, and the set folds repeated ids into one. In a team of three, the ids
  // A, A, B give a size of 2 and are refused, so the new order has to name each member exactly
  // once.
  const order = new Set(playerIds.filter((id) => id.toString() !== wire.NO_ID).map((id) => memberOf(team, id)));
  need(order.size === team.members.length);
  team.members = [...order];
  tellTeam(game);
}

function answerJoin(game: Game): void {
  const team = forming(ledTeam(game));
  // Only a full team may sign up, and its members can't be kicked afterwards.
  need(!hasRoom(team), TEXT_NOT_FULL);
  dropApplicants(game);
  enterBattles(game, team);
}

function setTeam(game: Game, status: number) {
  // The old team object is discarded first, so timers still waiting for it find another team and
  // do nothing.
  Object.assign(state(game), { team: null, battles: new Battles() });
  dropApplicants(game);
  if (!status) return tellAll(game);
  const team = found(game, { teamName: '桃园结义', needLv: 0, needFight: 0, needVerify: 1 });
  // Adds two rivals for a team that fights at once, otherwise one.
  team.members.push(...peers(game).slice(0, status === wire.TeamStatus.FIGHTING ? 2 : 1));
  if (status === wire.TeamStatus.FIGHTING) return enterBattles(game, team);
  tellAll(game);
  // The rivals apply at once here, without the usual delay. As the team asks for approval, they
  // become applicants.
  letRivalsApply(game, team);
}

export default function teams(game: Game): void {
  game.onEnter(() => {
    game.send(wire.M_TEAM_PK_TEAM_INVITE_LIST, { inviteList: invitationRecords(game) });
    game.send(wire.M_TEAM_PK_TEAM_APPLY_LIST, {
      list: state(game).applicants.map((rival) => memberRecord(game, rival)),
    });
  });

  game.on(wire.C_TEAM_PK_TEAM_SEARCH_TEAM, () => answerTeamSearchTeam(game));
  game.on(wire.C_TEAM_PK_TEAM_SEARCH_PLAYER, (command) => answerTeamSearchPlayer(game, command));

  onResult(game, wire.C_TEAM_PK_TEAM_APPLY, (command) => answerTeamApply(game, command), { teamIds: IDS });
  onResult(game, wire.C_TEAM_PK_TEAM_INVITE_OP, (command) => answerTeamInviteOp(game, command));
  onResult(game, wire.C_TEAM_PK_TEAM_APPLY_OP, (command) => answerTeamApplyOp(game, command));
  onResult(game, wire.C_TEAM_PK_TEAM_INVITE, (command) => answerTeamInvite(game, command));
  onResult(game, wire.C_TEAM_PK_TEAM_CREATE, (command) => answerTeamCreate(game, command));
  onResult(game, wire.C_TEAM_PK_TEAM_UPDATE_CONDITION, (command) => {
    // Leadership is checked before the settings. Writing into the same object keeps it valid for
    // the answers that are still waiting.
    Object.assign(ledTeam(game), settingsOf(game, command));
    tellTeam(game);
  });
  onResult(game, wire.C_TEAM_PK_TEAM_QUIT, () => answerTeamQuit(game));
  onResult(game, wire.C_TEAM_PK_TEAM_KICK, (command) => answerTeamKick(game, command));
  onResult(game, wire.C_TEAM_PK_TEAM_LEADER_CHANGE, (command) => answerTeamLeaderChange(game, command));
  onResult(game, wire.C_TEAM_PK_TEAM_BATTLE_SORT, (command) => answerTeamBattleSort(game, command), { playerIds: IDS });
  onResult(game, wire.C_TEAM_PK_JOIN, () => answerJoin(game));

  game.onGm(
    { module: '竞技', desc: '组队争锋：0无队伍，1招募中，2已报名', cmd: 'set team 状态', example: 'set team 2' },
    (status = 0) => setTeam(game, status),
  );
}
