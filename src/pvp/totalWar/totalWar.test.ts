/*
 * Plays the war through a test client with a sandbox server behind it. Each test enters the war in
 * a prepared state, acts as a player would, lets game time run and then checks the screen, the
 * messages sent or the state on either side. Where an answer has to be late, refused or absent,
 * server.instead replaces the server's normal handling of that message. The waits belong to the
 * tests: a check made too early would still see the state before the answer.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { EmbattleId } from '#core/const/EmbattleId';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { ResultPanel } from '#fight/result/show/ResultPanel';
import { HeroManager } from '#hero/own/HeroManager';
import { C_BATTLE_DEPLOY_MULTI, M_BATTLE_DEPLOY_MULTI } from '#hero/own/messages';
import { HeroBattleCmdVo, HeroBattleListCmdVo } from '#hero/own/records';
import { PetQueuePosCmdVo } from '#hero/pet/messages';
import { RoleManager } from '#player/role/RoleManager';
import { tellTeams } from '#sandbox/game/hero/owning';
import { Mailbox } from '#sandbox/game/mail/sendMail';
import { changePlayer } from '#sandbox/game/player';
import { Refused, refuse } from '#sandbox/game/refusal';
import { Season } from '#sandbox/game/totalWar/Season';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { playStep } from '#test/tour/playStep';
import type { LumScroller } from '#ui/list/LumScroller';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { ArenaCoinBuyView } from '../shared/ArenaCoinBuyView';
import { FightDrawLotteryPanel } from '../shared/FightDrawLotteryPanel';
import { TotalWarGradeChangePanel } from './challenge/gradePanels';
import * as wire from './data/messages';
import type { TotalWarRankVo } from './data/records';
import { totalWar } from './data/TotalWarManager';
import { RankPage } from './main/RankPage';
import { TotalWarPanel } from './main/TotalWarPanel';
import { TotalWarTopPlayerHead } from './main/TotalWarTopPlayerHead';
import { BracketView } from './top/BracketView';
import { TopMatchPage } from './top/TopMatchPage';
import { TotalWarBattleDetailPanel } from './top/TotalWarBattleDetailPanel';
import type { MatchLine } from './top/TotalWarTop64To32Item';

/**
 * Reads the first three teams from the client, not the server. It relies on their ids following
 * one another from TOTAL_WAR_1.
 */
const teams = () => [0, 1, 2].map((at) => HeroManager.getInstance().getBattleHeroIds(EmbattleId.TOTAL_WAR_1 + at));

/** Taps texts, named parts or given objects, one after the other, as a finger would. */
async function tapAll(game: TestGame, ...places: (string | DisplayObject)[]): Promise<void> {
  for (const place of places) {
    // Text steps get game.run so that they can let time pass. Objects are tapped directly, which
    // picks one of several parts with the same name, such as a certain badge.
    if (typeof place === 'string') await playStep(place, (time) => game.run(time));
    else await game.tap(place);
    await game.run(300);
  }
}

async function enterWar(...gm: string[]): Promise<TestGame> {
  const game = await enterWorld({ start: 'late', gm: true });
  // The commands run before the window opens, so that it opens on the prepared state.
  for (const line of gm) game.server.gm(`totalwar ${line}`);
  await game.run(600);
  GameDispatcher.send(EventName.OPEN_TOTAL_WAR_PANEL);
  await game.run(600);
  return game;
}

/** Skips all fights of a challenge and closes the result. Returns the texts of the result. */
async function seeOut(game: TestGame): Promise<string[]> {
  // The cast only satisfies the type checker; find receives the class itself.
  const view = () => game.find(ResultPanel as unknown as new () => ResultPanel);
  await game.run(6000);
  // Ends when the result is there, or after 12 turns of 3000 each. A fight that never ends thus
  // fails at view()! below instead of looping for ever.
  for (let fight = 0; fight < 12 && !view(); fight++) {
    if (game.texts().includes('跳过')) await game.tap('跳过');
    await game.run(3000);
  }
  await game.run(2500);
  // The texts are collected before the tap, which closes the result.
  const said = game.texts();
  await tapAll(game, view()!.gBtnSure);
  return said;
}

