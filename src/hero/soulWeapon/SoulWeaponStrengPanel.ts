/*
 * Strengthens the weapon of one hero through the step panel it extends. The hero's id is set
 * before the view is drawn, and a successful step shows a banner on the panel.
 */
import { SuccessEffect } from '#ui/effect/SuccessEffect';
import { SuccessEffectType } from '#ui/effect/SuccessEffectType';
import { SoulWeaponStepPanel } from './SoulWeaponStepPanel';

const TEXT_STRENGTHEN = 56002;
const BANNER = `onlyOne${SuccessEffectType.QIANG_HUA}`;

export class SoulWeaponStrengPanel extends SoulWeaponStepPanel {
  constructor() {
    super(TEXT_STRENGTHEN);
    SuccessEffect.preLoad(SuccessEffectType.QIANG_HUA);
  }

  setData(heroId: number): void {
    this.gHeroId = heroId;
    this.updateView();
  }

  override deActive(): void {
    super.deActive();
    // The same key is used to show and to clear the banner, so it does not outlive the panel.
    SuccessEffect.clearByKey(BANNER);
  }

  protected onRisen(): void {
    SuccessEffect.showEffectOnlyOne(BANNER, SuccessEffectType.QIANG_HUA, this.width / 2, 420, this);
  }
}
