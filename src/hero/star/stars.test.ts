/*
 * Plays the star features through a started client with a sandbox server: the tests tap what a
 * player would tap, let game time run, then compare the heroes, the bag and the messages sent.
 * `openStars` opens the page for a hero, `fillSlots` picks materials through the real window, and
 * `shown` waits for a window to appear. Each test enters its own world, since steps change heroes
 * and use up items. The test of the slots works on `MaterialSlot` directly, without a page.
 */
import { expect, test } from 'vitest';
import { goBack } from '#boot/host/goBack';
import { cardOf } from '#content/features/hero/roster';
import { STAR_ITEM } from '#content/features/hero/stars';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ColorType } from '#core/color/ColorType';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { BagManager } from '#items/bag/BagManager';
import { ownHero, tellHero } from '#sandbox/game/hero/owning';
import { answer, intercept } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import type { UIProgressBar } from '#ui/widget/UIProgressBar';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { M_DRAGON_ARTERY_INFO_UPDATE } from '../artery/messages';
import { MaterialType, PickType } from '../config/materials';
import { HeroInfoPanel } from '../info/HeroInfoPanel';
import { PanelTabType } from '../info/PanelTabType';
import { HeroManager } from '../own/HeroManager';
import { armiesOfHeroes } from '../own/questions';
import { HeroUpgradeStarTabView } from './HeroUpgradeStarTabView';
import { HeroSoulMaterialGrid } from './material/HeroSoulMaterialGrid';
import { HeroSoulSelectPanel } from './material/HeroSoulSelectPanel';
import { MaterialSlot } from './material/MaterialSlot';
import { C_HERO_CHANGE_TALENT, C_HERO_STAR } from './messages';
import { HeroAwakenPanel } from './step/HeroAwakenPanel';
import { HeroUpgradeStagePanel } from './step/HeroUpgradeStagePanel';
import { HeroAwakenSuccessPanel, HeroBreakThroughSuccessPanel, HeroUpgradeStageSuccessPanel2 } from './step/results';
import { HeroAwakenSelectTalentPanel } from './talent/HeroAwakenSelectTalentPanel';
import { HeroChangeTalentPanel } from './talent/HeroChangeTalentPanel';
import { HeroTalentIcon } from './talent/HeroTalentIcon';
import { TALENT_CHANGE_PRICE } from './talent/price';

type Game = Awaited<ReturnType<typeof enterWorld>>;
/**
 * `abstract new` lets abstract classes pass too, and `never[]` accepts a constructor with any
 * parameters.
 */
type Class<T> = abstract new (...args: never[]) => T;

const heroOf = (id: number) => HeroManager.getInstance().getOneHeroInfoMsg(id);
const inBag = (tid: number) => BagManager.getInstance().getPropCountByTid(tid);

/**
 * Collects matches in the order of the display tree. It doesn't search inside a match, so a match
 * nested in another isn't found.
 */
function allOf<T extends DisplayObject>(root: DisplayObject, Kind: Class<T>): T[] {
  return root.children.flatMap((child) => (child instanceof Kind ? [child] : allOf(child, Kind)));
}

/**
 * The extra run gives a window time to settle before it is tapped. The second search returns what
 * is there after that run.
 */
async function shown<T extends DisplayObject>(game: Game, Kind: Class<T>): Promise<T> {
  await game.until(() => game.find(Kind), Kind.name);
  await game.run(100);
  return game.find(Kind) as T;
}

async function openStars(game: Game, heroId: number): Promise<HeroUpgradeStarTabView> {
  GameDispatcher.send(EventName.SHOW_HERO_PANEL, [PanelTabType.HERO_UPGRADESTAR, heroId]);
  await game.run(400);
  return shown(game, HeroUpgradeStarTabView);
}

async function fillSlots(game: Game, holder: DisplayObject): Promise<void> {
  for (const slot of allOf(holder, HeroSoulMaterialGrid)) {
    // Opens the choice for the slot, lets it fill itself, and closes it with the confirm button,
    // so that the next slot can be tapped.
    for (const place of [slot, '一键选择', '确定']) {
      await game.tap(place);
      await game.run(100);
    }
  }
}

