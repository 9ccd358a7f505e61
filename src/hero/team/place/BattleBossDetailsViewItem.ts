/*
 * Draws one enemy through the inherited hero stand and adds a bar for his remaining soldiers. The
 * bar appears only if the hero's data asks for it, so modes without lasting losses can leave its
 * fields out.
 */
import type { Image } from '#core/picture/Image';
import { UIManager } from '#ui/widget/UIManager';
import type { UIProgressBar } from '#ui/widget/UIProgressBar';
import { HeroStand, type StandingHero } from './HeroStand';

export interface EnemyHero extends StandingHero {
  readonly showProgressBar?: boolean;
  readonly leftBingli?: number;
  readonly bingLi?: number;
}

/** An enemy's place in a line-up. The squad faces left, and returns to the pool when the view leaves the stage. */
export class BattleBossDetailsViewItem extends HeroStand {
  gProgressBar: Image;
  gProgressBarBg: Image;
  gHpProgress: UIProgressBar;

  constructor(skinName = 'skins.BattleBossDetailsViewItem') {
    super(skinName);
  }

  protected override configUI(): void {
    super.configUI();
    this.gHpProgress = UIManager.createProgressBar(this.gProgressBar, this.gProgressBarBg, 2, 0, 2, 2, 18);
  }

  /**
   * An empty place passes null on to the stand and hides the bar. Missing soldier counts are shown
   * as 0.
   */
  setData(hero: EnemyHero | null | undefined): void {
    this.showHero(hero ?? null, false);
    this.gHpProgress.visible = !!hero?.showProgressBar;
    if (hero?.showProgressBar) this.gHpProgress.setValue(hero.leftBingli ?? 0, hero.bingLi ?? 0);
  }

  reset(): void {
    this.setData(null);
  }
}
