import type { Image } from '#core/picture/Image';
import { Pool } from '#core/pool/Pool';
import { HeroHeadBaseView } from './HeroHeadBaseView';
import { addImage, NOT_OWNED_MARK } from './heroLooks';

/** The head of a hero who belongs to a group skill. */
export class HeroSkillHead extends HeroHeadBaseView {
  private static readonly skillHeads = new Pool(() => new HeroSkillHead());

  /**
   * False in another player's team: the head then doesn't mark heroes that the player lacks. Set this before the hero.
   */
  isMine: boolean;
  private gNotOwned: Image;

  static getSkillHead(): HeroSkillHead {
    return HeroSkillHead.skillHeads.take();
  }

  protected override configUI(): void {
    super.configUI();
    this.isMine = true;
    this.gNotOwned = addImage(this, [46, 100, 84, 28], NOT_OWNED_MARK);
    this.gNotOwned.visible = false;
  }

  override updateView(): void {
    super.updateView();
    this.gNotOwned.visible = this.isMine && !this.gHeroVo;
  }

  override reset(): void {
    this.gNotOwned.visible = false;
    this.isMine = true;
    super.reset();
  }

  override pushCacheList(): void {
    HeroSkillHead.skillHeads.giveBack(this);
  }

  protected override get showsInColour(): boolean {
    return this.isActive || !this.isMine;
  }
}
