/*
 * Shows the first tab of an introduction as one scrolling list. `showPanel` looks up the
 * introduction and stores its entries, and `active` fills the list from them. The entry objects
 * are kept in `gItems`, which is passed to `fillIntroduction` at each filling.
 */
import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';
import { Frame } from '../window/Frame';
import { PopPanel } from '../window/PopPanel';
import { ComModuleManager } from './ComModuleManager';
import type { FunIntroduceItem } from './FunIntroduceItem';
import type { FunIntroduceVo } from './FunIntroducePanelVo';
import { fillIntroduction } from './introductionList';

/** Explains a function with pictures and texts on one page. */
export class FunIntroductionPanel extends PopPanel {
  gScroller: Scroller;
  gGroup: Group;
  private gItems: FunIntroduceItem[];
  private gVoList: readonly FunIntroduceVo[];

  constructor() {
    super('skins.funIntroducePanelSkin', { ...Frame.DIALOG, bgIsAtTheTop: true });
  }

  protected override configUI(): void {
    this.gItems = [];
    this.gVoList = [];
    this.fitTo(this.gScroller);
  }

  showPanel(type = 0): void {
    const vo = ComModuleManager.getInstance().getFunIntroducePanelVoByType(type);
    if (!vo) return;
    this.setImgTitle(vo.titldId);
    // The entries must be stored before `open`, so that `active` doesn't fill the list with those
    // of the last function. Without a tab the list is empty.
    this.gVoList = vo.tabDataList[0]?.voList ?? [];
    this.open();
  }

  override active(): void {
    super.active();
    this.refreshIntroductionItemList();
  }

  private refreshIntroductionItemList(): void {
    fillIntroduction(this.gScroller, this.gGroup, this.gItems, this.gVoList);
  }
}
