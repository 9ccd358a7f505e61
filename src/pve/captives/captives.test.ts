/*
 * Plays the captives' window through a simulated game with its own server: tests put captives into
 * the server's state, tap buttons by their labels and read the texts on the screen. They cover a
 * refusal and a second attempt, the release limit, a lost update, leaving and coming back, a
 * capture in battle, and answers that arrive after the player has turned away.
 */
import { expect, test, vi } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { FightManager } from '#fight/data/FightManager';
import { HeroManager } from '#hero/own/HeroManager';
import { NewHeroShow } from '#hero/show/NewHeroShow';
import { BagManager } from '#items/bag/BagManager';
import { Captives, onImprison } from '#sandbox/game/captives/Captives';
import { intercept } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { DialogView } from '../story/DialogView';
import { CityHeroCapitalateItem } from './CityHeroCapitalateItem';
import { CityHeroCapitalateView } from './CityHeroCapitalateView';
import { CityHeroManager } from './CityHeroManager';
import { CityHeroStatus } from './CityHeroStatus';
import { C_CAPTURES_SUBMIT } from './messages';

const [XU_HUANG, YU_JIN, JI_LING] = [1009, 1013, 4014];
const [WINE, LETTER] = [110311, 110313];

const viewOf = (game: TestGame) => game.find(CityHeroCapitalateView);

async function capture(...heroIds: number[]): Promise<TestGame> {
  const game = await enterWorld({ gm: true });
  // The captives are placed straight into the server's state, without a battle. The event below
  // then makes the client learn of them and open the window.
  for (const heroId of heroIds) game.server.state(Captives).held.set(heroId, CityHeroStatus.HERO_CAPTURE);
  GameDispatcher.send(EventName.SHOW_CITY_MAP);
  await game.until(() => viewOf(game), 'the captives');
  await game.run(1500);
  return game;
}

async function hearOut(game: TestGame): Promise<void> {
  // The talk starts after the server has answered, so it has to be awaited before the loop, which
  // would otherwise end at once.
  await game.until(() => game.find(DialogView), 'the talk');
  while (game.find(DialogView)) {
    await game.tap({ x: 320, y: 900 });
    await game.run(100);
  }
}

test('a captive refuses in spite of the wine, gives in to a letter, and is presented', async () => {
  const game = await capture(XU_HUANG);
  // The first attempt fails and the second succeeds, whatever the chances are.
  vi.spyOn(game.server.chance, 'roll').mockReturnValueOnce(false).mockReturnValueOnce(true);
  // One tap more than the limit of five: the sixth changes nothing and brings up the message about
  // the limit. Five cups at 5% each make the +25%.
  for (let cup = 0; cup < 6; cup++) await game.tap(game.find(CityHeroCapitalateItem)!.gBtnAdd);
  expect(game.texts()).toEqual(expect.arrayContaining(['40% +25%', '每次最多使用5个']));
  await game.tap('招降');
  await hearOut(game);
  // The refusal has left the second attempt unticked, so this tap sends nothing and tells the
  // status.
  await game.tap('招降');
  expect(game.texts().join()).toContain('招降失败');
  await game.tap('再次劝降');
  await game.tap('招降');
  // The chance is back to 40% because the wine was reset when the captive was shown again.
  expect(game.texts()).toContain('使用劝降书再次劝降，成功率为40%，是否继续？');
  await game.tap('确定');
  await hearOut(game);
  // The tap in between has sent nothing, so there are two decisions: one with wine and no letter,
  // one with the letter and no wine.
  expect(game.server.sentOf(C_CAPTURES_SUBMIT)).toMatchObject([
    { chanceId: WINE, secondId: 0 },
    { chanceId: 0, secondId: LETTER },
  ]);
  // What is left after five cups and one letter.
  expect([WINE, LETTER].map((tid) => BagManager.getInstance().getPropCountByTid(tid))).toEqual([7, 2]);
  expect(HeroManager.getInstance().getOneHeroInfoMsg(XU_HUANG)).toBeTruthy();
  game.find(NewHeroShow)!.close();
  await game.run(300);
  expect(PopPanelManager.hasOpenView()).toBe(false);
});

