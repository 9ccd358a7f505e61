/*
 * Builds the window around two pages, one for equipment and one for dragon souls. The tab index
 * ties the tab texts, the page classes and the help topics together, so their order must agree.
 * The dragon soul tab alone can be locked and get a red dot here.
 */
import { EventName } from '#core/bus/EventName';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Frame } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { DragonSoulComposeTabView } from '../../dragonSoul/DragonSoulComposeTabView';
import { DragonSoulManager } from '../../dragonSoul/DragonSoulManager';
import { EquipComposeTabView } from './EquipComposeTabView';

const TAB_TEXTS = [14562, 14563];
const HELP_TOPICS = [2006, 3027];
const DRAGON_SOULS = 1;
const TITLE = 27;

export class EquipComposePanel extends PopTabPanel {
  gBtnHelp: SimpleButton;

  constructor() {
    super('skins.equipComposePanel', Frame.MAIN);
    this.setImgTitle(TITLE);
    // Brings the button to the front. The pages were added later, and would cover it.
    this.addChild(this.gBtnHelp);
    // The index is read at the tap, so the help fits the tab that is open then.
    this.onTap(this.gBtnHelp, () => this.appDispatcher(EventName.OPEN_HELP_CENTER, HELP_TOPICS[this.gCurIndex]));
  }

  protected override initClasss(): void {
    this.gClass = [EquipComposeTabView, DragonSoulComposeTabView];
  }

  protected override initTabDatas(): void {
    this.makeTabs(TAB_TEXTS);
  }

  override getTabIsOpen(index: number, showMessage = false): boolean {
    // For other tabs the check stops at the first half, and the dragon soul manager isn't asked.
    return index !== DRAGON_SOULS || DragonSoulManager.getInstance().isDragonSoulOpen(showMessage);
  }

  override checkTipsIcon(): void {
    this.markTab(DRAGON_SOULS, DragonSoulManager.getInstance().getDragonSoulComposeBubble());
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.DRAGON_SOUL_INFO_UPDATE, this.checkTipsIcon);
  }
}
