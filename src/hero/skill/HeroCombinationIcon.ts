import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import type { HeroGroupSkillConfigVo } from '../config/configs';
import { addCaption, addImage } from '../head/heroLooks';
import { HeroManager } from '../own/HeroManager';
import { setGrey } from './SkillCell';

const WIDTH = 118;
const INSET = 13;
/**
 * The places in the upper row, where the arrow points down at the tips, and in the lower row, which is the mirror
 * image.
 */
const ABOVE = { circle: 0, name: 120, arrow: 156, angle: 90 };
const BELOW = { circle: 52, name: 26, arrow: 14, angle: -90 };

/** The icon of one of the hero's group skills. It is grey until the player has all its heroes. */
export class HeroCombinationIcon extends BaseContainer {
  private gCircle: Image;
  private gIcon: Image;
  private gNameTxt: Label;
  private gArrow: Image;
  private gGroupId = 0;

  protected override configUI(): void {
    this.width = WIDTH;
    this.height = 170;
    this.touchEnabled = true;
    this.touchChildren = false;
    this.gCircle = addImage(this, [0, 0, WIDTH, WIDTH], 'hero_json.hero_combination_iconCir_png');
    this.gIcon = addImage(this, [INSET, INSET, WIDTH - 2 * INSET, WIDTH - 2 * INSET]);
    this.gNameTxt = addCaption(this, [-10, 0, WIDTH + 20, 24], 20);
    this.gArrow = addImage(this, [WIDTH / 2, 0, 24, 30], 'skin_icon_json.skin_icon_33_png');
    this.gArrow.pivot.set(12, 15);
    this.iconSite = 0;
  }

  get skillId(): number {
    return this.gGroupId;
  }

  /** The row in which the icon stands: 1 is the lower one. */
  set iconSite(row: number) {
    const { circle, name, arrow, angle } = row === 1 ? BELOW : ABOVE;
    this.gCircle.y = circle;
    this.gIcon.y = circle + INSET;
    this.gNameTxt.y = name;
    this.gArrow.y = arrow;
    this.gArrow.angle = angle;
  }

  set selected(value: boolean) {
    this.gCircle.visible = value;
    this.gArrow.visible = value;
  }

  setData({ groupId, name, iconId }: HeroGroupSkillConfigVo): void {
    this.selected = false;
    this.gGroupId = groupId;
    this.gNameTxt.text = name;
    this.gIcon.loadByURL(UrlManager.getHeroGroupSkillIcon(iconId));
    setGrey(this.gIcon, HeroManager.getInstance().getIsHeroGroupSkillActive(groupId) !== 1);
  }

  reset(): void {
    this.selected = false;
    this.gGroupId = 0;
    this.gNameTxt.text = '';
    this.gIcon.reset();
  }
}
