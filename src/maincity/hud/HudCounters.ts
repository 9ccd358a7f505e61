import { LoadingSceneView } from '#boot/loading/LoadingSceneView';
import { LayerManager } from '#core/app/LayerManager';
import { type BusData, EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { ColorUtil } from '#core/color/ColorUtil';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyType } from '#core/money/MoneyType';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { Image } from '#core/picture/Image';
import { Container } from '#engine/display/Container';
import type { DisplayObject, Point } from '#engine/display/DisplayObject';
import { stopTweens, tween } from '#engine/time/tween';
import { ResourceGetConst } from '#items/resourceGet/ResourceGetConst';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { MoveMotionUtil } from '#ui/motion/MoveMotionUtil';
import { Label } from '#ui/text/Label';
import { HudPart } from './HudPart';
import type { MainUI } from './MainUI';
import { MainUIManager } from './MainUIManager';

interface Counter {
  readonly type: number;
  readonly icon: DisplayObject;
  readonly text: Label;
  /** The amount in the player's record. After a gain, the text changes only when the flying icons have arrived. */
  amount: number;
}

const GAIN = { sign: '+', textColor: ColorUtil.GREEN_NUM, size: 20 };
const LOSS = { sign: '-', textColor: ColorUtil.RED_NUM, size: 22 };
const STROKE = 3;
const TEXT_INDENT = 37;
const FLY_FROM_Y = 760;
const HERO_EXP_FROM_Y = 800;
const FLY_TIME = 700;
const HERO_EXP_TIME = 500;
const RISE_TIME = 800;
const RISE_TO_Y = 4;

/** The counters of currencies at the top, and the icons that fly to them. */
export class HudCounters extends HudPart {
  private readonly counters: readonly Counter[];
  /**
   * The numbers that rise from the counters. They have a layer of their own, since each would make the renderer rebuild
   * the whole HUD. An idle label stays there, fully transparent, so that the next number doesn't even rebuild this layer.
   */
  private readonly rising = new Container();
  /**
   * The flying icons. They are above the windows and the clouds between two scenes, but a loading screen covers them.
   * They leave with the HUD, and when the clouds cover the old scene.
   */
  private readonly flying = new Container();
  /** The number of marching orders that is shown. */
  private power: number;
  private gStoreHeroExpIcon: Image | null = null;

  constructor(hud: MainUI) {
    super(hud);
    this.power = hud.selfPlayerVo.curPower;
    hud.gGroupTop.addChild(this.rising);
    this.rising.isRenderGroup = true;
    this.rising.width = this.rising.height = 0;
    const counter = (type: number, icon: DisplayObject, text: Label) => {
      return { type, icon, text, amount: MoneyUtil.getMoneyCountByType(type) };
    };
    this.counters = [
      counter(MoneyType.GOLD_COIN_CONFIG, hud.goldIcon, hud.gTxtYuanBao),
      counter(MoneyType.COPPER_COIN_CONFIG, hud.copperIcon, hud.gTxtCopper),
      counter(MoneyType.STONES_CONFIG, hud.stonesIcon, hud.gTxtStones),
      counter(MoneyType.FOOD_CONFIG, hud.foodIcon, hud.gTxtFood),
      counter(MoneyType.WOOD_CONFIG, hud.woodIcon, hud.gTxtWood),
    ];
    for (const each of this.counters) {
      this.write(each);
      const resource = ResourceGetConst.getTypeByMoneyType(each.type);
      const event = resource ? EventName.OPEN_RESOURCE_GET_PANEL : EventName.OPEN_RECHARGE_VIEW;
      hud.buttons.lead(each.icon.parent as DisplayObject, event, resource ?? undefined);
    }
    hud.buttons.lead(hud.gAddPower, EventName.OPEN_POWER_BUY_VIEW);
    this.listen(hud.selfPlayerVo, SelfPlayerVo.MONEY_UPDATE, this.moneyUpdateHandler);
    this.listen(hud.selfPlayerVo, SelfPlayerVo.POWER_UPDATE, this.updatePower);
    this.listen(EventName.SHOW_STORE_HERO_EXP_MOTION, this.onShowStoreHeroExpMotion);
    this.listen(EventName.SHOW_MONEY_MOTION, this.onShowMoneyMotion);
    this.listen(LoadingSceneView.EVENT_OPEN_COMPLETE, () => this.flying.removeChildren());
  }

  override active(): void {
    LayerManager.topPopLayer.addChild(this.flying);
    // What was still flying when the HUD left has arrived by now.
    for (const counter of this.counters) this.write(counter);
    this.moneyUpdateHandler();
    this.updatePower();
  }

  override deActive(): void {
    this.flying.removeChildren();
    this.flying.removeFromParent();
    for (const label of this.rising.children) {
      stopTweens(label);
      label.alpha = 0;
    }
  }

