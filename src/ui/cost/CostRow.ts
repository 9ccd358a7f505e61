import { ColorUtil } from '#core/color/ColorUtil';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_SHORT_OF } from '#core/text/words';
import { BagManager } from '#items/bag/BagManager';
import { PropManager } from '#items/prop/PropManager';
import { iconUrlOf } from '#items/prop/propOf';
import { tellShortage } from '#items/shortage/tellShortage';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { BaseContainer } from '../base/BaseContainer';
import { HtmlUtil } from '../text/HtmlUtil';
import { ComAttValueItem } from './ComAttValueItem';
import type { Cost } from './price';

/** A cell is narrower if the row has many of them. */
const CELL = 200;
const ICON = 45;
const GAP = 10;
const MARGIN = 16;
/** If the cells are closer together, they show only what is needed. Its colour still tells whether the player has it. */
const LEAST_FOR_OWNED = 130;

const ownedOf = (tid: number): number =>
  MoneyUtil.changeIdToType(tid) ? MoneyUtil.getMoneyCountByTid(tid) : BagManager.getInstance().getPropCountByTid(tid);

/**
 * A price, with one "owned/needed" cell for each item or currency, in the middle of the row's width. The cells are
 * updated when the bag or the player's money changes. In a skin: `<CostRow id="gCosts" y="860" width="640"/>`.
 */
export class CostRow extends BaseContainer {
  /**
   * Returns how many the player owns. Set this if the price has things that are neither items of the bag nor
   * currencies.
   */
  countOwned: (tid: number) => number;
  private cells: ComAttValueItem[];
  private costs: readonly Cost[];

  protected override configUI(): void {
    this.height = ICON;
    this.countOwned = ownedOf;
    this.cells = [];
    this.costs = [];
  }

  show(costs: readonly Cost[]): void {
    this.costs = costs;
    this.refresh();
  }

  /** The first cost that the player can't pay, or null. */
  get short(): Cost | null {
    return this.costs.find((cost) => this.isShort(cost)) ?? null;
  }

  /** Whether the player can pay. If not, this also tells him what is missing and where to get it. */
  checkEnough(shortText = TEXT_SHORT_OF): boolean {
    const { short } = this;
    if (!short) return true;
    const name = PropManager.getInstance().getPropConfigData(short.tid)?.colorName ?? '';
    tellShortage(short, { text: LanguageUtil.getLanguage(shortText, name), way: 'tips' });
    return false;
  }

  refresh(): void {
    const { cells, costs } = this;
    const pitch = Math.min(CELL, (this.width - 2 * MARGIN + GAP) / costs.length - GAP) + GAP;
    const left = (this.width - costs.length * pitch + GAP) / 2;
    for (const [at, cell] of cells.entries()) cell.visible = at < costs.length;
    costs.forEach((cost, at) => {
      const { tid, count } = cost;
      const needed = MoneyUtil.formatMoney(count);
      const text = pitch < LEAST_FOR_OWNED ? needed : `${MoneyUtil.formatMoney(this.countOwned(tid))}/${needed}`;
      const value = HtmlUtil.color(text, this.isShort(cost) ? ColorUtil.RED_STR : ColorUtil.GREEN_STR);
      cells[at] ??= this.addChild(new ComAttValueItem());
      cells[at].setData(ComAttValueItem.TYPE_SIMPLE, pitch - GAP, iconUrlOf(tid), value, '', true, ICON, ICON, true);
      cells[at].setAttItemId(tid);
      cells[at].x = left + at * pitch;
    });
  }

  override active(): void {
    super.active();
    this.listen(BagManager.getInstance(), BagManager.UPDATE, this.refresh);
    this.listen(RoleManager.selfPlayerVo, SelfPlayerVo.MONEY_UPDATE, this.refresh);
    this.refresh();
  }

  /**
   * A negative amount means that the client doesn't know how many the player owns. Then only the server checks the
   * price.
   */
  private isShort({ tid, count }: Cost): boolean {
    const owned = this.countOwned(tid);
    return owned >= 0 && count > owned;
  }
}