test('a challenge is paid once, is live, and its new grade follows the draw; its replay brings neither', async () => {
  const game = await enterWar();
  await tapAll(game, 'gBtnEmbattle', '布阵', '一键上阵', '保存', 'gBtnClose', 'gBtnBattle');
  await game.run(2000);
  // Two sends in a row act like a double tap. Only one message may reach the server.
  for (const _ of [1, 2]) GameDispatcher.send(EventName.SEND_TOTAL_WAR_BATTLE);
  expect(await seeOut(game)).toEqual(expect.arrayContaining(['当前段位：黄金3', '1 : 0', 'x30']));
  expect(game.server.sentOf(wire.C_TOTAL_WAR_BATTLE)).toHaveLength(1);
  // The change of grade must wait until the card has been drawn, so its window can't be there yet.
  expect(game.find(TotalWarGradeChangePanel)).toBeFalsy();
  const draw = game.find(FightDrawLotteryPanel)!;
  await tapAll(game, draw.gCard1, draw.gBtnSure);
  await game.run(600);
  expect(game.texts()).toContain('现在可派出3支队伍');

  await tapAll(game, '现在可派出3支队伍', 'gBtnRecord', 'gBtnReplay');
  // The replay runs through the same steps as the fight, but neither the payment x30 nor the
  // windows that followed it may come back.
  expect(await seeOut(game)).not.toContain('x30');
  expect(game.find(FightDrawLotteryPanel) ?? game.find(TotalWarGradeChangePanel)).toBeFalsy();

  await tapAll(game, 'gBtnAward');
  // The stub reports the task as changed and then refuses the claim. An update alone must not open
  // the reward window.
  game.server.instead(wire.C_TOTAL_WAR_TASK_GET, () => {
    game.server.send(wire.M_TOTAL_WAR_TASK_UPDATE, { taskList: [{ id: 2, num: 2, status: 1 }] });
    refuse(Refused.BUSY);
  });
  await tapAll(game, '领取');
  expect(game.find(GetRewardTipsPanel)).toBeFalsy();
});

test('an opponent who comes late, after the search was given up, is the one whom the window shows', async () => {
  const game = await enterWar();
  await tapAll(game, 'gBtnBattle');
  await game.run(13_000);
  // The empty handler leaves the search unanswered, so the player can cancel and start again
  // before the opponent is sent by hand below.
  game.server.instead(wire.C_TOTAL_WAR_REFRESH, () => {});
  await tapAll(game, '更换对手');
  await game.run(1500);
  await tapAll(game, 'gBtnCancel', 'gBtnBattle');
  const playerinfo = { name: '迟来的人', level: 50, playerId: '7' };
  game.server.send(wire.M_TOTAL_WAR_REFRESH, { playerList: [{ playerinfo }] });
  await game.run(300);
  // The texts are joined because toContain on an array needs a whole element, and the name may be
  // just part of one.
  expect(game.texts().join()).toContain('迟来的人');
});

test('a challenge without any hero is refused by the server, and another one can follow', async () => {
  const game = await enterWar();
  await tapAll(game, 'gBtnBattle');
  await game.run(2000);
  await tapAll(game, 'gBtnFight');
  expect(game.texts()).toContain('请先布阵，再发起挑战');
  await tapAll(game, 'gBtnFight');
  // The second message proves that the client doesn't keep waiting for a fight after a refusal.
  expect(game.server.sentOf(wire.C_TOTAL_WAR_BATTLE)).toHaveLength(2);
});

test('teams without heroes lose their rounds, and a task is claimed for the challenge', async () => {
  const game = await enterWar();
  await tapAll(game, 'gBtnEmbattle', '布阵', '一键上阵', '保存', 'gBtnClose');
  // The score rises only after one team has been saved, so the challenge has more rounds than
  // filled teams: one is won and two are lost, hence 1 : 2.
  game.server.gm('totalwar score 605');
  await tapAll(game, 'gBtnBattle');
  await game.run(2000);
  await tapAll(game, 'gBtnFight');
  expect(await seeOut(game)).toContain('1 : 2');
  await tapAll(game, '现在可派出1支队伍', 'gBtnAward', '领取');
  expect(game.find(GetRewardTipsPanel)).toBeTruthy();
  // Once the task has been claimed, nothing may be left for the bubble to point at.
  expect(totalWar().checkBubble()).toBe(false);
});

test('the price of a challenge rises after the free ones, and the season mails its awards', async () => {
  const game = await enterWar('score 1500');
  // At two challenges past the free ones, the next costs 2 coins. One coin is therefore too
  // little, two are used up, and the price afterwards is 3.
  game.server.state(Season).attackCount = totalWar().rules.freeCount + 2;
  changePlayer(game.server, { arenaCoin: 1 });
  // Gives one flat list of taps: 第1队, 一键上阵, 第2队 and so on up to 第5队.
  const fill = [1, 2, 3, 4, 5].flatMap((team) => [`第${team}队`, '一键上阵']);
  await tapAll(game, 'gBtnEmbattle', '布阵', ...fill, '保存', 'gBtnClose', 'gBtnBattle', 'gBtnFight');
  game.find(ArenaCoinBuyView)!.close();
  changePlayer(game.server, { arenaCoin: 2 });
  await tapAll(game, 'gBtnFight');
  await seeOut(game);
  expect([RoleManager.selfPlayerVo.arenaCoin, totalWar().getCost()]).toEqual([0, 3]);

  // Six steps from a fresh world lead to stage 4, as the test of the stages shows, so the knockout
  // is over by then.
  for (let step = 0; step < 6; step++) game.server.gm('totalwar stage');
  // Letters without gifts are left out. The comparison below accepts further letters and any
  // order.
  const letters = [...game.server.state(Mailbox).letters.values()].filter(({ gifts }) => gifts.length);
  expect(letters.map(({ mailTitle }) => mailTitle)).toEqual(
    expect.arrayContaining(['全面战争巅峰对决奖励', '全面战争赛季奖励']),
  );
});

