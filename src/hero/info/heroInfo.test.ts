/*
 * Plays through the hero windows in a running client with a simulated server. Most tests open a
 * hero through openHero, tap buttons by object or by their visible text, let time pass with
 * game.run, and then check texts, records and the requests that reached the server. Events that
 * lead to other features are caught with intercept, so their data can be compared. The last test
 * needs no game and checks skillsByPosition alone.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { PropType } from '#core/const/PropType';
import { MoneyId } from '#core/money/MoneyId';
import { attempt } from '#core/wire/Attempt';
import { BagManager } from '#items/bag/BagManager';
import { PropEquipSubType } from '#items/prop/subtypes';
import { addItems } from '#sandbox/game/bag/items';
import { Refused, refuse } from '#sandbox/game/refusal';
import { intercept } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import { SuccessEffect } from '#ui/effect/SuccessEffect';
import { ImageFront } from '#ui/text/ImageFront';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { DragonArteryManager } from '../artery/DragonArteryManager';
import { HeroFormationManager } from '../collection/HeroFormationManager';
import { HeroManager } from '../own/HeroManager';
import {
  C_HERO_EQUIP,
  C_HERO_LEVEL_UP,
  C_HERO_LIST,
  C_HERO_LOCK,
  C_VIEW_OTHER_HERO,
  M_VIEW_OTHER_HERO,
} from '../own/messages';
import { HeroEquipSelectItem } from './HeroEquipSelectItem';
import { HeroEquipSelectPanel } from './HeroEquipSelectPanel';
import { HeroInfoPanel } from './HeroInfoPanel';
import { HeroLevelUpTabView } from './HeroLevelUpTabView';
import { OtherHeroInfoPanel } from './OtherHeroInfoPanel';
import { PanelTabType } from './PanelTabType';
import { skillsByPosition } from './skillsByPosition';

const [ZHAO_YUN, DIAN_WEI] = [2010, 1002];
const { HERO_INFO_TAB, HERO_LEVEL_UP } = PanelTabType;

/**
 * Opens the window by the same event that the game uses and hands back the panel together with the
 * hero's record. It throws if either is missing, so a test doesn't go on with a window that never
 * opened.
 */
async function openHero(tab: number, heroId: number, start: 'middle' | 'late' = 'middle') {
  const game = await enterWorld({ start, gm: true });
  GameDispatcher.send(EventName.SHOW_HERO_PANEL, [tab, heroId]);
  await game.run(600);
  const heroes = HeroManager.getInstance();
  const [panel, hero] = [game.find(HeroInfoPanel), heroes.getOneHeroInfoMsg(heroId)];
  if (!panel || !hero) throw new Error('the hero is not shown');
  return { game, panel, hero, heroes };
}

test('he pages through his heroes to the last, meets a new one, and loses the window with a hero who is used up', async () => {
  const { game, panel, heroes } = await openHero(HERO_INFO_TAB, ZHAO_YUN);
  // He is the first in the order of pages, so there is nothing before him.
  expect(panel.gBtnPrevious.visible).toBe(false);
  game.server.gm('add hero 1014');
  await game.run(300);
  PopPanelManager.closeAll();
  // The window is opened afresh at the first hero, so the paging below runs over the list with the
  // new hero in it.
  GameDispatcher.send(EventName.SHOW_HERO_PANEL, [HERO_INFO_TAB, ZHAO_YUN]);
  await game.run(300);
  const seen = new Set([panel.gHeroNameTxt.text]);
  // The loop ends when the button for the next hero disappears. The limit of 20 names is a second
  // way out.
  while (panel.gBtnNext.visible && seen.size < 20) {
    await game.tap(panel.gBtnNext);
    seen.add(panel.gHeroNameTxt.text);
  }
  // Both sides are sorted, because only the set of heroes matters here, not the order of the
  // pages.
  expect([...seen].sort()).toEqual(heroes.heroListVo.map((hero) => hero.heroConfigVo?.name).sort());
  // The paging stopped at the last hero, so this removes the one on display, and the window has to
  // close.
  heroes.deleteHero(heroes.showAllViewActiveIdList?.slice(-1)[0] ?? 0);
  expect(panel.isPop).toBe(false);
});

