/*
 * Plays through the tavern as a player does, with taps and drags in a running game whose server is
 * simulated. Most tests follow one chain: an event or a tap asks for a summon, the gate or a
 * waiting sign covers the time until the answer, and the heroes and the result appear. What counts
 * is both what the screen says and which commands reached the server. Where a case needs an odd
 * answer, a test replaces the server's reply with `instead` or sends a message of its own.
 */
import { expect, test } from 'vitest';
import { goBack } from '#boot/host/goBack';
import { LayerManager } from '#core/app/LayerManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { HandlerType } from '#core/const/HandlerType';
import { MoneyId } from '#core/money/MoneyId';
import { Image } from '#core/picture/Image';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { jumpOf } from '#guide/functionOpen/jumps';
import { BagManager } from '#items/bag/BagManager';
import { sampleOf } from '#items/prop/propOf';
import { takeItems } from '#sandbox/game/bag/items';
import { make } from '#sandbox/game/records';
import { Refused, refuse } from '#sandbox/game/refusal';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { HeroCamp } from '../config/configs';
import { HeroManager } from '../own/HeroManager';
import { NewHeroShow } from '../show/NewHeroShow';
import { GetHeroAndPropPanel } from './GetHeroAndPropPanel';
import { HeroPartyManager } from './HeroPartyManager';
import { HeroPartyResultPanel } from './HeroPartyResultPanel';
import { HeroPartyTab } from './HeroPartyTab';
import { HeroSummonShowView } from './HeroSummonShowView';
import { C_WISDOM_ACTION, M_WISDOM_ACTION, M_WISDOM_INFO } from './messages';
import { revealOrder } from './revealOrder';
import { HeroPartyPanelTab, SummonType } from './summons';

/**
 * The item that a gold summon costs.
 */
const GOLD_TOKEN = 110452;
const MIDDLE = { x: 320, y: 300 };
/**
 * The commands sent so far as pairs of type and count, in order. `type` is an `Int16` and has to
 * be unwrapped, `count` is a plain number.
 */
const asked = (game: TestGame) => game.server.sentOf(C_WISDOM_ACTION).map(({ type, count }) => [type.value, count]);
/**
 * Looks for a part of a text, so `words` may stand in the middle of a longer line.
 */
const says = (game: TestGame, words: string) => game.texts().some((text) => text.includes(words));

async function openTavern(game: TestGame, tab?: number): Promise<void> {
  GameDispatcher.send(EventName.OPEN_HEROPARTY_PANEL, tab);
  await game.run(300);
}

test('a new player gets his two heroes for free, each shown once, and then has to wait', async () => {
  const game = await enterWorld({ start: 'new' });
  jumpOf(HandlerType.OPEN_HERO_PARTY)?.([]);
  await game.run(300);
  const tab = game.find(HeroPartyTab)!;
  // The new player's main city is still below level 10, so the camps' page answers with its
  // condition.
  await game.tap('阵营招募');
  expect(says(game, '主城达到10级后开启')).toBe(true);
  for (const [button, name] of [
    [tab.gBtnApply_1, '周瑜'],
    [tab.gBtnApply_3, '貂蝉'],
  ] as const) {
    // One round: the summon opens the hero's show, a tap ends it, and the result behind it has to
    // name the hero. Had the hero been shown twice, a second `NewHeroShow` would still be found.
    await game.tap(button);
    await game.until(() => game.find(NewHeroShow));
    await game.tap(MIDDLE);
    await game.run(600);
    expect([game.find(NewHeroShow), says(game, name)]).toEqual([null, true]);
    await game.tap('确定');
  }
  // The copper button sends type 0 for the very first summon, not type 1. The second button sends
  // an ordinary gold summon.
  expect(asked(game)).toEqual([
    [0, 1],
    [2, 1],
  ]);
  expect(game.server.player.goldCoin.value).toBe(200);
  expect(tab.gTxtGoldTime.text).toContain('后免费');
  // Two days are longer than the wait for a free gold summon. The run of just over a second then
  // lets the label catch up with the new time.
  game.server.gm('skip days 2');
  await game.run(1100);
  expect(tab.gTxtGoldTime.text).toBe('');
});

