/*
 * Plays the barracks through the real windows against a sandbox server: the tests tap buttons, let
 * time pass, and compare texts, client state and sent messages. Most begin with `openBarracks`,
 * whose numbers the expectations build on. The server's clock can be skipped ahead and its answers
 * delayed, which lets orders finish at once or messages cross. The last test replaces parts of the
 * tutorial with a small step counter.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MainCityMapId as Id } from '#core/const/MainCityMapId';
import { type GuidePoint, tutorial } from '#guide/tutorial/tutorial';
import { HeroManager } from '#hero/own/HeroManager';
import { BuildWorkItem } from '#maincity/building/BuildWorkItem';
import { RoleManager } from '#player/role/RoleManager';
import { barracksOf, barracksRecord, campAt, setTroops, tellCamp } from '#sandbox/game/camp/soldiers';
import { Heroes } from '#sandbox/game/hero/Heroes';
import { changePlayer } from '#sandbox/game/player';
import { enterWorld } from '#test/game/startClient';
import type { TestGame, Touchable } from '#test/game/TestGame';
import type { CampAddSpeedItemNew } from './CampAddSpeedItemNew';
import { CampAddSpeedViewNew } from './CampAddSpeedViewNew';
import type { CampHeroItem } from './CampHeroItem';
import { CampManager } from './CampManager';
import { CampQueueStatus } from './CampQueueStatus';
import { CampRecruitSoldiersTip } from './CampRecruitSoldiersTip';
import { CampView } from './CampView';
import { C_CAMP_RECRUIT, C_CAMP_SPEED, M_RECRUIT_UPDATE, TroopsType } from './messages';

const infantry = () => CampManager.getInstance().getCampInfoVoByBuildId(Id.INFANTRY_CAMP)!;
/**
 * Reads the window that is open now. Rows are replaced when it is opened again, so they must be
 * fetched anew after that.
 */
const rows = (game: TestGame) => game.find(CampView)!.gRows.children as CampHeroItem[];
const shows = (game: TestGame, part: string) => game.texts().some((text) => text.includes(part));
const way = (game: TestGame, name: string) =>
  (game.find(CampAddSpeedViewNew)!.gRows.children as CampAddSpeedItemNew[]).find((row) => row.gPropName.text === name)!;

/** Opens a barracks with 1200 of 5000 soldiers. An order of 700 takes 210 seconds. */
async function openBarracks(): Promise<TestGame> {
  const game = await enterWorld();
  await game.run(2000);
  GameDispatcher.send(EventName.OPEN_CAMP_VIEW, Id.INFANTRY_CAMP);
  await game.run(1000);
  return game;
}

const tapAll = (game: TestGame, ...targets: Touchable[]) => game.tapAll(targets, 400);

test('a second queue is unlocked; its order waits, is paid back when cancelled, and else runs in its turn', async () => {
  const game = await openBarracks();
  const { goldCoin, food } = RoleManager.selfPlayerVo;
  // These are places in the list, not queues. Once the first order is finished, the first row
  // shows queue 2.
  const [first, second] = rows(game);
  await tapAll(game, second.gBtnUnlock, '确定');
  expect([RoleManager.selfPlayerVo.goldCoin, second.gTxtSpare.visible]).toEqual([goldCoin - 50, true]);
  await tapAll(game, first.gBtnRecruit);
  await tapAll(game, second.gBtnRecruit);
  // Two orders of 700 soldiers cost 350 food each. The waiting one is paid at once too, and
  // cancelling it below gives its 350 back in full.
  expect([second.gTxtOrder.text, RoleManager.selfPlayerVo.food]).toEqual(['等待招募', food - 700]);
  await tapAll(game, second.gBtnCancel);
  expect([shows(game, '已取消招募'), RoleManager.selfPlayerVo.food]).toEqual([true, food - 350]);

  // One tap on minus takes 70 off 700, so the second order is for 630. After 210 seconds the first
  // order has raised the stock from 1200 to 1900, and queue 2 has moved up to the first row with
  // its 630.
  await tapAll(game, second.gBtnMinus, second.gBtnRecruit);
  game.server.skip(210);
  await game.run(300);
  expect([infantry().currentSoldier, first.campQueueVo.id, first.campQueueVo.recruitCount]).toEqual([1900, 2, 630]);
  // Sorting the window's list must leave the barracks' own list in the order of the ids.
  expect(infantry().campQueueArr.map(({ id }) => id)).toEqual([1, 2, 3, 4]);
});

