/*
 * Plays the team mode through its real panels against a simulated server, and tests the
 * calculation of the period on its own. `enter` brings a player to the mode's main panel, and
 * `watch` carries a battle on to its result. In between, the tests tap labels and buttons as a
 * player would. They then compare what the manager holds, what the screen says and which commands
 * the server got. Where play alone wouldn't lead to a case, they change the server's state or
 * clock directly.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { EmbattleId } from '#core/const/EmbattleId';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { TimeUtil } from '#core/date/TimeUtil';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { RoleManager } from '#player/role/RoleManager';
import { Heroes } from '#sandbox/game/hero/Heroes';
import { tellAwards } from '#sandbox/game/teamPk/battles';
import { periodOf, TeamPK } from '#sandbox/game/teamPk/TeamPK';
import { tapAll } from '#test/game/challenges';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { ArenaManager } from '../arena/ArenaManager';
import { hegemony } from '../hegemony/HegemonyManager';
import { FightDrawLotteryPanel } from '../shared/FightDrawLotteryPanel';
import { FightTeamPKResultView } from './FightTeamPKResultView';
import { TeamPKAddPlayerPanel } from './hall/TeamPKAddPlayerPanel';
import { TeamPKMyTeamTabView } from './hall/TeamPKMyTeamTabView';
import { TeamPKTeamHallPanel } from './hall/TeamPKTeamHallPanel';
import { C_TEAM_PK_BATTLE, C_TEAM_PK_STAGE_REWARD } from './messages';
import { periodAt, TeamPKRules } from './rules';
import { TeamPKChallengeItem, TeamPKChallengePanel } from './TeamPKChallengePanel';
import { TeamPKLogPanel } from './TeamPKLogPanel';
import { teamPK } from './TeamPKManager';
import { TeamPKPanel } from './TeamPKPanel';
import { TeamPKTeamOrderPanel } from './team/cards';
import { TeamPKCreateTeamPanel, TeamPKTeamConditionPanel, TeamPKTeamRenamePanel } from './team/forms';

/**
 * Gives undefined without a team. The names come in the order of the member list, which the test
 * of the battle order relies on.
 */
const names = () => teamPK().myTeamInfo?.memberList.map(({ playerName }) => playerName);

async function enter(...gm: string[]) {
  const game = await enterWorld({ start: 'late', gm: true });
  // The server's clock starts at the real time, which may be at the end of the week. So it is moved to just after a
  // period.
  game.server.skip(periodOf(game.server).endTime - game.server.now() + 3600);
  // These commands must follow the move of the clock, so that what they set up belongs to the new
  // period and isn't ended by the skip.
  for (const line of gm) game.server.gm(line);
  await game.run(1000);
  GameDispatcher.send(EventName.OPEN_TEAM_PK_PANEL);
  await game.run(800);
  return { game, main: game.find(TeamPKPanel)! };
}

/**
 * Goes on in at most 60 steps of 1500 until the result appears, and taps the skip label whenever
 * it is offered. The second search for the result avoids a tap on a label beneath a result that
 * has just opened.
 */
async function watch(game: TestGame): Promise<FightTeamPKResultView> {
  for (let i = 0; i < 60 && !game.find(FightTeamPKResultView); i++) {
    await game.run(1500);
    if (game.texts().includes('跳过') && !game.find(FightTeamPKResultView)) await game.tap('跳过');
  }
  // Gives the result time to settle before a test reads its texts or taps its button.
  await game.run(2500);
  return game.find(FightTeamPKResultView)!;
}

