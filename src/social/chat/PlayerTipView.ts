/*
 * Shows the tips from ChatManager in one place, where each grows, stays and shrinks away. open
 * starts a tip unless one is still in its first stay. From then on the tween of each tip calls
 * createItem for the next, until playerTipVo has none left.
 */
import { Pool } from '#core/pool/Pool';
import { stopTweens, tween } from '#engine/time/tween';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import { ChatManager } from './ChatManager';
import type { SystemTipVo } from './SystemTipVo';

const CHANGE_TIME = 200;
const STAY_TIME = 300;

const chat = () => ChatManager.getInstance();

class PlayerTipItem extends BaseContainer {
  private static readonly pool = new Pool(() => new PlayerTipItem('skins.PlayerTipItem'));

  gTxtTip: Label;
  /** True if the tip has been visible long enough. */
  canRemove: boolean;

  static getMessageItem(): PlayerTipItem {
    return PlayerTipItem.pool.take();
  }

  setVo({ content }: SystemTipVo): void {
    this.gTxtTip.htmlText = content;
    // With the pivot in the middle, the tip grows and shrinks around its centre.
    this.pivot.set(this.width / 2, this.height / 2);
  }

  reset(): void {
    // A tween left running would go on changing a view that is already back in the pool.
    stopTweens(this);
    this.removeFromParent();
    PlayerTipItem.pool.giveBack(this);
  }
}

/** Shows short tips, one after the other. */
export class PlayerTipView extends BaseContainer {
  /** Sorted from the oldest. */
  private gflyItemList: PlayerTipItem[];

  protected override configUI(): void {
    this.gflyItemList = [];
    this.touchEnabled = this.touchChildren = false;
  }

  open(): void {
    // This is also true for an empty list, which is how the first tip gets started.
    if (this.gflyItemList.every(({ canRemove }) => canRemove)) this.createItem();
  }

  close(): void {
    this.gflyItemList = [];
    // Tips that are shrinking have already left gflyItemList, so the children are searched
    // instead. The copy is needed because reset removes children during the loop.
    for (const item of [...this.children]) if (item instanceof PlayerTipItem) item.reset();
  }

  private createItem(): void {
    const tip = chat().playerTipVo;
    if (!tip) return;
    for (const shown of [...this.gflyItemList]) this.finish(shown);
    const item = this.addChild(PlayerTipItem.getMessageItem());
    this.gflyItemList.push(item);
    item.setVo(tip);
    // A reused view may still have true here from its last tip.
    item.canRemove = false;
    item.position.set(219, 13);
    item.scale.set(0, 0);
    item.alpha = 0.1;
    // The tip is full size after 200 ms and may be replaced from 500 ms on. If no other tip comes,
    // it starts to shrink at 800 ms and is gone at 1000 ms.
    tween(item)
      .to({ scaleX: 1, scaleY: 1, alpha: 1 }, CHANGE_TIME)
      .wait(STAY_TIME)
      .call(() => {
        item.canRemove = true;
        this.createItem();
      })
      .wait(STAY_TIME)
      .call(this.finish, this, item);
  }

  private finish(item: PlayerTipItem): void {
    this.gflyItemList = this.gflyItemList.filter((other) => other !== item);
    // Replacing the running tween drops its remaining steps, so a tip that is replaced early isn't
    // finished a second time.
    tween(item, { replace: true }).to({ scaleX: 0, scaleY: 0, alpha: 0 }, CHANGE_TIME).call(item.reset, item);
  }
}
