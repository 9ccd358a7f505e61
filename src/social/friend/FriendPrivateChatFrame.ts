import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { FriendPrivateChatPanel } from './FriendPrivateChatPanel';

/** Below the tabs of the friends' window, which stay in use. */
const BELOW_TABS = 128;
const ALONE = 60;
const DROP_TIME = 350;
const LEAVE_TIME = 150;

/** Lets a conversation drop in from above, over the friends' window or alone. */
export class FriendPrivateChatFrame extends PopPanel {
  private gPanel: FriendPrivateChatPanel;

  constructor() {
    super('', Frame.BARE);
    this.setSize(640, 1085);
  }

  protected override configUI(): void {
    this.touchEnabled = false;
    this.gPanel = this.addChild(new FriendPrivateChatPanel());
  }

  setData(playerId: string, playerName = ''): void {
    this.gPanel.setData(playerId, playerName);
  }

  override open(isOverFriends: unknown = true): void {
    const { gPanel } = this;
    super.open();
    this.updatePos();
    this.gBgMask.visible = !isOverFriends;
    if (isOverFriends) this.y = PopPanelManager.getPanel('newFriend.FriendPanel')?.y ?? this.y;
    gPanel.y = -gPanel.height;
    tween(gPanel, { replace: true }).to({ y: isOverFriends ? BELOW_TABS : ALONE }, DROP_TIME, ease.bounce.out);
  }

  override close(): void {
    const { gPanel } = this;
    if (!this.isPop) return;
    tween(gPanel, { replace: true })
      .to({ y: -gPanel.height }, LEAVE_TIME)
      .call(() => super.close());
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(GameDispatcher.getInstance(), EventName.CLOSE_PRIVATECHAT_VIEW, this.close);
  }

  override deActive(): void {
    super.deActive();
    stopTweens(this.gPanel);
  }
}
