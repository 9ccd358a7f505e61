/*
 * Connects the pub's bus events with the server and the windows. Requests leave from the listeners
 * here, but their answers take another way: the panel message goes to `HeroPubManager`, which
 * stores it and tells the views. Opening and closing the two windows is done through
 * `PopPanelManager` by name.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { HeroPubManager } from './HeroPubManager';
import { C_BUY_HERO_STAR, C_TAVERN_PANEL, C_TAVERN_RECRUIT, C_TAVERN_REFRESH, M_TAVERN_PANEL } from './messages';

const PICTURES = 'heroPub.HeroPictureView';

export class HeroPubController extends Controller {
  override listNotification(): void {
    const { socket } = this;
    // `attempt` waits for the answer. Without it, the answer to this request would be taken for that of a purchase.
    this.addEventListener(EventName.SEND_HEROPUB_INFO, () => attempt(C_TAVERN_PANEL).until(M_TAVERN_PANEL));
    // This listener and the next two just send. `HeroPubView` and `HeroPubOfferItem` wrap these
    // events in `attempt` themselves, so the waiting is done by the caller.
    this.addEventListener(EventName.HEROPUB_REFRESH_SEND, () => socket.request(C_TAVERN_REFRESH));
    this.addEventListener(EventName.HEROPUB_RECRUIT_SEND, ({ data }) =>
      socket.request(C_TAVERN_RECRUIT, { heroId: data }),
    );
    this.addEventListener(EventName.SEND_BUY_HERO_STAR, ({ data }) =>
      socket.request(C_BUY_HERO_STAR, { heroId: data }),
    );
    this.addEventListener(EventName.OPEN_HEROPUB_PANEL, () => PopPanelManager.creatPanel('heroPub.HeroPubView', true));
    // The window starts at index 0 whenever this event opens it.
    this.addEventListener(EventName.SHOW_HEROPICTURE_PANEL, () =>
      PopPanelManager.creatPanel(PICTURES, true)?.setIndex(0),
    );
    this.addEventListener(EventName.CLOSE_HERO_PUB_PANEL, () => PopPanelManager.closePanel(PICTURES));
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_TAVERN_PANEL, ({ heroPubListInfo }) =>
      HeroPubManager.getInstance().setHeroPubInfoVo(heroPubListInfo),
    );
  }
}
