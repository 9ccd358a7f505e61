/*
 * Shows one buff picture with a number over it, and recycles such cells through a pool.
 * LivethingBuffItemList takes a cell with getItem, fills it with setData and later finds it again
 * by the type stored there. When the last buff of that type goes, reset takes the cell off the
 * display and gives it back.
 */
import { Image } from '#core/picture/Image';
import { Pool } from '#core/pool/Pool';
import { UrlManager } from '#core/url/UrlManager';
import { Container } from '#engine/display/Container';
import { Label } from '#ui/text/Label';

const SIZE = 18;
const IDLE_CELLS = 10;

/** The icon for one type of buff on a unit, with the number of buffs of that type. */
export class LivethingBuffItem extends Container {
  private static readonly pool = new Pool(() => new LivethingBuffItem(), IDLE_CELLS);

  readonly buffIcon = this.addChild(new Image());
  readonly buffCount = this.addChild(new Label());
  private buffType = 0;

  constructor() {
    super();
    const { buffIcon, buffCount } = this;
    buffIcon.width = SIZE;
    buffIcon.height = SIZE;
    buffCount.size = 18;
    buffCount.textColor = 0xffffff;
    buffCount.stroke = 1.5;
    buffCount.position.set(10, 3);
  }

  static getItem(): LivethingBuffItem {
    return LivethingBuffItem.pool.take();
  }

  setData(buffType: number, count: number): void {
    this.buffType = buffType;
    this.buffIcon.loadByURL(UrlManager.getFightBuffIconUrl(buffType));
    this.setCount(count);
  }

  setCount(count: number): void {
    // One buff needs no number, so 0 and 1 give an empty text and 2 gives "2".
    this.buffCount.text = count > 1 ? `${count}` : '';
  }

  isTheSameTypeOfBuff(buffType: number): boolean {
    return this.buffType === buffType;
  }

  /**
   * The type and the number stay as they were. The next setData overwrites both.
   */
  reset(): void {
    this.removeFromParent();
    this.buffIcon.reset();
    LivethingBuffItem.pool.giveBack(this);
  }
}