test('teams are put back unless the server has saved them, outlast its lists, and change their order', async () => {
  const game = await enterWar('score 700');
  const fillAll = () => tapAll(game, '布阵', '第1队', '一键上阵', '第2队', '一键上阵', '第3队', '一键上阵');
  await tapAll(game, 'gBtnEmbattle');
  // Taken before anything is filled. Saving fails because the second team is empty, so closing the
  // window has to bring back exactly this.
  const empty = teams();
  await tapAll(game, '布阵', '第1队', '一键上阵', '保存');
  expect(game.texts()).toContain('第2队没有上阵武将，无法保存');
  await tapAll(game, 'gBtnClose');
  expect(teams()).toEqual(empty);

  await fillAll();
  const [first, second, third] = teams();
  // The server sends its own lists while the new teams exist only on the client. They must survive
  // that until they are saved.
  tellTeams(game.server);
  await tapAll(game, '保存');
  expect(game.texts()).toContain('阵容已保存');
  expect(teams()).toEqual([first, second, third]);

  await tapAll(game, '调整顺序', '移动', '移到此处');
  const reordered = teams();
  // Two checks together: the order has changed, yet the same three teams are still there.
  expect(reordered).not.toEqual([first, second, third]);
  expect(reordered).toEqual(expect.arrayContaining([first, second, third]));

  // Gives the message about the first save time to go, since its text must be absent after the
  // refused one.
  await game.run(5000);
  class ReadTeam extends HeroBattleListCmdVo {
    override heroList = [new HeroBattleCmdVo()];
    override petList = [new PetQueuePosCmdVo()];
  }
  const list = [new ReadTeam()];
  // The answer carries BUSY instead of success, so the client has to return to the order that was
  // saved last.
  game.server.instead(C_BATTLE_DEPLOY_MULTI, () => game.server.send(M_BATTLE_DEPLOY_MULTI, { result: Refused.BUSY }), {
    list,
  });
  await tapAll(game, '调整顺序', '移动', '移到此处');
  expect(game.texts()).not.toContain('阵容已保存');
  expect(teams()).toEqual(reordered);
});

test('the first round of the knockout opens at the match of the player', async () => {
  // Two stage steps lead to sub-stage 1, which TopMatchPage draws as a scrolling list.
  const game = await enterWar('score 1500', 'stage', 'stage');
  const { name } = RoleManager.selfPlayerVo;
  const fighters = game.find(TopMatchPage)!.gGroupView.children.flatMap((list) =>
    (list as LumScroller).shownCells.flatMap(({ data }) => {
      const { attackPlayer, defencePlayer } = (data as MatchLine).match;
      return [attackPlayer.playerInfo.face.playerName, defencePlayer.playerInfo.face.playerName];
    }),
  );
  expect(fighters).toContain(name);
});

test('the knockout takes one like, shows a winner when its countdown ends, and returns from a replay', async () => {
  const game = await enterWar('match', 'match');
  const bracket = () => game.find(BracketView)!;
  await tapAll(game, bracket().likes[0]);
  game.find(GetRewardTipsPanel)!.close();
  await game.run(8000);
  // Still full after 8 seconds, so the like has outlasted what the server has sent in between.
  expect(bracket().likes[0].gImgLikeStar.alpha).toBe(1);
  // The four matches of the first tier are decided and offer a replay; the two of the next tier
  // aren't yet.
  expect(bracket().marks.map(({ gBtnReplay }) => gBtnReplay.visible)).toEqual([true, true, true, true, false, false]);
  await tapAll(game, bracket().likes[1]);
  // The second tap only brings the message, and the server still counts one like.
  expect([game.texts().includes('今日已经点过赞了'), game.server.state(Season).likedToday.length]).toEqual([true, 1]);

  // The first button opens the details and the second replays a round. The details have to be open
  // again afterwards.
  await tapAll(game, bracket().marks[0].gBtnReplay, 'gBtnReplay');
  await seeOut(game);
  expect(game.find(TotalWarBattleDetailPanel)?.gTxtTally1.text).toMatch(/胜 \d+负/);
  game.find(TotalWarBattleDetailPanel)!.close();

  for (const _ of [1, 2, 3, 4]) game.server.gm('totalwar match');
  await game.run(9000);
  const { heads, winners, paths } = bracket();
  const seat = heads.findIndex(({ data }) => data?.playerInfo.playerId === winners[0].data?.playerInfo.playerId);
  // Paths 0 to 7 belong to the seats, 8 to 11 to the next tier and 12 and 13 to the last. Seat 5
  // gives 5, 10 and 13. Flipping the lowest bit gives the neighbours 4, 11 and 12, the beaten side
  // of each match, which must not be lit.
  const way = [seat, 8 + (seat >> 1), 12 + (seat >> 2)];
  expect(way.map((at) => [paths[at].alpha === 1, paths[at ^ 1].alpha === 1])).toEqual(way.map(() => [true, false]));
  await tapAll(game, 'gBtnBattle');
  expect(game.texts()).toContain('只有排位赛期间才能发起挑战');
});

