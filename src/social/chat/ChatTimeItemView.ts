/*
 * Shows a formatted time in a view that is reused through a pool. A view from getItem belongs to
 * the caller until reset, which detaches it and gives it back, so it must not be used after that.
 */
import { TimeUtil } from '#core/date/TimeUtil';
import { Pool } from '#core/pool/Pool';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';

/** The time above a line, if nobody had written for a while. */
export class ChatTimeItemView extends BaseContainer {
  private static readonly pool = new Pool(() => new ChatTimeItemView('skins.ChatTimeItemView'));

  gTxtTime: Label;

  static getItem(): ChatTimeItemView {
    return ChatTimeItemView.pool.take();
  }

  setTime(time: number): void {
    this.gTxtTime.text = TimeUtil.getTimeStr2(time);
  }

  reset(): void {
    this.removeFromParent();
    ChatTimeItemView.pool.giveBack(this);
  }
}
