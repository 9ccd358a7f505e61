/*
 * Shows one material that an upgrade needs and how much of it is picked. `setSoulData` turns the
 * hero, the slot's number and the material into a `MaterialSlot`, and `showFill` reads the count
 * through it. The cell stores no picks of its own: a tap opens the choice, the choice changes the
 * picks in `HeroManager`, and the event sent for that brings the cell back to `showFill`.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { Pool } from '#core/pool/Pool';
import { resetLooks } from '#core/pool/resetLooks';
import { BagManager } from '#items/bag/BagManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { PropGrid } from '#ui/item/PropGrid';
import { paintName } from '#ui/item/paintName';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { tipItemOfMaterial } from '../../config/materials';
import { HeroSoulSelectPanel } from './HeroSoulSelectPanel';
import { MaterialSlot } from './MaterialSlot';
import { fillOfSlot, nameOfMaterial, qualityOfMaterial } from './slotTexts';

/**
 * A slot for an upgrade's materials. It is 112 × 112, with a name below. It shows what the player has picked, and a tap
 * opens the choice.
 */
export class HeroSoulMaterialGrid extends BaseContainer {
  private static readonly grids = new Pool(() => new HeroSoulMaterialGrid());

  /** The slot's number, from 1. Set it before `setSoulData`. */
  index = 1;
  gGrid: PropGrid;
  gImgAdd: Image;
  gTxtName: Label;
  /**
   * Null while the cell has no material, as in the pool; `showFill` and `pick` then do nothing.
   */
  private gSlot: MaterialSlot | null = null;

  constructor() {
    super('skins.heroSoulMaterialGrid');
  }

  static getItem(): HeroSoulMaterialGrid {
    return HeroSoulMaterialGrid.grids.take();
  }

  protected override configUI(): void {
    this.touchEnabled = true;
    // Taps on the inner grid count as taps on the cell itself.
    this.touchChildren = false;
    this.onTap(this, this.pick);
  }

  /** `_excludeList` isn't needed: the choice of materials already leaves out what the other slots hold. */
  setSoulData(heroId: number, type: number, effect: readonly number[], _excludeList?: readonly number[]): void {
    const material = { type, effect };
    this.gSlot = new MaterialSlot(heroId, this.index, material);
    this.gGrid.setData(tipItemOfMaterial(material), 0, qualityOfMaterial(material));
    // The name comes as markup, but this label takes plain text, so the tags go and `paintName`
    // gives the colour.
    this.gTxtName.text = HtmlUtil.removeHtml(nameOfMaterial(material));
    paintName(this.gTxtName, qualityOfMaterial(material));
    this.showFill();
  }

  override dispose(): void {
    this.removeFromParent();
    this.gSlot = null;
    this.gGrid.reset();
    resetLooks(this);
    // This comes last, since the pool may hand the cell to a new owner from here on. The old owner
    // must drop its reference.
    HeroSoulMaterialGrid.grids.giveBack(this);
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.HERO_STAGE_UPGRADE_SELECT_SOUL_UPDATE, this.showFill);
    this.listen(BagManager.getInstance(), BagManager.UPDATE, this.showFill);
    // Changes made before the cell began to listen were missed, so it catches up at once.
    this.showFill();
  }

  private showFill(): void {
    if (!this.gSlot) return;
    this.gGrid.updateTxtCount(fillOfSlot(this.gSlot));
    this.gImgAdd.visible = !this.gSlot.isFull;
  }

  private pick(): void {
    if (!this.gSlot) return;
    const { heroId, index, material } = this.gSlot;
    HeroSoulSelectPanel.getInstance().show(heroId, material.type, index, material.effect);
  }
}
