/*
 * Opens the detail windows in a running game and reads their labels back as text. The helpers find
 * the lines on the stage, and pick out the building's present level by its green colour.
 */
import { expect, test } from 'vitest';
import { ColorUtil } from '#core/color/ColorUtil';
import { MainCityMapId as Id } from '#core/const/MainCityMapId';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { Label } from '#ui/text/Label';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import type { BuildDetailView } from './BuildDetailView';
import { BuildDetailViewItem } from './BuildDetailViewItem';
import type { DetailKind } from './levelTables';

const labelsOf = ({ children }: { children: readonly unknown[] }) => children.filter((child) => child instanceof Label);
const textOf = (labels: readonly Label[]) => labels.map(({ text }) => text).join(' ');
/**
 * Finds one line and goes through its parent to reach its siblings, so a window with a filled list
 * must be open.
 */
const lines = (game: TestGame) => game.find(BuildDetailViewItem)!.parent!.children.map(labelsOf);
const green = (game: TestGame) =>
  textOf(
    lines(game)
      .flat()
      .filter(({ textColor }) => textColor === ColorUtil.GREEN_NUM),
  );

/**
 * Closes the other windows first, so that the helpers find lines of this one, and lets the game
 * run before anything is read.
 */
async function open(game: TestGame, kind: DetailKind, buildId: number): Promise<BuildDetailView> {
  PopPanelManager.closeAll();
  const view = PopPanelManager.creatPanel(`mainCity.${kind}BuildDetailView`)!;
  view.open(buildId);
  await game.run(300);
  return view;
}

/**
 * Window kind, building, headings and the green line. The forge's '5%' stands for a `data` of 500,
 * as its column divides by 100.
 */
const CASES = [
  ['Main', Id.MAINCITY, '等级 解锁内容 帮助次数 资源地数量', '5 建筑上限5级 6 10'],
  ['Alter', Id.ALTAR, '等级 木材 粮食 石料 铜钱 免费次数 总次数', '1 1800 2100 1200 900 3 12'],
  ['Camp', Id.INFANTRY_CAMP, '等级 单次募兵 兵力上限 士兵等级', '3 700 5000 1'],
  ['Forge', Id.FORGE, '等级 打造加成', '2 5%'],
  ['Science', Id.SCIENCE, '等级 研究内容', '3 初级科技3阶'],
  ['Storehouse', Id.STORE, '等级 木材保护 粮食保护 石料保护 掠夺上限', '3 40000 48000 24000 80000'],
  ['Wall', Id.WALL, '等级 驻防队伍 城防上限', '4 1 3000'],
  ['Res', Id.PRODUCE_TRAINING, '等级 每小时产量 容量', '2 600 4800'],
  // This farm isn't built, so its first level is marked.
  ['Res', 1006, '等级 每小时产量 容量', '1 1200 9600'],
] as const;

test("each kind of building has its columns, and the line of the building's level is green", async () => {
  const game = await enterWorld();
  for (const [kind, buildId, head, line] of CASES) {
    const view = await open(game, kind, buildId);
    expect([textOf(labelsOf(view.gGroupHead)), green(game)]).toEqual([head, line]);
  }
});

test('a list that was scrolled begins at the top for the next building', async () => {
  const game = await enterWorld();
  await open(game, 'Camp', Id.CAMP);
  // Drags upwards by 500 pixels, then waits for the list to come to rest. The last line must then
  // be level 20.
  await game.drag({ x: 320, y: 900 }, { x: 320, y: 400 });
  await game.run(1000);
  expect(textOf(lines(game).at(-1)!)).toBe('20 2400 22000 5');
  // This is the same kind of window, so the old scroll position would show if `open` didn't set it
  // back to 0.
  await open(game, 'Camp', Id.CAVALRY_CAMP);
  expect([textOf(lines(game)[0]), green(game)]).toEqual(['1 500 3000 1', '1 500 3000 1']);
});
