/*
 * Lays out the day's goods in two columns, with a board behind each row. Any change of the goods
 * or of the VIP level clears the page and builds it again from the manager's list. The goods slide
 * in only on the first drawing after the page is opened; later drawings put them straight in
 * place.
 */
import { BaseHallTabView } from '#activity/hall/BaseHallTabView';
import { EventName } from '#core/bus/EventName';
import { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { MoveMotionUtil } from '#ui/motion/MoveMotionUtil';
import { CampaignHallDailyBuyItem } from './CampaignHallDailyBuyItem';
import { CampaignHallDailyBuyManager } from './CampaignHallDailyBuyManager';

const COLUMNS = 2;
const LEFT = 17;
const TOP = 5;
const GAP = { across: 5, down: 30 };
const BOARD = { x: 10, y: 190 };

const manager = () => CampaignHallDailyBuyManager.getInstance();

/** The page with the day's discounted goods, two on each shelf. */
export class CampaignHallDailyBuyPanel extends BaseHallTabView {
  gGoods: Group;
  private gItems: CampaignHallDailyBuyItem[];
  private gBoards: Image[];
  /**
   * Set by `active` and cleared by the next drawing.
   */
  private gSlidesIn?: boolean;

  constructor() {
    super('skin.campaignHallDailyBuyPanel', true);
  }

  protected override configUI(): void {
    this.gItems = [];
    this.gBoards = [];
  }

  override active(): void {
    // Must come before `updataView`, which reads the flag and resets it.
    this.gSlidesIn = true;
    this.updataView();
    super.active();
    this.listen(manager(), CampaignHallDailyBuyManager.BUY_GOOD, this.updataView);
    // The player can buy gold while the page is open. That also raises the VIP level, which some goods require.
    this.listenPerFrame(EventName.VIP_LEVEL_CHANGE, this.updataView);
  }

  override deActive(): void {
    super.deActive();
    this.clearAllItem();
  }

  updataView(): void {
    this.clearAllItem();
    for (const i of manager().getseCfgMsg().keys()) this.addGood(i);
    if (this.gSlidesIn) this.slideIn();
    this.gSlidesIn = false;
  }

  clearAllItem(): void {
    // `splice(0)` empties the list as it hands the items over, so a second call can't give an item
    // back to the pool twice. Boards aren't pooled and are destroyed.
    for (const item of this.gItems.splice(0)) item.dispose();
    for (const board of this.gBoards.splice(0)) board.destroy();
  }

  private addGood(i: number): void {
    const item = CampaignHallDailyBuyItem.getCampaignHallDailyBuyItemView();
    const row = Math.floor(i / COLUMNS);
    const pitch = item.height + GAP.down;
    // The first good of a row brings the board, so `gBoards[row]` belongs to that row. Child index
    // 0 keeps boards behind the goods.
    if (i % COLUMNS === 0) {
      const board = this.gGoods.addChildAt(new Image('skin_DailyBuy_json.bottombg_png'), 0);
      board.position.set(BOARD.x, row * pitch + BOARD.y);
      this.gBoards.push(board);
    }
    this.gGoods.addChild(item);
    // The good at index 3 stands in row 1, column 1: one pitch down and one item width plus 5 to
    // the right of the first.
    item.position.set((item.width + GAP.across) * (i % COLUMNS) + LEFT, row * pitch + TOP);
    item.creatProp(i);
    this.gItems.push(item);
  }

  /** The goods slide in one after the other. While the window itself is opening, lower rows wait longer. */
  private slideIn(): void {
    let turn = 0;
    const slide = (part: CampaignHallDailyBuyItem | Image, delay = 0) => {
      MoveMotionUtil.moveOutInItem(part, part.x, turn, delay);
      turn += 2;
    };
    // The order is first good, board, second good. In the first row they get the turns 0, 2 and 4,
    // and the next row goes on with 6.
    this.gItems.forEach((item, i) => {
      const row = Math.floor(i / COLUMNS);
      const isFirst = i % COLUMNS === 0;
      slide(item, isFirst ? row * this.gDelayTime : 0);
      if (isFirst) slide(this.gBoards[row]);
    });
  }
}
