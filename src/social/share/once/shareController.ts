/*
 * Links the two one-time rewards with the server, the share window and the icon at the top right.
 * Server messages go into ShareManager, and claim events from the window go out as commands. After
 * each new state the icon's bubble is worked out again from both rewards.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import {
  C_SHARE_AWARD_GET,
  C_WECHAT_ATTENTION_GET,
  M_SHARE_AWARD_CFG,
  M_SHARE_AWARD_INFO,
  M_WECHAT_ATTENTION_CFG,
  M_WECHAT_ATTENTION_INFO,
} from '../messages';
import { ShareManager } from './ShareManager';

const ICON = SystemIconID.SHARE_ICON;
/**
 * Each row joins a field of ShareManager to the messages with its awards and its state. The const
 * assertion keeps the field names literal, so they can index the manager.
 */
const WIRES = [
  ['share', M_SHARE_AWARD_CFG, M_SHARE_AWARD_INFO],
  ['follow', M_WECHAT_ATTENTION_CFG, M_WECHAT_ATTENTION_INFO],
] as const;

const rewards = () => ShareManager.getInstance();

export class shareController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_SHARE_PANEL, this.openView, this);
    // The icon events are sent for every icon, hence the comparison with this one's id.
    this.addEventListener(EventName.RIGHT_TOP_ICON_CLICK, ({ data }) => data === ICON && this.openView());
    // The reward's state may be known before the icon exists, so the bubble is set again once the
    // icon has been added.
    this.addEventListener(EventName.ADD_RIGHT_TOP_ICON_COMPLETE, ({ data }) => data === ICON && this.showRedTip());
    this.addEventListener(EventName.GAME_SHARE, () => this.socket.request(C_SHARE_AWARD_GET));
    this.addEventListener(EventName.WECHAT_ATTENTION, () => this.socket.request(C_WECHAT_ATTENTION_GET));
  }

  override registerMsgHandler(): void {
    for (const [reward, Config, Info] of WIRES) {
      this.socket.addMsgListener(Config, ({ awardArr }) => rewards()[reward].setAwards(awardArr));
      this.socket.addMsgListener(Info, ({ state }) => {
        // The state must be stored first, because showRedTip reads it from the manager.
        rewards()[reward].setState(state.value);
        this.showRedTip();
      });
    }
  }

  override gameStartCallBack(): void {
    this.showRedTip();
  }

  private openView(): void {
    PopPanelManager.creatPanel('share.ShareView')?.open();
  }

  /**
   * Both rewards share one icon, so the bubble goes away only when neither can be claimed. Note
   * the payloads: adding takes an object with the id, removing takes the bare id.
   */
  private showRedTip(): void {
    const { share, follow } = rewards();
    if (share.isClaimable || follow.isClaimable)
      this.dispatcherEvent(EventName.ADD_RIGHT_TOP_ICON_BUBBLE, { id: ICON });
    else this.dispatcherEvent(EventName.REMOVE_RIGHT_TOP_ICON_BUBBLE, ICON);
  }
}
