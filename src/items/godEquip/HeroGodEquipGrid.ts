/*
 * Shows a hero's piece in one slot, or the slot's empty picture, and a red mark when the player
 * could improve it. Setting `propVo` draws the piece and then decides on the mark from `gType` and
 * `heroId`, which is why these two must be set first. `reset` brings the grid back to an empty
 * slot and gives up the mark.
 */
import { EventName } from '#core/bus/EventName';
import { Image } from '#core/picture/Image';
import { HeroManager } from '#hero/own/HeroManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { PropGrid } from '#ui/item/PropGrid';
import { RedTipsHelp } from '#ui/redTip/RedTipsHelp';
import { BagManager } from '../bag/BagManager';
import type { PropVo } from '../prop/PropVo';
import { GodEquipManager } from './GodEquipManager';

/** A hero's slot for god equipment. Set `type` and `heroId` before the piece. */
export class HeroGodEquipGrid extends BaseContainer {
  heroId: number;
  private gType: number;
  private gImgEmpty: Image;
  private gProp: PropGrid;
  private gRedTipsHelp?: RedTipsHelp;

  protected override configUI(): void {
    this.gImgEmpty = this.addChild(new Image());
    this.gImgEmpty.touchEnabled = true;
    this.gProp = this.addChild(new PropGrid());
    this.gProp.position.set(-16, -15);
    this.gProp.visible = false;
    // Works just for an empty slot, as `showPiece` hides this picture under a piece. Slot and hero
    // are read at the tap, so a grid reused for another hero opens the right panel.
    this.onTap(this.gImgEmpty, () =>
      this.appDispatcher(EventName.OPEN_GOD_EQUIP_WEAR_PANEL, { type: this.gType, heroId: this.heroId }),
    );
  }

  /** One of `GodEquipType`. */
  set type(slot: number) {
    this.gType = slot;
    this.gImgEmpty.source = `godEquip_json.grid_${slot}_png`;
  }

  set propVo(piece: PropVo | null) {
    this.showPiece(piece);
    const canImprove =
      BagManager.getInstance().checkHasBetterGodEquip(piece, this.gType) ||
      GodEquipManager.getInstance().checkGodEquipCanUpgradeStar(piece);
    // An improvement alone isn't enough: the hero must also be in battle.
    if (canImprove && HeroManager.getInstance().checkHeroIsBattle(this.heroId)) {
      // The helper is made when a mark is first needed, and is kept for later ones.
      this.gRedTipsHelp ??= RedTipsHelp.getSelf();
      this.gRedTipsHelp.showTipIcon(this, 70, -10);
    } else this.gRedTipsHelp?.hideTipIcon(this);
  }

  reset(): void {
    this.showPiece(null);
    this.gRedTipsHelp?.dispose();
    // Cleared so that the next mark makes a new helper and doesn't use the disposed one.
    this.gRedTipsHelp = undefined;
  }

  private showPiece(piece: PropVo | null): void {
    this.gImgEmpty.visible = !piece;
    this.gProp.visible = !!piece;
    this.gProp.setDataByPropVo(piece);
  }
}
