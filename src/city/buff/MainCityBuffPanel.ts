/*
 * Stacks an entry for each city buff in a scrolling group. Opening the window builds the entries
 * from MainCityManager and closing it discards them. In between, an entry that folds or unfolds
 * sends the layout event, and the panel sets the positions anew.
 */
import { EventName } from '#core/bus/EventName';
import type { Group } from '#engine/layout/Group';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { MainCityBuffItem } from './MainCityBuffItem';

const GAP = 10;

/** The window with the items that give the whole city a buff. */
export class MainCityBuffPanel extends PopPanel {
  static readonly MAIN_CITY_BUFF_PANEL_LAYOUT_ITEMS = EventName.MAIN_CITY_BUFF_PANEL_LAYOUT_ITEMS;

  gGroup: Group;
  readonly gItemList: MainCityBuffItem[] = [];

  constructor() {
    super('skins.mainCityBuffPanel', Frame.MAIN_RISING);
    this.setImgTitle(159);
  }

  override active(): void {
    super.active();
    this.listen(MainCityBuffPanel.MAIN_CITY_BUFF_PANEL_LAYOUT_ITEMS, this.layoutItems);
    this.updateView();
  }

  override deActive(): void {
    super.deActive();
    // Emptying the list makes the next opening build new entries instead of reusing removed ones.
    for (const entry of this.gItemList.splice(0)) {
      entry.reset();
      entry.removeFromParent();
    }
  }

  private updateView(): void {
    MainCityManager.getInstance().mainCityBuffList.forEach((buff, i) => {
      // An entry already at this index is reused and only gets new data.
      this.gItemList[i] ??= this.gGroup.addChild(new MainCityBuffItem());
      this.gItemList[i].setData(buff);
    });
    this.gGroup.scrollV = 0;
    this.layoutItems();
  }

  private layoutItems(): void {
    let y = 0;
    for (const entry of this.gItemList) {
      entry.y = y;
      // Folded entries 120 high lie at 0, 130, 260. If the second grows to 352, the third moves to
      // 492.
      y += entry.height + GAP;
    }
  }
}
