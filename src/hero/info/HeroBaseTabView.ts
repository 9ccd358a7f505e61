import { PopTabView } from '#ui/base/PopTabView';
import { HeroManager } from '../own/HeroManager';
import type { HeroVo } from '../own/HeroVo';

/**
 * A page of a hero's window. Its coordinates are those of the window (640 × 1085). The page has the area below the
 * tabs: x 12 to 628, y 645 to 1050. On a tall screen the painting above is higher, and the page moves down. A page may
 * also place parts over the painting, from y 75 to 575, but must leave free what belongs to the window: the name (x 20
 * to 84, down to y 400), the arrows (60 × 81 at y 489 on both sides), the figure (x 150 to 490) and the power (x 170 to
 * 470, 50 high, at y 460 on the star tab).
 */
export class HeroBaseTabView extends PopTabView {
  /** Set before `active` runs. */
  protected gHeroVo: HeroVo;

  constructor(skinName?: string) {
    super(skinName);
    // Touches beside the page's own parts must reach the window below.
    this.touchArea = false;
  }

  /** The window calls this with the id of its hero. */
  override show(heroId: unknown = null): void {
    if (typeof heroId === 'number') this.updateView(heroId);
  }

  /** Called with an id when another hero is shown, and without one when the same hero has changed. */
  updateView(heroId = -1): void {
    const id = heroId === -1 ? this.gHeroVo?.heroId : heroId;
    this.gHeroVo = HeroManager.getInstance().getOneHeroInfoMsg(id) ?? this.gHeroVo;
  }
}
