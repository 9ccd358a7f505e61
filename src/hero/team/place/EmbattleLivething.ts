import { Pool } from '#core/pool/Pool';
import { resetLooks } from '#core/pool/resetLooks';
import { Container } from '#engine/display/Container';
import { Figure } from '#fight/model/Figure';
import { Body, type Offset } from '#fight/model/ModelConst';
import { ModelManager } from '#fight/model/ModelManager';
import { HeroManager } from '../../own/HeroManager';

const FIGURE_SCALE = 1.375;
/**
 * The shift of the animation from one soldier to the next, as a share of a loop. With 0.38, no two soldiers of a squad
 * move in step.
 */
const LEAD = 0.38;

/** A hero's squad at rest, facing right: soldiers of his arm type, and the hero himself if he has a model. */
export class EmbattleLivething extends Container {
  private static readonly CACHE_POOL = new Pool(() => new EmbattleLivething());
  private static readonly MC_CACHE_POOL = new Pool(() => new Figure());

  private readonly figures: Figure[] = [];

  static getLivething(): EmbattleLivething {
    return EmbattleLivething.CACHE_POOL.take();
  }

  setData(heroId: number, armType: number, isAttacker = true): void {
    this.clear();
    const models = ModelManager.getInstance();
    const body = armType === Body.HORSE || armType === Body.BOW ? armType : Body.FOOT;
    const modelId = HeroManager.getInstance().getHeroConfigData(heroId)?.heroModelId ?? 0;
    for (const at of models.getNewModelLayout(body, modelId !== 0, isAttacker)) {
      this.addChild(this.makeFigure(at, 1)).setModel(body, isAttacker);
    }
    if (!modelId) return;
    const size = (models.getHeroShowScale(modelId) || 100) / 100;
    const hero = this.makeFigure(models.getNewHeroLayout(body, isAttacker), size);
    this.addChildAt(hero, Math.min(models.getHeroLayoutIndex(body, isAttacker), this.children.length));
    hero.setModel(modelId);
  }

  /** Returns the squad to the pool. */
  reset(): void {
    this.clear();
    this.removeFromParent();
    resetLooks(this);
    EmbattleLivething.CACHE_POOL.giveBack(this);
  }

  private makeFigure([x, y]: Offset, size: number): Figure {
    const figure = EmbattleLivething.MC_CACHE_POOL.take();
    figure.position.set(x, y);
    figure.scale.set(FIGURE_SCALE * size);
    figure.lead = LEAD * this.figures.push(figure);
    return figure;
  }

  private clear(): void {
    for (const figure of this.figures.splice(0)) {
      figure.dispose();
      figure.removeFromParent();
      EmbattleLivething.MC_CACHE_POOL.giveBack(figure);
    }
  }
}
