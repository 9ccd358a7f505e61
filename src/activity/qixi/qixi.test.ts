/*
 * Plays the board through the real page against the sandbox server: choosing awards, filling the
 * board, drawing it empty, paying for a new one and claiming a stage. `openPage` starts a client
 * and returns the page with two helpers; `layBoard` has to come before the first draw of a cycle,
 * and `goOn` after each draw that goes through. The last test uses neither helper and sends server
 * messages by hand, so that it knows exactly from which state the manager derives its cells and
 * stages.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MoneyId } from '#core/money/MoneyId';
import { charge, owned } from '#sandbox/game/bag/items';
import { enterWorld } from '#test/game/startClient';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import type { ClaimRow } from '../shared/ClaimRow';
import {
  BoardStatus,
  C_AA_DOUBLE_7_LOTTERY,
  C_AA_DOUBLE_7_REFRESH,
  M_AA_DOUBLE_7_INFO,
  M_AA_DOUBLE_7_LOTTERY,
  M_AA_DOUBLE_7_STAGE_DRAW,
} from './messages';
import { RomanticNeedleworkView } from './RomanticNeedleworkView';
import { RomanticQiXiManager } from './RomanticQiXiManager';
import { RomanticSelectAwardPanel } from './RomanticSelectAwardPanel';
import { RomanticStageAwardPanel } from './RomanticStageAwardPanel';

const qixi = () => RomanticQiXiManager.getInstance();

async function openPage() {
  const game = await enterWorld({ start: 'late' });
  GameDispatcher.send(EventName.OPEN_OPERATE_ACTIVITY_PANEL, OPERATE_ACTIVITY_TYPE.ROMANTIC_QIXI);
  await game.run(500);
  const page = game.find(RomanticNeedleworkView)!;
  // Sees one draw through: the light has to stop before the reward window can be tapped away, and
  // the window has to be gone before the next tap can reach the page.
  const goOn = async () => {
    await game.run(1700);
    await game.tap('点击任意处继续');
    await game.run(600);
  };
  // Takes a board from CHOOSING to IN_PLAY. It starts at the first cell's add image, so it only
  // works while that cell still waits for an award.
  const layBoard = async () => {
    await game.tap(page.gCells[0].gImgAdd);
    await game.run(400);
    const { gDan, gDuo, gBtnOk } = game.find(RomanticSelectAwardPanel)!;
    const { danNum, duoNum } = qixi().selectRule!;
    // How many awards each pool needs depends on the cycle. Reading the numbers from the current
    // rule lets the same helper serve all three cycles.
    for (const cell of [...gDan.gCells.slice(0, danNum), ...gDuo.gCells.slice(0, duoNum)]) await game.tap(cell);
    await game.tap(gBtnOk);
    await game.run(400);
    await game.tap(page.gBtnGenerate);
    await game.run(300);
  };
  return { game, page, goOn, layBoard };
}

test('awards are chosen, a board is laid and emptied, and the next cycle begins until nothing is left', async () => {
  const { game, page, goOn, layBoard } = await openPage();
  const status = () => qixi().romanticBaseInfo?.status;
  // Nothing has been chosen yet, so the button only brings up the notice.
  await game.tap(page.gBtnGenerate);
  expect(game.texts()).toContain('请先点击绣面上的空格，选好自选奖励');
  await layBoard();
  expect([status(), qixi().openCells.length, page.gCells[0].gProp.propVo?.tid]).toEqual([
    BoardStatus.IN_PLAY,
    25,
    qixi().getDanSelectList()[0].tid,
  ]);

  // The first of the 25 cells. The draws of this cycle add up to 1 + 2 × 10 + 4 × 1 = 25, which is
  // what empties the board.
  await game.tap(page.gBtnOne);
  await game.run(600);
  // The light has reached the third row. A second draw has to wait until it stops.
  expect(page.gCells.filter(({ gImgLight }) => gImgLight.visible).map(({ data }) => data.row)).toEqual(
    Array(5).fill(3),
  );
  await game.tap(page.gBtnTen);
  expect(game.texts()).toContain('正在抽取中，请稍候');
  await goOn();
  page.gCheckBox.selected = true;
  qixi().setMove(true);
  // After these two rounds 21 cells are won and 4 are left, so the third draw of ten is refused
  // and the rest has to be drawn one by one.
  for (let i = 0; i < 2; i++) {
    await game.tap(page.gBtnTen);
    await goOn();
  }
  await game.tap(page.gBtnTen);
  expect(game.texts()).toContain('剩余奖励不足十个');
  for (let i = 0; i < 4; i++) {
    await game.tap(page.gBtnOne);
    await goOn();
  }
  // The 25th draw ends the cycle, and the page is back at choosing for cycle 2.
  expect([status(), page.gTxtCycle.text, page.gTxtProgress.text]).toEqual([BoardStatus.CHOOSING, '第2/3轮', '25/30']);
  // The chosen award keeps its count across cycles: it was taken once, in cycle 1.
  expect(qixi().getDanSelectList()[0].hadSelected).toBe(1);

  for (let cycle = 2; cycle <= 3; cycle++) {
    await layBoard();
    // Again 10 + 10 + 5 = 25 draws, exactly one board per cycle.
    for (const button of [page.gBtnTen, page.gBtnTen, ...Array(5).fill(page.gBtnOne)]) {
      await game.tap(button);
      await goOn();
    }
  }
  expect(qixi().isLastCycleAndGotAll).toBe(true);
  // Counted before the extra tap, so that the last check shows that the refusal came from the
  // client and no command went out.
  const asked = game.server.sentOf(C_AA_DOUBLE_7_LOTTERY).length;
  await game.tap(page.gBtnOne);
  expect(game.texts()).toContain('所有轮次的奖励都已收入囊中');
  expect(game.server.sentOf(C_AA_DOUBLE_7_LOTTERY)).toHaveLength(asked);
});

test('a new board costs more gold each time; without silk only the free draw is asked for', async () => {
  const { game, page, goOn, layBoard } = await openPage();
  await layBoard();
  const gold = owned(game.server, MoneyId.GOLD_COIN);
  await game.tap(page.gBtnRefresh);
  await game.run(300);
  await game.tap('确定');
  await game.run(300);
  // The first paid refresh takes 100 gold, fills all 25 cells again and puts the next price, 200,
  // on the button.
  expect([gold - owned(game.server, MoneyId.GOLD_COIN), qixi().openCells.length, page.gTxtRefresh.text]).toEqual([
    100,
    25,
    '200',
  ]);
  // One command comes from `layBoard`, the other from the paid refresh; both use the same command.
  expect(game.server.sentOf(C_AA_DOUBLE_7_REFRESH)).toHaveLength(2);

  // Takes away the item that draws cost. The first tap can then still use the free draw, while the
  // second has nothing to pay with and must not reach the server.
  charge(game.server, [{ tid: qixi().costItemId, count: 100 }]);
  await game.tap(page.gBtnOne);
  await goOn();
  await game.tap(page.gBtnOne);
  await game.run(500);
  expect(game.server.sentOf(C_AA_DOUBLE_7_LOTTERY)).toHaveLength(1);
});

test('cells that the server leaves out are empty, and stages follow the draws', async () => {
  const { game } = await openPage();
  // Three of 25 cells are sent, and out of order, to show that the manager sorts them and fills
  // the gaps.
  game.server.send(M_AA_DOUBLE_7_INFO, {
    gridNum: 25,
    status: BoardStatus.IN_PLAY,
    gridList: [3, 1, 2].map((index) => ({ index, status: 1, cfgId: index })),
    lotteryNum: 10,
    drawStageList: [1],
    currentCycle: 1,
  });
  await game.run(100);
  const cells = qixi().romanticBaseInfo!.gridInfoList;
  expect(cells.map(({ index }) => index)).toEqual(Array.from({ length: 25 }, (_, at) => at + 1));
  // With five cells to a row, index 5 ends row 1 and index 6 starts row 2. Index 4 wasn't sent, so
  // its status is 0, EMPTY.
  expect([cells[4].row, cells[5].row, cells[3].status]).toEqual([1, 2, 0]);
  const states = () =>
    qixi()
      .getStageAwardList()
      .slice(0, 3)
      .map(({ state }) => state);
  // Stage 1 is in `drawStageList` and counts as claimed (3), stage 2 is reached with 10 draws (2),
  // and stage 3 needs more (1).
  expect(states()).toEqual([3, 2, 1]);
  // A claim is shown at once. It still counts after the next draw, even if the server doesn't send the whole state
  // again.
  GameDispatcher.send(EventName.OPEN_ROMANTIC_STAGE_AWARD_PANEL);
  await game.run(300);
  const rows = () => game.find(RomanticStageAwardPanel)!.gList.shownCells as ClaimRow<unknown>[];
  const offered = () => rows().filter(({ gBtnGet }) => gBtnGet.visible && gBtnGet.enabled).length;
  expect(offered()).toBe(1);
  // `succ` is left at 0, which means success.
  game.server.send(M_AA_DOUBLE_7_STAGE_DRAW, { id: 2 });
  await game.run(100);
  expect(offered()).toBe(0);
  // Only the number of draws changes here. Stage 2 has to stay claimed although `drawStageList`
  // isn't sent again.
  game.server.send(M_AA_DOUBLE_7_LOTTERY, { allLotteryNum: 11 });
  await game.run(100);
  expect(states()).toEqual([3, 3, 1]);
});
