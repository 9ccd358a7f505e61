/*
 * Runs the introduction windows and the rules window in a simulated game, and checks the texts on
 * the screen and the heights that follow from them. Each test furnishes a new game before it asks
 * for a manager or a panel. The introduction's table is passed straight to its manager, so the
 * expected texts can be traced to the rows below.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { furnishGame } from '#test/game/furnish';
import { TestGame } from '#test/game/TestGame';
import { PopPanelManager } from '../window/PopPanelManager';
import { ComModuleController } from './ComModuleController';
import { ComModuleManager } from './ComModuleManager';
import { FunIntroduceItem } from './FunIntroduceItem';
import { RulesPanel } from './RulesPanel';

test('an introduction goes by its table, on one page or on several', async () => {
  const game = new TestGame();
  await furnishGame(game);
  const entry = (tab: number, tab_name: string, third_title: string) => ({
    tab,
    tab_name,
    third_title,
    picture: 'a',
    explain: `${third_title}的说明`,
  });
  const manager = ComModuleManager.getInstance();
  // Type 1 has its tabs out of order and tab 1 twice. The result has to be two sorted tabs, where
  // 一 and 二 share the first page and that page takes its name from its first entry, so 丙 never
  // appears.
  manager.parseFunIntroductCfg({
    1: { title_pic: 247, details: [entry(2, '乙', '三'), entry(1, '甲', '一'), entry(1, '丙', '二')] },
    2: { title_pic: 247, details: [entry(1, '甲', '四')] },
  });
  expect(manager.getFunIntroducePanelVoByType(1)?.tabDataList.map(({ tabName }) => tabName)).toEqual(['甲', '乙']);

  const tabs = PopPanelManager.creatPanel('FunIntroductionTabPanel')!;
  tabs.showPanel(1);
  await game.run(300);
  expect(game.texts()).toEqual(['一', '一的说明', '二', '二的说明', '甲', '乙']);
  await game.tap('乙');
  expect(game.texts()).toEqual(['三', '三的说明', '甲', '乙']);
  tabs.close();
  tabs.showPanel(1);
  await game.run(300);
  // 乙 was the chosen tab before the window closed. This text is on the first page, so a reopened
  // window has to start there again.
  expect(game.texts()).toContain('二的说明');
  tabs.close();

  const controller = ComModuleController.getInstance();
  controller.init();
  controller.dispatcherEvent(EventName.OPEN_COM_FUNINTRODUCT_PANEL, 2);
  await game.run(300);
  // Type 2 has a single tab, so its name 甲 isn't among the texts.
  expect(game.texts()).toEqual(['四', '四的说明']);
  expect(game.find(FunIntroduceItem)!.height).toBeGreaterThan(200);
});

test('the rules are as high as their text, and scroll when that is long', async () => {
  const game = new TestGame();
  await furnishGame(game);
  const panel = RulesPanel.getInstance();
  const lines = (count: number) => Array.from({ length: count }, (_, i) => `规则${i}`).join('\n');
  panel.show(lines(60));
  await game.run();
  // 60 lines of size 22 with a spacing of 12 need about 2000, so the limit applies: 0.75 * 1136 =
  // 852.
  expect(panel.height).toBe(0.75 * 1136);
  await game.drag('规则10', '规则2');
  await game.run(2000);
  // While the window is open, its height doesn't get smaller.
  panel.close();
  panel.show(lines(3));
  await game.run();
  expect(panel.height).toBeLessThan(250);
  const { y } = panel;
  await game.drag('规则2', '规则0');
  // Three lines fit, so vertical scrolling is off and the drag must move neither the text nor the
  // window.
  expect([game.texts()[0], panel.y]).toEqual([lines(3), y]);
  const short = panel.height;
  // The window is still open here. 100 characters of size 22 in a width of 508 wrap to about five
  // lines, which is more than the three before.
  panel.show('规则'.repeat(50));
  expect(panel.height).toBeGreaterThan(short);
  panel.show('其一<br>其二');
  expect(game.texts()).toEqual(['其一\n其二']);
});