test('ten for gold: the missing tokens are bought, the gate sends once, a skip shows all, again waits', async () => {
  const game = await enterWorld();
  await openTavern(game);
  await game.tap(game.find(HeroPartyTab)!.gBtnApply_4);
  // Three missing tokens at 180 gold each make 540. The 19,460 that are left further down are
  // 20,000 less this price.
  expect(says(game, '花费540元宝购买3个名将令')).toBe(true);
  await game.tap('确定');
  // Agreeing to pay only opens the gate. Nothing may be sent yet, as the list of commands is still
  // empty.
  expect([asked(game), game.find(HeroSummonShowView) !== null]).toEqual([[], true]);
  await game.tap(MIDDLE);
  await game.until(() => game.find(NewHeroShow));
  await game.tap(MIDDLE);
  // This tap falls while the heroes are being shown and skips the rest, so that all ten results
  // stand in the window after the wait.
  await game.tap({ x: MIDDLE.x, y: MIDDLE.y - 100 });
  await game.run(3000);
  const panel = game.find(HeroPartyResultPanel)!;
  expect([game.find(NewHeroShow), panel.gGroupItem.children.length, asked(game)]).toEqual([null, 10, [[2, 10]]]);
  expect([game.server.player.goldCoin.value, BagManager.getInstance().getPropCountByTid(GOLD_TOKEN)]).toEqual([
    19_460, 0,
  ]);

  // With 20 tokens in the bag, the next ten are covered and no question about gold comes between
  // the taps.
  game.server.gm(`add prop ${GOLD_TOKEN} 20`);
  await game.run(1500);
  await game.tap(MIDDLE);
  await game.run(600);
  // The server now keeps silent, so the first tap on the button stays unanswered while the second
  // one comes.
  game.server.instead(C_WISDOM_ACTION, () => {});
  await game.tap(panel.gBtnAgain);
  await game.run(600);
  await game.tap(panel.gBtnAgain);
  // One command is from the first ten and one from the two taps on `gBtnAgain`; the second tap
  // must send nothing.
  expect(asked(game)).toHaveLength(2);
});

test('a summon whose show is still loading is asked for at once, and nobody waits in the dark', async () => {
  const game = await enterWorld({ start: 'late' });
  GameDispatcher.send(EventName.SHOW_HETO_SOMMON_EFFECT, { type: SummonType.GOLD, count: 1 });
  // Nothing has preloaded the show here, unlike in the last test. So there is no gate to tap, and
  // the command has to go out by itself.
  expect(game.find(HeroSummonShowView)).toBeNull();
  await game.run(100);
  expect(asked(game)).toEqual([[2, 1]]);
});

test('again is no longer free once the server says so, even after the result', async () => {
  const game = await enterWorld({ start: 'late' });
  // This answer brings a hero but no `M_WISDOM_INFO`, so the client doesn't learn yet that its
  // free turn is gone.
  game.server.instead(C_WISDOM_ACTION, () =>
    game.server.send(M_WISDOM_ACTION, { type: SummonType.GOLD, count: 1, getHeroArr: [{ heroId: 1001 }] }),
  );
  GameDispatcher.send(EventName.SEND_HEROPARTY_ACTION_INFO, { type: SummonType.GOLD, count: 1 });
  await game.until(() => game.find(NewHeroShow));
  await game.tap(MIDDLE);
  await game.run(600);
  expect(says(game, '免费')).toBe(true);
  // The wait counts from the last summon. With that set to now, the open result has to drop the
  // word for free without being opened again.
  game.server.send(M_WISDOM_INFO, { lastGoldTime: game.server.now() });
  await game.run(100);
  expect(says(game, '免费')).toBe(false);
});

test('the carousel goes round, and a camp gives its own heroes; a refusal frees the screen', async () => {
  const game = await enterWorld({ start: 'late' });
  await openTavern(game, HeroPartyPanelTab.CAMPCALL_TAB);
  // Both drags go 150 to the left. They have to end at Shu, the last camp in `SUMMON_CAMPS`, whose
  // type 7 is checked below.
  await game.drag({ x: 400, y: 600 }, { x: 250, y: 600 });
  await game.drag({ x: 400, y: 600 }, { x: 250, y: 600 }, 60);
  await game.run(600);
  expect(says(game, '必得蜀国')).toBe(true);
  const before = HeroManager.getInstance().heroAllIds;
  await game.tap('招募十次');
  await game.tap(MIDDLE);
  // The tap in the middle changes nothing: one command is out, the waiting text is up and no
  // result is there yet.
  expect([asked(game), says(game, '正在招募'), game.find(HeroPartyResultPanel)]).toEqual([[[7, 10]], true, null]);
  await game.until(() => game.find(HeroPartyResultPanel));
  const won = HeroManager.getInstance().heroAllIds.filter((id) => !before.includes(id));
  // Without this, the next check would also pass if no new hero had been won at all.
  expect(won.length).toBeGreaterThan(0);
  // The thousands of a hero's id are his camp: 1001 gives 1, 2002 gives 2.
  expect(won.filter((id) => Math.floor(id / 1000) !== HeroCamp.SHU)).toEqual([]);

  PopPanelManager.closeAll();
  await openTavern(game, HeroPartyPanelTab.CAMPCALL_TAB);
  await game.tap('招募一次');
  await game.run(300);
  goBack();
  // Going back clears the alert layer, but it doesn't give up the summon, whose result still has
  // to open.
  expect(LayerManager.alertLayer.children).toEqual([]);
  await game.until(() => game.find(HeroPartyResultPanel), 'the result, before the pack that is offered for it');

  PopPanelManager.closeAll();
  await openTavern(game, HeroPartyPanelTab.CAMPCALL_TAB);
  await game.tap('招募十次');
  await game.until(() => game.find(HeroPartyResultPanel));
  goBack();
  expect(game.find(HeroPartyResultPanel)).toBeNull();
  await game.until(() => says(game, '继续招募'), 'the results, most of which had not appeared yet');

  PopPanelManager.closeAll();
  await openTavern(game, HeroPartyPanelTab.CAMPCALL_TAB);
  // The refusal takes the place of the result, so the waiting sign must go without an
  // `M_WISDOM_ACTION`.
  game.server.instead(C_WISDOM_ACTION, () => refuse(Refused.BUSY));
  await game.tap('招募一次');
  await game.run();
  expect(LayerManager.alertLayer.children).toEqual([]);
});

