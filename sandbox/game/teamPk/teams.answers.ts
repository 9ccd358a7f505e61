import { EmbattleId } from '#core/const/EmbattleId';
import type { BaseCmd, CommandClass } from '#core/wire/BaseCmd';
import { Int64 } from '#core/wire/Int64';
import * as wire from '#pvp/teamPk/messages';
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

const TEXT_FULL = 33236;
const TEXT_HAS_TEAM = 33241;
const TEXT_BAD_NAME = 59079;
const TEXT_NOT_FULL = 7626009;
const TEXT_FIXED = 7626021;
const TEXT_NAME_TAKEN = 7626022;
const TEXT_IN_A_TEAM = 7626023;
/** Seconds that a rival takes to answer. */
const THINKING = 2;
const SUGGESTED = 6;
const IDS = [new Int64()];

export default function teams(game: Game): void {
  const state = () => game.state(TeamPK);
  const later = (act: () => void) => game.at(game.now() + THINKING, act);
  const hasRoom = (team: PlayersTeam) => team.members.length < wire.TEAM_SIZE;
  const meets = ({ level, fight }: Rival, team: PlayersTeam) => level >= team.needLv && fight >= team.needFight;
  const memberOf = (team: PlayersTeam, id: Int64) =>
    need(
      team.members.find((member) => member.id === id.toString()),
      Refused.GONE,
    );

  /** For the commands whose success and refusal both come as a result code. */
  function onResult<Command extends BaseCmd>(
    Class: CommandClass<Command>,
    act: (command: Command) => void,
    models?: Values<Command>,
  ): void {
    const answer = (command: Command) => {
      let errCode = 0;
      try {
        act(command);
      } catch (error) {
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

  function needNoTeam(): void {
    needPeriod(game);
    need(!state().team, TEXT_HAS_TEAM);
  }

  function settingsOf({ teamName, needLv, needFight, needVerify }: wire.C_TEAM_PK_TEAM_CREATE) {
    need(teamName, TEXT_BAD_NAME);
    const others = [...openTeams(game), ...teamLadder(game)].filter(({ teamId }) => teamId !== state().team?.teamId);
    need(!others.some((other) => other.teamName === teamName), TEXT_NAME_TAKEN);
    return { teamName, needLv: needLv.value, needFight, needVerify: needVerify.value };
  }

  function dropInvitations(teams = state().invitations): void {
    state().invitations = state().invitations.filter((team) => !teams.includes(team));
    game.send(wire.M_TEAM_PK_TEAM_INVITE_DELETE, { teamIds: teams.map(({ teamId }) => teamId) });
  }

  function dropApplicants(rivals = state().applicants): void {
    state().applicants = state().applicants.filter((rival) => !rivals.includes(rival));
    game.send(wire.M_TEAM_PK_TEAM_APPLY_DELETE, { playerIds: rivals.map(({ id }) => id) });
  }

  /** Without a line-up he would lose every fight, and nothing on the way into a team asks him for one. */
  function lendLineUp(): void {
    const { teams } = game.state(Heroes);
    const first = teams.get(EmbattleId.NORMAL_ONE);
    if (!first || teams.has(EmbattleId.TEAM_PK)) return;
    teams.set(EmbattleId.TEAM_PK, structuredClone(first));
    tellTeams(game);
  }

  function join(team: PlayersTeam): void {
    lendLineUp();
    state().team = { ...team, members: [...team.members, playerAsRival(game)] };
    dropInvitations();
    tellTeam(game);
  }

  function admit(team: PlayersTeam, rival: Rival): void {
    team.members.push(rival);
    dropApplicants([rival]);
    game.send(wire.M_TEAM_PK_TEAM_MEMBER_UPDATE, { list: [memberRecord(game, rival, team)] });
    tellTeam(game);
  }

  function found(settings: ReturnType<typeof settingsOf>): PlayersTeam {
    lendLineUp();
    const leader = playerAsRival(game);
    const status = wire.TeamStatus.FORMING;
    const team = { ...settings, teamId: OWN_TEAM_ID, status, score: 0, leaderId: leader.id, members: [leader] };
    state().team = team;
    dropInvitations();
    return team;
  }

  /** Those nearest to the player's level come first. */
  function peers(): Rival[] {
    const distance = ({ level }: Rival) => Math.abs(level - game.player.mainCityLv.value);
    return freeRivals(game).sort((a, b) => distance(a) - distance(b));
  }

  function letRivalsApply(team: PlayersTeam): void {
    if (state().team !== team || !hasRoom(team)) return;
    const willing = peers().filter((rival) => meets(rival, team));
    if (!team.needVerify) {
      if (willing.length) admit(team, willing[0]);
      return;
    }
    state().applicants = willing.slice(0, 3);
    const applyLisit = state().applicants.map((rival) => ({ ...memberRecord(game, rival), applyTime: game.now() }));
    game.send(wire.M_TEAM_PK_TEAM_APPLY_UPDATE, { applyLisit });
  }

  const invitationRecords = () =>
    state().invitations.map((team) => ({ ...teamRecord(game, team), intviteTime: game.now() }));

  game.onEnter(() => {
    game.send(wire.M_TEAM_PK_TEAM_INVITE_LIST, { inviteList: invitationRecords() });
    game.send(wire.M_TEAM_PK_TEAM_APPLY_LIST, { list: state().applicants.map((rival) => memberRecord(game, rival)) });
  });

  game.on(wire.C_TEAM_PK_TEAM_SEARCH_TEAM, () => {
    const own = state();
    const others = openTeams(game).filter(({ teamId }) => teamId !== own.team?.teamId);
    game.send(wire.M_TEAM_PK_TEAM_SEARCH_TEAM, { list: others.map((team) => teamRecord(game, team)) });
    if (own.isKnown || own.team) return;
    own.isKnown = true;
    own.invitations = others.filter((team) => meets(playerAsRival(game), team)).slice(0, 2);
    game.send(wire.M_TEAM_PK_TEAM_INVITE_UPDATE, { inviteList: invitationRecords() });
  });
  game.on(wire.C_TEAM_PK_TEAM_SEARCH_PLAYER, ({ name }) => {
    const from = name ? 0 : game.chance.between(0, SUGGESTED);
    const found = peers().filter((rival) => rival.name.includes(name));
    const list = found.slice(from, from + SUGGESTED).map((rival) => memberRecord(game, rival));
    game.send(wire.M_TEAM_PK_TEAM_SEARCH_PLAYER, { list });
  });

  onResult(
    wire.C_TEAM_PK_TEAM_APPLY,
    ({ teamIds }) => {
      needNoTeam();
      const asked = openTeams(game).filter(({ teamId }) => teamIds.map(String).includes(teamId));
      const team = need(
        asked.find((each) => meets(playerAsRival(game), each)),
        Refused.NOT_MET,
      );
      if (team.needVerify) later(() => state().team || join(team));
      else join(team);
    },
    { teamIds: IDS },
  );
  onResult(wire.C_TEAM_PK_TEAM_INVITE_OP, ({ op, teamId }) => {
    const meant = state().invitations.filter((team) => [wire.NO_ID, team.teamId].includes(teamId.toString()));
    if (op.value === wire.Reply.REFUSE) return dropInvitations(meant);
    needNoTeam();
    join(need(meant[0], Refused.GONE));
  });
  onResult(wire.C_TEAM_PK_TEAM_APPLY_OP, ({ op, playerId }) => {
    const team = ledTeam(game);
    const meant = state().applicants.filter(({ id }) => [wire.NO_ID, id].includes(playerId.toString()));
    if (op.value === wire.Reply.REFUSE) return dropApplicants(meant);
    need(hasRoom(team), TEXT_FULL);
    admit(team, need(meant[0], Refused.GONE));
  });
  onResult(wire.C_TEAM_PK_TEAM_INVITE, ({ playerId }) => {
    const team = ledTeam(game);
    need(hasRoom(team), TEXT_FULL);
    const rival = need(
      freeRivals(game).find(({ id }) => id === playerId.toString()),
      TEXT_IN_A_TEAM,
    );
    later(() => state().team === team && hasRoom(team) && !team.members.includes(rival) && admit(team, rival));
  });

  onResult(wire.C_TEAM_PK_TEAM_CREATE, (command) => {
    needNoTeam();
    const team = found(settingsOf(command));
    game.send(wire.M_TEAM_PK_TEAM_CREATE, { team: teamRecord(game, team) });
    later(() => letRivalsApply(team));
  });
  onResult(wire.C_TEAM_PK_TEAM_UPDATE_CONDITION, (command) => {
    Object.assign(ledTeam(game), settingsOf(command));
    tellTeam(game);
  });
  onResult(wire.C_TEAM_PK_TEAM_QUIT, () => {
    forming(ownTeam(game));
    state().team = null;
    dropApplicants();
    tellTeam(game);
  });
  onResult(wire.C_TEAM_PK_TEAM_KICK, ({ playerId }) => {
    const team = forming(ledTeam(game));
    const member = memberOf(team, playerId);
    need(!isPlayer(game, member.id));
    team.members = team.members.filter((other) => other !== member);
    game.send(wire.M_TEAM_PK_MEMBER_QUIT, { playerId: member.id });
    tellTeam(game);
  });
  onResult(wire.C_TEAM_PK_TEAM_LEADER_CHANGE, ({ playerId }) => {
    const team = ledTeam(game);
    team.leaderId = memberOf(team, playerId).id;
    dropApplicants();
    tellTeam(game);
  });
  onResult(
    wire.C_TEAM_PK_TEAM_BATTLE_SORT,
    ({ playerIds }) => {
      const team = ledTeam(game);
      const order = new Set(playerIds.filter((id) => id.toString() !== wire.NO_ID).map((id) => memberOf(team, id)));
      need(order.size === team.members.length);
      team.members = [...order];
      tellTeam(game);
    },
    { playerIds: IDS },
  );
  onResult(wire.C_TEAM_PK_JOIN, () => {
    const team = forming(ledTeam(game));
    need(!hasRoom(team), TEXT_NOT_FULL);
    dropApplicants();
    enterBattles(game, team);
  });

  game.onGm(
    { module: '竞技', desc: '组队争锋：0无队伍，1招募中，2已报名', cmd: 'set team 状态', example: 'set team 2' },
    (status = 0) => {
      Object.assign(state(), { team: null, battles: new Battles() });
      dropApplicants();
      if (!status) return tellAll(game);
      const team = found({ teamName: '桃园结义', needLv: 0, needFight: 0, needVerify: 1 });
      team.members.push(...peers().slice(0, status === wire.TeamStatus.FIGHTING ? 2 : 1));
      if (status === wire.TeamStatus.FIGHTING) return enterBattles(game, team);
      tellAll(game);
      letRivalsApply(team);
    },
  );
}