  updateTopBtnPos(): void {
    const { hud } = this;
    const third = hud.width / 3;
    const step = (2 * third - 110) / 3;
    const places: readonly (readonly [DisplayObject, Label, number])[] = [
      [hud.gAddPower, hud.gTxtPower, 10],
      [hud.gAddYuanBao, hud.gTxtYuanBao, 10 + (third - 56) / 2],
      [hud.gGroupWood, hud.gTxtWood, third],
      [hud.gGroupStones, hud.gTxtStones, third + step],
      [hud.gGroupFood, hud.gTxtFood, third + 2 * step],
      [hud.gGroupCopper, hud.gTxtCopper, third + 3 * step],
    ];
    for (const [group, text, x] of places) {
      group.x = Math.round(x);
      text.x = group.x + TEXT_INDENT;
    }
  }

  /** Shows gains. What was won in a battle flies in when the HUD is shown again. */
  private moneyUpdateHandler(): void {
    if (!this.hud.stage) return;
    const from = MainUIManager.getInstance().moneyPoint ?? { x: this.hud.width / 2, y: FLY_FROM_Y };
    for (const counter of this.counters) {
      const change = MoneyUtil.getMoneyCountByType(counter.type) - counter.amount;
      counter.amount += change;
      if (change > 0) this.fly(counter, change, from);
      else if (change < 0) this.onMoneyFlyComplete(counter, -change, LOSS);
    }
  }

  private fly(counter: Counter, gain: number, from: Point): void {
    const to = counter.icon.toGlobal({ x: 0, y: 0 });
    this.flyTo(to, counter.icon, gain, from, () => this.onMoneyFlyComplete(counter, gain, GAIN));
  }

  private onMoneyFlyComplete(counter: Counter, amount: number, look: typeof GAIN): void {
    MainUIManager.getInstance().moneyPoint = null;
    this.write(counter);
    this.floatAmount(counter.text, amount, look);
  }

  private floatAmount(over: Label, amount: number, { sign, textColor, size }: typeof GAIN): void {
    if (!this.hud.stage) return;
    const idle = this.rising.children.find(({ alpha }) => !alpha) as Label | undefined;
    const label = idle ?? this.rising.addChild(Object.assign(new Label(), { stroke: STROKE }));
    label.alpha = 1;
    label.textColor = textColor;
    label.size = size;
    label.text = `${sign}${amount}`;
    // At the last counter, a long number would reach beyond the screen, so it is moved to the left.
    label.position.set(Math.min(over.x, this.hud.width - label.width), over.y + 10);
    tween(label)
      .to({ y: RISE_TO_Y }, RISE_TIME)
      .call(() => {
        label.alpha = 0;
      });
  }

  private write({ type, text, amount }: Counter): void {
    text.text = type === MoneyType.GOLD_COIN_CONFIG ? `${amount}` : MoneyUtil.formatMoney(amount);
  }

  private updatePower(): void {
    const { gTxtPower, selfPlayerVo } = this.hud;
    const change = selfPlayerVo.curPower - this.power;
    this.power += change;
    gTxtPower.text = `${this.power}`;
    if (change) this.floatAmount(gTxtPower, Math.abs(change), change > 0 ? GAIN : LOSS);
  }

  private onShowMoneyMotion({ data: { tid, count, icon } }: LumEvent<BusData['SHOW_MONEY_MOTION']>): void {
    const { hud } = this;
    if (!(count > 0) || !hud.stage) return;
    const counter = this.counters.find(({ type }) => type === MoneyUtil.changeIdToType(tid));
    const target = counter?.icon ?? (tid === MoneyId.GENERALS_EXP ? hud.gBtnHero : hud.gImgHead);
    this.flyTo(target.toGlobal({ x: 0, y: 0 }), icon, count, icon.toGlobal({ x: 0, y: 0 }));
  }

  private onShowStoreHeroExpMotion({ data: amount }: LumEvent<number>): void {
    const { hud } = this;
    if (!(amount > 0) || !hud.stage) return;
    this.gStoreHeroExpIcon ??= new Image(MoneyUtil.getMoneyIconUrlByTid(MoneyId.GENERALS_EXP));
    const from = { x: hud.width / 2, y: HERO_EXP_FROM_Y };
    const to = hud.gBtnHero.toGlobal({ x: 0, y: 0 });
    this.flyTo(to, this.gStoreHeroExpIcon, amount / 2, from, null, HERO_EXP_TIME);
  }

  private flyTo(
    to: Point,
    icon: DisplayObject,
    count: number,
    from: Point,
    done: (() => void) | null = null,
    time = FLY_TIME,
  ): void {
    MoveMotionUtil.moveToMoney(icon, count, from, to, done, [], this, time, this.flying);
  }
}
