/*
 * Plays both pages through a running client with a sandbox server, by taps and bus events, and
 * checks the bag, the ticks and the sent commands. Each test enters the world anew and opens the
 * window on the tab it needs. Several tests raise the delay of the answers or change the bag on
 * the server, to check that a choice survives or ends as it should when news comes late.
 */
import { expect, test } from 'vitest';
import { cardOf } from '#content/features/hero/roster';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { addItems, takeItems } from '#sandbox/game/bag/items';
import { enterWorld } from '#test/game/startClient';
import type { Touchable } from '#test/game/TestGame';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import type { HeroComposeGrid, HeroSoulDecomposeGrid } from './cells';
import { HeroComposeTabView } from './HeroComposeTabView';
import { HeroSoulDecomposeGetPropPanel } from './HeroSoulDecomposeGetPropPanel';
import { HeroSoulDecomposePreviewPanel } from './HeroSoulDecomposePreviewPanel';
import { HeroSoulDecomposeTabView } from './HeroSoulDecomposeTabView';
import { C_HERO_SOUL_DECOMPOSE } from './messages';
import type { HeroComposeGridVo } from './records';

const [GREEN_OF_WEI, BLUE_OF_WEI] = [cardOf(1013), cardOf(1011)];
const countOf = (tid: number) => MoneyUtil.getItemCountbytid(tid);

/**
 * Opens the window by the same event that the game uses, and gives it time to appear before the
 * first tap.
 */
async function open(tab: number) {
  const game = await enterWorld({ start: 'late' });
  GameDispatcher.send(EventName.OPEN_HERO_SOUL_PANEL, tab);
  await game.run(500);
  const tap = (...places: Touchable[]) => game.tapAll(places, 600);
  return { game, tap };
}

test('one key takes what is free, a precious card asks again, and the preview comes true', async () => {
  const { game, tap } = await open(0);
  const page = game.find(HeroSoulDecomposeTabView) as HeroSoulDecomposeTabView;
  const jade = countOf(MoneyId.SOUL_JADE);
  // The first tap goes by its text to a camp tab, which limits the list before the one key fills
  // the choice.
  await tap('蜀', page.gBtnOneKey, page.gBtnDecompose);
  const preview = game.find(HeroSoulDecomposePreviewPanel) as HeroSoulDecomposePreviewPanel;
  const promised = preview.gItems.cells.find(({ propVo }) => propVo?.tid === MoneyId.SOUL_JADE)?.propVo?.count ?? 0;
  await tap(preview.gBtnDecompose);
  // Nothing may be gained yet, because the choice holds a precious card and the question is still
  // open.
  expect(countOf(MoneyId.SOUL_JADE)).toBe(jade);
  await tap('确定');
  // The first value guards against an empty success: with nothing promised, a gain of 0 would
  // match as well.
  expect([promised > 0, countOf(MoneyId.SOUL_JADE) - jade]).toEqual([true, promised]);
  expect(game.find(HeroSoulDecomposeGetPropPanel)?.isPop).toBe(true);
});

test('a double tap composes once, and the score brings a box', async () => {
  const { game, tap } = await open(1);
  const page = game.find(HeroComposeTabView) as HeroComposeTabView;
  const cards = countOf(GREEN_OF_WEI);
  await tap(page.gBtnOneKey);
  const chosen = page.gList.dataProvider.filter(
    (entry) => (entry as HeroComposeGridVo).isSelect,
  ) as HeroComposeGridVo[];
  // There are cards for a second compose, so that the client, not the lack of cards, must stop it.
  addItems(game.server, [{ tid: GREEN_OF_WEI, count: 3 }]);
  // Both requests leave with no time between them, so the second comes before any answer to the
  // first.
  for (const _ of [1, 2]) GameDispatcher.send(EventName.REQ_SOUL_COMPOSE, { id: 12, list: chosen });
  await game.run(2000);
  // The 3 added cards make up for the 3 used by one compose. A second compose would leave fewer
  // than at the start.
  expect(countOf(GREEN_OF_WEI)).toBe(cards);
  game.find(GetRewardTipsPanel)?.close();
  await game.run(1500);
  const stones = countOf(110062);
  await tap(page.gImgBox);
  expect(countOf(110062)).toBe(stones + 1);
});

