/*
 * Defines the two windows of the star race. The box window looks up its stage by id and claims the
 * awards through an event, while the rank window only hands its row class to the shared base.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { HeroManager } from '#hero/own/HeroManager';
import { RewardBoxView } from '../shared/RewardBoxView';
import { RankAwardItemView } from '../shared/race/RankAwardItemView';
import { RankAwardsView } from '../shared/race/RankAwardsView';
import { GodHeroUpgradeStarManager } from './GodHeroUpgradeStarManager';

const TEXT_NEEDS = 7731604;

/** The awards of a box on the progress bar. */
export class GodHeroUpgradeStarBoxView extends RewardBoxView {
  showStage(id: number): void {
    const race = GodHeroUpgradeStarManager.getInstance();
    const stage = race.stageOf(id);
    // For an id without a box, open() isn't called.
    if (!stage) return;
    // A hero without configuration data gives an empty name here, not an error.
    const { name = '' } = HeroManager.getInstance().getHeroConfigData(race.heroId) ?? {};
    this.open({
      ...stage,
      hint: LanguageUtil.getLanguage(TEXT_NEEDS, name, stage.need),
      claim: () => this.appDispatcher(EventName.REQUEST_GOD_HERO_STAR_UPGRADE_DRAW, { id }),
    });
  }
}

class GodHeroUpgradeStarRankItem extends RankAwardItemView {}

export class GodHeroUpgradeStarRankView extends RankAwardsView {
  constructor() {
    super(GodHeroUpgradeStarRankItem);
  }
}
