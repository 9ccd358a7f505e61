/*
 * Lets the player choose a slot, a recipe and a number of times, and sends the request to compose.
 * Choosing a slot rebuilds the cells and selects a recipe, which in turn fills both pieces, the
 * stepper's limit and the prices. Changes of the bag or the money recalculate limit, prices and
 * red dots without a new selection. The chosen row is the shared state: it is null if the slot has
 * no recipes, and the methods that read it allow for that.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { PopTabView } from '#ui/base/PopTabView';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { type Cost, shortFor } from '#ui/cost/price';
import type { PropGrid } from '#ui/item/PropGrid';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { NumberStepper } from '#ui/widget/NumberStepper';
import { TapGuard } from '#ui/widget/TapGuard';
import { TabBar } from '#ui/window/TabBar';
import { TabData } from '#ui/window/TabData';
import { BagManager } from '../../bag/BagManager';
import { PropManager } from '../../prop/PropManager';
import { held } from '../TreasureForge';
import { EquipComposeController } from './EquipComposeController';
import { EquipComposeGrid } from './EquipComposeGrid';
import { composePrice, type EquipComposeConfigVo, EquipComposeManager } from './EquipComposeManager';
import { tellLack } from './tellLack';

/** Names of the slots, from slot 1 on. */
const TYPE_TEXTS = [30001, 30013, 30002, 30014];
const PER_LINE = 5;
const PITCH_X = 115;
const PITCH_Y = 140;

const manager = () => EquipComposeManager.getInstance();

/** The page that composes several pieces of equipment into a better one. */
export class EquipComposeTabView extends PopTabView {
  gImgBg: Image;
  gMaterial: PropGrid;
  gResult: PropGrid;
  gGrpStar1: Group;
  gGrpStar2: Group;
  gStepper: NumberStepper;
  gImgStone: Image;
  gTxtStone: Label;
  gImgCopper: Image;
  gTxtCopper: Label;
  gTypePlace: Group;
  gScroll: Scroller;
  gGrpGrids: Group;
  gBtnCompose: SimpleButton;
  gBtnComposeAll: SimpleButton;
  private readonly gTypeBar: TabBar;
  private readonly grids: EquipComposeGrid[] = [];
  /**
   * Both compose buttons ask this one guard.
   */
  private readonly guard = new TapGuard(300);
  private row: EquipComposeConfigVo | null = null;

  constructor() {
    super('skins.equipComposeTabView');
    this.gImgBg.source = UrlManager.getEquipComposeBgUrl();
    this.gImgStone.source = MoneyUtil.getMoneyIconUrlByTid(MoneyId.STONES);
    this.gImgCopper.source = MoneyUtil.getMoneyIconUrlByTid(MoneyId.COPPER_COIN);
    this.gMaterial.showStar = this.gResult.showStar = false;
    this.gMaterial.showCount = this.gMaterial.showCost = true;
    // The constructor uses the skin's parts right after super, so they must be in place by then.
    this.gStepper.showMinAndMax = false;
    this.gStepper.minimum = 1;
    this.gStepper.addEventListener(NumberStepper.CHANGE, this.updateCost, this);
    this.gTypeBar = this.gTypePlace.addChild(new TabBar(1, 'window'));
    this.gTypeBar.setScrollerSize(620, 73);
    this.gTypeBar.setTabs(TYPE_TEXTS.map((text) => new TabData(152, LanguageUtil.getLanguage(text))));
    this.gTypeBar.addEventListener(TabBar.TAB_CHANGE, this.showType, this);
    this.onTap(this.gBtnCompose, this.compose);
    this.onTap(
      this.gBtnComposeAll,
      () => this.guard.pass() && EquipComposeController.getInstance().sendEquipComposeAll(this.type),
    );
  }

  override show(): void {
    // The search gives −1 if nothing can be composed in any slot, and the first slot is taken
    // then.
    const first = TYPE_TEXTS.findIndex((_, index) => manager().checkCanEquipComposeByType(index + 1));
    // The index must be set before showType, which derives the slot from it.
    this.gTypeBar.changeIndexOnly(Math.max(0, first));
    this.showType();
  }

