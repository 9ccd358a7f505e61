import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { ChoicePanel } from '#items/gift/ChoicePanel';
import { GodEquipmentPrayManager } from './GodEquipmentPrayManager';
import { M_GOD_EQUIP_PRAY_SET_WISH, PrayType } from './messages';
import type { GodEquipPraySelectConfigVo } from './records';

const TITLE = 7731611;
const HEIGHT = 846;
const SLOTS = 4;

/** Where the player chooses the piece that a slot wishes for. */
export class GodEquipmentPrayWishPanel extends ChoicePanel {
  private type: PrayType;
  private slot: number;
  private candidates: readonly GodEquipPraySelectConfigVo[];

  constructor() {
    super(TITLE, 'skins.godEquipmentPrayWishPanel', HEIGHT);
    this.type = PrayType.FIRST;
    this.candidates = [];
  }

  show(type: PrayType, slot: number): void {
    const prayers = GodEquipmentPrayManager.getInstance();
    this.type = type;
    this.slot = slot;
    this.candidates = prayers.wishes[type].all();
    this.offer(this.candidates.map(({ tid }) => ({ tid, count: 0 })));
    this.choose(this.candidates.findIndex(({ id }) => id === this.wishes[slot]));
    this.open();
  }

  /** A piece can stand in one slot only. If another slot has it, the two slots swap their pieces. */
  protected take(index: number): void {
    const { id } = this.candidates[index];
    const { type, slot, wishes } = this;
    const list = wishes.map((wish, at) => (at === slot ? id : wish === id ? wishes[slot] : wish));
    this.closeAfter(attempt(EventName.GOD_EQUIP_PRAY_WISH, { type, list }).until(M_GOD_EQUIP_PRAY_SET_WISH));
  }

  /** The wish of each slot, or 0. The server may send no entries for empty slots. */
  private get wishes(): readonly number[] {
    const { wishList = [] } = GodEquipmentPrayManager.getInstance().infoOf(this.type) ?? {};
    return Array.from({ length: SLOTS }, (_, slot) => wishList[slot] ?? 0);
  }
}
