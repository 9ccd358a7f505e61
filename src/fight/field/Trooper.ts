import { Pool } from '#core/pool/Pool';
import { resetLooks } from '#core/pool/resetLooks';
import { stopTweens } from '#engine/time/tween';
import { EngineImage } from '#engine/ui/EngineImage';
import { FightManager } from '../data/FightManager';
import { Figure } from '../model/Figure';
import type { Offset } from '../model/ModelConst';
import type { FigureAction } from '../model/ModelFrameConfigVo';
import { FightTween } from '../time/FightClock';

const RISE = 300;
const FADE = 100;
/** The number of figures on a full field. */
const IDLE_TROOPERS = 156;
/** The middle of the shadow's picture. */
const SHADOW = { x: 20, y: 7 };

/**
 * A figure of a squad with its shadow. Shadows lie on a layer of their own, so that all of them are drawn in one batch.
 */
export class Trooper extends Figure {
  static readonly MC_CACHE_POOL = new Pool(() => new Trooper(), IDLE_TROOPERS);

  readonly shadow = new EngineImage();
  /** His place in the squad, before the perspective. */
  offset: Offset = [0, 0];

  static enlist(modelId: number, isAttacker: boolean, offset: Offset): Trooper {
    const trooper = Trooper.MC_CACHE_POOL.take();
    trooper.offset = offset;
    trooper.lead = Math.random();
    trooper.shadow.source = 'fightField_json.unit_shadow_png';
    trooper.shadow.pivot.set(SHADOW.x, SHADOW.y);
    trooper.setModel(modelId, isAttacker);
    trooper.place(offset[0], offset[1]);
    trooper.hide();
    return trooper;
  }

  /**
   * Standing figures move at normal speed, however fast the fight is played. Most figures are only waiting, and would
   * look restless otherwise.
   */
  override act(action: FigureAction, loop = false): number {
    this.gRateManager = action === 'stand' ? null : FightManager.getInstance();
    return super.act(action, loop);
  }

  place(x: number, y: number): void {
    this.position.set(x, y);
    this.shadow.position.set(x, y);
  }

  rise(instant: boolean): void {
    // A fall that is still running would hide the figure at its end, so it is stopped.
    stopTweens(this);
    this.visible = this.shadow.visible = true;
    this.alpha = instant ? 1 : 0;
    if (!instant) FightTween.get(this).to({ alpha: 1 }, RISE);
  }

  /**
   * Lets the figure fall, and returns the milliseconds until it has disappeared. This doesn't depend on the figure's
   * pictures, which may be missing.
   */
  fall(): number {
    stopTweens(this);
    const dying = this.act('die');
    FightTween.get<Trooper>(this).wait(dying).to({ alpha: 0 }, FADE).call(this.hide, this);
    return dying + FADE;
  }

  hide(): void {
    this.stop();
    this.visible = this.shadow.visible = false;
    this.alpha = 1;
  }

  dismiss(): void {
    for (const part of [this, this.shadow]) {
      part.removeFromParent();
      resetLooks(part);
    }
    this.dispose();
    Trooper.MC_CACHE_POOL.giveBack(this);
  }
}
