import { EventName } from '#core/bus/EventName';
import { PropShopType } from '#core/const/PropShopType';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { TabBar } from '#ui/window/TabBar';
import { TabData } from '#ui/window/TabData';
import { ResourceGetConst } from './ResourceGetConst';
import { ResourceGetManager } from './ResourceGetManager';
import { ResourceGetTabView } from './ResourceGetTabView';

const TAB_WIDTH = 156;

/** Lists ways to get a resource of which the player has too little. All tabs share one list. */
export class ResourceGetPanel extends PopPanel {
  gTabs: Group;
  private gTabBar: TabBar;
  private gView: ResourceGetTabView;

  constructor() {
    super('skins.resourceGetPanel', Frame.MAIN);
    this.setImgTitle(107);
  }

  protected override configUI(): void {
    this.gView = this.addChild(new ResourceGetTabView());
    this.gView.anchors = { left: 20, top: 70, bottom: 41 };
    this.gTabBar = this.gTabs.addChild(new TabBar(0, 'window'));
    const names = ResourceGetConst.RESOURCE_NAME_LANGUAGE_ID;
    this.gTabBar.setTabs(this.types.map((type) => new TabData(TAB_WIDTH, LanguageUtil.getLanguage(names[type]))));
    this.gTabBar.addEventListener(TabBar.TAB_CHANGE, this.showWays, this);
    this.showWays();
  }

  /** Opens the window at a resource. If the resource has no tab, the first tab is chosen. */
  showTabByType(type: number | null): void {
    this.gTabBar.changeIndexOnly(Math.max(0, this.types.indexOf(type ?? 0)));
    this.showWays();
    this.open();
  }

  override active(): void {
    super.active();
    this.appDispatcher(EventName.GET_WAREHOUSE_DATA);
    // Asks for the player's purchases so far. Until they are known, the list can't offer to buy anything.
    this.appDispatcher(EventName.SEND_PROPSHOP_REQ, PropShopType.PROP);
  }

  private get types(): readonly number[] {
    return ResourceGetManager.getInstance().typeList;
  }

  private showWays(): void {
    this.gView.show(this.types[this.gTabBar.index]);
  }
}