test('whatever the order, a hero comes before his second self and the jade last', async () => {
  await enterWorld();
  const { cusHeroArr, cusItemArr, cusSoulFromHeroArr } = HeroPartyManager.getInstance().resultOf(
    make(M_WISDOM_ACTION, {
      getHeroArr: [{ heroId: 1001 }, { heroId: 2001 }],
      getItemArr: [MoneyId.EXCHANGE_JADE, 110001].map((tId) => ({ tId, count: 1 })),
      getSoulItemArr: [1, 2].map(() => ({ heroID: 1001, rewardItemArr: [{ tId: 141001, count: 1 }] })),
    }),
  );
  // The order is random, so a single round could pass by luck.
  for (let round = 0; round < 50; round++) {
    // Each result becomes one number: the first item's id if there is one, otherwise the hero's. A
    // second copy of hero 1001 thus appears as 141001.
    const order = revealOrder(cusHeroArr, cusItemArr, cusSoulFromHeroArr).map((it) => it.items[0]?.tid ?? it.heroId);
    expect(order.indexOf(1001)).toBeLessThan(order.indexOf(141001));
    // Two new heroes, one item and two second copies fill places 0 to 4, which leaves place 5 for
    // the jade.
    expect(order.slice(5)).toEqual([MoneyId.EXCHANGE_JADE]);
  }
});

test('the tavern has its marker while a summon is free', async () => {
  const game = await enterWorld({ start: 'new' });
  // Searches the tree from the stage down. A hidden part ends the search in its branch, since its
  // children can't be seen either.
  const isMarked = (part: DisplayObject = LayerManager.stage): boolean =>
    part.visible &&
    ((part instanceof Image && part.source === 'mapItem_json.mapItem_hero_party_png') ||
      part.children.some((child) => isMarked(child)));
  await game.until(isMarked, 'the marker');
  // Either free summon is enough for the marker, so both have to be used up before it can go.
  for (const type of [SummonType.COPPER, SummonType.GOLD]) {
    GameDispatcher.send(EventName.SEND_HEROPARTY_ACTION_INFO, { type, count: 1 });
  }
  await game.run(300);
  expect(isMarked()).toBe(false);
  game.server.gm('skip hours 1');
  await game.until(isMarked, 'the marker of the next free summon');
});

test('heroes and items that were won elsewhere are shown together', async () => {
  const game = await enterWorld();
  GetHeroAndPropPanel.getInstance().showHeroAndItem([2002], [sampleOf(GOLD_TOKEN, { count: 1 })], []);
  await game.run(1000);
  expect(game.texts()).toEqual(expect.arrayContaining(['关羽', '名将令']));
});

test('what is free or paid for when the gate begins to open costs no gold if it is used up by the time it is open', async () => {
  const game = await enterWorld({ start: 'late' });
  // The show has to be loaded, or the summon would be asked for at once and there would be no time
  // in which the free turn or the tokens could vanish.
  HeroSummonShowView.preload();
  await game.run(500);
  const open = (count: number) => {
    GameDispatcher.send(EventName.SHOW_HETO_SOMMON_EFFECT, { type: SummonType.GOLD, count });
    expect(game.find(HeroSummonShowView)).not.toBeNull();
  };
  open(1);
  // The turn was free when the gate began to open, and this message uses it up before the gate is
  // open.
  game.server.send(M_WISDOM_INFO, { lastGoldTime: game.server.now() });
  await game.until(() => says(game, '今日免费次数已用完'), 'the word that it is used');

  open(10);
  const { id, count } = BagManager.getInstance().getPropByTid(GOLD_TOKEN)!;
  // Takes the whole stack of tokens behind the open gate, so the summon that was paid for now
  // lacks all of them.
  takeItems(game.server, [{ id, count }]);
  await game.until(() => says(game, '确定'), 'the question');
  // Neither summon may reach the server: the first ends with a message, and the second waits for
  // the player's answer.
  expect(asked(game)).toEqual([]);
});
