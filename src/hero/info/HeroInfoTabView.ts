/*
 * Joins the hero's facts with buttons that lead to further windows. The taps send events with the
 * id of the hero who is shown at that moment.
 */
import { EventName } from '#core/bus/EventName';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { HeroBaseTabView } from './HeroBaseTabView';
import type { HeroFactsView } from './HeroFactsView';

/** The first page of a hero's window. */
export class HeroInfoTabView extends HeroBaseTabView {
  gFacts: HeroFactsView;
  gBtnFetter: SimpleButton;
  gBtnStages: SimpleButton;

  constructor() {
    super('skins.heroInfoTabView');
  }

  protected override configUI(): void {
    this.onTap(this.gFacts.gClickTxt, () =>
      this.appDispatcher(EventName.OPEN_HERO_ATTR_DETAIL_PANEL, this.gHeroVo.heroId),
    );
    this.onTap(this.gBtnFetter, () => this.appDispatcher(EventName.OPEN_HERO_FETTER_VIEW, this.gHeroVo.heroId));
    this.onTap(this.gBtnStages, () =>
      this.appDispatcher(EventName.OPEN_HERO_STAGE_UPGRADE_PREVIEW_PANEL, this.gHeroVo.heroId),
    );
  }

  override updateView(heroId = -1): void {
    // The base class takes the id first, since `gFacts` is then filled from `gHeroVo`. The default
    // of -1 stands for the hero already shown.
    super.updateView(heroId);
    this.gFacts.show(this.gHeroVo);
  }
}
