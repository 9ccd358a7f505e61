import { EventName } from '#core/bus/EventName';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import { Frame, MAIN_SIZE } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { FriendPrivateChatPanel } from './FriendPrivateChatPanel';

/** The panel's place below the tabs of the friends' window, so that they can still be used. */
const BELOW_TABS = 128;
const ALONE = 60;
const PANEL_HEIGHT = 948;
const DROP_TIME = 350;
const LEAVE_TIME = 150;

/** Opens a private chat, which slides in from above. It can cover the friends' window or stand alone. */
export class FriendPrivateChatFrame extends PopPanel {
  private gPanel: FriendPrivateChatPanel;

  constructor() {
    super('', Frame.BARE);
    this.setSize(MAIN_SIZE.width, MAIN_SIZE.height);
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
    const friends = isOverFriends ? PopPanelManager.getPanel('newFriend.FriendPanel') : null;
    // The panel ends where the window behind it ends.
    gPanel.height = PANEL_HEIGHT + Math.max(0, (friends?.height ?? 0) - MAIN_SIZE.height);
    gPanel.arrange();
    super.open();
    this.updatePos();
    this.gBgMask.visible = !isOverFriends;
    if (friends) this.y = friends.y;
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
    this.listen(EventName.CLOSE_PRIVATECHAT_VIEW, this.close);
  }

  override deActive(): void {
    super.deActive();
    stopTweens(this.gPanel);
  }
}
