/*
 * Adapts the general material selection to quality steps. It supplies its own cell class and turns
 * the arguments of show() into a QualitySlot, which the inherited showSlot() takes from there.
 */
import { single } from '#engine/base/single';
import { HeroSoulSelectPanel } from '../star/material/HeroSoulSelectPanel';
import { HeroUpgradeQualitySoulSelectItem } from './HeroUpgradeQualitySoulSelectItem';
import { QualitySlot } from './QualitySlot';

/** Lets the player choose materials for a slot of a quality step. */
export class HeroUpgradeQualitySoulSelectPanel extends HeroSoulSelectPanel {
  static override getInstance(): HeroUpgradeQualitySoulSelectPanel {
    return single(HeroUpgradeQualitySoulSelectPanel);
  }

  protected override get Cell(): typeof HeroUpgradeQualitySoulSelectItem {
    return HeroUpgradeQualitySoulSelectItem;
  }

  override show(heroId: number, type: number, index: number, effect: readonly number[]): void {
    const slot = new QualitySlot(heroId, index, { type, effect });
    this.showSlot(slot);
    // The tips are hidden for a slot that wants the hero himself.
    this.gTxtTips.visible = !slot.wantsHero;
  }
}
