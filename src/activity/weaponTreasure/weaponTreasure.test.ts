/*
 * Plays the lottery on its page against the sandbox server, by taps, and checks the texts shown,
 * the manager's state and the commands sent. `openPage` starts a world, opens the page and returns
 * helpers that mostly run the game on after a tap, so that answers have come before anything is
 * expected. The stages within a test build on each other, so their order matters.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { BagManager } from '#items/bag/BagManager';
import { charge } from '#sandbox/game/bag/items';
import { enterWorld } from '#test/game/startClient';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { GodWeaponTreasureManager } from './GodWeaponTreasureManager';
import type { GodWeaponTreasureSelectAwardItem } from './GodWeaponTreasureSelectAwardItem';
import { GodWeaponTreasureSelectAwardPanel } from './GodWeaponTreasureSelectAwardPanel';
import { GodWeaponTreasureView } from './GodWeaponTreasureView';
import { C_GODWEAPON_TREASURE_LOTTERY } from './messages';

const GO_ON = '点击任意处继续';
const CHEST = 101;
const treasure = () => GodWeaponTreasureManager.getInstance();

async function openPage() {
  const game = await enterWorld({ start: 'late', gm: true });
  GameDispatcher.send(EventName.OPEN_OPERATE_ACTIVITY_PANEL, OPERATE_ACTIVITY_TYPE.GOD_WEAPON_TREASURE);
  await game.run(1000);
  const page = game.find(GodWeaponTreasureView) as GodWeaponTreasureView;
  const draw = async () => {
    await game.tap(page.gBtnDraw);
    await game.run(600);
  };
  const goOn = async () => {
    await game.tap(GO_ON);
    await game.run(600);
  };
  // The panel has to be open and the cell on show, as it is looked up among `shownCells`. The
  // point 53, 115 lies in the cell's lower strip, which begins at y 100 and takes the choosing
  // tap.
  const tick = async (id: number) => {
    const cells = (game.find(GodWeaponTreasureSelectAwardPanel) as GodWeaponTreasureSelectAwardPanel).gList.shownCells;
    const cell = (cells as GodWeaponTreasureSelectAwardItem[]).find(({ data }) => data.id === id)!;
    await game.tap(cell.toGlobal({ x: 53, y: 115 }));
  };
  // The first 确定 is the panel's button and the second answers its question. It starts from
  // `gGroupChoose`, so it can't be used while a drawable award is held.
  const choose = async (id: number) => {
    await game.tap(page.gGroupChoose);
    await game.run(400);
    await tick(id);
    await game.tap('确定');
    await game.run(400);
    await game.tap('确定');
    await game.run(600);
  };
  return { game, page, draw, goOn, tick, choose };
}

test('an award is chosen, drawn to its limit, and another is chosen; a reset brings everything back', async () => {
  const { game, page, draw, goOn, tick, choose } = await openPage();
  const tickets = () => BagManager.getInstance().getPropCountByTid(treasure().costTid);
  const before = tickets();
  await game.tap(page.gBtnReset);
  await game.run(300);
  expect([game.texts().includes('剑冢尚未动过，无需重置'), treasure().resetNum]).toEqual([true, 0]);
  await draw();
  expect([game.texts().includes('请先选择自选奖励'), game.server.sentOf(C_GODWEAPON_TREASURE_LOTTERY)]).toEqual([
    true,
    [],
  ]);

  await choose(CHEST);
  expect([treasure().selectId, page.gGroupChoose.visible, game.texts().includes('查看')]).toEqual([CHEST, false, true]);
  // Fixes the outcome, since the steps below need the next draw to give this award.
  game.server.gm(`fix award ${CHEST}`);
  await draw();
  await goOn();
  // Only one ticket is gone though the draw button was tapped twice, as the first tap came before
  // a choice.
  expect([treasure().selectId, page.gGroupChoose.visible, before - tickets()]).toEqual([0, true, 1]);
  await game.tap(page.gGroupChoose);
  await game.run(400);
  await tick(CHEST);
  expect([treasure().tempSelectId, game.texts().includes('该奖励已达到抽取上限')]).toEqual([0, true]);
  await game.tap('取消');
  await game.run(400);

  await game.tap(page.gBtnReset);
  await game.run(600);
  expect([
    treasure().lotteryNum,
    treasure().remainResetNum,
    treasure().getSelectAwardVoById(CHEST)?.lotteryNum,
  ]).toEqual([0, 2, 0]);
});

test('nothing is asked for after the last draw of a round; the dot goes with the last ticket', async () => {
  const { game, page, draw, choose } = await openPage();
  await choose(108);
  expect(treasure().isShowBubble()).toBe(true);
  // Set on the client alone, so it is the view's own check that has to keep the command from being
  // sent.
  treasure().lotteryNum = treasure().maxLottery;
  await draw();
  expect(game.texts()).toContain('本轮寻宝次数已用完，重置后可继续');
  expect(game.server.sentOf(C_GODWEAPON_TREASURE_LOTTERY)).toEqual([]);

  // Put back, so that the dot can go only because of the missing tickets.
  treasure().lotteryNum = 0;
  charge(game.server, [{ tid: treasure().costTid, count: Number(page.gTxtHeld.text) }]);
  await game.run(300);
  expect([treasure().isShowBubble(), page.gTxtHeld.text]).toEqual([false, '0']);
});
