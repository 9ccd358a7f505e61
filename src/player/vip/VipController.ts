/*
 * Links the VIP messages and bus events to the player's state, the VIP window and the red dot on
 * its icon. Server data flows through `onData` into the player, VipManager and BagManager, while
 * purchases and the visibility setting go out as commands. `markIcon` works out the dot afresh
 * after each change that can affect it.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { Subscriptions } from '#engine/events/Subscriptions';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { BagManager } from '#items/bag/BagManager';
import { Message } from '#ui/message/Message';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { RoleManager } from '../role/RoleManager';
import { SelfPlayerVo } from '../role/SelfPlayerVo';
import { C_GAIN_AWARD, C_SET_VIP_SHOW, GainKind, M_GAIN_RES, M_VIP_DATA } from './messages';
import { VipManager } from './VipManager';

const TEXT_BOUGHT = 63011;

export class VipController extends Controller {
  /** True until the player has opened the window. The icon has a red dot until then. */
  private invites = true;
  private readonly toPlayer = new Subscriptions(this);

  override listNotification(): void {
    this.addEventListener(EventName.RIGHT_TOP_ICON_CLICK, ({ data }) => data === SystemIconID.VIP_ICON && this.open());
    // The icon may be added after the VIP data has arrived, so the dot has to be set again here.
    this.addEventListener(EventName.ADD_RIGHT_TOP_ICON_COMPLETE, ({ data }) => {
      if (data === SystemIconID.VIP_ICON) this.markIcon();
    });
    this.addEventListener(EventName.OPEN_VIP_PANEL, ({ data }) => this.open(data));
    this.addEventListener(EventName.CHANGE_IS_SHOW_VIP, ({ data: { isShow } }) =>
      this.socket.request(C_SET_VIP_SHOW, { isShow }),
    );
    // The event carries the gift's level, which the command sends as `id`.
    this.addEventListener(EventName.GET_VIP_GIFT, ({ data: id }) => this.socket.request(C_GAIN_AWARD, { id }));
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_VIP_DATA, this.onData, this);
    this.socket.addMsgListener(M_GAIN_RES, this.onGain, this);
  }

  override gameStartCallBack(): void {
    // Ending the earlier subscription first keeps a repeated game start from adding a second
    // listener.
    this.toPlayer.end();
    this.toPlayer.add(RoleManager.selfPlayerVo, SelfPlayerVo.JIN_BI_CHANGE, this.markIcon);
    this.markIcon();
  }

  override clear(): void {
    this.toPlayer.end();
  }

  private open(level?: number): void {
    // Guards both ways in, the icon and `OPEN_VIP_PANEL`. The icon passes no level, so the panel
    // picks one itself.
    if (!SystemOpenManager.getInstance().isSystempOpen(SystemIconID.VIP_ICON)) return;
    PopPanelManager.creatPanel('vip.VipPanel')?.open(level);
    this.invites = false;
    this.markIcon();
  }

  private onData({ exp, lvl, isShow, list, equipBagMaxCount }: M_VIP_DATA): void {
    const player = RoleManager.selfPlayerVo;
    player.vipIntegral = exp;
    player.vipLevel = lvl.value;
    player.isShowVIP = isShow.value;
    // Must come after the player's fields are set: it dispatches `USER_VIP_LEVEL_UPDATE`, on which
    // an open VipPanel reads the new level and experience.
    VipManager.getInstance().parseVipListData(list);
    BagManager.getInstance().equipBagMaxCount = equipBagMaxCount.value;
    this.markIcon();
  }

  private onGain({ RES, id }: M_GAIN_RES): void {
    if (RES.value !== GainKind.VIP_GIFT) return;
    Message.say(TEXT_BOUGHT);
    // The answer names only the level, so the items to show come from the config row.
    const row = VipManager.getInstance().getVipDataByVipLevel(id.value);
    if (row) GetRewardTipsPanel.show(row.gift);
  }

  private markIcon(): void {
    const id = SystemIconID.VIP_ICON;
    // The list of affordable gifts is empty until the server has sent the gift states, so no dot
    // appears before that.
    if (this.invites && VipManager.getInstance().affordableGifts.length)
      this.dispatcherEvent(EventName.ADD_RIGHT_TOP_ICON_BUBBLE, { id });
    else this.dispatcherEvent(EventName.REMOVE_RIGHT_TOP_ICON_BUBBLE, id);
  }
}
