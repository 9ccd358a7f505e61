/*
 * Draws one entry of the choice of materials as an item, a hero or the way to more materials.
 * `drawRow` looks the entry up by its type and id and sets the visibility of every part each time,
 * so nothing of an earlier entry stays on a cell that is drawn again.
 */
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { BagManager } from '#items/bag/BagManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { PropGrid } from '#ui/item/PropGrid';
import { paintName } from '#ui/item/paintName';
import type { Label } from '#ui/text/Label';
import { type MaterialPick, PickType } from '../../config/materials';
import { HeroHeadStarView } from '../../head/HeroHeadStarView';
import { HeroManager } from '../../own/HeroManager';

/** The last entry of every list. It leads to ways to get more materials. */
export const GET_MORE: MaterialPick = { type: 0, id: 0 };

/** The cell shows the head so small that the name would be unreadable. */
class NamelessHead extends HeroHeadStarView {
  protected override updateName(): void {}
}

/** An item or a hero in the list of materials. */
export class HeroSoulSelectItem extends BaseItemRenderer<MaterialPick> {
  gGrid: PropGrid;
  gGroupHead: Group;
  gGroupMore: Group;
  gGroupInTeam: Group;
  gImgLock: Image;
  gImgPicked: Image;
  gTxtName: Label;
  /**
   * Made for the first hero that this cell shows, then kept and given other heroes.
   */
  private gHead?: NamelessHead;

  constructor() {
    super('skins.heroSoulSelectItem');
  }

  protected override configUI(): void {
    this.touchEnabled = true;
    this.touchChildren = false;
  }

  protected override drawRow(entry: MaterialPick): void {
    if (!entry) return;
    const heroes = HeroManager.getInstance();
    const item = entry.type === PickType.ITEM ? BagManager.getInstance().getPropById(entry.id) : null;
    const hero = entry.type === PickType.HERO ? heroes.getOneHeroInfoMsg(entry.id) : null;
    // An entry of this type is neither an item nor a hero, so both lookups above stay null and the
    // name below is empty.
    this.gGroupMore.visible = entry.type === GET_MORE.type;
    this.gGrid.visible = item !== null;
    this.gGrid.setDataByPropVo(item);
    this.gGroupHead.visible = hero !== null;
    if (hero) {
      this.gHead ??= this.gGroupHead.addChild(new NamelessHead());
      this.gHead.shownAt = this.gGroupHead.scaleX;
      this.gHead.heroId = hero.heroId;
      this.gHead.isShowLv = true;
      this.gHead.isShowType = false;
    }
    // `hero` may be null here, and `!!` turns that, like a lock of 0 or 1, into a boolean.
    this.gImgLock.visible = !!hero?.isLock;
    this.gGroupInTeam.visible = !!hero && heroes.checkHeroIsBattle(hero.heroId);
    this.gTxtName.text = item?.name ?? hero?.heroConfigVo?.name ?? '';
    paintName(this.gTxtName, item?.color ?? hero?.quality ?? 0);
  }

  override get selected(): boolean {
    // The mark's visibility is the state itself, so there is no second flag to keep in step. The
    // getter and the setter must be overridden together: an accessor with one half would hide the
    // inherited other half.
    return this.gImgPicked.visible;
  }

  override set selected(value: boolean) {
    this.gImgPicked.visible = value;
  }
}
