import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { ColorType } from '#core/color/ColorType';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { GameUtil } from '#core/util/GameUtil';
import type { Group } from '#engine/layout/Group';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import type { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { whenCalm } from '#guide/tutorial/popUps';
import { BagManager } from '#items/bag/BagManager';
import type { PropVo } from '#items/prop/PropVo';
import { RandEventManager } from '#pve/randEvent/RandEventManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Effect } from '#ui/effect/Effect';
import type { Label } from '#ui/text/Label';
import { TapGuard } from '#ui/widget/TapGuard';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { HeroManager } from '../own/HeroManager';
import type { ShowEnd } from '../show/events';
import { DrawnCell } from './DrawnCell';
import { HeroPartyManager } from './HeroPartyManager';
import { heldText } from './paying';
import type { SoulFromHeroVo } from './records';
import { type Drawn, revealOrder } from './revealOrder';
import type { SummonButton } from './SummonButton';

const REVEAL_EFFECT = 1513;
const COLUMNS = 4;
const PITCH = { x: 144, y: 172 };
/** The number of rows that fit. With more rows, all cells get smaller. */
const ROWS = 3;
/** One or two results would look lost, so they are shown larger. */
const FEW = { count: 2, scale: 1.4 };
const FALL = 200;
const RISE = 100;

/** Shows the results of a summon one by one. Subclasses decide what "again" does and costs. */
export abstract class SummonResultPanel extends PopPanel {
  gImgBg: Image;
  gGroupItem: Group;
  gGroupBottom: Group;
  gBtnSure: SimpleButton;
  gBtnAgain: SummonButton;
  gTxt1: Label;
  gTxtSkip: Label;
  gTxtBagCount: Label;
  private order: readonly Drawn[];
  private cells: DrawnCell[];
  private gEffectArr: Set<Effect>;
  /** The items of the hero who is being shown; the next cell drops when his show is over. */
  private awaited: readonly PropVo[] | null;

  constructor(background = UrlManager.getHeroPartyResultBg()) {
    super('skins.heroPartyResultPanel', { ...Frame.BARE, bgIsAtTheTop: true });
    this.order = [];
    this.cells = [];
    this.gEffectArr = new Set();
    this.awaited = null;
    const guard = new TapGuard();
    this.gImgBg.loadByURL(background);
    this.onTap(this, this.skip);
    this.onTap(this.gBtnSure, () => this.close());
    this.onTap(this.gBtnAgain, (tap: EngineTouchEvent) => {
      // The result may come at once. Without this, the same tap would then skip it.
      tap.stopPropagation();
      if (guard.pass()) this.again();
    });
    this.setSize(640, GameUtil.stageHeight);
  }

  override get isNews(): boolean {
    return true;
  }

  override tellLater(): void {
    const { order } = this;
    this.order = [];
    whenCalm(() => {
      this.prepare(order);
      this.placeAll();
    });
  }

  /** The lowest quality at which a new hero is presented on the whole screen. */
  protected abstract get leastShownQuality(): number;

  protected abstract again(): void;

  /** Shows the price of "again" with `showCost`. Called again when the bag changes. */
  protected abstract refreshCost(): void;

  /** Called when all results are visible. */
  protected onRevealed(): void {}

  protected reveal(
    heroIds: readonly number[],
    items: readonly PropVo[],
    turned: readonly SoulFromHeroVo[],
    times: number,
  ): void {
    this.revealInOrder(revealOrder(heroIds, items, turned), times);
  }

  private prepare(order: readonly Drawn[]): void {
    this.clear();
    this.open();
    this.order = order;
    const rows = Math.ceil(this.order.length / COLUMNS);
    this.gGroupItem.scale.set(this.order.length <= FEW.count ? FEW.scale : Math.min(1, ROWS / rows));
  }

  protected revealInOrder(order: readonly Drawn[], times: number): void {
    this.prepare(order);
    this.canSkip = times > 1;
    Effect.preLoadEffect(REVEAL_EFFECT);
    this.revealNext();
  }

  protected showCost(cost: { tid: number; count: number; held: number }): void {
    this.gBtnAgain.showCost(cost);
    this.gTxtBagCount.htmlText = heldText(cost.tid, cost.held, cost.held >= cost.count);
  }

  override fitStage(): void {
    if (this.height !== GameUtil.stageHeight) this.setSize(640, GameUtil.stageHeight);
  }

  override active(): void {
    super.active();
    this.listen(EventName.HIDE_NEW_HERO_TIPS, this.onShowOver);
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.refreshCost);
  }

  override deActive(): void {
    super.deActive();
    // The back key closes the window although some results haven't appeared yet.
    if (PopPanelManager.getInstance().isClosingAll && this.cells.length < this.order.length) this.tellLater();
    this.clear();
  }

  private set canSkip(value: boolean) {
    this.gTxtSkip.visible = value;
    this.gGroupBottom.visible = !value;
    this.gGroupItem.touchChildren = !value;
  }

  private revealNext(): void {
    const drawn = this.order[this.cells.length];
    if (!drawn) this.finish();
    else if (!this.startShow(drawn)) this.drop();
  }

  /**
   * Presents a hero on the whole screen if his quality is high enough. Returns whether it does; a subclass that returns
   * true must call `drop` afterwards.
   */
  protected startShow(drawn: Drawn): boolean {
    if (!this.hasShow(drawn)) return false;
    const { heroId: id, items: propArr } = drawn;
    const fight = propArr.length ? 0 : HeroPartyManager.getInstance().getPartyInitFightByHeroId(id);
    this.awaited = propArr;
    this.appDispatcher(EventName.SHOW_GET_NEW_HERO_TIPS, { id, fight, propArr, isDefaultQuality: true });
    return true;
  }

  private hasShow({ heroId, items }: Drawn): boolean {
    const heroes = HeroManager.getInstance();
    const row = heroes.getHeroConfigData(heroId);
    if (!row || !RandEventManager.getInstance().showGetHero) return false;
    if (items.length) return row.quality >= ColorType.PURPLE;
    const { quality } = heroes.getOneHeroInfoMsg(heroId) ?? row;
    return quality >= this.leastShownQuality && quality !== ColorType.BLUE_PLUS;
  }

  private onShowOver({ data }: LumEvent<ShowEnd>): void {
    if (!this.awaited || data.vo !== this.awaited) return;
    this.awaited = null;
    this.drop();
  }

  protected drop(): void {
    const cell = this.place();
    cell.scale.set(2);
    tween(cell.scale)
      .to({ x: 0.6, y: 0.6 }, FALL, ease.quad.in)
      .call(() => {
        const flash = Effect.createEffect(REVEAL_EFFECT);
        this.gEffectArr.add(flash);
        flash.showEffect(cell.x, cell.y, this.gGroupItem, -1, () => this.gEffectArr.delete(flash));
        this.revealNext();
      })
      .to({ x: 1, y: 1 }, RISE, ease.quad.in);
  }

  /** Adds the next cell. All rows together are centred, and so are the cells of each row. */
  private place(): DrawnCell {
    const at = this.cells.length;
    const row = Math.floor(at / COLUMNS);
    const rows = Math.ceil(this.order.length / COLUMNS);
    const inRow = Math.min(COLUMNS, this.order.length - row * COLUMNS);
    const cell = this.gGroupItem.addChild(new DrawnCell(this.order[at]));
    cell.position.set(((at % COLUMNS) - (inRow - 1) / 2) * PITCH.x, (row - (rows - 1) / 2) * PITCH.y);
    this.cells.push(cell);
    return cell;
  }

  private skip(): void {
    if (!this.gTxtSkip.visible) return;
    this.stop();
    this.placeAll();
  }

  private placeAll(): void {
    while (this.cells.length < this.order.length) this.place();
    this.finish();
  }

  private finish(): void {
    this.canSkip = false;
    this.onRevealed();
  }

  private stop(): void {
    this.awaited = null;
    for (const effect of this.gEffectArr) effect.reset();
    this.gEffectArr.clear();
    for (const { scale } of this.cells) {
      stopTweens(scale);
      scale.set(1);
    }
  }

  private clear(): void {
    this.stop();
    for (const cell of this.cells) cell.dispose();
    this.cells = [];
    this.order = [];
  }
}