test('the period is this week’s until it has ended', () => {
  const rules = Object.assign(new TeamPKRules(), { start: [2, 10, 0], end: [5, 22, 30] });
  // 4 January 2026 is a Sunday, so day 0 is a Sunday and day 9 the Tuesday of the week after.
  // Subtracting the offset turns the server's hour into UTC. An hour of 22.5 means 22:30.
  const at = (day: number, hour: number) => Date.UTC(2026, 0, 4 + day) / 1000 + (hour - TimeUtil.OFFSET_HOUR) * 3600;
  // The beginning of the week, an hour before the start and half an hour before the end all belong
  // to the same period.
  for (const now of [at(0, 0), at(2, 9), at(5, 22)]) {
    expect(periodAt(rules, now)).toEqual({ startTime: at(2, 10), endTime: at(5, 22.5) });
  }
  // The end itself already counts as over, because `periodAt` requires the end to be later than
  // `now`. Both times move on by 7 days: day 2 becomes 9 and day 5 becomes 12.
  expect(periodAt(rules, at(5, 22.5))).toEqual({ startTime: at(9, 10), endTime: at(12, 22.5) });
});

test('he refuses an invitation, applies to a team and leaves it', async () => {
  const { game, main } = await enter();
  await tapAll(game, main.gBtnBattle, '收到邀请', '拒绝');
  expect(teamPK().inviteTeamList).toHaveLength(1);
  await tapAll(game, '队伍列表', '一键申请');
  // The teams don't answer an application at once, so the game has to run on before he is a
  // member.
  await game.run(3000);
  expect(names()).toContain(RoleManager.selfPlayerVo.name);
  expect(game.find(TeamPKMyTeamTabView)?.gBtnJoin.visible).toBe(false);
  await tapAll(game, '退出队伍', '确定');
  expect(teamPK().myTeamInfo).toBeNull();
  // The label is back on the screen, which shows that the hall has returned to the list of teams.
  expect(game.texts()).toContain('一键申请');
});

test('he founds a team, changes it, picks its members and enters the battles', async () => {
  const { game, main } = await enter();
  await tapAll(game, main.gBtnBattle, '创建队伍', '确定');
  // The first confirmation came with an empty name, so it must not have founded anything.
  expect(teamPK().myTeamInfo).toBeNull();
  game.find(TeamPKCreateTeamPanel)!.gTxtTeamName!.text = '桃园';
  await tapAll(game, '确定', '入队条件');
  // The selector is the group's first child because `addSelector` inserts it at index 0. The first
  // tap unfolds it and the second picks 20.
  await tapAll(game, game.find(TeamPKTeamConditionPanel)!.gGroupLevel!.children[0], '20', '确定', '修改队名');
  // One dialog serves three attempts: a name in use, a name with a forbidden word and a good one.
  // So a refusal has to leave it open.
  const rename = game.find(TeamPKTeamRenamePanel)!;
  rename.gTxtTeamName!.text = '虎贲义从';
  await tapAll(game, '确定');
  expect(game.texts()).toContain('该队名已被使用');
  rename.gTxtTeamName!.text = '笨蛋';
  await tapAll(game, '确定');
  expect(game.texts()).toContain('队名中含有敏感词');
  rename.gTxtTeamName!.text = '卧龙';
  await tapAll(game, '确定');
  // A renaming sends the conditions along with the name. The level of 20 that was set before must
  // therefore come through it unchanged.
  expect(teamPK().myTeamInfo).toMatchObject({ teamName: '卧龙', needLv: 20, needVerify: 1 });
  expect(teamPK().myTeamInfo!.fight).toBeGreaterThan(0);

  const page = game.find(TeamPKMyTeamTabView)!;
  // Names with tags test the escaping: the question about the removal must show them as typed.
  for (const rival of game.server.state(TeamPK).applicants) rival.name = '<b>甲</b>';
  // The window stays open after an applicant is accepted or players are invited, so it has to be
  // closed before the rows of the team are tapped.
  const stopRecruiting = () => game.find(TeamPKAddPlayerPanel)!.close();
  await tapAll(game, page.rows[1].gImgGrid, '同意');
  stopRecruiting();
  await tapAll(game, page.rows[1].gHead, '请离队伍');
  expect(game.texts()).toContain('确定将<b>甲</b>请离队伍吗？');
  await tapAll(game, '确定');
  expect(names()).toHaveLength(1);
  // Only the founder is left at this point, so signing up must be refused for want of members.
  await tapAll(game, '报名参战', '确定');
  expect(game.texts()).toContain('队伍满3人才能报名');

  await tapAll(game, page.rows[1].gImgGrid, '邀请玩家', '邀请', '邀请');
  // The two invited players need some time to accept.
  await game.run(3000);
  stopRecruiting();
  expect(teamPK().hasApplicants).toBe(false);
  await tapAll(game, '报名参战', '确定');
  expect(names()).toHaveLength(3);
  expect(game.find(TeamPKTeamHallPanel)).toBeFalsy();
  // The new label shows that the team has gone from forming to fighting.
  expect(main.gBtnBattle.label).toBe('挑战');
});

