import { GameDispatcher } from '#core/bus/GameDispatcher';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Frame } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { TabData } from '#ui/window/TabData';
import { tabOf } from './LookTab';
import { MainRoleChangHeadTab } from './MainRoleChangHeadTab';
import { LOOK_KINDS } from './messages';
import { RoleMsgManager } from './RoleMsgManager';

/** The portraits, and then the kinds in their order. */
const TAB_TEXTS = [44255, 44250, 31112, 31116, 31124, 31128];
const NARROW_TABS = { style: 143, width: 96, gap: -2 };

/** Where the player chooses how others see him. */
export class MainRoleChangHeadView extends PopTabPanel {
  constructor() {
    super('', Frame.DIALOG_NO_STRIP);
    this.setSize(588, 760);
    this.setSubImgTitle(198);
  }

  protected override initClasss(): void {
    this.gClass = [MainRoleChangHeadTab, ...LOOK_KINDS.map(tabOf)];
  }

  protected override initTabDatas(): void {
    const { style, width, gap } = NARROW_TABS;
    this.gTabDatas = TAB_TEXTS.map((text) => new TabData(width, LanguageUtil.getLanguage(text)));
    this.setTabBtnFormat(style, 106, gap, 580, 73, false);
    this.setTabBtnPos(4, 30);
    this.setTabBtnsPos(7, 23);
  }

  protected override registerGlobalEventHandler(): void {
    this.listenPerFrame(GameDispatcher.getInstance(), RoleMsgManager.UPDATE_CHANG_HEAD_RED_TIPS, this.checkTipsIcon);
  }

  override checkTipsIcon(): void {
    const looks = RoleMsgManager.getInstance();
    const marks = [looks.newPortraits, ...LOOK_KINDS.map((kind) => looks[kind].marks)];
    for (const [tab, { any }] of marks.entries()) this.markTab(tab, any);
  }
}
