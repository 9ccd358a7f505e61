/*
 * Plays whole fights in a test game with a simulated server and checks what the result views show
 * and where their buttons lead. Most of the tests enter the world, bring a fight to its end with
 * `skip` or `winCity`, and then wait for texts on the screen, since the views build up through
 * animations. Time passes through `game.run`, so the waits are chosen against the views' own
 * delays, such as the countdown of 15 seconds.
 */
import { expect, test, vi } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MoneyId } from '#core/money/MoneyId';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { tutorial } from '#guide/tutorial/tutorial';
import { HeroEnterPanel } from '#hero/list/HeroEnterPanel';
import { HeroManager } from '#hero/own/HeroManager';
import { PropVo } from '#items/prop/PropVo';
import { MainCityPanelManager } from '#maincity/level/MainCityPanelManager';
import { RoleManager } from '#player/role/RoleManager';
import { answer } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { FightType } from '../data/enums';
import { FightManager } from '../data/FightManager';
import { FightVo } from '../data/FightVo';
import { fightModeOf } from '../data/fightModes';
import { C_CITY_REPORT_GET, M_CITY_REPORT } from '../modes/city/messages';
import type { ComFightSuccessView } from './ComFightSuccessView';
import { ComFightSuccessVo } from './ComFightSuccessVo';
import { FightResultWinView } from './city/FightResultWinView';
import { winTitleOf } from './show/titles';
import { statisticsRequestOf } from './statistics/statisticsRequest';

const fights = () => FightManager.getInstance();
const shows = (game: TestGame, text: string) => game.until(() => game.texts().includes(text), text);

/**
 * Waits for the fight to offer its skip button, and gives it another 500 ms before the tap.
 */
async function skip(game: TestGame) {
  await shows(game, '跳过');
  await game.run(500);
  await game.tap('跳过');
}

/**
 * Wins city 101 with its story turned off. The view is returned as soon as the fight is skipped,
 * so its content may still be on the way and callers must wait for it.
 */
async function winCity(game: TestGame) {
  answer(fightModeOf(FightType.FIGHT_CITY), { tellStory: () => false });
  GameDispatcher.send(EventName.ATTACK_CITY, { embattleId: 1, cityId: 101 });
  await skip(game);
  return game.find(FightResultWinView) as FightResultWinView;
}

test('the title goes by the heroes that a victory has cost', () => {
  // With a team of 4, no loss gives title 1, two losses title 2 and three losses title 3. A sweep
  // gets title 1 even with three losses. The first digit in the picture's name tells the titles
  // apart.
  const cases = [{ attDeadNum: 0 }, { attDeadNum: 2 }, { attDeadNum: 3 }, { attDeadNum: 3, isSweep: true }];
  const titles = cases.map((each) => winTitleOf(Object.assign(new FightVo(), { attTotalNum: 4 }, each)));
  expect(titles.map((title) => title.match(/\d/)?.[0])).toEqual(['1', '2', '3', '1']);
});

test('a won city shows its gains, and Next attacks the following one if the player may', async () => {
  const game = await enterWorld();
  const view = await winCity(game);
  await shows(game, '下一关');
  expect(game.texts()).toContain(`${RoleManager.selfPlayerVo.heroExpYield}`);
  expect(view.gAwards.gRow.cells.length).toBe(fights().fightResultRewardVo?.itemList.length);

  // Without power the tap on Next only brings the message, and the view stays open.
  game.server.gm('set sweepPower 0');
  await game.run(200);
  await game.tap('下一关');
  await shows(game, LanguageUtil.getLanguage(994136));
  expect(view.isPop).toBe(true);

  game.server.gm('set sweepPower 20');
  await game.run(200);
  await game.tap('下一关');
  await skip(game);
  // City 102 follows 101. Its fight has been skipped as well, so the same view is open again.
  expect([fights().gfightVo?.sceneId, view.isPop]).toEqual([102, true]);
});

test('without its report the victory can be left, a late one is still shown, and the tutorial is waited for', async () => {
  const game = await enterWorld();
  const pointAt = vi.fn();
  // The request for the report goes unanswered, so the view has to get by without one.
  game.server.instead(C_CITY_REPORT_GET, () => {});
  const view = await winCity(game);
  // Only one entry of the view's guided steps matches. This must be in place before the buttons
  // are first offered, because that is when the view asks.
  answer(tutorial, { pointAt, checkIsInGuide: (stage, step) => stage === 'BATTLE_4' && step === 7 });
  await shows(game, '确定');
  expect(view.gImgStar1.visible).toBe(false);

  const { heroId } = HeroManager.getInstance().heroListVo[0];
  // The late report has one star, so the first star is lit and the second is grey. An experience
  // of 1250 appears as 12.5%.
  game.server.send(M_CITY_REPORT, { curStar: 1, heroList: [{ tid: heroId, lv: 1, newLv: 3, exp: 100, newExp: 1250 }] });
  await shows(game, '12.5%');
  // Longer than the countdown of 15 seconds. The view is still open afterwards because the
  // tutorial's step keeps the countdown from starting.
  await game.run(20_000);
  expect(game.texts()).toContain(LanguageUtil.getLanguage(9010));
  expect([view.gImgStar1, view.gImgStar2].map(({ source }) => `${source}`.includes('grey'))).toEqual([false, true]);
  const fingers = pointAt.mock.calls.filter(([point]) => point.view === view.gBtnSure);
  // The buttons were offered twice, without the report and after it, but the tutorial has pointed
  // only once.
  expect([view.isPop, fingers.length]).toEqual([true, 1]);
  fingers[0][0].tap();
  expect(fights().isFight).toBe(false);
});