test('plain steps fill the bar, and the sixth breaks through to a star', async () => {
  const game = await enterWorld();
  const page = await openStars(game, 1002);
  // The double tap has to count as one step: the hero must stand at 4 afterwards.
  await game.doubleTap(page.gBtnUpgrade);
  await game.run(400);
  expect(heroOf(1002)?.star).toBe(4);
  await game.tap(page.gBtnUpgrade);
  await game.run(400);
  await game.tap('突破');
  // Slightly longer than `STEP_TAP_PAUSE`, so that pause can't be what holds back the next tap.
  // The star must still be 6 below, not 7.
  await game.run(320);
  await game.tap(page.gBtnUpgrade);
  const result = await shown(game, HeroBreakThroughSuccessPanel);
  expect([heroOf(1002)?.star, inBag(STAR_ITEM)]).toEqual([6, 84]);

  // A tap as soon as the result appears must not close it, or a player who is still tapping would
  // miss it. After a further 1300 the same tap does close it.
  await game.tap(result);
  expect(result.isPop).toBe(true);
  await game.run(1300);
  expect(game.texts()).toContain('等级上限提升至30级');
  await game.tap(result);
  expect(result.isPop).toBe(false);
  expect(page.gBtnUpgrade.txtLabel.text).toBe('升星');
});

test('the bar shows the steps that are done, also if the table has status 0 for plain steps', async () => {
  const game = await enterWorld();
  const { quality, star } = heroOf(1002)!;
  // Changes the client's own config record, before the page is opened and reads it.
  Object.assign(HeroManager.getInstance().getStarConfig(quality, star)!, { status: 0 });
  const page = await openStars(game, 1002);
  // Below the first whole star, the number of steps done equals the star, so the two can be
  // compared directly.
  expect((page.gBar1.parent as UIProgressBar).value).toBe(star);
});

test('who turns away from a breakthrough still sees its result', async () => {
  const game = await enterWorld();
  // Two ways to leave: on to the next hero, or back out of the page.
  for (const turnAway of [() => game.tap(game.find(HeroInfoPanel)!.gBtnNext), goBack]) {
    // `Object.assign` changes the server's own record and returns it, and `tellHero` passes it to
    // the client. This puts the hero back to 5 for the second round.
    tellHero(game.server, Object.assign(ownHero(game.server, 1002), { star: 5 }));
    await game.run(100);
    await game.tap((await openStars(game, 1002)).gBtnUpgrade);
    // Waits for the step to arrive but not for its result window, so the player leaves in between.
    await game.until(() => heroOf(1002)?.star === 6);
    await game.run(100);
    await turnAway();
    (await shown(game, HeroBreakThroughSuccessPanel)).close();
    PopPanelManager.closeAll();
  }
});

test('a step that the server has not answered is not asked for again', async () => {
  const game = await enterWorld();
  // The server takes the request and stays silent.
  game.server.instead(C_HERO_STAR, () => {});
  const page = await openStars(game, 1002);
  await game.tap(page.gBtnUpgrade);
  // Far longer than the pause between taps, so the one thing left to stop the second request is
  // the wait for an answer.
  await game.run(1000);
  await game.tap(page.gBtnUpgrade);
  await game.run(100);
  expect(game.server.sentOf(C_HERO_STAR)).toHaveLength(1);
});

test('what was picked for one hero is not left for the next', async () => {
  const game = await enterWorld();
  const page = await openStars(game, 2006);
  await fillSlots(game, page);
  expect(HeroManager.getInstance().getSelectSoulListCount(1)).toBe(1);
  // Moves on to the next hero while slot 1 still holds a pick.
  await game.tap((await shown(game, HeroInfoPanel)).gBtnNext);
  await game.run(400);
  expect(HeroManager.getInstance().getSelectSoulListCount(1)).toBe(0);
});

test('a stage step wants its materials, keeps its window through the light, and raises the skill', async () => {
  const game = await enterWorld();
  await game.tap((await openStars(game, 1005)).gBtnUpgradeStage);
  const window = await shown(game, HeroUpgradeStagePanel);
  // Collects the events, so the test can count how often the client reports missing items.
  const lacks = intercept(EventName.OPEN_ITEM_NOT_ENOUGH_PANEL);
  // Tapped with empty slots: this must report what is missing and leave the step undone.
  await game.tap(window.gBtnStep);
  expect(lacks).toHaveLength(1);

  await fillSlots(game, window);
  await game.tap(window.gBtnStep);
  await game.until(() => heroOf(1005)?.star === 24);
  // The hero already has his new star, but the window must withstand `close` until the result
  // appears. After that it is gone without another call.
  window.close();
  expect(window.isPop).toBe(true);
  const result = await shown(game, HeroUpgradeStageSuccessPanel2);
  expect([window.isPop, inBag(cardOf(1013)), result.gTxtSkillName.text]).toEqual([false, 1, '2级 威震逍遥']);
});

