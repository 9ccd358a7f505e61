import { single } from '#engine/base/single';
import type { ComPropNumVo } from '#items/prop/ComPropNumVo';
import { RewardBand } from '#ui/reward/RewardBand';

/** What comes back of something that the player has given up. */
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