test('a player without heroes is told so', async () => {
  const game = await enterWorld({ start: 'new' });
  // The event goes out without data, which its type allows: neither a tab nor a hero is named.
  GameDispatcher.send(EventName.SHOW_HERO_PANEL);
  await game.run(300);
  expect(game.find(HeroInfoPanel)).toBeNull();
  // The text says that there are no heroes yet and sends the player to the tavern to recruit.
  expect(game.texts()).toContain('还没有武将，先去酒馆招募吧');
});

test('he puts on a sword, takes it off, then wears all and nothing; bag and power follow', async () => {
  const { game, panel, hero } = await openHero(HERO_INFO_TAB, DIAN_WEI);
  const bare = hero.fight;
  const choose = async (button: 'gBtnWear' | 'gBtnTakeOff') => {
    await game.tap(panel.gEquip_1);
    await game.run(200);
    // A filled slot opens the tips of its piece first, and the button there, "replace", leads on
    // to the choice. An empty slot goes to the choice directly.
    if (panel.gEquip_1.propVo) await game.tap('替换');
    await game.run(200);
    await game.tap(game.find(HeroEquipSelectItem)?.[button] ?? button);
    await game.until(() => !game.find(HeroEquipSelectPanel), 'the end of the choice');
  };
  await choose('gBtnWear');
  // The defaults keep this line from throwing if the slot stayed empty; the check of the name then
  // fails instead.
  const { id = 0, name } = panel.gEquip_1.propVo ?? {};
  expect(name).toBe('青钢剑');
  // A worn piece leaves the bag. The same id is looked up again after the piece is taken off,
  // which shows that this very piece came back.
  expect(BagManager.getInstance().getPropById(id)).toBeNull();
  expect(hero.fight).toBeGreaterThan(bare);
  await choose('gBtnTakeOff');
  expect(BagManager.getInstance().getPropById(id)?.name).toBe('青钢剑');

  await game.tap('一键装备');
  await game.run(200);
  // One key fills the four ordinary slots. Slots 5 and 6 belong to the forge and are left out.
  expect(hero.equipPropVos.map(({ subtype }) => subtype)).toEqual([1, 2, 3, 4]);
  await game.tap('一键卸下');
  await game.run(200);
  // With everything off, the power is back at its first value and the button for wearing all is
  // offered again.
  expect([hero.fight, panel.gEquip_1.propVo, panel.gBtnAllEquip.visible]).toEqual([bare, null, true]);

  await game.tap(panel.gEquip_6);
  // The message says that the slot opens at level 35.
  expect(game.texts()).toContain('武将达到35级后开启');
  // One request for the sword on, one for it off, four for wearing all and four for taking all off
  // make 10. The tap on the locked slot adds none.
  expect(game.server.sentOf(C_HERO_EQUIP)).toHaveLength(10);
});

test('an empty treasure slot with nothing in the bag leads to the forge', async () => {
  const { game, panel } = await openHero(HERO_INFO_TAB, 2010, 'late');
  const bag = BagManager.getInstance();
  // Two things must be gone for the question to appear: treasures in the bag, which would open the
  // choice, and fragments, which could make a recipe affordable.
  bag.deleteProp(bag.getPropsByType(PropType.EQUIP, PropEquipSubType.BAOWU).map(({ id }) => id));
  bag.deleteProp(bag.getPropListByType(PropType.DEBRIS).map(({ id }) => id));
  const heard = intercept(EventName.OPEN_COMPOUND_PANEL);
  await game.tap(panel.gEquip_5);
  await game.run(300);
  // Confirming the question sends the first event, with the page alone.
  await game.tap('确定');
  await game.run(300);
  // Now a recipe is affordable, so the next tap skips the question.
  addItems(game.server, [{ tid: 116551, count: 50 }]);
  await game.run(300);
  await game.tap(panel.gEquip_5);
  // The first entry has just the tab. The second also names the type and the piece of the recipe.
  expect(heard.map(([, data]) => data)).toEqual([[1], [1, 0, 115501]]);
});

