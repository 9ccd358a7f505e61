import { HeroHeadStarView } from '../head/HeroHeadStarView';

/** The cell of the heroes' grid, which also tells of those who are missing: name, camp and debris. */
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
