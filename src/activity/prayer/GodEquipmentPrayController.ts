/*
 * Connects the prayer panels with the server. Bus events open the panels or become requests, and
 * each answer goes through `GodEquipmentPrayManager` before anything that depends on it is shown.
 * Panels speak of tabs while messages speak of prayer types, so `tabOf` and `prayTypeOf` convert
 * between them here.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { Int16 } from '#core/wire/Int16';
import { mayUse } from '#guide/functionOpen/mayUse';
import { Message } from '#ui/message/Message';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { GodEquipmentPrayManager } from './GodEquipmentPrayManager';
import {
  C_GOD_EQUIP_PRAY_DO,
  C_GOD_EQUIP_PRAY_SET_WISH,
  C_GOD_EQUIP_PRAY_STAGE_AWARD,
  M_GOD_EQUIP_PRAY_DO,
  M_GOD_EQUIP_PRAY_INFO,
  M_GOD_EQUIP_PRAY_SET_WISH,
  M_GOD_EQUIP_PRAY_STAGE_AWARD,
  PrayType,
} from './messages';
import { prayTypeOf, tabOf } from './tabs';

const TEXT_WISHED = 994743;

export class GodEquipmentPrayController extends Controller {
  private readonly prayers = GodEquipmentPrayManager.getInstance();

  override listNotification(): void {
    const { socket, prayers } = this;
    // Taken off the manager and called without a receiver, so `creatPanel` must not rely on
    // `this`.
    const { creatPanel } = PopPanelManager;
    // The tab is optional: an event without data gives -1, which stands for the best open prayer.
    this.addEventListener(EventName.OPEN_GOD_EQUIP_PRAY_MAIN_VIEW, ({ data: tab = -1 }) => {
      // The second prayer is preferred as soon as it is open. The first is the fallback even if it
      // isn't open itself.
      const best = prayers.isOpen(PrayType.SECOND) ? PrayType.SECOND : PrayType.FIRST;
      if (mayUse(SystemIconID.GOD_EQUIP))
        creatPanel('GodEquipmentPrayMainView')?.showPanel(tab < 0 ? tabOf(best) : tab);
    });
    this.addEventListener(EventName.OPEN_GOD_EQUIP_PRAY_WISH_PANEL, ({ data: { type, index } }) =>
      creatPanel('GodEquipmentPrayWishPanel')?.show(type, index),
    );
    this.addEventListener(EventName.OPEN_GOD_EQUIP_PRAY_STAGE_AWARD, ({ data: tab }) =>
      creatPanel('GodEquipmentStageRewardPanel')?.show(prayTypeOf(tab)),
    );
    this.addEventListener(EventName.GOD_EQUIP_PRAY_DO, ({ data }) => socket.request(C_GOD_EQUIP_PRAY_DO, data));
    // The wishes come as plain numbers and are wrapped one by one, as the message sends each as an
    // `Int16`.
    this.addEventListener(EventName.GOD_EQUIP_PRAY_WISH, ({ data: { type, list } }) =>
      socket.request(C_GOD_EQUIP_PRAY_SET_WISH, { type, wishList: list.map((id) => new Int16(id)) }),
    );
    this.addEventListener(EventName.REQUEST_GOD_EQUIP_PRAY_STAGE_AWARD, ({ data }) =>
      socket.request(C_GOD_EQUIP_PRAY_STAGE_AWARD, data),
    );
  }

  override registerMsgHandler(): void {
    const { socket, prayers } = this;
    socket.addMsgListener(M_GOD_EQUIP_PRAY_INFO, prayers.onPrayInfo, prayers);
    socket.addMsgListener(M_GOD_EQUIP_PRAY_SET_WISH, (answer) => {
      // Shown for each answer to a wish, before the manager takes it in.
      Message.say(TEXT_WISHED);
      prayers.onPrayWishHandler(answer);
    });
    socket.addMsgListener(M_GOD_EQUIP_PRAY_DO, (answer) => {
      // The wire type wraps the number, so `value` has to be read before it can serve as a
      // `PrayType`.
      const type = answer.type.value as PrayType;
      PopPanelManager.creatPanel('GodEquipmentPrayResultPanel')?.show(
        prayers.onPrayHandler(answer),
        answer.flag.value,
        type,
      );
    });
    socket.addMsgListener(M_GOD_EQUIP_PRAY_STAGE_AWARD, (answer) =>
      GetRewardTipsPanel.show(prayers.onGetAwardHandler(answer)),
    );
  }
}
