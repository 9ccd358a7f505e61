/*
 * Plays the upgrade windows in a running game against a sandbox server. The tests open a window
 * through the bus, tap its buttons, and compare the texts on the screen with the orders that the
 * server received. Levels and money are changed on the server's side, while queues, the muted
 * question and the way back are set directly in the client's manager. Game time passes only where
 * a test lets it run, so each change needs a `run` or an `until` before its result can be seen.
 */
import { expect, onTestFinished, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { LumEvent } from '#core/bus/LumEvent';
import { ColorUtil } from '#core/color/ColorUtil';
import { MainCityMapId as Id } from '#core/const/MainCityMapId';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { M_SYSTEM_ERROR } from '#core/wire/messages';
import { type GuidePoint, placeOf, tutorial } from '#guide/tutorial/tutorial';
import { WeakGuideId, WeakGuideManager } from '#guide/tutorial/WeakGuideManager';
import { City } from '#sandbox/game/city/City';
import { changePlayer } from '#sandbox/game/player';
import { DAY } from '#sandbox/game/time';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { Alert } from '#ui/alert/Alert';
import type { RequireRow } from '#ui/cost/RequireRow';
import { Effect } from '#ui/effect/Effect';
import { CheckBox } from '#ui/widget/CheckBox';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { isResBuild } from '../city/buildingIds';
import { MainCityManager } from '../city/MainCityManager';
import { C_BUILDING_UPGRADE, M_BUILDING_UPDATE } from '../city/messages';
import { UpgradeWindow } from './UpgradeWindow';

const { send } = GameDispatcher;
const FARM = 1001;
/** The next level of this farm takes less than a minute, and so can be finished for free at once. */
const YOUNG_FARM = 1002;
/**
 * One building for each of the two windows: `open` sends a different event for a resource
 * building.
 */
const BOTH_WINDOWS = [Id.STORE, FARM];

const city = () => MainCityManager.getInstance();
/**
 * The orders as pairs of building and type. Type 0 goes into a queue, type 1 is finished at once.
 */
const sent = (game: TestGame) => game.server.sentOf(C_BUILDING_UPGRADE).map((c) => [c.buildId.value, c.type.value]);
/**
 * Searches for the base class, and so finds either window.
 */
const shown = (game: TestGame) => game.find(UpgradeWindow);

/** Enters the city with other levels for some buildings. */
async function enterCity(levels: Record<number, number>): Promise<TestGame> {
  const game = await enterWorld();
  await setLevels(game, levels);
  return game;
}

async function setLevels(game: TestGame, levels: Record<number, number>): Promise<void> {
  for (const [id, level] of Object.entries(levels)) game.server.state(City).buildings.get(Number(id))!.level = level;
  // The change above is made on the server alone. This request brings the new levels to the
  // client.
  send(EventName.SEND_ALL_BUILD_LV_REQ);
  await game.run(100);
}

async function open(game: TestGame, id: number): Promise<UpgradeWindow> {
  // Nothing stays open from before, so a second call for the same building really opens its window
  // again.
  PopPanelManager.closeAll();
  if (isResBuild(id)) send(EventName.OPEN_PRODUCE_UPLEVEL_PANEL, { id });
  else send(EventName.OPEN_BUILDVIEW, city().getMainCityMapConfigVoById(id)!);
  await game.run(300);
  return shown(game)!;
}

/**
 * A text that is on the screen already ends the wait at once, so `text` must be one that the tap
 * brings up.
 */
async function tapUntil(game: TestGame, what: Parameters<TestGame['tap']>[0], text: string): Promise<void> {
  await game.tap(what);
  await game.until(() => game.texts().includes(text), text);
}

test.each([
  [Id.MAINCITY, ['5级官府', '6级官府', '00:13:10', '13'], ['工作队列', '主城等级', '城墙等级', '木材', '粮食', '石料']],
  [FARM, ['3级农田', '4级农田', '00:02:20', '2'], ['工作队列', '官府等级', '木材', '粮食', '石料']],
])(
  'building %i shows what its next level takes, also the second time, and goes into a queue',
  async (id, texts, rows) => {
    const game = await enterWorld();
    await open(game, id);
    // The second opening would show rows twice if those of the first were left in the group.
    const window = await open(game, id);
    expect(game.texts()).toEqual(expect.arrayContaining(texts));
    expect(window.gGroupReq.children.map((row) => (row as RequireRow).gTxtName.text)).toEqual(rows);
    await game.tap(window.gBtnStudy);
    await game.until(() => city().getBuildLvById(id)!.isUpgrading, 'the upgrade');
    // The window is gone because it closes itself once its building is in a queue.
    expect([sent(game), shown(game)]).toEqual([[[id, 0]], null]);
  },
);

// Several things are missing at the start. Each step removes the obstacle that was reported last,
// so that the next one in the order of the checks comes up: queue, city level, required building,
// resources, gold.
test('both buttons tell the first thing that is missing, and send nothing', async () => {
  const game = await enterCity({ [Id.MAINCITY]: 8 });
  const refuses = async (text: string) => {
    for (const button of ['gBtnStudy', 'gBtnComplete'] as const) {
      // The message for the first button must have gone, or it would pass for that of the second.
      await game.until(() => !game.texts().includes(text), 'a clear screen');
      await tapUntil(game, (await open(game, Id.MAINCITY))[button], text);
    }
  };
  changePlayer(game.server, { food: 10 });
  city().buildQueueCount = 0;
  await refuses('工作队列已满');
  city().buildQueueCount = 1;
  await refuses('主城等级不足');
  // At level 5 the main building needs a wall of level 4, so level 3 is just too low.
  await setLevels(game, { [Id.MAINCITY]: 5, [Id.WALL]: 3 });
  await refuses('城墙等级不足');
  await setLevels(game, { [Id.WALL]: 4 });
  await refuses('粮食不足');
  expect(game.texts()).toContain('一袋粮食');

  changePlayer(game.server, { food: 50_000 });
  const window = await open(game, Id.MAINCITY);
  // One less than the price of 13. The window is open already, so the red price also shows that it
  // follows the player's money.
  changePlayer(game.server, { goldCoin: 12 });
  await tapUntil(game, window.gBtnComplete, '元宝不足，是否前往充值？');
  expect([window.gTxtCostMoney.textColor, sent(game)]).toEqual([ColorUtil.RED_NUM, []]);
});

test('gold is spent after a question, which a tick mutes for the day; what is free needs none', async () => {
  const game = await enterWorld();
  const free = await open(game, YOUNG_FARM);
  expect([free.gTxtFree.visible, free.gTxtCostMoney.visible]).toEqual([true, false]);
  await tapUntil(game, free.gBtnComplete, '农田升至2级');

  const window = await open(game, Id.ALTAR);
  await tapUntil(game, window.gBtnComplete, '是否花费1元宝立即完成？');
  // This is the caption of the next level. It appears when the altar has risen from 1 to 2.
  await tapUntil(game, '确定', '3级祭坛');
  await tapUntil(game, window.gBtnComplete, '是否花费2元宝立即完成？');
  // The tick counts even though the player then says no.
  await game.tap(game.find(CheckBox)!);
  await game.tap('取消');
  // The free farm and the first level of the altar. The cancelled question has sent nothing.
  expect(sent(game)).toHaveLength(2);
  await tapUntil(game, window.gBtnComplete, '4级祭坛');
  // The gold left after prices of 1 and 2. The farm has cost nothing.
  expect([sent(game).at(-1), game.find(Alert), Number(game.server.world.player?.goldCoin)]).toEqual([
    [Id.ALTAR, 1],
    null,
    19_997,
  ]);
  // The mute ends with the day, so the next finish asks again.
  game.server.skip(DAY);
  await game.run(2000);
  await tapUntil(game, window.gBtnComplete, '是否花费4元宝立即完成？');
});

test('a yes to the price of one level does not pay for the next', async () => {
  const game = await enterWorld();
  await tapUntil(game, (await open(game, Id.ALTAR)).gBtnComplete, '是否花费1元宝立即完成？');
  // The altar rises while the question about 1 gold is still open. The yes then leads to a new
  // question with the new price instead of an order.
  await setLevels(game, { [Id.ALTAR]: 2 });
  await tapUntil(game, '确定', '是否花费2元宝立即完成？');
  expect(sent(game)).toEqual([]);
});

test.each(BOTH_WINDOWS)('without an answer, %i is not paid twice for five seconds, closed or not', async (id) => {
  const game = await enterWorld();
  // The server takes the order but never answers, which leaves the upgrade pending.
  game.server.instead(C_BUILDING_UPGRADE, () => {});
  city().buildGoldUpgradeTodayNoTips = true;
  const window = await open(game, id);
  await game.tap(window.gBtnComplete);
  await tapUntil(game, window.gBtnComplete, '正在处理，请稍候');
  // The lock holds for the queue as well, so this tap must not send a second order.
  await game.tap(window.gBtnStudy);
  expect(sent(game)).toEqual([[id, 1]]);
  window.close();
  // The wait for the answer goes on without the window and must still end by itself.
  await game.run(5000);
  expect(city().getIsCanUpgrade()).toBe(true);
});

test('a finish for gold is celebrated once the level has risen; a refusal frees the button at once', async () => {
  const game = await enterWorld();
  game.server.instead(C_BUILDING_UPGRADE, () => {});
  city().buildGoldUpgradeTodayNoTips = true;
  const window = await open(game, FARM);
  const level = city().getBuildLvById(FARM)!.level + 1;
  const risen = LanguageUtil.getLanguage(32073, level, city().getMainCityMapConfigVoById(FARM)!.name);
  await game.tap(window.gBtnComplete);
  // An error that names the command ends the pending order as failed. Only 300 ms pass before the
  // next tap, far less than the wait for a missing answer.
  game.server.send(M_SYSTEM_ERROR, { cmdId: C_BUILDING_UPGRADE.CMD, textId: 1000798 });
  await game.run(300);
  expect(game.texts()).not.toContain(risen);
  await game.tap(window.gBtnComplete);
  expect(sent(game)).toHaveLength(2);
  // The order counts as done when the client learns of the higher level, so this update stands in
  // for the answer that the replaced handler doesn't give.
  game.server.send(M_BUILDING_UPDATE, { buildInfoVo: { buildId: FARM, level } });
  await game.until(() => game.texts().includes(risen), risen);
});

test('finishing a required building leads back to the one that needs it; closing ends the chain', async () => {
  const game = await enterCity({ [Id.WALL]: 3 });
  city().buildGoldUpgradeTodayNoTips = true;
  const goToWall = async () => {
    await open(game, Id.MAINCITY);
    // The link in the row of the missing wall opens the wall's window. The wall is at 3, so its
    // next level is captioned 4.
    await tapUntil(game, '前往', '4级城墙');
    await game.run(300);
    return shown(game)!;
  };
  (await goToWall()).close();
  expect(city().buildQuickUpgradeData).toBeNull();
  // The row of the wall in the main building's window: it has level 4 of the 4 needed.
  await tapUntil(game, (await goToWall()).gBtnComplete, '4/4');
  expect([shown(game)?.gTxtLv_1.text, city().buildQuickUpgradeData]).toEqual(['5级官府', null]);

  const farm = await open(game, FARM);
  // Set after opening, since `open` forgets an earlier way back.
  city().buildQuickUpgradeData = { buildId: Id.STORE };
  await tapUntil(game, farm.gBtnComplete, '3级仓库');
  expect(farm.isPop).toBe(false);

  // While a building is being upgraded, the window that speeds this up opens instead.
  PopPanelManager.closeAll();
  // Set before opening this time, so `open` forgets it. The altar's window stays and shows its
  // next level.
  city().buildQuickUpgradeData = { buildId: Id.STORE };
  await tapUntil(game, (await open(game, Id.ALTAR)).gBtnComplete, '3级祭坛');
});

test('a beginner is taken out of the window after a finish, unless the military rank has sent him', async () => {
  const game = await enterCity({ [Id.MAINCITY]: 3 });
  city().buildGoldUpgradeTodayNoTips = true;
  let ranks = 0;
  GameDispatcher.getInstance().addEventListener(EventName.OPEN_MILITARYRANKSYSTEM_VIEW, () => ranks++);
  const window = await open(game, Id.ALTAR);
  // Like the way back, this is cleared by `open` and must be set afterwards.
  city().miilitaryRankGoTo = true;
  await tapUntil(game, window.gBtnComplete, '3级祭坛');
  PopPanelManager.closePanel('militaryRank.MilitaryRankSystemPanel');
  await game.tap(window.gBtnComplete);
  // The first finish led to the military rank, and the second closed the window without opening
  // the rank again.
  expect([ranks, sent(game).length, shown(game)]).toEqual([1, 2, null]);
});

test.each(BOTH_WINDOWS)('%i has a short window at its top level, and none once it is being upgraded', async (id) => {
  const game = await enterCity({ [id]: 20 });
  const window = await open(game, id);
  expect([window.height, window.gBgTopLv.visible, window.gGroupReq.children]).toEqual([510, true, []]);
  expect(game.texts()).not.toContain('立即完成');
  expect(window.gTxtDesc.text).not.toContain('+');
  // The open window must grow again by itself when the level changes.
  await setLevels(game, { [id]: 2 });
  expect([window.height, window.gBgTopLv.visible]).toEqual([928, false]);
  // Sent past the window, which has to notice the upgrade from the building's record.
  send(EventName.SEND_MAINCITY_BUILD_UPLV, { id, type: 0 });
  await game.until(() => !shown(game), 'the closing');
});

test("a farm's capacity counts its own talent only, and an unknown building shows nothing of the last", async () => {
  const game = await enterWorld();
  GameDispatcher.getInstance().addEventListener(
    EventName.SEND_TALENT_ATTR_BY_TYPE,
    ({ data: type }: LumEvent<number>) => {
      // Answers for the farm's talent with 500, which is 5%, and then for another type with 9000.
      // With the first alone, 19,200 becomes 20,160 and the next 24,000 becomes 25,200, hence
      // +5040.
      send(EventName.TALENT_ATTR_BY_TYPE, { type, data: 500 });
      send(EventName.TALENT_ATTR_BY_TYPE, { type: type + 1, data: 9000 });
    },
  );
  expect((await open(game, FARM)).gTxtDesc.text).toBe('产量：2400/小时+600\n容量：20160 +5040\n主城经验：+80');
  // An id in the range of the farms that no building has. The texts of the farm shown before must
  // not remain.
  await open(game, 1999);
  expect(game.texts()).toContain('没有找到该建筑（1999）');
  expect(game.texts()).not.toContain('3级农田');
});

test('the tutorial points at the button that it then presses, and a hint goes with the tap', async () => {
  const game = await enterWorld();
  const points = new Map<string, GuidePoint>();
  const { pointAt } = tutorial;
  // `tutorial` is shared, so its own function is put back even if the test fails.
  onTestFinished(() => void Object.assign(tutorial, { pointAt }));
  tutorial.pointAt = (point) => void points.set(point.stage, point);
  // Must be set before the window opens, because the hint is taken at that moment.
  WeakGuideManager.getInstance().weakGuideId = WeakGuideId.UPGRADE_BUILDING2;
  const window = await open(game, Id.MAINCITY);
  const hinted = () => window.gBtnStudy.children.some((child) => child instanceof Effect);
  expect(hinted()).toBe(true);
  const finish = points.get('MAINCITY_UPGRADE_2')!;
  // Taps the spot on the screen where the tutorial would point. The question about gold proves
  // that the spot lies on the right button.
  await tapUntil(game, finish.view.toGlobal(placeOf(finish)), '是否花费13元宝立即完成？');
  await game.tap('取消');
  expect(hinted()).toBe(false);
  // Here the tutorial presses the button itself, and the order of type 0 shows that it was the one
  // for the queue.
  points.get('MAINCITY_UPGRADE_1')!.tap();
  await game.run();
  expect(sent(game)).toEqual([[Id.MAINCITY, 0]]);
});
