/*
 * Keeps the display of one unit in step with its record. setData binds a LivethingVo, subscribes
 * to its events and draws the bars once; from then on the events call showTroops and showRage.
 * reset ends the subscriptions and the running tween and drops the record. The length of the loss
 * bar carries over from one blow to the next, and decides whether a change is shown at once or
 * shrinks slowly.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { Container } from '#engine/display/Container';
import { Subscriptions } from '#engine/events/Subscriptions';
import { stopTweens } from '#engine/time/tween';
import { EngineImage } from '#engine/ui/EngineImage';
import { heroRows } from '#hero/config/heroRows';
import { Label } from '#ui/text/Label';
import { LivethingVo } from '../data/LivethingVo';
import { ModelManager } from '../model/ModelManager';
import { FightTween } from '../time/FightClock';
import { makeFightWidget } from './fightWidgets';

const PLATE = { x: -44, y: -118 };
const NAME_WIDTH = 100;
const GAP_Y = -28;
const LOSS_STAYS = 250;
const LOSS_SHRINKS = 300;

/** Mixes a colour with three parts of white. A dark red in small letters can't be read against its outline. */
const paler = (colour: number) => ((colour & 0xfcfcfc) >> 2) + 0xc0c0c0;

/**
 * A picture that is cropped to a share of its width. The share is a getter and setter pair, so
 * that a tween can read where it starts and write each step.
 */
class Bar extends EngineImage {
  private readonly cropped = { x: 0, y: 0, width: 1, height: 1 };

  get share(): number {
    return this.cropped.width;
  }

  set share(value: number) {
    this.cropped.width = Math.min(1, value);
    this.crop = this.cropped;
  }
}

/** A unit's troops, rage and buffs above its squad, and the hero's name at his feet. */
export class LivethingInfoItem extends Container {
  private readonly plate = this.addChild(new Container());
  private readonly groove = this.plate.addChild(new EngineImage());
  /** Shows for a moment the troops that the last blow has cost. */
  private readonly loss = this.addBar(3);
  /**
   * Lies above the loss and below the troops, since later children are drawn on top. So it can be
   * seen only where it is longer than the troops.
   */
  private readonly spare = this.addBar(3);
  private readonly troops = this.addBar(3);
  private readonly rage = this.addBar(11);
  private readonly txtName = this.addChild(new Label());
  private readonly heard = new Subscriptions(this);
  private vo: LivethingVo | null = null;
  readonly buffRow = makeFightWidget('buffRow');

  constructor() {
    super();
    const { plate, txtName, buffRow } = this;
    plate.position.set(PLATE.x, PLATE.y);
    txtName.size = 20;
    txtName.bold = true;
    txtName.stroke = 2;
    txtName.width = NAME_WIDTH;
    txtName.textAlign = 'center';
    if (buffRow) plate.addChild(buffRow).y = -20;
  }

  setData(vo: LivethingVo): void {
    this.vo = vo;
    this.groove.source = 'fightField_json.unit_groove_png';
    this.loss.source = 'fightField_json.unit_loss_png';
    this.spare.source = 'fightField_json.unit_spare_png';
    this.troops.source = vo.isAttacker ? 'fightField_json.unit_own_png' : 'fightField_json.unit_enemy_png';
    const [heroX] = ModelManager.getInstance().getHeroLayout(vo.body, vo.isAttacker);
    // A hero without a figure of his own has his name in the gap between the ranks, where the squad in front doesn't
    // cover it.
    if (heroRows.table.get(vo.tid)?.heroModelId) this.txtName.position.set(heroX * 1.2 - NAME_WIDTH / 2, 6);
    else this.txtName.position.set(-NAME_WIDTH / 2, GAP_Y);
    this.txtName.text = vo.name;
    this.txtName.textColor = paler(ColorUtil.getPropColor(vo.quality));
    this.heard.add(vo, LivethingVo.HP_CHANGE, this.showTroops);
    this.heard.add(vo, LivethingVo.ANGER_VALUE_CHANGE, this.showRage);
    // Any share counts as a gain over 0, so showTroops sets the loss bar at once and doesn't
    // shrink it from a former unit's length.
    this.loss.share = 0;
    this.showTroops();
    this.showRage();
  }

  reset(): void {
    this.heard.end();
    this.vo = null;
    stopTweens(this.loss);
    this.buffRow?.reset?.();
  }

  private addBar(y: number): Bar {
    const bar = this.plate.addChild(new Bar());
    bar.position.set(4, y);
    return bar;
  }

  private showTroops(): void {
    if (!this.vo) return;
    const { hp, hpTemp, maxHp } = this.vo;
    // With hp 900, hpTemp 300 and maxHp 1000 the whole is 1200, so the troops fill 0.75 and both
    // together 1. The 1 prevents a division by zero.
    const whole = Math.max(1, maxHp, hp + hpTemp);
    const share = hp / whole;
    this.troops.share = share;
    this.spare.share = (hp + hpTemp) / whole;
    // A new blow ends the shrinking of the last one, and the wait starts again from the length
    // reached. After a fall from 0.9 to 0.6 the bar stays at 0.9 for 250 ms, then shrinks for 300
    // ms.
    stopTweens(this.loss);
    if (share >= this.loss.share) this.loss.share = share;
    else FightTween.get(this.loss).wait(LOSS_STAYS).to({ share }, LOSS_SHRINKS);
  }

  private showRage(): void {
    if (!this.vo) return;
    const { angerValue, maxAngerValue, isAngerValueFull } = this.vo;
    this.rage.source = isAngerValueFull ? 'fightField_json.unit_fullRage_png' : 'fightField_json.unit_rage_png';
    // A maximum of 0 gives an empty bar, where the division would give NaN.
    this.rage.share = maxAngerValue && angerValue / maxAngerValue;
  }
}
