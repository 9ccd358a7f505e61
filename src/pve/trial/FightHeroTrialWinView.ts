/*
 * Opens the common success view with the result that `HeroTrialManager` holds in `fightSuccessVo`
 * at that moment.
 */
import type { FightVo } from '#fight/data/FightVo';
import { ComFightSuccessView } from '#fight/result/ComFightSuccessView';
import { HeroTrialManager } from './HeroTrialManager';

export class FightHeroTrialWinView extends ComFightSuccessView {
  override showPanel(fight: FightVo): void {
    super.showPanel(fight, HeroTrialManager.getInstance().fightSuccessVo);
  }
}