test('the last release of the day goes to one captive, and the other to the prison', async () => {
  const game = await capture(XU_HUANG, YU_JIN);
  const prisoners: number[] = [];
  onImprison(game.server, (heroId) => prisoners.push(heroId));
  // The limit is three, so one release remains for the two captives.
  game.server.state(Captives).releasedToday = 2;
  // Starts after the window has opened, so the CAPITALATE_VIEW_CHANGE_SHOW with true is not among
  // the events.
  const heard = intercept(
    EventName.OPEN_PRISON_CATCH_SUCCESS_PANEL,
    EventName.CITYHERO_CAPITALATE_PANEL_CLOSE,
    EventName.CAPITALATE_VIEW_CHANGE_SHOW,
  );
  await game.tap('释放');
  await game.tap('确定');
  await hearOut(game);
  // The second captive is now selected and his button is dim; the tap gives the reason instead of
  // a question.
  await game.tap('释放');
  expect(game.texts()).toEqual(expect.arrayContaining(['剩余次数：0', '释放次数已用完']));
  await game.tap('关押');
  await game.tap('确定');
  await game.until(() => !viewOf(game), 'the end');
  expect(prisoners).toEqual([YU_JIN]);
  expect(Object.fromEntries(heard)).toMatchObject({
    OPEN_PRISON_CATCH_SUCCESS_PANEL: YU_JIN,
    CAPITALATE_VIEW_CHANGE_SHOW: false,
  });
  // Object.fromEntries merges events of the same name, so their number is checked separately.
  expect(heard).toHaveLength(3);
});

test('a captive whose update was lost stops waiting when the list calls him settled', async () => {
  const game = await capture(XU_HUANG);
  // Changes the state on the server without telling the client, which stands for the lost update.
  // The list that follows is the first to bring the new status.
  game.server.state(Captives).held.set(XU_HUANG, CityHeroStatus.HERO_RELEASE);
  GameDispatcher.send(EventName.CITY_MAP_SETTLED);
  await game.run(300);
  expect(CityHeroManager.getInstance().canAttackNextCity()).toBe(true);
  expect(viewOf(game)).toBeNull();
});

test('the window comes back after a look at the hero, and can be left for later', async () => {
  const game = await capture(JI_LING);
  await game.tap(viewOf(game)!.gBtnLook);
  await game.run(600);
  expect(viewOf(game)).toBeNull();
  // With the hero's panel gone, nothing covers the map, and the captive who still waits brings the
  // window back.
  PopPanelManager.closeAll();
  await game.until(() => viewOf(game), 'the captives again');
  // A tap on the close button. Since the captive is undecided, it opens the choices, among them
  // the one to decide later.
  await game.tap({ x: 600, y: viewOf(game)!.y + 45 });
  await game.tap('稍后再议');
  await game.run(600);
  expect(viewOf(game)).toBeNull();
});

test('a captive who is won in battle waits for its end', async () => {
  const game = await enterWorld({ start: 'late', gm: true });
  game.server.gm('pass cities 10');
  GameDispatcher.send(EventName.ATTACK_CITY, { embattleId: 1, cityId: 207 });
  await game.until(() => game.find(DialogView), 'the story');
  // The list has arrived during the fight: the news is noted, but the window stays shut.
  expect(CityHeroManager.getInstance().isNeedOpenView).toBe(true);
  expect(viewOf(game)).toBeNull();
  FightManager.getInstance().rate = 3;
  // Runs in steps of a second and stops as soon as the window appears, after 120 steps at the
  // latest.
  for (let second = 0; second < 120 && !viewOf(game); second++) await game.run(1000);
  expect(game.texts()).toEqual(expect.arrayContaining(['夏侯渊', '招降成功率']));
});

test('who has turned to another captive, or has left, still learns what has become of the first one', async () => {
  const game = await capture(XU_HUANG, YU_JIN, JI_LING);
  const roll = vi.spyOn(game.server.chance, 'roll');
  const headOf = (index: number) => viewOf(game)!.gHeads.children[index];
  // Answers take longer than the 300 between taps, so the player has turned to another head before
  // they come.
  game.delay = 1200;
  roll.mockReturnValueOnce(false);
  await game.tapAll(['招降', headOf(1)], 300);
  await game.run(1500);
  expect(game.texts().join()).toContain('徐晃：招降失败');

  // The release changes the records of all captives, but only one of them has an answer to give.
  await game.tapAll(['释放', '确定', headOf(0)], 300);
  await game.run(1500);
  // The outcome arrives as a short message with the captive's name, and no talk starts, because he
  // is no longer selected.
  expect([game.texts().join().includes('于禁：该武将已被释放'), game.find(DialogView)]).toEqual([true, null]);
  // One of three releases is used, and the captive now on show has the new number as well.
  expect(viewOf(game)!.gTxtReleases.text).toBe('剩余次数：2');

  roll.mockReturnValueOnce(true);
  await game.tapAll([headOf(2), '招降'], 300);
  // The window is gone before the answer comes, so the new hero is presented by way of whenCalm.
  PopPanelManager.closeAll();
  await game.tap('回城');
  await game.until(() => game.find(NewHeroShow), 'the new hero');
});
