import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { mayUse } from '#guide/functionOpen/mayUse';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { cityQuestions } from '#maincity/city/cityQuestions';
import { PopTabView } from '#ui/base/PopTabView';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { leadTo, tellAbsent } from '#ui/message/leadTo';
import { Frame } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { composeQuestions } from './composeQuestions';
import { EquipComposeTabView } from './EquipComposeTabView';

const TAB_TEXTS = [14562, 14563];
const HELP_TOPICS = [2006, 3027];
const DRAGON_SOULS = 1;
const TITLE = 27;

export class EquipComposePanel extends PopTabPanel {
  gBtnHelp: SimpleButton;

  constructor() {
    super('skins.equipComposePanel', Frame.MAIN);
    this.setSize(640, 1085);
    this.setImgTitle(TITLE);
    // Above the pages, which were added after it.
    this.addChild(this.gBtnHelp);
    this.onTap(this.gBtnHelp, () => leadTo(EventName.OPEN_HELP_CENTER, HELP_TOPICS[this.gCurIndex]));
  }

  protected override initClasss(): void {
    this.gClass = [EquipComposeTabView, composeQuestions.dragonSoulPage() ?? PopTabView];
  }

  protected override initTabDatas(): void {
    this.makeTabs(TAB_TEXTS.map((text) => LanguageUtil.getLanguage(text)));
  }

  override getTabIsOpen(index: number, showMessage = false): boolean {
    if (index !== DRAGON_SOULS) return true;
    const isThere = composeQuestions.dragonSoulPage() !== null;
    if (!showMessage)
      return isThere && !!SystemOpenManager.getInstance().getSystempOpenConfigVo(SystemIconID.DRAGON_SOUL)?.isOpened;
    if (!mayUse(SystemIconID.DRAGON_SOUL)) return false;
    if (!isThere) tellAbsent();
    return isThere;
  }

  override checkTipsIcon(): void {
    this.markTab(DRAGON_SOULS, cityQuestions.canComposeDragonSoul());
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(GameDispatcher.getInstance(), EventName.DRAGON_SOUL_INFO_UPDATE, this.checkTipsIcon);
  }
}
