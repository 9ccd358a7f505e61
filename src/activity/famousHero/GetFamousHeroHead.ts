import { HeroHeadBaseView } from '#hero/head/HeroHeadBaseView';

/** The head of a hero who comes, without what the player has made of his own. */
export class GetFamousHeroHead extends HeroHeadBaseView {
  override updateView(): void {
    super.updateView();
    this.isShowLv = false;
    this.isShowEmBattleId = false;
    this.isActive = true;
  }
}
