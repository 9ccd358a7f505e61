/*
 * Shows thirty cells in a grid, six of them again at a smaller scale, and below these a selectable
 * cell, a row of rewards and two lines for goods from a sale. Each cell is described by a function
 * that fills a grid it is given, so one description can serve several grids. The bag and the
 * answers about heroes and suits must be ready before the functions run, since some cells look up
 * the player's own items.
 */
import { ClaimState } from '#activity/shared/ClaimState';
import { showRewardState } from '#activity/shared/showRewardState';
import type { Container } from '#engine/display/Container';
import type { Stage } from '#engine/display/Stage';
import { Rect } from '#engine/ui/Rect';
import { BagManager } from '#items/bag/BagManager';
import { bagQuestions } from '#items/bag/bagQuestions';
import { EquipSaleGetGoodsItem } from '#items/bag/EquipSaleGetGoodsItem';
import { PropMsgVo } from '#items/prop/messages';
import { PropManager } from '#items/prop/PropManager';
import { PropVo } from '#items/prop/PropVo';
import { FIRST_ITEMS } from '#sandbox/game/bag/firstItems';
import { make } from '#sandbox/game/records';
import { furnish } from '#test/game/furnish';
import { itemQuestions } from '#ui/item/itemQuestions';
import { PropGrid } from '#ui/item/PropGrid';
import { PropRow } from '#ui/item/PropRow';
import { SelectPropGrid } from '#ui/item/SelectPropGrid';

const SWORD = { tid: 115104, count: 1 };

/**
 * Matched by index with the three rewards in the row below.
 */
const REWARD_STATES = [ClaimState.TAKEN, ClaimState.READY, ClaimState.LOCKED];

/**
 * Fills a grid it does not own. It keeps no grid of its own, so it may be called again for another
 * one.
 */
type Fill = (grid: PropGrid) => void;

/**
 * An item that need not be in the bag. The changes are assigned after parseRewardData, so they
 * replace what it has set, as with the strengthening level or the end of its time.
 */
const item =
  (tid: number, count = 0, change: Partial<PropVo> = {}): Fill =>
  (grid) => {
    const vo = new PropVo();
    vo.parseRewardData({ tid, count });
    grid.setDataByPropVo(Object.assign(vo, change));
  };

/**
 * A plain item, 20 pieces, on which a mark is put afterwards.
 */
const marked =
  (tid: number, mark: Fill): Fill =>
  (grid) => {
    grid.setData(tid, 20);
    mark(grid);
  };

/**
 * An item looked up in the bag by its tid. The lookup happens when the cell is filled, not when
 * CELLS is built, so it finds what fillBag has put there.
 */
const owned =
  (tid: number, mark: Fill = () => {}): Fill =>
  (grid) => {
    grid.showBubble = true;
    grid.setDataByPropVo(BagManager.getInstance().getPropByTid(tid));
    mark(grid);
  };

/**
 * The flag is set before the data, so that the grid already knows it shows a cost when the count
 * arrives.
 */
const cost =
  (tid: number, count: number): Fill =>
  (grid) => {
    grid.showCost = true;
    grid.setData(tid, count);
  };

/** Items with the marks that cells show for the player's own items, and with those that windows add. */
const CELLS: readonly Fill[] = [
  (grid) => grid.setDataByPropVo(null),
  item(115101, 1),
  item(115102, 3),
  item(115103, 1, { strengthenLv: 12 }),
  item(115104, 1, { strengthenLv: 120 }),
  item(115503, 1, { level: 30, star: 80 }),
  item(126012, 1, { godEquipQuality: 2, godEquipStarStep: 3 }),
  item(125004, 1, { quenchLv: 5 }),
  item(117004, 1),
  item(120105, 1234567),
  item(141001, 3),
  item(131002, 30),
  item(116551, 8),
  item(100002, 250_000_001),
  item(100004, 10001, { overTime: 1 }),
  cost(115104, 1),
  cost(110031, 5),
  cost(110031, 50000),
  cost(100002, 120000),
  owned(131001, (grid) => grid.showProgressbar()),
  owned(110061, (grid) => grid.showProgressbar()),
  owned(141010),
  marked(110031, (grid) => grid.showGouMark2()),
  marked(110031, (grid) => grid.showCanGetIcon()),
  marked(110031, (grid) => {
    grid.showShadow();
    grid.showLockIcon();
  }),
  marked(110031, (grid) => grid.addCornerIcon('skin_icon_json.skin_icon_drop_png')),
  marked(110031, (grid) => grid.addRightIcon('skin_icon_json.skin_icon_drop_png')),
  marked(110031, (grid) => {
    grid.isShowAdvanceIcon = true;
  }),
  marked(110031, (grid) => {
    grid.awardLightBg = true;
  }),
  marked(110031, (grid) => grid.addBubble()),
];

export default async function show(stage: Stage): Promise<void> {
  await furnish(stage);
  // Must run before the cells are filled, as those made with owned read the bag.
  fillBag();
  bagQuestions.campOf = (heroId) => (heroId % 4) + 1;
  bagQuestions.ownsHero = () => false;
  itemQuestions.suitOf = () => ({ suitId: 2, star: 3 });
  const paper = stage.addChild(new Rect());
  paper.width = 640;
  paper.height = 1136;
  paper.color = 0x3a3028;
  CELLS.forEach((fill, i) => {
    // Five in a row: the last cell, i = 29, stands at x 512 and y 720, which leaves the space from
    // 880 on for the smaller ones.
    place(stage, fill, 8 + (i % 5) * 126, 20 + Math.floor(i / 5) * 140, 1);
  });
  // The fourth to the ninth cell again, in one row. The scale turns 112 units into 90, less than
  // the step of 104, so there is a gap between cells of that width.
  CELLS.slice(3, 9).forEach((fill, i) => {
    place(stage, fill, 8 + i * 104, 880, 90 / 112);
  });
  const picked = stage.addChild(new SelectPropGrid());
  picked.setData(115104, 1);
  picked.selected = true;
  picked.position.set(8, 1000);
  const rewards = stage.addChild(new PropRow());
  rewards.position.set(130, 1000);
  // The first reward is shown as taken, the second as ready and the sword as locked. The callback
  // does nothing.
  rewards.show([{ tid: 100002, count: 50 }, { tid: 110031, count: 5 }, SWORD], (cell, i) => {
    showRewardState(cell, REWARD_STATES[i], () => {});
  });
  const sale = stage.addChild(new EquipSaleGetGoodsItem());
  sale.setData(100004, 12000);
  sale.position.set(500, 1030);
  const more = stage.addChild(new EquipSaleGetGoodsItem(EquipSaleGetGoodsItem.TYPE_EQUIP_TIPS));
  more.setData(110031, 3);
  more.position.set(500, 1070);
}

/**
 * Fills a fresh grid and asks for its name after that, when the item is known.
 */
function place(stage: Container, fill: Fill, x: number, y: number, scale: number): void {
  const grid = stage.addChild(PropGrid.getPropGrid());
  fill(grid);
  grid.showNameLabel();
  grid.position.set(x, y);
  grid.scale.set(scale);
}

function fillBag(): void {
  // The ids count from 1. The colour comes from the configuration, or is 0 without an entry; the
  // item's own values are spread last and replace any of these.
  const messages = FIRST_ITEMS.map(([tid, count, values], i) => {
    const { color = 0 } = PropManager.getInstance().getPropConfigData(tid) ?? {};
    return make(PropMsgVo, { id: i + 1, tid, count, color, ...values });
  });
  BagManager.getInstance().parseBagMsgData(messages);
}