test('a double tap is one challenge, whose win brings a draw and a stage award; a refused claim shows nothing', async () => {
  const { game, main } = await enter('set team 2', 'set team score 1000');
  await tapAll(game, main.gBtnBattle);
  const { gBtnFight } = game.find(TeamPKChallengeItem)!;
  // The handler calls whatever this variable holds at the time, so the test can change the
  // server's answer later without replacing the handler.
  let answer = () => {};
  game.server.instead(C_TEAM_PK_STAGE_REWARD, () => answer());
  // Both taps are under way before either has been dealt with. The server must still get a single
  // command.
  await Promise.all([game.tap(gBtnFight), game.tap(gBtnFight)]);
  const result = await watch(game);
  expect(game.server.sentOf(C_TEAM_PK_BATTLE)).toHaveLength(1);
  const { score, energy } = teamPK().battleData!;
  expect(energy).toBe(4);
  // The gain is worked out from the 1000 set at the start: a score of 1025 would have to appear as
  // "1025(+25)".
  expect(game.texts()).toEqual(expect.arrayContaining(['3 : 0', `${score}(+${score - 1000})`]));
  await tapAll(game, result.gBtnSure);
  expect(game.find(TeamPKChallengePanel)).toBeTruthy();
  const draw = game.find(FightDrawLotteryPanel)!;
  await tapAll(game, draw.gCard1, draw.gBtnSure);

  GameDispatcher.send(EventName.OPEN_TEAM_PK_REWARD_PANEL);
  await game.run(600);
  // The awards are told again with nothing taken, as after a refused claim, so no reward may be
  // shown.
  answer = () => tellAwards(game.server);
  await tapAll(game, '达标奖励', '领取');
  expect(game.find(GetRewardTipsPanel)).toBeFalsy();
  // Now the award is taken on the server, and the same answer reports a claim that has succeeded.
  game.server.state(TeamPK).battles.awards.takeAll(1);
  await game.run(6000);
  await tapAll(game, '领取');
  expect(game.find(GetRewardTipsPanel)).toBeTruthy();
});

test('a defence without heroes lights the dot, and its replay is a defeat that leads back there', async () => {
  const { game, main } = await enter('set team 2');
  expect(teamPK().checkBubble()).toBe(false);
  // The heroes have to be gone before the attack arrives, so that it meets an empty defence.
  game.server.state(Heroes).teams.delete(EmbattleId.TEAM_PK);
  game.server.gm('team attack 1');
  await game.run(300);
  expect(teamPK().checkBubble()).toBe(true);
  await tapAll(game, main.gBtnRecord);
  // Opening the log is enough to put the dot out.
  expect(teamPK().checkBubble()).toBe(false);
  expect(game.texts()).toContain('防守失败');
  await tapAll(game, '回放');
  const result = await watch(game);
  expect(result.isWin).toBe(false);
  await tapAll(game, result.gBtnSure);
  // After a replay, the result leads back to the log and not to the challenges, where a battle of
  // one's own ends.
  expect(game.find(TeamPKLogPanel)).toBeTruthy();
});