test('the stages follow the days, a new season follows the pause, and its glory page has the last one', async () => {
  const game = await enterWar();
  const seen: string[] = [];
  for (let step = 0; step < 8; step++) {
    game.server.gm('totalwar stage');
    await game.run(1200);
    // Stage and sub-stage go into one text, such as 3.1. The sub-stage is above 0 only during
    // stage 3.
    seen.push(`${totalWar().stage}.${totalWar().topStage}`);
  }
  expect(seen).toEqual(['2.0', '3.1', '3.2', '3.3', '3.4', '4.0', '0.0', '1.0']);
  await tapAll(game, '荣耀殿堂', 'gBtnChoice', '第1赛季', '众望所归');
  // pop takes the latest request, made after both choices: season 1 and, for 众望所归, type 4.
  const { season, type } = game.server.sentOf(wire.C_TOTAL_WAR_TOP_LIST).pop()!;
  expect([totalWar().totalWarVo?.seasonId, season.value, type.value]).toEqual([3, 1, 4]);
  expect(game.find(TotalWarTopPlayerHead)).toBeTruthy();
});

test('a ranking that comes late is shown only on its own tab', async () => {
  const game = await enterWar('score 790');
  // Undefined while the list is empty, as it is on a tab whose ranking hasn't come.
  const first = () => (game.find(RankPage)!.gList.dataProvider[0] as TotalWarRankVo | undefined)?.score;
  const bestOfGrade = first();
  await tapAll(game, '全服排行');
  const best = first()!;
  expect(best).toBeGreaterThan(bestOfGrade!);

  // With answers 1000 late and taps 400 apart, the ranking of the grade is due at about 1000 and
  // the full one at about 1400, when the tab has already changed.
  game.delay = 1000;
  await game.tapAll(['本段排行', '全服排行'], 400);
  // The ranking of his grade has come first.
  await game.run(200);
  expect(first()).toBeUndefined();
  await game.run(600);
  expect(first()).toBe(best);

  // The request stays unanswered, and the ranking is sent by hand more than ten seconds later. As
  // its tab is still open, it has to appear.
  game.server.instead(wire.C_TOTAL_WAR_RANK, () => {});
  await game.run(1000);
  await tapAll(game, '本段排行');
  await game.run(10_000);
  game.server.send(wire.M_TOTAL_WAR_RANK, { list: [{ rank: 1, score: 791 }] });
  await game.run(1200);
  expect(first()).toBe(791);
});

test('the window opens again with the zone, season and category that the player has chosen', async () => {
  const game = await enterWar('score 900');
  const reopen = async () => {
    game.find(TotalWarPanel)!.close();
    await game.run(600);
    GameDispatcher.send(EventName.OPEN_TOTAL_WAR_PANEL);
    await game.run(600);
  };
  const shownZone = () => game.find(TopMatchPage)!.shownZone.zoneId;
  await tapAll(game, '巅峰对决');
  // The knockout begins while the page is open. No zone could be chosen before, so the window must
  // open again with the player's own zone.
  for (const _ of [1, 2]) game.server.gm('totalwar stage');
  await reopen();
  expect(shownZone()).toBe(totalWar().totalWarVo!.zoneId);
  await tapAll(game, 'gBtnChoice', '第4赛区');
  await reopen();
  expect(shownZone()).toBe(4);
  await tapAll(game, '段位大厅', '荣耀殿堂', '众望所归');
  await reopen();
  // The glory page asks for type 1 at first, for 4 after the choice, and for 4 again when the
  // window is reopened.
  expect(game.server.sentOf(wire.C_TOTAL_WAR_TOP_LIST).map(({ type }) => type.value)).toEqual([1, 4, 4]);
});
