/*
 * Connects the displacing and the transfer of heroes with the server. Requests go out through
 * `attempt`, each until the message that answers it; the answers update `HeroDisplaceManager` or
 * open a panel with what the player got. A displacement takes two exchanges, one for the offered
 * result and one for the player's decision, while a transfer takes one.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { UrlManager } from '#core/url/UrlManager';
import { attempt } from '#core/wire/Attempt';
import { sampleOf } from '#items/prop/propOf';
import { Message } from '#ui/message/Message';
import { HeroSoulDecomposeGetPropPanel } from '../compose/HeroSoulDecomposeGetPropPanel';
import { PickType } from '../config/materials';
import { HeroManager } from '../own/HeroManager';
import type { TransferRequest } from './events';
import { HeroDisplaceManager } from './HeroDisplaceManager';
import { HeroTransferGetPropPanel } from './HeroTransferGetPropPanel';
import { HeroTransferSelectPanel } from './HeroTransferSelectPanel';
import {
  C_HERO_DISPALCE,
  C_HERO_DISPALCE_OP,
  C_HERO_TRANSFER,
  M_HERO_DISPALCE_OP,
  M_HERO_DISPLACE_INFO,
  M_HERO_TRANSFER,
} from './messages';
import { DisplaceOp } from './rules';

const manager = () => HeroDisplaceManager.getInstance();

export class HeroDisplaceController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.REQUEST_HERO_TRANSFER, ({ data }) => this.sendTransfer(data));
    this.addEventListener(EventName.OPEN_HERO_TRANSFER_SELECT_PANEL, ({ data }) =>
      HeroTransferSelectPanel.getInstance().show(data),
    );
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_HERO_DISPLACE_INFO, (message) => manager().updateInfo(message), this);
    this.socket.addMsgListener(M_HERO_DISPALCE_OP, this.onDecided, this);
    this.socket.addMsgListener(M_HERO_TRANSFER, this.onTransferred, this);
  }

  /**
   * The answer is the state of the displacement, so the result reaches the views through
   * `updateInfo` and its event.
   */
  sendHeroDisplace(fromType: number, fromId: number): void {
    attempt(C_HERO_DISPALCE, { fromType, fromId }).until(M_HERO_DISPLACE_INFO);
  }

  sendHeroDisplaceOp(op: number): void {
    attempt(C_HERO_DISPALCE_OP, { op }).until(M_HERO_DISPALCE_OP);
  }

  private sendTransfer({ fromId, toHeroId, itemIdList: picks }: TransferRequest): void {
    // The message carries bare ids without a type, so the id of a picked hero would be taken for
    // that of an item.
    const itemIdList = picks.filter(({ type }) => type !== PickType.HERO).map(({ id }) => id);
    attempt(C_HERO_TRANSFER, { fromId, toHeroId, itemIdList }).until(M_HERO_TRANSFER);
  }

  private onDecided({ op, itemList, heroId }: M_HERO_DISPALCE_OP): void {
    // Sent for either decision; what follows concerns an accepted result only.
    this.dispatcherEvent(EventName.HERO_DISPLACE_OP, op.value);
    if (op.value !== DisplaceOp.SAVE) return;
    // The count is read through its text, which suits any integer type, but loses precision above
    // 2^53.
    const items = itemList.map(({ tid, count }) => sampleOf(tid, { count: Number(count.toString()) }));
    const fight = HeroManager.getInstance().getOneHeroInfoMsg(heroId)?.fight;
    if (items.length) HeroSoulDecomposeGetPropPanel.getInstance().showPanel(items, UrlManager.getHeroDiplayGetPropBg());
    else this.dispatcherEvent(EventName.SHOW_GET_NEW_HERO_TIPS, { id: heroId, fight, isDefaultQuality: false });
  }

  private onTransferred({ succ, awardList, fromId }: M_HERO_TRANSFER): void {
    // Despite its name, `succ` is 0 on success. Any other value is handed to `Message`, and the
    // player's choices stay as they are.
    if (succ) Message.say(succ);
    else {
      HeroTransferGetPropPanel.getInstance().showPanel2(awardList, fromId);
      manager().onHeroTransferHandler(fromId);
    }
  }
}
