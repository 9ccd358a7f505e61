import { single } from '#engine/base/single';
import type { ComPropNumVo } from '#items/prop/ComPropNumVo';
import { RewardBand } from '#ui/reward/RewardBand';

/** Shows the items that the player gets back for a hero or a card. */
export class HeroRebirthGetPropPanel extends RewardBand {
  static getInstance(): HeroRebirthGetPropPanel {
    return single(HeroRebirthGetPropPanel);
  }

  showPanel(items: readonly ComPropNumVo[]): void {
    this.showPanel2(items);
  }

  showPanel2(items: readonly ComPropNumVo[]): void {
    if (items.length) this.present(() => this.fill(items), null, null);
  }
}
