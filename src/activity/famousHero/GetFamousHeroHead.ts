import { HeroHeadBaseView } from '#hero/head/HeroHeadBaseView';

/** The head of an offered hero. It hides the level and the team mark, which only the player's own heroes have. */
export class GetFamousHeroHead extends HeroHeadBaseView {
  override updateView(): void {
    super.updateView();
    this.isShowLv = false;
    this.isShowEmBattleId = false;
    this.isActive = true;
  }
}