  protected override registerGlobalEventHandler(): void {
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.updateMeans);
    this.listenPerFrame(RoleManager.selfPlayerVo, SelfPlayerVo.MONEY_UPDATE, this.updateMeans);
    // Unlike the two listeners above, this one also sets the stepper to its new maximum, since the
    // materials have just been spent.
    this.listen(EventName.EQUIP_COMPOSE_SUCCESS, this.chooseMost);
  }

  /**
   * Slots count from 1, tabs from 0.
   */
  private get type(): number {
    return this.gTypeBar.index + 1;
  }

  private showType(): void {
    const { grids, gScroll } = this;
    const rows = manager().getConfigListByType(this.type);
    // Cells are reused between slots, and the surplus is disposed of. With 12 cells and 8 rows,
    // the last 4 go.
    for (const grid of grids.splice(rows.length)) {
      grid.removeFromParent();
      grid.dispose();
    }
    rows.forEach((row, i) => {
      grids[i] ??= this.gGrpGrids.addChild(new EquipComposeGrid());
      grids[i].position.set((i % PER_LINE) * PITCH_X, Math.floor(i / PER_LINE) * PITCH_Y);
      grids[i].setEquipComposeConfig(row);
      grids[i].nameRoom = PITCH_X;
      grids[i].showNameLabel();
      // The callback is replaced along with the row, so a reused cell selects its new recipe. A
      // tap on the chosen cell does nothing and leaves the stepper as the player set it.
      grids[i].setCallBack(() => row !== this.row && this.select(row));
    });
    const first = Math.max(
      0,
      rows.findIndex(({ tid }) => manager().checkCanEquipComposeByTid(tid)),
    );
    // The furthest scroll position. 12 rows make 3 lines, so this is 420 less the height of the
    // list. It is negative if all lines fit, and the outer maximum below then keeps the list at 0.
    const end = Math.ceil(rows.length / PER_LINE) * PITCH_Y - gScroll.height;
    gScroll.stopAnimation();
    gScroll.scrollV = Math.max(0, Math.min(grids[first]?.y ?? 0, end));
    this.select(rows[first] ?? null);
  }

  private select(row: EquipComposeConfigVo | null): void {
    this.row = row;
    // Comparing objects works because the manager's filter returns the same row objects that the
    // cells hold. With a null row no cell is marked.
    for (const grid of this.grids) grid.select = grid.equipComposeConfig === row;
    showPiece(this.gMaterial, this.gGrpStar1, row?.materialTid ?? 0, row?.count ?? 0);
    showPiece(this.gResult, this.gGrpStar2, row?.tid ?? 0, 1);
    this.chooseMost();
  }

  private chooseMost(): void {
    // This must come first, since it recalculates the maximum that the next line reads.
    this.updateMeans();
    this.gStepper.text = this.gStepper.maximum;
  }

  private updateMeans(): void {
    const { row, gTypeBar } = this;
    this.gMaterial.updateTxtRBByCost();
    // Only the material sets the limit, not the money. With 17 held and 5 needed the limit is 3;
    // with 3 held it would be 0 and is raised to 1, so that the price of one piece is still shown.
    this.gStepper.maximum = Math.max(1, row ? Math.floor(held(row.materialTid) / row.count) : 0);
    this.updateCost();
    for (const index of TYPE_TEXTS.keys()) {
      if (manager().checkCanEquipComposeByType(index + 1)) gTypeBar.showTipIcon(index);
      else gTypeBar.hidTipIcon(index);
    }
    for (const grid of this.grids) {
      if (manager().checkCanEquipComposeByTid(grid.equipComposeConfig.tid)) grid.addBubble(83, 4);
      else grid.removeBubble();
    }
  }

  private updateCost(): void {
    // The material is the third entry of the price and is left out here. Without a row both values
    // are undefined and the texts become empty.
    const [stones, copper] = this.row ? composePrice(this.row, this.gStepper.value) : [];
    this.gTxtStone.htmlText = amount(stones);
    this.gTxtCopper.htmlText = amount(copper);
  }

  private compose(): void {
    const { row } = this;
    if (!this.guard.pass() || !row) return;
    const times = this.gStepper.value;
    // The limit ignores stones and copper and is at least 1, so the whole price has to be checked
    // before the request.
    const lack = shortFor(composePrice(row, times));
    if (lack) tellLack(lack);
    else EquipComposeController.getInstance().sendEquipCompose(row.tid, times);
  }
}

/**
 * Each price is checked by itself, so stones can be red while copper is green.
 */
function amount(cost?: Cost): string {
  return cost
    ? HtmlUtil.color(MoneyUtil.formatMoney(cost.count), shortFor([cost]) ? ColorUtil.RED_STR : ColorUtil.GREEN_STR)
    : '';
}

function showPiece(cell: PropGrid, stars: Group, tid: number, count: number): void {
  cell.setData(tid, count);
  cell.showNameLabel();
  // The piece is read back from the cell, so setData has to come before. A cell without a piece
  // gets no stars.
  const wanted = cell.propVo ? PropManager.getInstance().getEquipStar(cell.propVo) : 0;
  // The slice is a copy, so destroying stars can't upset the loop.
  for (const star of stars.children.slice(wanted)) star.destroy();
  while (stars.children.length < wanted)
    stars.addChild(new Image('hero_json.hero_star_icon3_png')).x = 19 * (stars.children.length - 1);
}
