/*
 * Builds the altar window with its two tabs, hero summoning and the page for rebirth and rollback.
 * The second tab stays closed until the main city has reached a configured level.
 */
import { SysParamManager } from '#core/config/SysParamManager';
import { MainCityPanelManager } from '#maincity/level/MainCityPanelManager';
import { Message } from '#ui/message/Message';
import { Frame } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { HeroRebirthTabView } from './HeroRebirthTabView';
import { HeroSummonTabView } from './HeroSummonTabView';
import { AltarParam } from './messages';

const TAB_TEXTS = [1000169, 1000540];
const TITLE = 187;
const REBIRTH = 1;

export class HeroAltarPanel extends PopTabPanel {
  constructor() {
    super('', Frame.MAIN);
    this.setImgTitle(TITLE);
  }

  protected override initClasss(): void {
    // The order must match TAB_TEXTS, and the rebirth view must stay at index REBIRTH, which
    // getTabIsOpen checks.
    this.gClass = [HeroSummonTabView, HeroRebirthTabView];
  }

  protected override initTabDatas(): void {
    this.makeTabs(TAB_TEXTS);
  }

  override getTabIsOpen(index: number, showMessage = false): boolean {
    // Without this parameter the tab is open. If gate.num is 10, level 9 is refused and level 10
    // is accepted.
    const gate = SysParamManager.getInstance().getSysParam(AltarParam.REBIRTH_LEVEL);
    const { mainCityLevel } = MainCityPanelManager.getInstance().mainCityInfoVo;
    if (index !== REBIRTH || !gate || mainCityLevel >= gate.num) return true;
    if (showMessage) Message.show(gate.des);
    return false;
  }
}
