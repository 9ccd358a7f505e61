/*
 * Decides how a prayer is paid for and sends it. Both the page and the result window start their
 * prayers here.
 */
import { EventName } from '#core/bus/EventName';
import { param } from '#core/config/param';
import { NoAlertType } from '#core/const/NoAlertType';
import { attempt } from '#core/wire/Attempt';
import { offerGold } from '#hero/party/paying';
import { Message } from '#ui/message/Message';
import { GodEquipmentPrayManager } from './GodEquipmentPrayManager';
import { M_GOD_EQUIP_PRAY_DO, PrayParam, PrayType } from './messages';

const TEXT_BUY = 994754;
const TEXT_LIMIT = 994753;
const REMINDERS = { [PrayType.FIRST]: NoAlertType.PRAY_FIRST_TIMES, [PrayType.SECOND]: NoAlertType.PRAY_SECOND_TIMES };

/**
 * Prays once or ten times. If items are missing, the player is asked whether he pays gold instead. Only a single prayer
 * can be free.
 */
export function pray(type: PrayType, times: number): void {
  const prayers = GodEquipmentPrayManager.getInstance();
  const info = prayers.infoOf(type);
  const prices = prayers.prices.get(type);
  // Does nothing until the server's state and the price row are there.
  if (!info || !prices) return;
  const isSingle = times === 1;
  // Ten prayers with seven tickets give 3. Zero or less means that the tickets suffice.
  const missing = times - prayers.ticketsOf(type);
  const send = () => attempt(EventName.GOD_EQUIP_PRAY_DO, { type, flag: times }).until(M_GOD_EQUIP_PRAY_DO);
  if (missing <= 0 || (isSingle && info.freeTimes > 0)) {
    send();
    return;
  }
  const each = isSingle ? prices.costPrice1 : prices.costPrice2;
  offerGold({ tid: param(PrayParam[type]), missing, each }, REMINDERS[type], TEXT_BUY, () => {
    // Checked after the player agrees, against the record's current count. With a limit of 50, 47
    // + 3 still passes and 48 + 3 is refused. The command carries the full number of prayers, not
    // just the missing ones.
    if (info.daliyTimes + missing <= prices.maxGoldTimes) send();
    else Message.say(TEXT_LIMIT);
  });
}