test('after a compose no card stays chosen, whichever equal ones the server has taken', async () => {
  const { game, tap } = await open(1);
  addItems(game.server, [{ tid: GREEN_OF_WEI, count: 4 }]);
  await game.run(300);
  const { gList, gBtnCompose } = game.find(HeroComposeTabView) as HeroComposeTabView;
  const entries = () => gList.dataProvider as HeroComposeGridVo[];
  const equal = entries().flatMap(({ propVo }, at) => (propVo.tid === GREEN_OF_WEI ? at : []));
  // The last of the equal cards are ticked. If the server uses up others of the same kind, the
  // ticked ones are still in the bag, and their ticks must go all the same.
  await tap(...equal.slice(-3).map((at) => gList.getItemByIndex(at) as HeroComposeGrid));
  expect(entries().filter(({ isSelect }) => isSelect)).toHaveLength(3);
  await tap(gBtnCompose);
  await game.run(1000);
  expect(entries().filter(({ isSelect }) => isSelect)).toEqual([]);
});

test('ticks stay with their cards when the bag changes, and go with a card that is gone', async () => {
  const { game, tap } = await open(1);
  const { gList } = game.find(HeroComposeTabView) as HeroComposeTabView;
  const entries = () => gList.dataProvider as HeroComposeGridVo[];
  const ticked = () =>
    entries()
      .filter(({ isSelect }) => isSelect)
      .map(({ id }) => id);
  const at = entries().findIndex(({ propVo }) => propVo.tid === BLUE_OF_WEI);
  const [green, first, second] = [0, at, at + 1].map((index) => entries()[index].id);
  // The green card is tapped last and must be refused, as it doesn't fit the two blue ones.
  await tap(...[at, at + 1, 0].map((index) => gList.getItemByIndex(index) as HeroComposeGrid));
  expect(ticked()).toEqual([first, second]);
  // Both removed cards stand before the second blue one, which moves up by two places. With `at` 4
  // it goes from 5 to 3, so a tick kept by position would land on the wrong card.
  takeItems(
    game.server,
    [green, first].map((id) => ({ id, count: 1 })),
  );
  await game.run(300);
  expect(ticked()).toEqual([second]);
});

test('a preview that comes late breaks down just what it counted', async () => {
  const { game, tap } = await open(0);
  const page = game.find(HeroSoulDecomposeTabView) as HeroSoulDecomposeTabView;
  const cells = page.gList.shownCells as HeroSoulDecomposeGrid[];
  // The slow answer lets the player choose a second card and ask again before the first preview
  // appears.
  game.delay = 1800;
  await tap(cells[0], page.gBtnDecompose, cells[1], page.gBtnDecompose);
  await game.run(1800);
  // Forgets the preview commands, so that the one found below comes from the preview's button.
  game.server.sent.length = 0;
  await tap(game.find(HeroSoulDecomposePreviewPanel)!.gBtnDecompose);
  await game.run(1800);
  const [{ soulList, heroList }] = game.server.sentOf(C_HERO_SOUL_DECOMPOSE, { soulList: [0], heroList: [0] });
  // Two cards are chosen on the page by now, but the window's items were counted for one. The
  // lists are joined because the first cell may be a card or a hero.
  expect([...soulList, ...heroList]).toHaveLength(1);
});

test('the late answer for one camp leaves the cards that were chosen for another', async () => {
  const { game, tap } = await open(1);
  const page = game.find(HeroComposeTabView) as HeroComposeTabView;
  const [, second] = Reflect.get(page, 'gCamps') as Touchable[];
  // Long enough for the camp to be switched and a card chosen there before the compose is
  // answered.
  game.delay = 4000;
  await tap(page.gBtnOneKey, page.gBtnCompose, second);
  await tap(page.gList.shownCells[0]);
  await game.run(4000);
  // The answer belongs to the first camp, so the one card ticked in the second has to stay.
  expect(page.gList.dataProvider.filter((entry) => (entry as HeroComposeGridVo).isSelect)).toHaveLength(1);
});
