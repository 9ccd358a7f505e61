/*
 * Shows the card of a catalogue entry by building a sample piece from its template and quality.
 * One shared instance is filled again for each entry, and its random attributes appear as
 * placeholders.
 */
import { single } from '#engine/base/single';
import { sampleOf } from '../prop/propOf';
import type { GodEquipShowAllConfigVo } from './configs';
import { CARD_WIDTH, GodEquipCard } from './GodEquipCard';
import { GodEquipRows } from './GodEquipRows';

/** The tips of a piece in the catalogue. It has no random attributes yet. */
export class GodEquipShowAllTips extends GodEquipCard {
  constructor() {
    super(0x959fbb);
  }

  static showTips(row: GodEquipShowAllConfigVo): void {
    single(GodEquipShowAllTips).setTips(row);
  }

  setTips({ itemId, quality }: GodEquipShowAllConfigVo): void {
    this.setSize(CARD_WIDTH, this.showPiece(sampleOf(itemId, { godEquipQuality: quality })) + 30);
  }

  protected randomLines(): string[] {
    // One line for each random attribute the kind would get; a kind without a row gets none.
    return Array.from({ length: GodEquipRows.getInstance().kindOf(this.gVo)?.randomAttrNum ?? 0 }, () => '???');
  }

  protected bonusColor(): number {
    return 0xe3e3e4;
  }
}
