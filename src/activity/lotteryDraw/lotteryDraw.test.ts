/*
 * Plays the lottery window inside a running game against the sandbox server, by taps and passing
 * time. Each test starts with `openHouse`, which enters the world, opens the window and hands back
 * the panel, the wheel and a few helpers. The tests then compare what the screen shows with what
 * the manager holds and what the server has received or charged. Rare cases are forced on the
 * server's side, with a `gm` command, a replaced answer or changed levels.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { BagManager } from '#items/bag/BagManager';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { charge, owned } from '#sandbox/game/bag/items';
import { countDeeds } from '#sandbox/game/deeds';
import { changePlayer } from '#sandbox/game/player';
import { Refused, refuse } from '#sandbox/game/refusal';
import { enterWorld } from '#test/game/startClient';
import { GoodsTips } from '#ui/tips/GoodsTips';
import { LotteryDrawConst, LotteryWheel } from './LotteryDrawConst';
import { LotteryDrawManager } from './LotteryDrawManager';
import { LotteryDrawPanel } from './LotteryDrawPanel';
import { C_ACT_TREASURE_DO, C_ACT_TREASURE_REFRESH, M_ACT_TREASURE_DO } from './messages';
import { LotteryDrawPreviewView } from './windows';

const GO_ON = '点击任意处继续';
const lottery = () => LotteryDrawManager.getInstance();

async function openHouse(tabIndex = 0) {
  const game = await enterWorld({ start: 'late', gm: true });
  GameDispatcher.send(EventName.OPEN_LOTTERY_PANEL, { tabIndex });
  await game.run(1500);
  const panel = game.find(LotteryDrawPanel) as LotteryDrawPanel;
  const { server } = game;
  return {
    game,
    server,
    panel,
    wheel: panel.gWheel,
    // Counts the requests for turns, including those that the server refuses.
    sent: () => server.sentOf(C_ACT_TREASURE_DO).length,
    // Charges as many tickets as the player owns, so none are left.
    spend: (type: number) => {
      const tid = LotteryDrawConst.getTidByType(type);
      charge(server, [{ tid, count: owned(server, tid) }]);
    },
    // Waits until the prizes are told, however long the wheel takes, and taps them away.
    goOn: async () => {
      await game.until(() => game.texts().includes(GO_ON));
      await game.run(600);
      await game.tap(GO_ON);
      await game.run(1000);
    },
  };
}

test('the wheel stops on the prize, which is told then; a rare one is gone until the wheel has others', async () => {
  const { game, server, panel, wheel, sent, goOn } = await openHouse();
  const slots = () => lottery().getRewardDataByType(LotteryWheel.HOUSE);
  const at = 3;
  const prizes = lottery().wheels.get(LotteryWheel.HOUSE)!.prizes;
  const { tid, count } = slots()[at];
  // Fixes the next prize by its row in the wheel's table: row 4 gives `fix award 104`. The row is
  // matched by item and count, since one item may stand there in several amounts.
  server.gm(`fix award ${100 + prizes.findIndex((prize) => prize.tid === tid && prize.count === count)}`);
  await game.tap(panel.gBtnOne);
  // Falls within the pause after the first tap, so one request is expected below.
  await game.tap(panel.gBtnOne);
  await game.run(1000);
  // Read while the wheel turns, when the label still has the old score.
  const points = panel.gTxtScore.text;
  // An update of the wheels during a turn must not stop the turn.
  lottery().dispatchEventWith(LotteryDrawManager.UPDATE_PANEL_INFO);
  await game.run(1000);
  expect([wheel.isPlaying, game.texts().includes(GO_ON), wheel.gDisc.angle > 360]).toEqual([true, false, true]);
  await goOn();
  // 2025 is five full turns, 1800, and another 225 degrees to the chosen slot.
  expect([sent(), wheel.isPlaying, wheel.gDisc.angle]).toEqual([1, false, 2025]);
  expect([slots()[at].isGone, wheel.gSeats.children[at].children[1].visible]).toEqual([true, true]);
  expect(Number(panel.gTxtScore.text) - Number(points)).toBe(10);

  await game.tap(panel.gBtnFresh);
  await game.run(1500);
  // The free refresh is used up now, so the label gives the first paid price.
  expect([wheel.gDisc.angle, slots().some(({ isGone }) => isGone), panel.gGoldLab.text]).toEqual([0, false, '20/次']);
});

test('missing tickets are paid for in gold on the first wheel only', async () => {
  const { game, server, panel, sent, spend, goOn } = await openHouse();
  spend(LotteryWheel.HOUSE);
  spend(LotteryWheel.HEAVEN);
  await game.run(100);
  // The dot covers both wheels, which is why the tickets of both were spent.
  expect(MainCityManager.getInstance().getMapRedBubble(MainCityMapId.LOTTERY)).toBe(0);
  const gold = server.player.goldCoin.value;
  await game.tap(panel.gBtnTen);
  await game.run(300);
  await game.tap('确定');
  await goOn();
  // Ten missing tickets at 60 gold each, paid with a single request.
  expect([sent(), gold - server.player.goldCoin.value]).toEqual([1, 600]);

  // The first wheel may have given tickets for the second one.
  spend(LotteryWheel.HEAVEN);
  await game.tap(panel.gBtn2);
  await game.run(1000);
  await game.tap(panel.gBtnOne);
  await game.run(300);
  // Still one request: the second wheel answers with the shortage message and the way to the shop.
  expect([sent(), game.texts()]).toEqual([1, expect.arrayContaining(['天机签不足', '寻龙商店'])]);
});

test('a refused turn leaves the wheel ready, and a prize that lies nowhere is told without a turn', async () => {
  const { game, server, panel, wheel, sent, goOn } = await openHouse();
  server.instead(C_ACT_TREASURE_DO, () => refuse(Refused.BUSY));
  await game.tap(panel.gBtnOne);
  // Longer than the pause between draws, so the next tap counts.
  await game.run(1100);
  // This prize is in none of the slots, and the empty `storelist` leaves the slots as they were.
  // The disc stays at 0, yet the prize is told.
  server.instead(C_ACT_TREASURE_DO, () =>
    server.send(M_ACT_TREASURE_DO, { type: 1, list: [{ tid: 110001, count: 7 }], storelist: [] }),
  );
  await game.tap(panel.gBtnOne);
  await goOn();
  expect([sent(), wheel.isPlaying, wheel.gDisc.angle]).toEqual([2, false, 0]);
});

test('either level opens the second wheel, to which its tickets lead and whose turns count for the dragon', async () => {
  const { game, server, panel, spend, goOn } = await openHouse();
  const dot = () => MainCityManager.getInstance().getMapRedBubble(MainCityMapId.LOTTERY);
  spend(LotteryWheel.HOUSE);
  panel.close();
  const useTicket = async () => {
    GoodsTips.showTips(BagManager.getInstance().getPropByTid(LotteryDrawConst.getTidByType(LotteryWheel.HEAVEN))!);
    await game.run(300);
    await game.tap('使用');
    await game.run(300);
  };
  // One short of each level: 29 of 30 for the city and 6 of 7 for VIP.
  server.player.mainCityLv.value = 29;
  server.gm('set level 29');
  changePlayer(server, { vipLevel: 6 });
  await game.run(300);
  await useTicket();
  // The ticket for the second wheel is in the bag, but gives no dot while that wheel is locked.
  expect([game.texts(), panel.isPop, dot()]).toEqual([expect.arrayContaining(['主城30级或贵族7级后开启']), false, 0]);
  // The city stays at 29, so the VIP level alone opens the wheel.
  changePlayer(server, { vipLevel: 7 });
  await game.run(300);
  expect(dot()).toBe(1);
  await useTicket();
  await game.run(1000);
  await game.tap(panel.gBtnTen);
  await game.run(200);
  // A player who closes the window during a turn still gets to see what he has won.
  panel.close();
  await goOn();
  // One request for ten turns counts as ten deeds.
  expect(countDeeds(server, 'draw', { of: CampaignType.FIND_DRAGON })).toBe(10);
});

test('refreshes are free once, then cost gold, and come to an end', async () => {
  const { game, server, panel } = await openHouse();
  const prizes = () => lottery().getRewardDataByType(LotteryWheel.HOUSE);
  const before = prizes();
  // Holds the answer back long enough for the preview to open before the new prizes arrive.
  game.delay = 800;
  await game.tap(panel.gBtnFresh);
  await game.tap(panel.gBtnPreview);
  await game.run(1200);
  game.delay = 0;
  // The preview was opened with the old prizes.
  const preview = game.find(LotteryDrawPreviewView)!;
  // Compares the arrays themselves, as a refresh puts a new one in place of the old.
  expect(prizes()).not.toBe(before);
  expect(preview.gPrizes.cells.map(({ propVo }) => propVo?.tid)).toEqual(prizes().map(({ tid }) => tid));
  preview.close();
  // Five paid refreshes, each confirmed, after the free one.
  for (let paid = 0; paid < 5; paid++) {
    await game.tap(panel.gBtnFresh);
    await game.run(300);
    await game.tap('确定');
    await game.run(1200);
  }
  await game.tap(panel.gBtnFresh);
  await game.run(300);
  // Six requests for seven taps: with 1 free and 5 paid refreshes used, none is left, and the last
  // tap brings just the message.
  expect(server.sentOf(C_ACT_TREASURE_REFRESH)).toHaveLength(6);
  expect(game.texts()).toContain('今日换新次数已用完');
});
