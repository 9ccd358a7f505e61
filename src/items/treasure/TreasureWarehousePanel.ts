/*
 * Shows worn treasures and those in the bag in one sorted grid, filtered by tab. `fill` is the
 * single path to the list: opening the panel, changing the tab and `EQUIPPED_TREASURE_UPDATE` all
 * lead there. It merges both sources, sorts them and pads them with nulls, and each
 * `TreasureWarehouseGrid` draws one entry. A tap on a filled cell opens the tips from which the
 * treasure can be put into a suit.
 */
import { EventName } from '#core/bus/EventName';
import { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { LumScroller } from '#ui/list/LumScroller';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { TabBar } from '#ui/window/TabBar';
import { TabData } from '#ui/window/TabData';
import { BagManager } from '../bag/BagManager';
import type { PropVo } from '../prop/PropVo';
import { TreasureGrid } from './TreasureGrid';
import { finestFirst, TreasureManager } from './TreasureManager';
import { TreasureWarehouseTips } from './TreasureWarehouseTips';

/** The tabs' texts: all treasures, and then one for each sub-type. */
const TAB_TEXTS = [33126, 33105, 33106, 33107, 33108, 33109, 33110];
const TAB_WIDTH = 88;
const PER_ROW = 5;
const ROW_HEIGHT = 140;

/** A cell with a treasure, its level, and the suit in which it is worn. */
class TreasureWarehouseGrid extends BaseItemRenderer<PropVo | null> {
  private gGrid: TreasureGrid;
  private gImgSuit: Image;

  protected override configUI(): void {
    this.width = 122;
    this.height = ROW_HEIGHT;
    this.gGrid = this.addChild(new TreasureGrid());
    this.gGrid.x = 5;
    this.gImgSuit = this.addChild(new Image());
    this.gImgSuit.position.set(12, 8);
    this.gImgSuit.touchEnabled = false;
  }

  protected override drawRow(treasure: PropVo | null): void {
    const { gGrid } = this;
    // 0 stands for no suit, and then no suit picture is shown.
    const suit = treasure ? TreasureManager.getInstance().getTreasureEquipSuit(treasure.id) : 0;
    gGrid.setDataByPropVo(treasure);
    // The callback is set again on each draw, so that it holds the treasure now shown. For a null
    // entry the tap does nothing.
    gGrid.setCallBack(() => treasure && TreasureWarehouseTips.showTips(treasure));
    gGrid.showNameLabel();
    gGrid.setNameLabelSize(18);
    // Both cases are handled because a cell that is drawn again may still show the limit of its
    // former treasure.
    if (treasure) gGrid.showLevelLimit();
    else gGrid.hideLevelLimit();
    this.gImgSuit.source = suit ? `treasure_json.in_suit_${suit}_png` : null;
  }
}

/** Lists all treasures of the player, worn or not. */
export class TreasureWarehousePanel extends PopPanel {
  gTabPlace: Group;
  gListPlace: Group;
  private readonly gTabs: TabBar;
  private readonly gList: LumScroller;

  constructor() {
    super('skins.treasureWarehousePanel', Frame.MAIN);
    this.setImgTitle(209);
    const { gTabPlace, gListPlace } = this;
    this.gTabs = gTabPlace.addChild(new TabBar(0, 'window'));
    this.gTabs.setScrollerSize(gTabPlace.width, gTabPlace.height);
    this.gTabs.setTabs(TAB_TEXTS.map((id) => new TabData(TAB_WIDTH, LanguageUtil.getLanguage(id), 22, 57)));
    this.gTabs.addEventListener(TabBar.TAB_CHANGE, this.fill, this);
    this.gList = gListPlace.addChild(new LumScroller(TreasureWarehouseGrid, gListPlace.width, 0));
    this.gList.anchors = { top: 0, bottom: 0 };
    this.gList.setOrientation('rows', PER_ROW);
  }

  showPanel(tab = 0): void {
    // The tab must be chosen before `fill`, which takes the sub-type from it.
    this.gTabs.changeIndexOnly(tab);
    this.open();
    this.fill();
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.EQUIPPED_TREASURE_UPDATE, this.fill);
  }

  private fill(): void {
    // The tab index serves directly as the sub-type, so the order of `TAB_TEXTS` matters: 0 asks
    // for all treasures and 1 to 6 for one sub-type each.
    const subtype = this.gTabs.index;
    // The spread makes a new array, so sorting in place leaves the managers' own lists as they
    // are.
    const treasures = [
      ...TreasureManager.getInstance().getEquippedTreasureListBySubType(subtype),
      ...BagManager.getInstance().getTreasureBySubType(subtype),
    ].sort(finestFirst);
    // Adds empty cells, so that the last row is full and the rows fill the page.
    const rowsInSight = Math.floor(this.gListPlace.height / ROW_HEIGHT);
    // With room for 4 rows, 12 treasures need 3, so 5 * 4 = 20 entries are made, 8 of them null.
    // With 23 treasures, 5 rows are needed and 25 entries are made.
    const length = PER_ROW * Math.max(rowsInSight, Math.ceil(treasures.length / PER_ROW));
    this.gList.updateData(
      Array.from({ length }, (_, at) => treasures[at] ?? null),
      true,
    );
  }
}
