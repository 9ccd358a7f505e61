import { Image } from '#core/picture/Image';
import { Container } from '#engine/display/Container';
import { Layer } from '#engine/display/Layer';
import { Effect } from '#ui/effect/Effect';
import { FightConst } from '../data/FightConst';
import { FightManager } from '../data/FightManager';
import type { FightVo } from '../data/FightVo';
import type { LivethingVo } from '../data/LivethingVo';
import { FightTween } from '../time/FightClock';
import { FightLayerManager } from './FightLayerManager';
import { Livething } from './Livething';

/** The size of screen for which the places are given. On a taller screen the field is centred. */
export const FIELD = { width: 640, height: 1136 } as const;
/** The y at which the pictures of the field's markings begin. They cover the left half of the field. */
const MARKINGS_Y = 400;
export const MARCH_IN = 3000;
const MARCH_FROM = 150;
const FADE_IN = 2400;
const SUBSTITUTE_FADE_IN = 300;

/** One side's squads, and the markings of its two rows. */
class Side {
  readonly layer = new Layer();
  readonly markings = new Container();
  /** The squads that began the fight. */
  private units: Livething[] = [];

  constructor(private readonly isAttacker: boolean) {
    const { markings } = this;
    markings.addChild(new Image('fightField_json.places_front_png'));
    markings.addChild(new Image('fightField_json.places_back_png'));
    markings.position.set(isAttacker ? 0 : FIELD.width, MARKINGS_Y);
    markings.scaleX = isAttacker ? 1 : -1;
    markings.tint = isAttacker ? 0x3f8cf0 : 0xe8402c;
    markings.visible = false;
  }

  /** Makes the squads and empties the list of records. The squads stay invisible until they march in. */
  lineUp(records: LivethingVo[]): void {
    this.units = records.splice(0).flatMap((vo) => this.add(vo) ?? []);
    for (const unit of this.units) unit.visible = false;
  }

  add(vo: LivethingVo): Livething | null {
    const place = FightConst.placeOf(vo);
    if (!place) return null;
    const unit = Livething.getLivething();
    unit.create(vo);
    unit.standAt(place);
    FightManager.getInstance().livethingDic.set(vo.id, unit);
    return this.layer.addChildAt(unit, this.layer.children.filter(({ y }) => y <= place.y).length);
  }

  marchIn(): void {
    this.markings.visible = true;
    for (const unit of this.units) {
      const { x, y } = unit;
      unit.visible = true;
      unit.alpha = 0.3;
      unit.standAt({ x: x + (this.isAttacker ? -MARCH_FROM : MARCH_FROM), y });
      unit.moveToByTime({ x, y }, MARCH_IN);
      FightTween.get(unit).to({ alpha: 1 }, FADE_IN);
    }
  }

  withdraw(): void {
    const { livethingDic } = FightManager.getInstance();
    this.markings.visible = false;
    this.units = [];
    for (const [id, unit] of livethingDic) {
      if (unit.parent !== this.layer) continue;
      livethingDic.delete(id);
      unit.removeFromParent();
      unit.reset();
    }
  }
}

/** Both armies, and what the actions draw over them. All of this shakes at a heavy blow. */
export class FightField extends Layer {
  readonly attackers = new Side(true);
  readonly defenders = new Side(false);
  private readonly manager = FightManager.getInstance();

  constructor() {
    super();
    const { attackers, defenders } = this;
    const { effectLayer, flyTextLayer } = FightLayerManager;
    this.touchChildren = false;
    for (const layer of [attackers.markings, defenders.markings, attackers.layer, defenders.layer])
      this.addChild(layer);
    this.addChild(effectLayer);
    this.addChild(flyTextLayer);
  }

  createLivething(fight: FightVo): void {
    this.attackers.lineUp(fight.attFightHeroList);
    this.defenders.lineUp(fight.defFightHeroList);
  }

  addLivething(vo: LivethingVo): void {
    const unit = (vo.isAttacker ? this.attackers : this.defenders).add(vo);
    if (!unit) return;
    unit.alpha = 0;
    FightTween.get(unit).to({ alpha: 1 }, SUBSTITUTE_FADE_IN);
  }

  step(): void {
    this.manager.livethingDic.forEach(stepUnit);
  }

  clear(): void {
    this.attackers.withdraw();
    this.defenders.withdraw();
    for (const child of [...FightLayerManager.effectLayer.children]) if (child instanceof Effect) child.reset();
  }
}

function stepUnit(unit: unknown): void {
  if (unit instanceof Livething) unit.step();
}
