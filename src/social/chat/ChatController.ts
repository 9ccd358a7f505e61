/*
 * Connects the chat with the bus and the server. Requests from the bus go out through the socket
 * or open the panel, while incoming messages go to `ChatManager`, which stores the lines. If a
 * notice is meant for the banner, the manager sends an event of its own, and the controller then
 * shows the banner.
 */
import { LayerManager } from '#core/app/LayerManager';
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { ChannelType } from '#core/const/ChannelType';
import { attempt } from '#core/wire/Attempt';
import { M_HERO_SHARE_COUNT } from '#hero/own/messages';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { ChatManager } from './ChatManager';
import type { ChatPanel } from './ChatPanel';
import { C_CHAT, C_SHARE_HERO, M_CHAT, M_CHAT_HISTORY, M_SYSTEM_NOTICE, M_SYSTEM_NOTICE_NEW } from './messages';
import { SystemTipView } from './SystemTipView';

const chat = () => ChatManager.getInstance();

export class ChatController extends Controller {
  private panel: ChatPanel | null = null;
  private banner: SystemTipView | null = null;

  override listNotification(): void {
    this.addEventListener(EventName.OPEN_CHAT_PANEL, ({ data }) => this.show(data));
    this.addEventListener(EventName.SEND_CHAT_MSG, ({ data }) => this.socket.request(C_CHAT, data));
    this.addEventListener(EventName.SHARE_HERO, ({ data }) => attempt(C_SHARE_HERO, data).until(M_HERO_SHARE_COUNT));
    this.addEventListener(EventName.RESET_CHAT_CHANNEL, ({ data }) => chat().resetChannel(data));
    // Links in notices can lead to the map, which the chat would cover.
    this.addEventListener(EventName.ENTER_WARFARE_MAP, this.onCloseChatPanel, this);
    // `ChatManager` dispatches this event on itself and not on the bus, so the listener has to be
    // added there.
    chat().addEventListener(EventName.OPEN_BIG_SYSTEMTIP_VIEW, this.showBanner, this);
  }

  override registerMsgHandler(): void {
    const { socket } = this;
    socket.addMsgListener(M_CHAT_HISTORY, (message) => chat().updateHistory(message));
    socket.addMsgListener(M_CHAT, ({ line }) => chat().addChatMsgItem(line));
    socket.addMsgListener(M_SYSTEM_NOTICE, ({ notice }) => chat().addSystemMsgItem(notice));
    socket.addMsgListener(M_SYSTEM_NOTICE_NEW, ({ notice }) => chat().addSystemMsgItemNew(notice));
  }

  /**
   * Both references are dropped, so the next notice creates a new banner instead of reusing the
   * closed one.
   */
  override clear(): void {
    this.banner?.close();
    this.banner = this.panel = null;
  }

  onCloseChatPanel(): void {
    // The reference outlives the panel's time on the screen, so the stage tells whether it is open
    // now.
    if (this.panel?.stage) this.panel.close();
  }

  /**
   * Without a channel in the event, the chat opens with the world channel.
   */
  private show(channel: number = ChannelType.WORLD): void {
    this.panel = PopPanelManager.creatPanel('chat.ChatPanel');
    // The panel takes an index in `ALL_TYPE`. For a channel that isn't in it, `indexOf` gives -1,
    // which becomes 0, the first one.
    this.panel?.showPanel(Math.max(0, ChannelType.ALL_TYPE.indexOf(channel)));
  }

  /** The banner is added to the HUD's layer, so that it doesn't cover the buttons of windows. */
  private showBanner(): void {
    // One banner serves all notices. It is added to the layer only if it has no parent, but `open`
    // is called for each event, even while the banner is already there.
    this.banner ??= new SystemTipView();
    if (!this.banner.parent) LayerManager.mainUILayer.addChild(this.banner);
    this.banner.open();
  }
}