test('an awakening brings the talent that was chosen before the tap, and that can be changed for its price', async () => {
  const game = await enterWorld();
  const page = await openStars(game, 2010);
  await game.tap(page.gBtnUpgradeStage);
  const window = await shown(game, HeroAwakenPanel);
  await game.tap(window.gBtnTalent);
  // The second icon is talent number 2, which the hero's list must show after the step.
  await game.tap(allOf(await shown(game, HeroAwakenSelectTalentPanel), HeroTalentIcon)[1]);
  await game.tap('确定');
  await fillSlots(game, window);
  // Holds the answer back, so that all three taps below fall into the wait for it.
  game.delay = 1000;
  // The order matters: the step is requested first, and the taps on the talent and on a slot must
  // then open nothing.
  await game.tapAll([window.gBtnStep, window.gBtnTalent, allOf(window, HeroSoulMaterialGrid)[0]], 200);
  expect([game.find(HeroAwakenSelectTalentPanel), game.find(HeroSoulSelectPanel)]).toEqual([null, null]);
  const result = await shown(game, HeroAwakenSuccessPanel);
  game.delay = 0;
  expect(heroOf(2010)?.talentList).toEqual([{ star: 36, seq: 2 }]);
  await game.run(1300);
  await game.tap(result);

  await game.tap(page.gBtnChangeTalent);
  const change = await shown(game, HeroChangeTalentPanel);
  // The hero's own talent, a locked one, and another of the same star.
  for (const at of [1, 4, 2]) {
    await game.tap(allOf(change, HeroTalentIcon)[at]);
    await game.tap(change.gBtnChange);
    await game.run(200);
  }
  // Three attempts, one request: the hero's own talent and the locked one are refused before
  // anything is sent.
  expect(game.server.sentOf(C_HERO_CHANGE_TALENT)).toHaveLength(1);
  expect([heroOf(2010)?.talentList, inBag(TALENT_CHANGE_PRICE.tid)]).toEqual([[{ star: 36, seq: 3 }], 1]);
});

test('slots offer the cheapest first, share nothing, and spare heroes who are locked or marching', async () => {
  await enterWorld();
  // The numbers are the quality, the camp and the count that the slot needs.
  const green = (count: number) => ({ type: MaterialType.QUALITY, effect: [ColorType.GREEN, 0, count] });
  const [first, second] = [new MaterialSlot(1005, 1, green(2)), new MaterialSlot(1005, 2, green(3))];
  // The list starts with four cards, of which the second isn't needed by name, and ends with the
  // heroes. Cards come before heroes of equal skill.
  const [one, , three, card, ...heroes] = first.candidates;
  expect(heroes).toEqual([2013, 4013].map((id) => ({ type: PickType.HERO, id })));

  first.fill();
  // The array is evaluated from left to right: the count is read first, then both calls meet a
  // full slot and return the text for that.
  expect([first.count, first.toggle(card), first.fill()]).toEqual([2, '材料已经选够了', '材料已经选够了']);
  // The first slot has taken the two cheapest cards, so the second is offered the rest.
  expect(second.candidates).toEqual([three, card, ...heroes]);

  // One hero is now locked and the other marches in army 2, so each has a different reason to be
  // refused.
  Object.assign(heroOf(2013) ?? {}, { isLock: 1 });
  answer(armiesOfHeroes, { armyOf: (id) => (id === 4013 ? 2 : 0) });
  expect(heroes.map((hero) => second.toggle(hero))).toEqual([
    '该武将已锁定，请先解锁',
    '该武将正在部队二中，不能用作材料',
  ]);
  second.fill();
  // The slot needs three but gets two: after the two cards just the refused heroes are left, and
  // `fill` passes over them.
  expect(second.count).toBe(2);
  // The slot holds this card, so toggling gives it back, and it leads the other slot's candidates
  // again.
  first.toggle(one);
  expect(second.candidates[0]).toEqual(one);
});

test('the way to the artery gives place to the step once the artery is high enough', async () => {
  const game = await enterWorld({ start: 'late' });
  const hero = ownHero(game.server, 2003);
  // Changes the server's record before the page opens; at this star the hero's next step depends
  // on the artery.
  hero.star = 66;
  tellHero(game.server, hero);
  const page = await openStars(game, hero.id);
  await game.tap('提升龙脉');
  await game.run(400);
  // The level arrives while the star page exists, which must swap its buttons without being opened
  // again.
  game.server.send(M_DRAGON_ARTERY_INFO_UPDATE, { lvl: 72 });
  await game.run(100);
  expect([page.gBtnGoToDrageonArtery.visible, page.gBtnUpgrade.visible]).toEqual([false, true]);
});

test('the rules button leads to the article of the phase', async () => {
  const game = await enterWorld({ start: 'late' });
  const asked = intercept(EventName.OPEN_HELP_CENTER);
  // The three heroes stand in different phases, so the same button must ask for three different
  // articles.
  for (const heroId of [1002, 2010, 2003]) await game.tap((await openStars(game, heroId)).gBtnRule);
  // The article is the second value in each event's data.
  expect(asked.map(([, article]) => article)).toEqual([2002, 2027, 2028]);
});