test('on a slow line one key still puts on every piece, and levels wait neither for that nor for each other', async () => {
  const { game, hero } = await openHero(HERO_INFO_TAB, DIAN_WEI);
  // Plenty of experience, so that a lack of it can't hold back the levels.
  addItems(game.server, [{ tid: MoneyId.GENERALS_EXP, count: 1e6 }]);
  game.delay = 1600;
  await game.tap('一键装备');
  GameDispatcher.send(EventName.SHOW_HERO_PANEL, [HERO_LEVEL_UP, ZHAO_YUN]);
  for (let times = 0; times < 2; times++) {
    await game.run(300);
    await game.tap(game.find(HeroLevelUpTabView)!.gBtnLvUp);
  }
  // The two rounds of 300 are shorter than the delay of 1600, so no piece may be on yet, although
  // the requests are under way.
  expect(hero.equipPropVos).toEqual([]);
  await game.run(1600);
  // Four pieces arrived from one tap, and both level requests went out although the answers were
  // slow.
  expect([hero.equipPropVos.length, game.server.sentOf(C_HERO_LEVEL_UP).length]).toEqual([4, 2]);
});

test('he levels up, reads books when the experience runs out, and is sent on to the stars at the cap', async () => {
  const { game, panel, hero } = await openHero(HERO_LEVEL_UP, ZHAO_YUN);
  const levelUp = async () => {
    await game.tap(game.find(HeroLevelUpTabView)?.gBtnLvUp ?? '升级');
    await game.run(400);
  };
  // The button for ten levels at once isn't offered in this state.
  expect(game.texts()).not.toContain('升十级');
  await levelUp();
  await levelUp();
  expect(hero.level).toBe(36);
  // This button uses up the experience books, and the wait lasts until the bag has none left to
  // offer.
  await game.tap('一键使用');
  await game.until(() => !BagManager.getInstance().checkExpItemEnoughInBag(), 'the books being read');
  expect(game.texts().filter((text) => text === '武将经验')).toHaveLength(1);
  PopPanelManager.closeAll();

  GameDispatcher.send(EventName.SHOW_HERO_PANEL, [HERO_LEVEL_UP, DIAN_WEI]);
  await game.run(300);
  await levelUp();
  await levelUp();
  // The second hero stops at his cap: level 20 of 20, with the hint that one star raises the
  // limit.
  expect(game.texts()).toEqual(expect.arrayContaining(['20级', '等级：20/20', '升至1星可提高等级上限']));
  await game.tap(game.find(HeroLevelUpTabView)?.gBtnUpStar ?? '升星');
  await game.run(300);
  // The way to the stars goes through a question, and only after it does the tab change.
  await game.tap('确定');
  await game.run(300);
  expect(panel.getShowTabView()?.tabIndex).toBe(PanelTabType.HERO_UPGRADESTAR);
});

test('nothing is celebrated that the server refuses, and nothing sent for a hero in the artery', async () => {
  const { game, panel } = await openHero(HERO_LEVEL_UP, 3005, 'late');
  // The server turns down both kinds of request from here on, so whatever is shown as a success
  // must have come from the client alone.
  game.server.instead(C_HERO_LEVEL_UP, () => refuse(Refused.BUSY));
  game.server.instead(C_HERO_LOCK, () => refuse(Refused.BUSY));
  await game.tap('升十级');
  await game.tap('升十级');
  // This is checked before the wait, so an effect started by the tap itself would be found.
  expect(SuccessEffect.SuccessEffectTimeDic.size).toBe(0);
  await game.run(400);
  // From now on the hero counts as being in the artery, and a further tap must not reach the
  // server.
  vi.spyOn(DragonArteryManager.getInstance(), 'isHeroInDragonArtery').mockReturnValue(true);
  await game.tap('升十级');
  // Three taps have led to a single request, of type 2.
  expect(game.server.sentOf(C_HERO_LEVEL_UP).map(({ type }) => type.value)).toEqual([2]);
  await game.tap('信息');
  await game.tap(panel.gBtnLock);
  await game.run(200);
  // The texts are joined so that a part of a longer message is found too; without joining, only a
  // text equal to these words would count.
  expect(game.texts().join()).not.toContain('已锁定');
});

