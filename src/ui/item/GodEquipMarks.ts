/*
 * Lays two pictures and two texts over a cell and fills them from an item's record. The parts are
 * created once and anchored to the edges of this group, whose size comes from the cell. `show`
 * looks up the suit by the item's `tid`, takes the quality and step from the record itself, and
 * sets all four parts.
 */
import { Image } from '#core/picture/Image';
import { Group } from '#engine/layout/Group';
import type { Anchors } from '#engine/layout/Layout';
import { PropConst } from '#items/prop/PropConst';
import type { PropVo } from '#items/prop/PropVo';
import { Label } from '../text/Label';
import { itemQuestions } from './itemQuestions';

/** The marks in the corners of a cell with god equipment: the suit, and the star, quality and step of that suit. */
export class GodEquipMarks extends Group {
  /**
   * Field initialisers run right after `super()`, so the parts exist when the constructor's body
   * styles them.
   */
  private readonly gGodEquipSuitIcon = this.addPart(new Image(), { left: 0, top: 0 });
  private readonly gGodEquipStar = this.addPart(new Image(), { left: 0, bottom: 0 });
  private readonly gGodEquipQualityTxt = this.addPart(new Label(), { right: 3, top: 2 });
  /**
   * Sits below the first text, which starts at 2 with size 18 and so ends at about 20.
   */
  private readonly gGodEquipQualityTxt2 = this.addPart(new Label(), { right: 3, top: 21 });

  constructor(size: number) {
    super();
    this.width = size;
    this.height = size;
    this.gGodEquipQualityTxt.size = 18;
    this.gGodEquipQualityTxt.stroke = 1;
    this.gGodEquipQualityTxt2.size = 20;
    this.gGodEquipQualityTxt2.stroke = 2;
    this.gGodEquipQualityTxt2.strokeColor = 0xb01010;
  }

  show({ tid, godEquipQuality, godEquipStarStep }: PropVo): void {
    const { suitId, star } = itemQuestions.suitOf(tid);
    // An id of 0 means no suit. Null then removes the picture that an earlier item may have left.
    this.gGodEquipSuitIcon.source = suitId ? `skin_icon_json.skin_icon_god_equip_suit_${suitId}_png` : null;
    this.gGodEquipStar.source = star ? `skin_icon_json.skin_icon_god_equip_star_${star}_png` : null;
    this.gGodEquipQualityTxt.text = PropConst.getGodEquipQuailtyStr(godEquipQuality);
    // A step of 3 reads "+3". Zero clears the text.
    this.gGodEquipQualityTxt2.text = godEquipStarStep > 0 ? `+${godEquipStarStep}` : '';
  }

  /**
   * Returns the part with its own type, so that a field can be created, anchored and added in one
   * expression.
   */
  private addPart<Part extends Image | Label>(part: Part, anchors: Anchors): Part {
    part.anchors = anchors;
    return this.addChild(part);
  }
}
