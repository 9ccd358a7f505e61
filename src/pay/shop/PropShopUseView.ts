/*
 * Lists the bag's stacks of some given items and uses all of them with one tap. `showPanel` stores
 * the item ids, and everything else is worked out from them and the bag's present content. A bag
 * update redraws the window, and it closes once none of the items is left.
 */
import { EventName } from '#core/bus/EventName';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyType } from '#core/money/MoneyType';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { ArrayUtls } from '#core/util/ArrayUtls';
import type { Group } from '#engine/layout/Group';
import { BagManager } from '#items/bag/BagManager';
import type { PropVo } from '#items/prop/PropVo';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';

const TITLE = 7103002;
const WIDTH = 500;
/** The height of the window without the items and the total. */
const HEIGHT = 190;
const TOTAL_HEIGHT = 50;

/** The window that offers to use items from the bag, when the player is short of what they give. */
export class PropShopUseView extends PopPanel {
  gProps: PropRow;
  gGroupTotal: Group;
  gImgMoney: Image;
  gTxtTotal: Label;
  gBtnUse: SimpleButton;
  private gTids: readonly number[];

  constructor() {
    super('skins.propShopUseView', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
    // The mask must accept touches for a tap beside the window to close it.
    this.gBgMask.touchEnabled = true;
    this.onTap(this.gBgMask, this.hidePanel);
  }

  protected override configUI(): void {
    this.gImgMoney.source = MoneyUtil.getMoneyIconUrlByTid(MoneyId.GENERALS_EXP);
    this.onTap(this.gBtnUse, this.useAll);
    this.onTap(this.gImgMoney, () =>
      this.appDispatcher(EventName.TIPS_SHOW_GOODS_TIPS_BY_TID, { tid: MoneyId.GENERALS_EXP, count: 1 }),
    );
  }

  showPanel(tids: readonly number[], moneyType: number = MoneyType.GENERALS_EXP_CONFIG): void {
    this.gTids = tids;
    // Set before `showItems`, which reads this visibility to work out the window's height.
    this.gGroupTotal.visible = moneyType === MoneyType.GENERALS_EXP_CONFIG;
    this.showItems();
    // With nothing in the bag the window isn't opened at all.
    if (this.stacks.length) this.open();
  }

  hidePanel(): void {
    this.close();
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(BagManager.getInstance(), BagManager.UPDATE, this.showItems);
  }

  /** An item may lie in the bag in several stacks. Each stack has an id of its own, by which it is used. */
  private get stacks(): PropVo[] {
    return this.gTids.flatMap((tid) => BagManager.getInstance().getPropListByTid(tid));
  }

  private showItems(): void {
    const { gProps, stacks } = this;
    if (!stacks.length) {
      this.hidePanel();
      return;
    }
    const bag = BagManager.getInstance();
    // One entry for each item, however many stacks it has. Items that the bag lacks are left out.
    const items = this.gTids.map((tid) => ({ tid, count: bag.getPropCountByTid(tid) })).filter(({ count }) => count);
    gProps.show(items);
    // Adds up what the stacks give, taking the first effect parameter as the yield of one piece,
    // or 0 if there is none. A stack of 3 at 100 and one of 2 at 500 make 1300.
    this.gTxtTotal.text = `${ArrayUtls.sum(stacks, ({ count, effectParam: [each = 0] }) => count * each)}`;
    const lines = Math.ceil(items.length / gProps.perLine);
    // The height grows by one pitch for each started line. Five items at four per line need 2
    // lines, so with a pitch of 100 and the total shown it is 190 + 200 + 50 = 440.
    this.setSize(WIDTH, HEIGHT + lines * gProps.pitchY + (this.gGroupTotal.visible ? TOTAL_HEIGHT : 0));
  }

  private useAll(): void {
    // Here `tid` carries the id of the stack, not of the item. Each stack is sent with its full
    // count.
    this.appDispatcher(
      EventName.USE_ITEM_PATCH,
      this.stacks.map(({ id, count }) => ({ tid: id, count })),
    );
    this.hidePanel();
  }
}
