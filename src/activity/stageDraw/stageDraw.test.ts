/*
 * Checks the draw rewards in two ways. The first test plays both events in a simulated world, from
 * the first cycle to the window where draws are made. The second feeds the manager messages
 * directly and checks which cycle it shows.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import { Int16 } from '#core/wire/Int16';
import { HeroPartyPanel } from '#hero/party/HeroPartyPanel';
import { reportDeed } from '#sandbox/game/deeds';
import { enterWorld } from '#test/game/startClient';
import type { PopPanel } from '#ui/window/PopPanel';
import { LotteryDrawPanel } from '../lotteryDraw/LotteryDrawPanel';
import { EntryStrip } from '../shared/EntryStrip';
import { TREASURE_SILVER, WISDOM_GOLD } from './kinds';
import { M_AA_TREASURE_SILVER_CFG, M_AA_TREASURE_SILVER_INFO, StageDrawMsgVo } from './messages';
import { TreasureSilverManager } from './StageDrawManager';
import { type TreasureSilverItem, TreasureSilverView, WisdomGoldView } from './views';

// `Place` is the window that the go button should open, and `deed` is the act that counts as a
// draw.
test.each([
  { kind: TREASURE_SILVER, Page: TreasureSilverView, Place: LotteryDrawPanel, deed: 'draw' },
  { kind: WISDOM_GOLD, Page: WisdomGoldView, Place: HeroPartyPanel, deed: 'summon' },
] as const)('a cycle is claimed, the next one counts from there, and leads to the draws: $deed', async (event) => {
  const { kind, Page, Place, deed } = event;
  const game = await enterWorld({ start: 'late' });
  GameDispatcher.send(EventName.OPEN_OPERATE_ACTIVITY_PANEL, kind.activity);
  await game.run(300);
  const row = (at: number) => game.find(Page)?.gList.shownCells[at] as TreasureSilverItem;
  const hasDot = () => game.find(EntryStrip)?.tabs.find(({ isSelected }) => isSelected)?.hasDot;
  expect([row(0).gTxtProgress.text, hasDot()]).toEqual(['0/5', false]);

  // 33 draws are enough for all four rewards of the first cycle, but for none of the second.
  reportDeed(game.server, deed, { count: 33, of: SystemIconID.LOTTERY_DRAW });
  for (let left = 4; left > 0; left--) {
    await game.run(300);
    expect(hasDot()).toBe(true);
    // The top row can be claimed each time, because claimed rewards sink to the end.
    await game.tap(row(0).gBtnGet);
    await game.run(1500);
    await game.tap('点击任意处继续');
  }
  await game.run(1000);
  // The first cycle ended at 30 draws, so 33 draws count as 3, and a reward at 40 shows as 3/10.
  expect([row(0).gTxtProgress.text, row(3).gTxtProgress.text, hasDot()]).toEqual(['3/10', '3/50', false]);
  expect(game.find(Page)?.gTxtTip?.text).toBe('轮次：2/3');
  await game.tap(row(0).gBtnGo);
  await game.until(() => game.find<PopPanel>(Place), 'the place of the draws');
});

test('a cycle stays until its last award is claimed, however many awards each cycle has', () => {
  const draws = TreasureSilverManager.getInstance();
  // The ids are 1 to 5, so cycle 2 holds the ids 2, 3 and 4.
  const itemList = [1, 2, 2, 2, 3].map((cycle, at) =>
    Object.assign(new StageDrawMsgVo(), { id: new Int16(at + 1), cycle }),
  );
  draws.setConfig(Object.assign(new M_AA_TREASURE_SILVER_CFG(), { itemList }));
  const shownAfter = (...drawList: number[]) => {
    draws.setInfo(Object.assign(new M_AA_TREASURE_SILVER_INFO(), { totalCount: 9, drawList }));
    return draws.gCurrentCycle;
  };
  // With 1, 2 and 3 claimed, id 4 still holds cycle 2. With all five claimed nothing is left to
  // hold a cycle, and the last one, 3, stays.
  expect([shownAfter(), shownAfter(1), shownAfter(1, 2, 3), shownAfter(1, 2, 3, 4), shownAfter(1, 2, 3, 4, 5)]).toEqual(
    [1, 2, 2, 3, 3],
  );
});
