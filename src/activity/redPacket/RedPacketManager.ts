/*
 * Holds the red packets, the ids already drawn and the mark of a withdrawal, and derives from them
 * what the windows and the icon show. The config table fills the packets, and server messages
 * bring the drawn ids. Every change then goes through update(), which recomputes the states before
 * it sets the dot and tells the view, as both of these read the states. The balance is not stored
 * here but read from the player's money.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { PropShopType } from '#core/const/PropShopType';
import { SystemIconID } from '#core/const/SystemIconID';
import { MoneyType } from '#core/money/MoneyType';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { Manager } from '#core/state/Manager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { cityLevel } from '#maincity/level/cityLevel';
import { PropShopManager } from '#pay/shop/PropShopManager';
import { Message } from '#ui/message/Message';
import { ClaimState } from '../shared/ClaimState';
import { IconDots } from '../shared/IconDots';
import type { M_WX_REDBAG_DRAW, M_WX_REDBAG_EXTRACT, M_WX_REDBAG_INFO } from './messages';
import { RedPacketconfVo, type RedPacketRow } from './RedPacketconfVo';

const ICON = SystemIconID.WECHAT_RED_PACKET_VIEW;
const TEXT_DRAWN = 66177;
const TEXT_WITHDRAWN = 66188;
const TEXT_NOT_WITHDRAWN = 66179;

/**
 * Red packets with money, one for each of several city levels. The player collects a balance, and can withdraw or spend
 * it.
 */
export class RedPacketManager extends Manager {
  readonly dots = new IconDots();
  /**
   * This one array is refilled and sorted in place, and getAllRedPacketConfigList() hands it out
   * uncopied, so a caller that loops over it while states may change should take a copy.
   */
  private readonly packets = this.kept([] as RedPacketconfVo[]);
  private drawn: readonly number[] = [];
  private isExtract = 0;

  parseRedPacketData(table: Readonly<Record<string, RedPacketRow>>): void {
    const packets = Object.entries(table).map(([id, row]) => new RedPacketconfVo().parseData(Number(id), row));
    // New packets start as LOCKED and in the table's order. They get their states and their
    // sorting with the next update().
    this.packets.splice(0, this.packets.length, ...packets);
  }

  getAllRedPacketConfigList(): readonly RedPacketconfVo[] {
    return this.packets;
  }

  getIdList(): readonly number[] {
    return this.drawn;
  }

  /** Not 0 when the balance has been withdrawn. */
  getIsExtract(): number {
    return this.isExtract;
  }

  get balance(): number {
    // The shop's own pay type decides which money counts. While the shop has none on record, the
    // red packet coin is used.
    const { payType = MoneyType.RED_PACKET_COIN } =
      PropShopManager.getInstance().storePayTypes[PropShopType.RED_BAG_SHOP] ?? {};
    return MoneyUtil.getMoneyCountByType(payType);
  }

  /** Call this when packets have been drawn, or the main city's level has changed. */
  update(): void {
    // This has to come first, because isCanGetAward() looks at the states that it writes.
    this.makeState();
    this.dots.set(ICON, this.isCanGetAward());
    GameDispatcher.send(EventName.UPDATE_RED_PACKET_PANEL);
  }

  isCanGetAward(): boolean {
    return this.packets.some(({ states }) => states === ClaimState.READY);
  }

  /** True if no packet is left and the balance is spent. */
  isHadEnd(): boolean {
    // The states are those of the last update(). An empty list passes every(), so without packets
    // the balance alone decides.
    return this.packets.every(({ states }) => states === ClaimState.TAKEN) && this.balance <= 0;
  }

  removeIconUI(): void {
    if (this.isHadEnd()) GameDispatcher.send(EventName.REMOVE_RIGHT_TOP_ICON, ICON);
  }

  HadRequire({ isExtract, idList }: M_WX_REDBAG_INFO): void {
    this.isExtract = isExtract.value;
    // Ids are merged, not replaced: [1, 2] drawn before and [2, 3] in the message give [1, 2, 3].
    // An id once drawn therefore stays drawn, even if a later message leaves it out.
    this.drawn = [...new Set([...this.drawn, ...idList.map(({ value }) => value)])];
    this.update();
    this.removeIconUI();
  }

  /**
   * The message names the amount but no packet. A packet becomes TAKEN through the ids that
   * HadRequire() receives.
   */
  RequireAward({ awardValue }: M_WX_REDBAG_DRAW): void {
    Message.say(TEXT_DRAWN, awardValue);
    this.update();
  }

  RequireRedPacket({ succ, value }: M_WX_REDBAG_EXTRACT): void {
    // Here 0 means success: the text then names the amount paid out. Any other value gives the
    // text for a failed withdrawal and leaves the icon alone.
    Message.show(succ ? LanguageUtil.getLanguage(TEXT_NOT_WITHDRAWN) : LanguageUtil.getLanguage(TEXT_WITHDRAWN, value));
    if (!succ) this.removeIconUI();
  }

  private makeState(): void {
    const level = cityLevel();
    for (const packet of this.packets) {
      // The level is checked before the drawn ids. With a city of level 10, a packet for level 12
      // is LOCKED, and one for level 10 is READY or TAKEN.
      if (level < packet.level) packet.states = ClaimState.LOCKED;
      else packet.states = this.drawn.includes(packet.id) ? ClaimState.TAKEN : ClaimState.READY;
    }
    // Packets of equal standing are ordered by id, so the list keeps a fixed order between
    // updates.
    this.packets.sort((a, b) => a.getAwardState - b.getAwardState || a.id - b.id);
  }
}