test('a locked hero is not reborn, also when his record is new after a reconnection', async () => {
  const { game, panel } = await openHero(HERO_INFO_TAB, ZHAO_YUN);
  const heard = intercept(EventName.OPEN_HERO_UPGRADE_QUALITY_PANEL, EventName.HERO_REBIRTH_SELECT_HERO);
  await game.tap(panel.gBtnReset);
  // The list of heroes is fetched again, as after a reconnection, and the lock below has to work
  // on the record that then holds.
  attempt(C_HERO_LIST);
  await game.run(200);
  await game.tap(panel.gBtnLock);
  await game.run(200);
  expect(game.texts()).toContain('已锁定，该武将不会被用作材料');
  await game.tap(panel.gBtnReset);
  // Both entries come from the first tap on the button. The second tap, on the locked hero, adds
  // nothing.
  expect(heard.map(([, data]) => data)).toEqual([{ tabIndex: 1 }, ZHAO_YUN]);
});

test('the details are those of the hero that is shown', async () => {
  const { game, hero } = await openHero(HERO_INFO_TAB, ZHAO_YUN);
  await game.tap('详细属性');
  await game.run(300);
  // The aptitude is expected from the hero's own field, not from the sent attributes, and the
  // bonus is shown as a percentage.
  const lines = [`攻击：+${hero.getProperty(4)}`, `攻击资质：+${hero.attackAptitude}`, '攻击加成：+26%'];
  expect(game.texts()).toEqual(expect.arrayContaining(lines));
});

test("a rival's hero has his own power, whatever the player has collected", async () => {
  const game = await enterWorld();
  // A collection worth 500 would raise the power of the player's own heroes, so adding it to the
  // rival's by mistake would show.
  vi.spyOn(HeroFormationManager.getInstance(), 'getFormationFight').mockReturnValue(500);
  // The method is watched on the prototype, because the panel and its text may not exist yet.
  const written = vi.spyOn(ImageFront.prototype, 'setText');
  // The prototype is shared with other tests, so the spy is taken off even if a check fails.
  onTestFinished(() => written.mockRestore());
  let sent = 0;
  attempt(C_VIEW_OTHER_HERO, { playerId: game.server.world.rivals[0].id, heroId: 2003 })
    .until(M_VIEW_OTHER_HERO)
    .done(({ hero }) => (sent = hero.fight));
  await game.until(() => game.find(OtherHeroInfoPanel), "the rival's hero");
  expect(written).toHaveBeenCalledWith(sent, 'font_fightHero', -5);
  await game.run(300);
  await game.tap('详细属性');
  await game.run(300);
  // The row has the configured aptitude with its grade behind it, so the value and the grade are
  // both tested through the list.
  expect(game.texts()).toContain(`${HeroManager.getInstance().getHeroConfigData(2003)?.defenseAptitude}(S)`);
});

// A star equal to the limit already unlocks the skill: at 5 nothing is active and skill 1 is next,
// at 6 skill 1 is active and skill 2 next, at 18 skill 2 is active and nothing follows.
test.each([
  [5, null, 1],
  [6, 1, 2],
  [18, 2, null],
])('with star %i a position has skill %s, and %s to come', (star, current, next) => {
  // This gives skill 2 with limit 18 first and skill 1 with limit 6 after it, so the result can't
  // depend on entries that come in rising order.
  const entries = [18, 6].map((limit, at) => ({ skillId: 2 - at, limit, limitDesc: '', pos: 2 }));
  const [position] = skillsByPosition(entries, star);
  expect([position.current?.skillId ?? null, position.next?.skillId ?? null]).toEqual([current, next]);
});
