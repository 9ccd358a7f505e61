/*
 * Draws one place of a line-up with a bar for its hero's troops. `updateView` sets the bar at
 * once, while a message about the same hero, heard once the view is active, replaces `gHeroVo` and
 * lets the bar move to the new count. `troopsType` decides which of the hero's troop counts the
 * bar reads.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { UIManager } from '#ui/widget/UIManager';
import type { UIProgressBar } from '#ui/widget/UIProgressBar';
import { HeroManager } from '../own/HeroManager';
import { EmbattleItemBaseViewNew } from '../team/place/EmbattleItemBaseViewNew';
import { troopsOf } from './ArmySource';

/** A place in an army. Its bar shows the troops that the hero has on this map, since losses there are lasting. */
export abstract class ArmyPlace extends EmbattleItemBaseViewNew {
  gProgressBar: Image;
  gProgressBarBg: Image;
  private readonly gTroops: UIProgressBar;

  constructor(private readonly troopsType: number) {
    super('skins.mapEmbattleItemViewNew');
    this.gTroops = UIManager.createProgressBar(this.gProgressBar, this.gProgressBarBg, 2, 0, 2, 2, 18);
    this.gTroops.visible = false;
  }

  override updateView(): void {
    super.updateView();
    this.updateCurHp(false);
  }

  override active(): void {
    super.active();
    this.listen(HeroManager.getInstance(), EventName.HERO_MSG_VO_UPDATE, ({ data: hero }) => {
      // The message may be about a hero in another place. An empty place has no id to match, so it
      // ignores them all.
      if (hero.heroId !== this.gHeroVo?.heroId) return;
      this.gHeroVo = hero;
      this.updateCurHp(true);
    });
  }

  private updateCurHp(animate: boolean): void {
    const hero = this.gHeroVo;
    this.gTroops.visible = !!hero;
    if (hero) this.gTroops.setValue(troopsOf(hero, this.troopsType), hero.totalHp, animate);
  }
}
