/*
 * Turns events on the bus into panels to open or close and into requests to the server. The
 * windows therefore send events and don't touch the socket themselves.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { C_ARENA_BUY, C_FIGHT_DRAW_LOTTERY } from './messages';

/**
 * Opening and closing go through the same panel name. The callers use `?.`, so nothing happens if
 * there is no panel.
 */
const lottery = () => PopPanelManager.creatPanel('fight.FightDrawLotteryPanel');

/** Buys coins and draws cards. All modes share both. */
export class PvpController extends Controller {
  override listNotification(): void {
    const { socket } = this;
    this.addEventListener(EventName.OPEN_ARENA_COIN_BUY_VIEW, () =>
      PopPanelManager.creatPanel('arena.ArenaCoinBuyView')?.open(),
    );
    this.addEventListener(EventName.SEND_ARENA_BUY_CMD, ({ data }) => socket.request(C_ARENA_BUY, { count: data }));
    this.addEventListener(EventName.OPEN_FIGHT_DRAW_LOTTERY_PANEL, () => lottery()?.open());
    this.addEventListener(EventName.CLOSE_FIGHT_DRAW_LOTTERY_PANEL, () => lottery()?.close());
    // The event's data is the index of the card, counted from 0.
    this.addEventListener(EventName.SEND_FIGHT_DRAW_LOTTERY, ({ data }) =>
      socket.request(C_FIGHT_DRAW_LOTTERY, { index: data }),
    );
  }
}
