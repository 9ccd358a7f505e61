/*
 * Shows one group skill as a picture with a caption and a frame for the selected state. Icons are
 * taken from a pool with `getSkillIcon`, filled through `data` or `skillId`, and given back with
 * `reset`. Whoever gives an icon back must drop his reference, because the next `getSkillIcon` may
 * hand the same object to someone else.
 */
import type { Image } from '#core/picture/Image';
import { Pool } from '#core/pool/Pool';
import { resetLooks } from '#core/pool/resetLooks';
import { UrlManager } from '#core/url/UrlManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import type { HeroGroupSkillConfigVo } from '../config/configs';
import { addCaption, addImage } from '../head/heroLooks';
import { HeroManager } from '../own/HeroManager';

const SIZE = 73;

/** The icon of a group skill, with its name below. */
export class HeroSkillIcon extends BaseContainer {
  static readonly ICON_LIST = new Pool(() => new HeroSkillIcon());

  private gIcon: Image;
  private gSelectFrame: Image;
  private gNameTxt: Label;
  private gGroupId = 0;

  static getSkillIcon(): HeroSkillIcon {
    return HeroSkillIcon.ICON_LIST.take();
  }

  protected override configUI(): void {
    this.width = SIZE;
    this.height = SIZE;
    this.touchEnabled = true;
    // A tap then has the icon itself as its target, and not one of the pictures in it.
    this.touchChildren = false;
    this.gIcon = addImage(this, [0, 0, SIZE, SIZE]);
    this.gSelectFrame = addImage(this, [-11, -11], 'skin_icon_json.skin_icon_32_png');
    // The caption is 20 wider than the icon and begins 10 to its left, so both have the same
    // centre.
    this.gNameTxt = addCaption(this, [-10, 85, 93, 24], 20);
    this.selected = false;
  }

  /**
   * Null empties the icon: the group becomes 0, the name blank, and the picture is reset.
   */
  set data(skill: HeroGroupSkillConfigVo | null) {
    this.gGroupId = skill?.groupId ?? 0;
    this.gNameTxt.text = skill?.name ?? '';
    if (skill) this.gIcon.loadByURL(UrlManager.getHeroGroupSkillIcon(skill.iconId));
    else this.gIcon.reset();
  }

  get skillId(): number {
    return this.gGroupId;
  }

  set skillId(groupId: number) {
    this.data = HeroManager.getInstance().getHeroGroupSkillConfigVoById(groupId);
    // Must come after `data`, whose setter stores 0 if the group has no configuration. This way
    // `skillId` still returns the number that was set.
    this.gGroupId = groupId;
  }

  get selected(): boolean {
    return this.gSelectFrame.visible;
  }

  set selected(value: boolean) {
    this.gSelectFrame.visible = value;
  }

  /** Removes the icon from its parent, and returns it to the pool. */
  reset(): void {
    this.removeFromParent();
    this.selected = false;
    this.data = null;
    resetLooks(this);
    // These repeat the settings of `configUI`, which doesn't run again for an icon that is reused,
    // so they must hold again after `resetLooks`.
    this.touchEnabled = true;
    this.touchChildren = false;
    // Comes last, so that the pool gets an icon that is already empty and detached.
    HeroSkillIcon.ICON_LIST.giveBack(this);
  }
}