test('an order that begins before its cancellation arrives is not reported as cancelled', async () => {
  const game = await openBarracks();
  const [first, second] = rows(game);
  await tapAll(game, second.gBtnUnlock, '确定', first.gBtnRecruit);
  await tapAll(game, second.gBtnRecruit);
  // Keeps the queue itself, as the row may show another one by the end.
  const { campQueueVo: order } = second;
  // Leaves the first order a moment before its end. With the delay set below, the cancellation is
  // still on its way when the second order begins.
  game.server.skip(first.campQueueVo.leftTime - 1);
  await game.run(100);
  game.delay = 1500;
  await game.tap(second.gBtnCancel);
  // Looks ten times within 2500 ms, so a message that shows only briefly is noticed as well.
  for (let times = 0; times < 10; times++) {
    await game.run(250);
    expect(shows(game, '已取消招募')).toBe(false);
  }
  expect(order.status).toBe(CampQueueStatus.RECRUITING);
});

test('the bar over the roof leads to an item, a batch and gold', async () => {
  const game = await openBarracks();
  await tapAll(game, rows(game)[0].gBtnRecruit);
  game.find(CampView)!.close();
  GameDispatcher.send(EventName.MOVE_TO_BUILD_BY_BUILDID, { buildId: Id.INFANTRY_CAMP });
  await game.run(1500);
  await tapAll(game, game.find(BuildWorkItem)!);
  await tapAll(game, way(game, '练兵令·一分').gBtnUse, way(game, '练兵令·一分').gBtnBatch, '确定');
  await tapAll(game, way(game, '元宝加速').gBtnUse, '确定');
  // The single use, the batch of two and the gold arrive in this order. Gold is sent with 0 for
  // both item and count.
  expect(game.server.sentOf(C_CAMP_SPEED).map(({ tid, count }) => [tid, count])).toEqual([
    [111027, 1],
    [111027, 2],
    [0, 0],
  ]);
  expect([infantry().currentSoldier, game.find(CampAddSpeedViewNew), game.find(BuildWorkItem)]).toEqual([
    1900,
    null,
    null,
  ]);
});

test('the size of an order is a whole number within its limit, and none goes out that does not fit or is not paid', async () => {
  const game = await openBarracks();
  const camp = campAt(game.server, Id.INFANTRY_CAMP);
  const [{ gBtnMinus, gBtnPlus, gBtnRecruit, gTxtSize }] = rows(game);
  // Sends the barracks' record with another limit but leaves the server's own state as it is.
  const limitTo = (queueLimit: number) =>
    game.server.send(M_RECRUIT_UPDATE, { ...barracksRecord(game.server, camp), queueLimit });
  const sizeAfter = async (button: typeof gBtnPlus) => {
    await tapAll(game, button);
    return gTxtSize.text.slice('招募数量：'.length);
  };
  limitTo(755);
  // A full step up from 700 would pass the limit, so the size stops at 755.
  expect(await sizeAfter(gBtnPlus)).toBe('755');
  limitTo(55);
  // The new limit first cuts the size to 55. A tenth of that is 5.5, and the result is still a
  // whole number.
  expect(await sizeAfter(gBtnMinus)).toBe('49');
  limitTo(700);
  // A step is 70 again at this limit, more than the 49 that are left, so the size stops at 0 and
  // the order is refused.
  expect(await sizeAfter(gBtnMinus)).toBe('0');
  await tapAll(game, gBtnRecruit);
  expect(shows(game, '请先选择')).toBe(true);

  // With 4750 of 5000 there is room for 250. The reopened window proposes 210, the largest
  // multiple of 70 that fits. One step more makes 280, which is refused for lack of room. Back at
  // 210 the order fits, but without food it can't be paid. The empty list at the end covers all
  // these attempts.
  camp.stock = 4750;
  tellCamp(game.server, camp);
  GameDispatcher.send(EventName.OPEN_CAMP_VIEW, Id.INFANTRY_CAMP);
  await game.run(1000);
  const [row] = rows(game);
  expect(row.gTxtSize.text).toBe('招募数量：210');
  await tapAll(game, row.gBtnPlus, row.gBtnRecruit);
  await game.until(() => shows(game, '容纳不下'), 'the refusal');
  changePlayer(game.server, { food: 0 });
  await tapAll(game, row.gBtnMinus, row.gBtnRecruit);
  expect(game.server.sentOf(C_CAMP_RECRUIT)).toEqual([]);
});

