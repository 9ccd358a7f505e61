/*
 * Plays the merge season through a test game: claiming goals, the change of stages and seasons,
 * the calendar at midnight, and a ranking's awards. Each test starts its own game through `merge`,
 * moves the server's clock by commands or `skip`, and then runs the game for a while so that
 * messages and windows can follow before anything is checked.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import { RoleManager } from '#player/role/RoleManager';
import { reportDeed } from '#sandbox/game/deeds';
import { Mailbox } from '#sandbox/game/mail/sendMail';
import { HOUR } from '#sandbox/game/time';
import { RankAwardList } from '#social/chart/RankAwardList';
import { tapAll } from '#test/game/challenges';
import { enterWorld } from '#test/game/startClient';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { MergeSeasonCalendarController } from './calendar/MergeSeasonCalendarController';
import { MergeSeasonCalendarManager } from './calendar/MergeSeasonCalendarManager';
import { MergeSeasonManager } from './MergeSeasonManager';

const manager = () => MergeSeasonManager.getInstance();

/**
 * The check before the command makes sure that the icon was hidden, so its later appearance can be
 * put down to the merge.
 */
async function merge() {
  const game = await enterWorld({ start: 'late', gm: true });
  expect(manager().isShowActivityIcon(SystemIconID.MERGE_SEASON_1)).toBe(false);
  game.server.gm('merge server');
  await game.run(1000);
  return game;
}

test('a goal of each kind is reached and claimed, which scores and takes the dot away', async () => {
  const game = await merge();
  reportDeed(game.server, 'summon');
  reportDeed(game.server, 'affair');
  game.server.gm('skip hours 0');
  await game.run(600);
  expect([manager().isShowActivityIcon(SystemIconID.MERGE_SEASON_1), manager().isShowBubble()]).toEqual([true, true]);

  const { mergeSeasonCoin } = RoleManager.selfPlayerVo;
  // Coins and score are noted before the claims, so the checks below measure only what the claims
  // add.
  const campScore = manager().myCampRankVo?.score ?? 0;
  for (const tab of ['个人目标', '国家目标', '天下目标']) {
    // Closing all windows and opening the season's again gives each tab the same starting point.
    PopPanelManager.closeAll();
    GameDispatcher.send(EventName.RIGHT_TOP_ICON_CLICK, SystemIconID.MERGE_SEASON_1);
    await game.run(600);
    await tapAll(game, tab, '领取');
    await game.run(2000);
    await tapAll(game, { x: 320, y: 1000 });
  }
  // The three claims bring 600 coins together, while the camp's score grows by 300 over the same
  // time.
  expect(RoleManager.selfPlayerVo.mergeSeasonCoin - mergeSeasonCoin).toBe(100 + 200 + 300);
  expect([manager().myCampRankVo?.score, manager().isShowBubble()]).toEqual([campScore + 300, false]);
});

test('stages follow the clock, the season is settled by mail, and the next one has the next icon', async () => {
  const game = await merge();
  game.server.gm('skip days 28');
  await game.run(1000);
  const titles = [...game.server.state(Mailbox).letters.values()].map(({ mailTitle }) => mailTitle);
  // After 28 days no stage is running, which is stage 0, yet the goals still listed belong to
  // stage 3.
  expect([manager().stage, manager().getGoalList(1)[0].config.stage]).toEqual([0, 3]);
  expect(titles).toContain('赛季国家排名奖励');

  // Three more days make 31 since the merge, by when the second icon has taken the place of the
  // first.
  game.server.gm('skip days 3');
  await game.run(1000);
  const icons = [SystemIconID.MERGE_SEASON_1, SystemIconID.MERGE_SEASON_2];
  expect(icons.map((icon) => manager().isShowActivityIcon(icon))).toEqual([false, true]);
});

test("the open window shows the new day's calendar after midnight", async () => {
  const game = await merge();
  const today = () =>
    MergeSeasonCalendarManager.getInstance()
      .getTodayList()
      .map(({ name }) => name);
  // Stops 10 seconds short of the full 20 hours, so the window opens before the day changes and
  // the 12 seconds run below cross midnight.
  game.server.skip(20 * HOUR - 10);
  await game.run(500);
  GameDispatcher.send(EventName.RIGHT_TOP_ICON_CLICK, SystemIconID.MERGE_SEASON_1);
  await game.run(500);
  const before = today();
  await game.run(12_000);
  // Without a changed list, finding its names on the screen would prove nothing about the window.
  expect(today()).not.toEqual(before);
  expect(game.texts()).toEqual(expect.arrayContaining(today()));
});

test("a ranking's awards show none as the player's own where he has no rank", async () => {
  const game = await merge();
  const ownAwards = async (type: number) => {
    // The ranking is asked for and given time to arrive first, because the panel reads the rank
    // once on opening and does not listen for updates.
    MergeSeasonCalendarController.getInstance().sendRankCmd(type);
    await game.run(300);
    GameDispatcher.send(EventName.OPEN_MERGE_SEASON_CALENDAR_RANK_AWARD_PANEL, type);
    await game.run(300);
    return game.find(RankAwardList)?.gGroupMyAward.cells.length;
  };
  // Ranking 17 yields two award cells for the player, ranking 15 none.
  expect([await ownAwards(17), await ownAwards(15)]).toEqual([2, 0]);
});
