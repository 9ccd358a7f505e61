import { LayerManager } from '#core/app/LayerManager';
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { FirstNoticeView } from './FirstNoticeView';
import { SuitTipView } from './SuitTipView';

/** Opens and closes the operator's messages at the login. */
export class NoticeController extends Controller {
  private gNoticeView: FirstNoticeView | null = null;
  private gSuitTipView: SuitTipView | null = null;

  override listNotification(): void {
    this.addEventListener(EventName.OPEN_NOTICE_VIEW, this.onOpenNoticeView, this);
    this.addEventListener(EventName.OPEN_SUIT_TIP_VIEW, this.onOpenSuitTipView, this);
  }

  /** Closes the login's windows when the game starts, since that may happen without the player's doing. */
  override gameStartCallBack(): void {
    this.gNoticeView = toggle(false, this.gNoticeView, FirstNoticeView);
    this.gSuitTipView = toggle(false, this.gSuitTipView, SuitTipView);
  }

  private onOpenNoticeView({ data }: LumEvent<boolean>): void {
    this.gNoticeView = toggle(data, this.gNoticeView, FirstNoticeView);
  }

  private onOpenSuitTipView({ data }: LumEvent<boolean>): void {
    this.gSuitTipView = toggle(data, this.gSuitTipView, SuitTipView);
  }
}

function toggle<View extends FirstNoticeView | SuitTipView>(
  open: boolean,
  there: View | null,
  Class: new () => View,
): View | null {
  // An open window is added again, which brings it to the front, since a new login may cover it.
  if (open) return LayerManager.popLayer.addChild(there ?? new Class());
  there?.removeFromParent();
  return null;
}
