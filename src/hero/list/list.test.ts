/*
 * Tests the windows that list heroes in a running test game, from the event that opens them to the
 * events that taps send. Covered are the two lists of heads with the move of a recruited hero
 * between them, a tab that is still locked, the tutorial's pointer and the picking of a card. The
 * expected counts and names depend on the heroes in the default game state.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { type GuidePoint, placeOf, tutorial } from '#guide/tutorial/tutorial';
import { MainCityPanelManager } from '#maincity/level/MainCityPanelManager';
import { answer, intercept } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { PanelTabType } from '../info/PanelTabType';
import { HeroManager } from '../own/HeroManager';
import { PetListTabView } from '../pet/info/PetListTabView';
import { HeroEnterTab } from './enterPages';
import { HeroEnterPanel } from './HeroEnterPanel';
import { HeroListPanel } from './HeroListPanel';

const LIU_BEI = 2001;
const ZHOU_YU = 3010;

/**
 * The event carries no data, so the window opens on the owned tab.
 */
async function openEntry(game: TestGame): Promise<void> {
  GameDispatcher.send(EventName.SHOW_HERO_ENTER_PANEL);
  await game.run(300);
}

test('a tap opens an owned hero or the details of a missing one, who changes lists when he is recruited', async () => {
  const game = await enterWorld();
  const heard = intercept(EventName.SHOW_HERO_PANEL, EventName.SHOW_HERODETAILS_PANEL, 'SHOW_GET_NEW_HERO_TIPS');
  await openEntry(game);
  expect(game.texts()).toContain('已拥有 12/60');
  await game.tap('周瑜');
  await game.tap('未拥有');
  await game.tap('刘备');
  // Read only after the tab of missing heroes was opened, since opening it sorts and stores this
  // list.
  const heroArr = HeroManager.getInstance().showAllViewNoActiveIdList;
  // The lengths have to match too, so the third intercepted event must not have come by now.
  expect(heard).toMatchObject([
    ['SHOW_HERO_PANEL', [PanelTabType.HERO_INFO_TAB, ZHOU_YU]],
    ['SHOW_HERODETAILS_PANEL', { currentHeroVo: { id: LIU_BEI }, heroArr }],
  ]);
  // Heroes who can be recruited lead the list, which is why he comes first.
  expect(heroArr?.[0]).toBe(LIU_BEI);

  GameDispatcher.send(EventName.REQUEST_HERO_RECRUIT, LIU_BEI);
  // Of 60 heroes 12 were owned and 48 missing; the recruit makes that 13 and 47.
  await game.until(() => game.texts().includes('尚缺 47/60'), 'the shorter list');
  // Going back to the owned tab sorts its list again, and so brings in the new hero.
  game.find(HeroEnterPanel)?.setIndex(HeroEnterTab.OWNED);
  await game.run(100);
  expect(game.texts()).toEqual(expect.arrayContaining(['已拥有 13/60', '周瑜']));
  expect(HeroManager.getInstance().showAllViewActiveIdList).toContain(LIU_BEI);

  GameDispatcher.send(EventName.SHOW_CITY_MAP);
  expect(game.find(HeroEnterPanel)).toBeNull();
});

test('a tab tells how its function opens, until it does', async () => {
  const game = await enterWorld();
  await openEntry(game);
  await game.tap('灵兽');
  await game.until(() => game.texts().includes('主城达到12级后开启'));
  // The refused tap leaves the list of heads on screen.
  expect(game.texts()).toContain('周瑜');
  // Setting the level is enough without an event, as the tab's rule is looked up again at the next
  // tap.
  MainCityPanelManager.getInstance().mainCityInfoVo.mainCityLevel = 12;
  await game.tap('灵兽');
  expect(game.find(PetListTabView)).not.toBeNull();
});

test('the tutorial points at its hero wherever he stands in the list', async () => {
  const game = await enterWorld();
  const heard = intercept(EventName.SHOW_HERO_PANEL);
  const points: GuidePoint[] = [];
  await openEntry(game);
  // Set up after the window has opened, so the collected point comes from the event sent below.
  answer(tutorial, {
    checkIsInGuide: (stage, step) => stage === 'EQUIP_STRENGTHEN' && step === 2,
    pointAt: (point) => void (point.stage === 'EQUIP_STRENGTHEN' && point.step === 2 && points.push(point)),
  });
  GameDispatcher.send(EventName.DO_NEXT_GUIDE);
  const [point] = points;
  await game.tap(point.view.toGlobal(placeOf(point)));
  point.tap();
  const opened = ['SHOW_HERO_PANEL', [PanelTabType.HERO_INFO_TAB, ZHOU_YU]];
  // One entry comes from tapping the screen at the point and one from the point's own `tap`; both
  // have to open the same hero.
  expect(heard).toEqual([opened, opened]);
});

test('the picked card is reported, and its window closes', async () => {
  const game = await enterWorld();
  const heard = intercept(EventName.HERO_LIST_SELECT_ITEM);
  const offered = HeroManager.getInstance().getHeroVoListByHeroIdList([2010, ZHOU_YU]);
  GameDispatcher.send(EventName.OPEN_HERO_LIST_PANEL, offered);
  await game.run(300);
  await game.tap('周瑜');
  // The tapped card has to lead back to the second of the two heroes that were offered.
  expect(heard).toEqual([['HERO_LIST_SELECT_ITEM', offered[1]]]);
  expect(game.find(HeroListPanel)).toBeNull();
});
