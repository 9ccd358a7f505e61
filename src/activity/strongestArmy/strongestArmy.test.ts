/*
 * Plays the contest against a sandbox server and checks both what is on the screen and what the
 * manager holds. Each test begins with `openContest`, then drives the game by deeds, events, taps
 * or skipped days. The calls of `game.run` between the steps let messages arrive and windows
 * redraw, so a check placed before them would see the old state.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import { registeredIcons } from '#guide/functionOpen/icons';
import { reportDeed } from '#sandbox/game/deeds';
import { Mailbox } from '#sandbox/game/mail/sendMail';
import { enterWorld } from '#test/game/startClient';
import { ClaimState } from '../shared/ClaimState';
import { GoalType } from './records';
import { StrongestArmyManager } from './StrongestArmyManager';
import { StrongestArmyPanel } from './StrongestArmyPanel';
import { StrongestArmyTargetItem } from './tabs';
import { StrongestArmyRankPanel } from './windows';

const army = () => StrongestArmyManager.getInstance();

async function openContest() {
  const game = await enterWorld({ start: 'late', gm: true });
  GameDispatcher.send(EventName.RIGHT_TOP_ICON_CLICK, SystemIconID.STRONGEST_ARMY);
  await game.run(1000);
  // Reads the manager on each call, so the same function serves before and after a claim.
  const statuses = (type: GoalType) =>
    army()
      .goalsOf(type)
      .map(({ status }) => status);
  return { game, statuses };
}

test('soldiers and victories score for the player and for his server, and both win awards', async () => {
  const { game, statuses } = await openContest();
  const { LOCKED, READY, TAKEN } = ClaimState;
  // The server may have points already, so only its growth is checked.
  const before = Number(army().serverScore);
  reportDeed(game.server, 'recruitSoldiers', { count: 400 });
  reportDeed(game.server, 'beatMonster');
  await game.run(500);
  // 400 soldiers bring 400 points and the victory 500, which makes 900 for both. The player's
  // score is text, hence the quotes; the server's is turned into a number for the subtraction.
  expect([army().score, Number(army().serverScore) - before]).toEqual(['900', 900]);
  expect(statuses(GoalType.OWN)).toEqual([READY, LOCKED, LOCKED, LOCKED, LOCKED]);
  // Taps the item that `find` returns on the open tab, so the test must switch tabs before it
  // claims the server's goal.
  const claimFirst = async () => {
    await game.tap((game.find(StrongestArmyTargetItem) as StrongestArmyTargetItem).gBtnGet);
    await game.run(500);
  };
  await claimFirst();
  await game.tap('本服目标');
  await game.run(500);
  await claimFirst();
  expect([statuses(GoalType.OWN)[0], statuses(GoalType.SERVER)[0]]).toEqual([TAKEN, TAKEN]);

  await game.tap('我的积分');
  await game.run(500);
  // Joining the texts lets one pattern check the total and the order of the kinds. The last kind
  // has no points and is still listed, with 0.
  expect(game.texts().join('|')).toMatch(/总积分：900.*招募士兵：400.*击败流寇：500.*采集资源：0/);
});

test('rankings name the servers of strangers alone, and no name is taken for markup', async () => {
  const { game } = await openContest();
  const [first] = game.server.world.rivals;
  first.name = '<b>虎</b>';
  GameDispatcher.send(EventName.OPEN_STRONGEST_ARMY_PANEL);
  // The panel asked for this ranking before the rival was renamed, so it is asked for again. Type
  // 3 is the ranking of the servers.
  GameDispatcher.send(EventName.SEND_STRONGEST_ARMY_RANK_CMD, { type: 3 });
  await game.run(500);
  expect(game.texts()).toContain('主将：<b>虎</b>');
  await game.tap((game.find(StrongestArmyPanel) as StrongestArmyPanel).gBtnRank);
  await game.run(1000);
  const names = () => army().rankList.map(({ entry }) => entry.name);
  // The window opens on the ranking of the player's own server, where no name needs a prefix.
  expect(names().some((name) => name.startsWith('[S'))).toBe(false);
  await game.tap('全服排行');
  await game.run(500);
  // The renamed rival is a neighbour and keeps his bare name, tags included, while players of
  // server 2 get `[S2]`.
  expect(names()).toEqual(expect.arrayContaining(['<b>虎</b>', expect.stringMatching(/^\[S2\]./)]));
  await game.tap('区服排行');
  await game.run(500);
  expect(names().sort()).toEqual(['S1', 'S2', 'S3', 'S4', 'S5', 'S6', 'S7', 'S8']);
  expect(army().myRankVo).toMatchObject({ server: 'S1', rank: expect.any(Number) });
});

test('after its end the contest is shown for a day; then windows and icon go, and the prize comes', async () => {
  const { game } = await openContest();
  reportDeed(game.server, 'recruitSoldiers', { count: 20_000 });
  // Three days lead past the end but not past the time in which the contest is still shown; the
  // further day below ends that too.
  game.server.gm('skip days 3');
  await game.run(1000);
  expect(game.texts()).toContain('活动已结束');
  await game.tap((game.find(StrongestArmyPanel) as StrongestArmyPanel).gBtnRank);
  await game.run(500);
  game.server.gm('skip days 1');
  await game.run(1000);
  // Nothing in the test closes the two windows: they close themselves when they hear that the
  // contest is no longer open.
  expect([game.find(StrongestArmyPanel), game.find(StrongestArmyRankPanel)]).toEqual([null, null]);
  expect(registeredIcons().get(SystemIconID.STRONGEST_ARMY)?.()).toBe(false);
  const titles = [...game.server.state(Mailbox).letters.values()].map(({ mailTitle }) => mailTitle);
  expect(titles).toContain('最强军团奖励');
});