test('a hero takes what the stock has, and gold buys the rest', async () => {
  const game = await enterWorld();
  await game.run(2000);
  const [hero] = game.server.state(Heroes).owned.values();
  const buildId = barracksOf(hero)!;
  const type = TroopsType.WORLD;
  const mine = () => HeroManager.getInstance().getOneHeroInfoMsg(hero.id)!;
  const fill = () => GameDispatcher.send(EventName.SEND_CAMP_ADDSOLDIERTOHERO, { heroList: [hero.id, 1], type });
  const answered = vi.fn();
  GameDispatcher.getInstance().addEventListener(EventName.ADD_SOLDIER_TO_HERO_UPDATE, answered);
  // A purchase only fills the stock, so this passes the bought soldiers on to the hero.
  GameDispatcher.getInstance().addEventListener(EventName.RECRUIT_GOLD_BUY_SUCCESS, fill);
  campAt(game.server, buildId).stock = 100;
  setTroops(game.server, hero, type, mine().totalHp - 300);
  fill();
  // The first request takes the 100 soldiers in stock, which leaves 200 of the 300 missing. The
  // second finds nothing to take but must be answered too.
  fill();
  await game.run(100);
  expect([mine().totalHp - mine().leftBingli, answered.mock.calls.length]).toEqual([200, 2]);

  const { goldCoin } = RoleManager.selfPlayerVo;
  GameDispatcher.send(EventName.OPEN_CAMP_RECRUIT_SOLDIERS_TIP, { buildId, heroIdList: [hero.id], type });
  await game.run(300);
  // The window proposes the 200 that are still missing, and they cost 10 gold.
  await tapAll(game, '立即征兵', '确定');
  expect([mine().leftBingli, RoleManager.selfPlayerVo.goldCoin]).toEqual([mine().totalHp, goldCoin - 10]);
  expect(game.find(CampRecruitSoldiersTip)).toBe(null);
});

test('the tutorial skips a queue that is unlocked, orders, and leads out', async () => {
  const game = await openBarracks();
  // Registered before the spies are set, so they are removed even if the test fails.
  onTestFinished(() => void vi.restoreAllMocks());
  let step = 4;
  let shown: GuidePoint | undefined;
  const isAt = (stage: string, wanted: number) => stage === 'INFANTRY_RECRUIT' && wanted === step;
  // The step goes up before the tap, because the tap itself may point at the next button, and the
  // fake `pointAt` keeps a point only if its step is current.
  const follow = () => {
    step++;
    shown?.tap();
  };
  vi.spyOn(tutorial, 'checkIsInGuide').mockImplementation(isAt);
  vi.spyOn(tutorial, 'recordGuideData').mockImplementation((_, next) => {
    step = next;
  });
  vi.spyOn(tutorial, 'pointAt').mockImplementation((point) => {
    if (isAt(point.stage, point.step)) shown = point;
  });
  // Starting at 4, the unlocked queue moves the step to 6 and the recruit button is kept. The
  // first `follow` makes it 7 and orders, which offers the close button. The second taps that.
  GameDispatcher.send(EventName.DO_NEXT_GUIDE);
  follow();
  follow();
  await game.run(1000);
  expect([infantry().isRecruiting, game.find(CampView)]).toEqual([true, null]);
});
