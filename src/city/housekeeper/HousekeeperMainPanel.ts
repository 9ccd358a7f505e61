/*
 * Shows a row for each kind of work and fills it with the manager's record. The rows are built
 * once, and all of them are filled again whenever the kinds or their settings change. The window
 * also leads through steps 3, 6 and 7 of a tutorial stage, while steps 4 and 5 take place in the
 * window where buildings are chosen.
 */
import { EventName } from '#core/bus/EventName';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { arrangeAll } from '#engine/display/layoutPass';
import type { Group } from '#engine/layout/Group';
import { tutorial } from '#guide/tutorial/tutorial';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { GlobalTips } from '#ui/tips/GlobalTips';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { HousekeeperManager } from './HousekeeperManager';
import { HOUSEKEEPER_KINDS } from './HousekeeperType';
import { HousekeeperTypeItem } from './HousekeeperTypeItem';

const TEXT_RULES = 7018;
const STAGE = 'AUTO_BUILD';

/** The housekeeper's window, with a row for each kind of work. */
export class HousekeeperMainPanel extends PopPanel {
  gGroupRows: Group;
  gBtnRule: SimpleButton;
  private rows: HousekeeperTypeItem[];

  constructor() {
    super('skins.housekeeperMainPanelSkin', Frame.MAIN);
    this.setImgTitle(254);
  }

  protected override configUI(): void {
    // Row `i` stands for `HOUSEKEEPER_KINDS[i]`, and `show` relies on this order.
    this.rows = HOUSEKEEPER_KINDS.map(() => this.gGroupRows.addChild(new HousekeeperTypeItem()));
    for (const row of this.rows) row.anchors = { percentHeight: 100 };
    this.onTap(this.gBtnRule, () => GlobalTips.getInstance().showRulesPanel(TEXT_RULES));
  }

  override active(): void {
    super.active();
    this.listen(EventName.HOUSEKEEPER_TYPE_LIST_UPDATE, this.show);
    this.listen(EventName.HOUSEKEEPER_SETTING_UPDATE, this.show);
    // The tutorial can move on while the window stays open, so its step is checked again here and
    // not just on opening.
    this.listen(EventName.DO_NEXT_GUIDE, this.guide);
    this.show();
    this.guide();
  }

  private show(): void {
    const manager = HousekeeperManager.getInstance();
    for (const [i, row] of this.rows.entries()) row.setData(manager.getHousekeeperTypeVo(HOUSEKEEPER_KINDS[i]));
  }

  /** In the tutorial the player chooses buildings, starts the work, and closes the window. */
  private guide(): void {
    // The tutorial is about buildings, so their kind of work must stay the first in
    // `HOUSEKEEPER_KINDS`.
    const [building] = this.rows;
    const point = (step: number, view: DisplayObject | undefined, tap: () => void) => {
      // The calls below are tried one after the other, and those for another step end here, before
      // the costly arranging of the layout.
      if (!view || !tutorial.checkIsInGuide(STAGE, step)) return;
      // New rows only get their places in the next frame, so they are arranged now.
      arrangeAll();
      tutorial.pointAt({ stage: STAGE, step, view, tap });
    };
    point(3, building.gBtnSetting, () => building.onSettingClickHandler());
    point(6, building.gBtnSwitch, () => building.onStatesClickHandler());
    point(7, this.gBtnClose, () => this.close());
  }
}
