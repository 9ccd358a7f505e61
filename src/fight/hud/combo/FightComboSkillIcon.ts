/*
 * Shows a skill's picture with a name under it that can be switched on and off. It can be borrowed
 * from the pool with getIcon, or created by an owner that keeps it for good. The two uses differ
 * in how reset has to be called.
 */
import { Image } from '#core/picture/Image';
import { Pool } from '#core/pool/Pool';
import { resetLooks } from '#core/pool/resetLooks';
import { UrlManager } from '#core/url/UrlManager';
import { Container } from '#engine/display/Container';
import type { HeroGroupSkillConfigVo } from '#hero/config/configs';
import { addCaption } from '#hero/head/heroLooks';

const SIZE = 58;

/** The icon of a combo skill. The origin is its middle. */
export class FightComboSkillIcon extends Container {
  static readonly CACHE_POOL = new Pool(() => new FightComboSkillIcon());

  private readonly icon = this.addChild(new Image());
  private readonly txtName = addCaption(this, [-60, 32, 120, 24], 18);

  constructor() {
    super();
    this.icon.width = SIZE;
    this.icon.height = SIZE;
    // Puts the middle of the picture at the origin, so that scaling shrinks the icon towards its
    // middle.
    this.icon.position.set(-SIZE / 2, -SIZE / 2);
    this.txtName.textColor = 0xf3d58c;
    this.hideName();
  }

  static getIcon(): FightComboSkillIcon {
    return FightComboSkillIcon.CACHE_POOL.take();
  }

  setData({ iconId, name }: HeroGroupSkillConfigVo): void {
    this.icon.loadByURL(UrlManager.getHeroGroupSkillIcon(iconId));
    this.txtName.text = name;
  }

  showName(): void {
    this.txtName.visible = true;
  }

  hideName(): void {
    this.txtName.visible = false;
  }

  /**
   * An owner that keeps its icon passes false: the picture is cleared, but the icon stays in its
   * parent with its name shown, and doesn't enter the pool.
   */
  reset(giveBack = true): void {
    this.scale.set(1);
    this.icon.reset();
    if (!giveBack) return;
    this.removeFromParent();
    this.hideName();
    resetLooks(this);
    FightComboSkillIcon.CACHE_POOL.giveBack(this);
  }
}
