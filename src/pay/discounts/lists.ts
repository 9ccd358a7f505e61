/*
 * Draws the monthly and the new-server offer as lists of packs. A page passes its manager's whole
 * `list` to the scroller, while the rows get the same manager through their own constructor, so
 * page and rows read one shared state. The offers differ in when a row counts as running and in
 * where the page takes its remaining time from.
 */
import type { CellSource } from '#engine/list/List';
import type { LumScroller } from '#ui/list/LumScroller';
import { PackRow } from '../pack/PackRow';
import type { Pack } from '../pack/packs';
import type { DiscountManager } from './DiscountManager';
import { DiscountPage } from './DiscountPage';
import { MonthlyLimitManager, NewServerDiscountManager } from './managers';

const LEFT = { textId: 1000370, none: '#9D8B71' };

abstract class DiscountRow extends PackRow {
  constructor(protected readonly manager: DiscountManager) {
    super(manager.offer.goods, undefined, LEFT);
  }
}

/** An offer's page that shows all packs as a list. */
abstract class DiscountListView extends DiscountPage {
  private readonly gList: LumScroller;

  constructor(manager: DiscountManager, Row: CellSource, skinName?: string) {
    super(manager, skinName);
    this.gList = this.addList(Row);
    this.gList.keepOrder(({ index }: Pack) => index);
  }

  /**
   * Opening the page and redrawing it are the same step, as the scroller takes the complete list
   * each time.
   */
  protected override showList(): void {
    this.draw();
  }

  protected override draw(): void {
    this.gList.updateData(this.manager.list);
  }
}

export class MonthlyLimitViewItem extends DiscountRow {
  constructor() {
    super(MonthlyLimitManager.getInstance());
  }

  /**
   * Read anew at each call, so a row stops running as soon as `timeLeft` falls to 0.
   */
  protected get isRunning(): boolean {
    return this.manager.timeLeft > 0;
  }
}

export class MonthlyLimitPanel extends DiscountListView {
  constructor() {
    super(MonthlyLimitManager.getInstance(), MonthlyLimitViewItem, 'monthlyLimitView');
  }
}

class NewServerDiscountItem extends DiscountRow {
  constructor() {
    super(NewServerDiscountManager.getInstance());
  }

  /** The hall removes this offer's entry when the offer ends, so a visible row can always be bought. */
  protected get isRunning(): boolean {
    return true;
  }
}

export class NewServerDiscountView extends DiscountListView {
  constructor() {
    super(NewServerDiscountManager.getInstance(), NewServerDiscountItem);
  }

  /**
   * Takes the time from `gHallVo` and not from the manager.
   */
  override get surplusTime(): number {
    return this.gHallVo.getSurplusTime();
  }
}