test("a mode's victory offers its awards and its next step, but not in a replay, and closes by itself", async () => {
  const game = await enterWorld();
  const award = new PropVo();
  award.parseRewardData({ tid: MoneyId.GENERALS_EXP, count: 77 });
  const nextBtnFun = vi.fn();
  const success = Object.assign(new ComFightSuccessVo(), {
    awardList: Array(7).fill(award),
    tips: '通过第3层',
    nextBtnLabel: '下一层',
    nextBtnFun,
    funParam: 4,
  });
  const view = PopPanelManager.creatPanel('ComFightSuccessView') as ComFightSuccessView;
  view.showPanel(new FightVo(), success);
  await shows(game, '下一层');
  expect(game.texts()).toEqual(expect.arrayContaining(['通过第3层', 'x77']));
  expect(game.texts()).not.toContain('统计');
  await game.tap('下一层');
  // The tap closes the view, marks that another fight follows, and passes `funParam` to the
  // callback.
  expect([view.isPop, view.isEnterNext, nextBtnFun.mock.calls]).toEqual([false, true, [[4]]]);

  // The third argument makes this a replay, which shows neither the awards nor the next step.
  view.showPanel(new FightVo(), success, true);
  // The countdown starts only after the opening animation, so the view outlasts these 15 seconds
  // and closes within the 2 seconds that follow.
  await game.run(15_000);
  expect(game.texts()).toContain(LanguageUtil.getLanguage(59082));
  expect(game.texts().filter((text) => ['下一层', 'x77'].includes(text))).toEqual([]);
  await game.run(2000);
  expect([view.isPop, view.isEnterNext]).toEqual([false, false]);
});

test('a defeat waits for whoever reads its statistics, and leads to the heroes', async () => {
  const game = await enterWorld();
  game.server.gm('fight lost');
  await skip(game);
  await shows(game, '统计');
  await game.tap('统计');
  // Longer than the countdown, which opening the statistics has stopped. The defeat is therefore
  // still there for the tap that follows.
  await game.run(20_000);
  const { attackSide, defenceSide } = (fights().gfightVo as FightVo).statisticsVo;
  expect(game.texts()).toEqual(expect.arrayContaining([`${defenceSide.maxUnitDamage}`, `${attackSide.maxUnitHpLoss}`]));

  PopPanelManager.closePanel('fight.FightStatisticsPanel');
  await game.tap('培养武将');
  await game.run(500);
  expect([fights().isFight, game.find(HeroEnterPanel)?.isPop]).toEqual([false, true]);
});

test("the replay of another's attack has his head, not the viewer's", async () => {
  await enterWorld();
  const { userId, sexResId } = RoleManager.selfPlayerVo;
  // Attacker 77 is somebody else, so the icon 2002 from the fight's record is used. For the
  // player's own id the head comes from his own data.
  const heads = ['77', userId].map(
    (attackerId) => statisticsRequestOf(Object.assign(new FightVo(), { attackerId, attHeadIcon: 2002 })).attHeadVo,
  );
  expect(heads.map(({ headId }) => headId)).toEqual([2002, sexResId]);
});

test('the running count shows nothing before the first blow, and ends at the damage of the best', async () => {
  const game = await enterWorld();
  game.server.gm('fight quick');
  await shows(game, '跳过');
  expect(game.texts()).not.toContain('伤害排行');
  const fight = fights().gfightVo as FightVo;
  // Runs the fight until no action is left. The limit of 300 rounds of 200 ms, one minute of game
  // time, keeps the test from hanging.
  for (let i = 0; i < 300 && fight.nextProcessActionVo; i++) await game.run(200);
  await game.run(300);
  const best = Math.max(...fight.statisticsVo.attackSide.heroStatistics.map(({ realKill }) => realKill));
  expect(game.texts()).toEqual(expect.arrayContaining(['伤害排行', `${best}`]));
});

test("a new level isn't shown over the victory, which then offers no next city", async () => {
  const game = await enterWorld();
  const view = await winCity(game);
  // The level rises before the buttons are offered, so `showButtons` already leaves out the next
  // city.
  game.server.gm('set level 11');
  await shows(game, '统计');
  const levels = MainCityPanelManager.getInstance();
  expect([view.gBtnNext.visible, levels.mainCityUpgradeIsShow]).toEqual([false, false]);
  // Only leaving the victory lets the window of the new level open.
  await game.tap(view.gBtnSure);
  await game.until(() => levels.mainCityUpgradeIsShow, 'the new level');
});
