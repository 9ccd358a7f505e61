/*
 * Plays the forge through its windows, from the tap on a button to the stock in the bag
 * afterwards. `enter` starts a world for each test and hands out `tap`, which finds buttons by
 * their text. Windows are mostly opened by sending the same events that the game sends. The
 * results are then read from the managers, from the bag through `held`, and from the commands that
 * reached the sandbox server. Amounts in the expectations depend on the stock of the chosen start,
 * `middle` or `late`.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { addItems } from '#sandbox/game/bag/items';
import { intercept } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import { GetRewardTipsPanel2 } from '#ui/reward/GetRewardTipsPanel2';
import { BagManager } from '../bag/BagManager';
import { CompoundManager } from './CompoundManager';
import { EquipComposeManager } from './compose/EquipComposeManager';
import { EquipComposePanel } from './compose/EquipComposePanel';
import { C_EQUIP_COMPOSE, C_TREASURE_COMPOUND_MATERIAL_EXCHANGE } from './messages';
import { held } from './TreasureForge';
import { TreasureCompoundItem } from './treasure/TreasureCompoundItem';
import { TreasureCompoundPanel } from './treasure/TreasureCompoundPanel';

const [RED_HARE, RED_HARE_DEBRIS] = [115603, 116563];
const [IRON_SWORD, SABRE] = [115101, 115102];
const [PLAIN_LAMP, GOOD_LAMP] = [117111, 117112];
const [BRONZE, SILVER, GOLD] = [118101, 118102, 118103];
const [MINUTE, FIVE_MINUTES, HOUR] = [111061, 111062, 111063];

const forge = () => CompoundManager.getInstance();
const dot = () => MainCityManager.getInstance().getMapRedBubble(MainCityMapId.FORGE);

async function enter(start: 'middle' | 'late' = 'middle') {
  const game = await enterWorld({ start, gm: true });
  await game.run(300);
  // Taps the texts in turn. The game runs on before each tap, so that the window opened by the
  // last one can appear, and once more at the end, so that answers have arrived before a test
  // looks at the stock.
  const tap = async (...texts: string[]) => {
    for (const text of texts) {
      await game.run(400);
      await game.tap(text);
    }
    await game.run(400);
  };
  return { game, tap };
}

test("a horse is made from its debris' tip, and the first look puts the forge's dot out", async () => {
  const { tap } = await enter();
  // Noted beforehand because the start may already hold some horses; the test then expects exactly
  // one more.
  const horses = held(RED_HARE);
  expect(dot()).toBe(1);
  GameDispatcher.send(EventName.TIPS_SHOW_GOODS_TIPS_BY_VO, BagManager.getInstance().getPropByTid(RED_HARE_DEBRIS)!);
  await tap('前往合成', '合成');
  expect([held(RED_HARE), held(RED_HARE_DEBRIS), dot()]).toEqual([horses + 1, 0, 0]);
});

test('one key compounds the jewels of the colour that is shown, as far as they go', async () => {
  const { tap } = await enter();
  GameDispatcher.send(EventName.OPEN_COMPOUND_PANEL, [3]);
  await tap('一键合成', '确定');
  expect([120101, 120102, 120103, 120104, 120301].map(held)).toEqual([0, 2, 2, 2, 27]);
  expect(forge().needTipJewel).toBe(false);
});

test('composing takes as many as there are, tells of a lack, and a large result makes only the cells in sight', async () => {
  const { game, tap } = await enter();
  const [swords, sabres] = [IRON_SWORD, SABRE].map(held);
  GameDispatcher.send(EventName.OPEN_EQUIP_COMPOSE_PANEL, 1);
  // With 1 as its data the event opens nothing at this start, while without data it does.
  expect(game.find(EquipComposePanel)).toBeNull();
  GameDispatcher.send(EventName.OPEN_EQUIP_COMPOSE_PANEL);
  await tap('合成', '确定');
  // Three swords make one sabre: 7 swords would leave 1 and add 2 sabres.
  expect([IRON_SWORD, SABRE].map(held)).toEqual([swords % 3, sabres + Math.floor(swords / 3)]);
  // Fewer than three swords are left now. The next tap must therefore ask to buy the missing ones
  // and send no second command, which is why the count of commands stays at 1.
  const heard = intercept(EventName.OPEN_BUY_VIEW_BY_ID);
  await tap('合成');
  expect([heard[0][1], game.server.sentOf(C_EQUIP_COMPOSE).length]).toMatchObject([
    { id: IRON_SWORD, needCount: 3 - held(IRON_SWORD) },
    1,
  ]);

  // The items are added on the server, so the game has to run before the client's bag and its
  // bubble know of them.
  addItems(game.server, [{ tid: IRON_SWORD, count: 200 }]);
  await game.run(300);
  expect(EquipComposeManager.getInstance().getEquipComposeBubbleState()).toBe(true);
  await tap('一键合成');
  const { gLines, gScroll } = GetRewardTipsPanel2.getInstance();
  // Counts the cells that exist in the rows, not the rewards; the limit of 16 shows that rows out
  // of sight stay empty.
  const cells = () => gLines.children.flatMap((row) => row.children).length;
  expect([held(IRON_SWORD) < 3, cells() <= 16]).toEqual([true, true]);
  // At the end of the list, a row within the last 125 pixels must have got its cells.
  gScroll.scrollV = gLines.height - gScroll.height;
  await game.run(100);
  expect(gLines.children.some(({ y, children }) => children.length && y >= gLines.height - 125)).toBe(true);
});

test('materials are merged and broken, but not beyond the stock', async () => {
  const { game, tap } = await enter();
  const open = (tid: number, num: number) =>
    GameDispatcher.send(EventName.OPEN_TREASURE_COMPOUMD_MATERIAL_EXCHANGE_PANEL, { tid, num });
  open(SILVER, 5);
  await tap('合成', '材料分解', '分解', '分解', '分解');
  // One merge and two breaks go through. The last tap finds no gold material left, so only three
  // commands are sent.
  expect([BRONZE, SILVER, GOLD].map(held)).toEqual([37, 11, 0]);
  expect(game.server.sentOf(C_TREASURE_COMPOUND_MATERIAL_EXCHANGE)).toHaveLength(3);
  // Merging counts as stock here: 11 silver and 37 bronze, at three bronze for one, give 11 + 12 =
  // 23. So 23 is enough and 24 is not.
  expect([14, 23, 24].map((need) => forge().treasures.checkMaterialEnough(SILVER, need))).toEqual([true, true, false]);
});

test('a treasure is begun, announced although its last second was slept through, and collected', async () => {
  const { game, tap } = await enter();
  GameDispatcher.send(EventName.OPEN_COMPOUND_PANEL, [0]);
  await game.run(400);
  await game.tap(game.find(TreasureCompoundItem)!.gBtnMake);
  await tap('开始打造');
  expect([game.find(TreasureCompoundPanel), held(BRONZE), forge().treasures.getMakingTreasureId() > 0]).toEqual([
    null,
    36,
    true,
  ]);
  const tid = forge().treasures.getMakingTreasureId();
  // The expected order is not that of the ids, so sorting them by number would fail here.
  expect(forge().getTreasureCompoundSpeedUpIds(900)).toEqual([FIVE_MINUTES, MINUTE, HOUR]);
  const record = forge().getTreasureCompounding()!;
  await game.run(2000);

  // The listener has to be in place before the clock jumps, or the notice could be missed. The
  // jump goes 30 seconds past the end, and the notice must still come exactly once.
  const heard = intercept(EventName.TREASURE_COMPOUNDING_UPDATE);
  game.server.skip(record.leftTime + 30);
  await game.run(3000);
  expect([heard.length, forge().hasTreasurCompoundFinished()]).toEqual([1, true]);
  await tap('领取');
  expect([held(tid), forge().getTreasureCompounding()]).toEqual([1, null]);
});

test('a better treasure takes the lesser one, and is sped up by an item and by gold', async () => {
  const { game, tap } = await enter('late');
  GameDispatcher.send(EventName.OPEN_COMPOUND_PANEL, [0]);
  await tap('升阶', '开始打造', '加速');
  // Falls back to 0 when nothing is in the making.
  const left = () => forge().getTreasureCompounding()?.leftTime ?? 0;
  const before = left();
  await tap('使用');
  // At least, not exactly, 60 seconds: the time also runs on by itself while the taps are played.
  expect(before - left()).toBeGreaterThanOrEqual(60);
  await tap('完成', '确定');
  await game.run(1500);
  await tap('领取');
  // The lesser lamp was a material of the better one, so it must be gone from the bag.
  expect([PLAIN_LAMP, GOOD_LAMP].map(held)).toEqual([0, 1]);
});
