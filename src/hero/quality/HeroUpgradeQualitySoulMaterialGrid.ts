/*
 * Shows one material slot of a quality step and opens the selection window for it on a tap. The
 * main slot shows the hero's head, the others an item grid. setSoulData() has to come before the
 * first tap, because it builds the slot that pick() reads, and the page calls it again to refresh
 * the fill.
 */
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { PropGrid } from '#ui/item/PropGrid';
import { paintName } from '#ui/item/paintName';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { tipItemOfMaterial } from '../config/materials';
import { fillOfSlot, nameOfMaterial, qualityOfMaterial } from '../star/material/slotTexts';
import type { HeroUpgradeQualityConfigVo } from './HeroUpgradeQualityConfigVo';
import { HeroUpgradeQualityMaterialHeroHead } from './HeroUpgradeQualityMaterialHeroHead';
import { HeroUpgradeQualitySoulSelectPanel } from './HeroUpgradeQualitySoulSelectPanel';
import { MAIN_SLOT, QualitySlot } from './QualitySlot';

const TEXT_HIMSELF = 7612004;

/** A slot for a material of the selected step. A tap opens the choice. */
export class HeroUpgradeQualitySoulMaterialGrid extends BaseContainer {
  gGrid: PropGrid;
  gGroupHead: Group;
  gImgAdd: Image;
  gTxtName: Label;
  gTxtFill: Label;
  /** Only the first slot has this, for the hero himself. */
  private gHead?: HeroUpgradeQualityMaterialHeroHead;
  private gSlot: QualitySlot;

  constructor() {
    super('skins.heroUpgradeQualitySoulMaterialGrid');
  }

  protected override configUI(): void {
    this.touchEnabled = true;
    // The whole grid is the tap target, so the item grid and the head inside it don't take the
    // touch.
    this.touchChildren = false;
    this.gGrid.isShowSoul = false;
    this.onTap(this, this.pick);
  }

  setSoulData(step: HeroUpgradeQualityConfigVo, index: number): void {
    const material = step.materialList[index];
    const quality = qualityOfMaterial(material);
    // Made anew on each call, so the fill text and the plus sign below are worked out from a slot
    // that matches the current step.
    this.gSlot = new QualitySlot(step.heroId, index, material);
    this.gGroupHead.visible = index === MAIN_SLOT;
    this.gGrid.visible = index !== MAIN_SLOT;
    if (index === MAIN_SLOT) {
      // The head is made on first use and kept. Later steps only replace its data.
      this.gHead ??= this.gGroupHead.addChild(new HeroUpgradeQualityMaterialHeroHead());
      this.gHead.data = step;
    } else this.gGrid.setData(tipItemOfMaterial(material), 0, quality);
    if (this.gSlot.wantsHero) this.gTxtName.textId = TEXT_HIMSELF;
    else this.gTxtName.text = HtmlUtil.removeHtml(nameOfMaterial(material));
    paintName(this.gTxtName, quality);
    this.gTxtFill.htmlText = fillOfSlot(this.gSlot);
    // The plus sign stays until the slot is full, but a full slot can still be tapped.
    this.gImgAdd.visible = !this.gSlot.isFull;
  }

  private pick(): void {
    const { heroId, index, material } = this.gSlot;
    // The window gets the parts of the slot rather than the slot itself, and builds its own
    // QualitySlot from them.
    HeroUpgradeQualitySoulSelectPanel.getInstance().show(heroId, material.type, index, material.effect);
  }
}
