/*
 * Builds the two list windows of a pass, for level rewards and for payment rewards. The shared
 * base fills its scrolling list when the window becomes active and again at each event of its
 * kind. The subclasses choose the title, the event and the goals.
 */
import type { Signal } from '#core/bus/EventName';
import { LumScroller } from '#ui/list/LumScroller';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { PassController } from './PassController';
import type { PassGoal } from './PassTrack';
import type { PassLevelItem, PassPayItem } from './passItems';

const SIZE = { width: 588, height: 626 };
const TITLES = { levels: 303, pay: 304 };
/**
 * Leaves 588 - 20 - 548 = 20 at the right of the window and 626 - 72 - 532 = 22 at the bottom.
 */
const LIST = { x: 20, y: 72, width: 548, height: 532, gap: 6 };

/** The window that lists all rewards of one kind. */
abstract class PassListPanel extends PopPanel {
  private readonly gList: LumScroller;

  constructor(
    skinName: string,
    Row: new () => PassLevelItem | PassPayItem,
    title: number,
    private readonly changes: Signal,
  ) {
    super(skinName, Frame.DIALOG_NO_STRIP);
    this.setSize(SIZE.width, SIZE.height);
    this.setSubImgTitle(title);
    // Starts empty: `goals` can't be read here, because a subclass sets its `controller` only
    // after this constructor has returned.
    this.gList = this.addChild(new LumScroller(Row, LIST.width, LIST.height, 0, LIST.gap));
    this.gList.position.set(LIST.x, LIST.y);
  }

  /**
   * Read again at each refill, since a change of state also changes the order.
   */
  protected abstract get goals(): readonly PassGoal[];

  override active(): void {
    super.active();
    this.listen(this.changes, this.updateView);
    this.updateView();
  }

  private updateView(): void {
    this.gList.updateData(this.goals);
  }
}

export abstract class PassLevelPanel extends PassListPanel {
  constructor(
    private readonly controller: PassController,
    skinName: string,
    Row: new () => PassLevelItem,
  ) {
    super(skinName, Row, TITLES.levels, controller.manager.pass.events.levels);
  }

  protected get goals(): readonly PassGoal[] {
    return this.controller.manager.getLevelCfg();
  }
}

export abstract class PassPayPanel extends PassListPanel {
  constructor(
    private readonly controller: PassController,
    skinName: string,
    Row: new () => PassPayItem,
  ) {
    super(skinName, Row, TITLES.pay, controller.manager.pass.events.pay);
  }

  protected get goals(): readonly PassGoal[] {
    return this.controller.manager.getPayCfg();
  }
}
