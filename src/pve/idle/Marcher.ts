import { Pool } from '#core/pool/Pool';
import { resetLooks } from '#core/pool/resetLooks';
import { Container } from '#engine/display/Container';
import { EngineImage } from '#engine/ui/EngineImage';
import { Figure } from '#fight/model/Figure';
import type { Offset } from '#fight/model/ModelConst';
import type { FigureAction } from '#fight/model/ModelFrameConfigVo';
import { HeroManager } from '#hero/own/HeroManager';

/** The places of the figures in their order of drawing, for a group that faces right. */
const PLACES: readonly Offset[] = [
  [-46, -26],
  [0, 0],
  [-56, 26],
];
const LEADER = 1;
const SIZE = 1.35;
/** The scale of a captain, who has no pictures of his own and is shown as a larger soldier. */
const CAPTAIN_SIZE = 1.3;
const SHADOW = { x: 20, y: 7, leader: 1.7 };

/** A general on the road, with two of his men. */
export class Marcher extends Container {
  private static readonly pool = new Pool(() => new Marcher());

  private readonly figures: Figure[];

  constructor() {
    super();
    PLACES.forEach(([x, y], at) => {
      const shadow = this.addChild(new EngineImage('fightField_json.unit_shadow_png'));
      shadow.pivot.set(SHADOW.x, SHADOW.y);
      shadow.position.set(x, y);
      if (at === LEADER) shadow.scale.set(SHADOW.leader);
    });
    this.figures = PLACES.map(() => this.addChild(new Figure()));
  }

  static take(heroId: number, isAttacker: boolean): Marcher {
    const marcher = Marcher.pool.take();
    const hero = HeroManager.getInstance().getHeroConfigData(heroId);
    marcher.scale.set(isAttacker ? SIZE : -SIZE, SIZE);
    marcher.figures.forEach((figure, at) => {
      const ownModel = at === LEADER && hero?.heroModelId;
      if (ownModel) figure.setModel(ownModel);
      else figure.setModel(hero?.armType || 1, isAttacker);
      figure.scale.set(at === LEADER && !ownModel ? CAPTAIN_SIZE : 1);
      figure.position.set(...PLACES[at]);
      figure.lead = Math.random();
    });
    return marcher;
  }

  override childSizeChanged(): void {}

  /** Makes all figures play the action, and returns the longest duration in milliseconds. */
  act(action: FigureAction): number {
    const loops = action === 'run' || action === 'stand';
    return Math.max(...this.figures.map((figure) => figure.act(action, loops)));
  }

  dismiss(): void {
    this.removeFromParent();
    resetLooks(this);
    for (const figure of this.figures) figure.dispose();
    Marcher.pool.giveBack(this);
  }
}
