import { HeroHeadStarView } from '../head/HeroHeadStarView';

/** A head in the heroes' list. For a hero whom the player lacks, it shows his name, his camp and his debris. */
export class HeroListHead extends HeroHeadStarView {
  override get data(): number {
    return this.heroId;
  }

  override set data(heroId: number) {
    this.gIsShowLv = true;
    this.gShowsProgress = true;
    this.gChecksTips = true;
    this.heroId = heroId;
  }

  override updateView(): void {
    super.updateView();
    this.gCampImg.visible = true;
  }

  protected override get caption(): string {
    return this.gHeroConfigVo?.name ?? '';
  }
}