test('order, energy, the lead and the period decide who fights', async () => {
  const { game, main } = await enter('set team 2');
  // Read before anything is moved, as the expected order below is made from these names.
  const [own, second, third] = names()!;
  await tapAll(game, main.gOwnRow.gBtnSetting);
  // The first button swaps slots 0 and 1, so the player goes from first to second.
  await tapAll(game, game.find(TeamPKTeamOrderPanel)!.gBtnChange1, '保存');
  expect(names()).toEqual([second, own, third]);

  game.server.state(TeamPK).battles.energy = 0;
  game.server.gm('set team score 1400');
  await tapAll(game, main.gBtnBattle);
  await tapAll(game, game.find(TeamPKChallengeItem)!.gBtnFight);
  expect(game.texts()).toContain('队伍精力不足');
  // The client itself refuses for lack of energy, so no command may have gone out.
  expect(game.server.sentOf(C_TEAM_PK_BATTLE)).toHaveLength(0);
  game.find(TeamPKChallengePanel)!.close();

  // After the swap, the first member is a teammate and no longer the player, so his card offers
  // the leader's buttons. During the battles that is only the one for the lead.
  GameDispatcher.send(EventName.OPEN_TEAM_PK_MEMBER_INFO_PANEL, teamPK().myTeamInfo!.memberList[0]);
  await game.run(600);
  expect(game.texts()).not.toContain('请离队伍');
  await tapAll(game, '移交队长', '确定', main.gBtnBattle);
  expect(game.texts()).toContain('只有队长才能发起挑战');

  GameDispatcher.send(EventName.OPEN_TEAM_PK_ORDER_PANEL);
  await game.run(600);
  // The period changes while the order window is open. It must close by itself, and the player
  // must learn the reason.
  game.server.gm('next team period');
  await game.until(() => game.texts().includes('活动已结束'), 'the reason');
  await game.run(1500);
  expect(game.find(TeamPKTeamOrderPanel)).toBeNull();
  await tapAll(game, main.gBtnBattle);
  expect(teamPK().myTeamInfo).toBeNull();
  expect(main.gTxtActivityNotOpen.visible).toBe(true);
  expect(game.find(TeamPKTeamHallPanel)).toBeFalsy();
});

test('an invitation lights the dot of the arena until the period has ended', async () => {
  const { game, main } = await enter();
  const hasDot = () => MainCityManager.getInstance().getMapRedBubble(MainCityMapId.ARENA) > 0;
  ArenaManager.getInstance().isOpenArena = hegemony().isOpenHegemony = true;
  await tapAll(game, main.gBtnBattle);
  expect(hasDot()).toBe(true);
  // Moves the clock exactly to the end, the first moment at which the period counts as over.
  game.server.skip(periodOf(game.server).endTime - game.server.now());
  await game.run(2000);
  expect(hasDot()).toBe(false);
});

test('a challenge goes to the team that was touched, although an attack exchanges the opponents under the finger', async () => {
  const { game, main } = await enter('set team 2');
  await tapAll(game, main.gBtnBattle);
  const row = game.find(TeamPKChallengeItem)!;
  // Keeps the opponent of this moment. The row stays the same object, but its `data` is replaced
  // later.
  const { gBtnFight, data: opponent } = row;
  const { x, y } = gBtnFight.toGlobal({ x: gBtnFight.width / 2, y: gBtnFight.height / 2 });
  // The touch is split into its beginning and its end so that the attack can arrive between the
  // two.
  game.engine.touch.touchBegin(x, y, 1);
  game.server.gm('team attack 1');
  await game.run(100);
  // Makes sure that the row really has another opponent by now, without which the last check would
  // prove nothing.
  expect(row.data.teamId).not.toBe(opponent.teamId);
  game.engine.touch.touchEnd(x, y, 1);
  await game.run(100);
  // The ids of the commands are turned into strings to compare them with the opponent's `teamId`.
  expect(game.server.sentOf(C_TEAM_PK_BATTLE).map(({ teamId }) => `${teamId}`)).toEqual([opponent.teamId]);
});
