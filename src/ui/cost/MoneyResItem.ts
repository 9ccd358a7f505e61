/*
 * Fills a skin with the icon, name and amount of one currency, straight from an amount in a server
 * message. It reads the data once and doesn't follow later changes.
 */
import type { Image } from '#core/picture/Image';
import { PropManager } from '#items/prop/PropManager';
import { iconUrlOf } from '#items/prop/propOf';
import { BaseContainer } from '../base/BaseContainer';
import type { Label } from '../text/Label';

/** An amount as in a message of the server. */
interface Amount {
  readonly tid: number;
  /**
   * Either a plain number or an object that wraps it; `setData` accepts both.
   */
  readonly count: number | { readonly value: number };
}

/** Shows an amount of a currency. */
export class MoneyResItem extends BaseContainer {
  gImgIcon: Image;
  gTxtName: Label;
  gTxtCount: Label;

  constructor() {
    super('skins.MoneyResItemSkin');
  }

  setData({ tid, count }: Amount): void {
    this.gImgIcon.loadByURL(iconUrlOf(tid));
    // An id without configuration leaves the name empty.
    this.gTxtName.text = PropManager.getInstance().getPropConfigData(tid)?.name ?? '';
    this.gTxtCount.text = `${typeof count === 'number' ? count : count.value}`;
  }
}
