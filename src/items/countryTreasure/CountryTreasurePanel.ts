/*
 * Shows the nation treasures one at a time, with model, name and lock, above a page for levels or
 * steps. The state behind it is `shownAt`, an index into the manager's `countryTreasureList`,
 * which must be set before the tabs or pages are asked for anything. Opening the window, turning
 * to another treasure and the server's answers all end in `updateView`, which fills the page and
 * the dots anew. Changes of the bag or the money refresh the dots alone.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { Clock } from '#engine/time/Clock';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { type ModelStage, ModelSuccess } from '#ui/effect/ModelStage';
import { Message } from '#ui/message/Message';
import { Frame } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { BagManager } from '../bag/BagManager';
import { CountryTreasureManager } from './CountryTreasureManager';
import type { CountryTreasureConfigVo } from './configs';
import { CountryTreasureLevelUpTabView, CountryTreasureStepUpTabView } from './raisePages';
import { TEXT_NOT_ACTIVE } from './texts';

/**
 * In the order of `Tab` and of the classes in `initClasss`.
 */
const TAB_TEXTS = [2106, 7615200];
const TEXT_UNKNOWN = 1000123;
const TEXT_ALONE = 7615202;
const Tab = { LEVEL: 0, STEP: 1 } as const;
const HELP = 7615;
/** The height of the pages, which stand at the window's lower end. */
const PAGES_HEIGHT = 369;
/** Milliseconds after a success in which the effect isn't played again. */
const SUCCESS_PAUSE = 1000;

const manager = () => CountryTreasureManager.getInstance();

/** The window of the four nation treasures, of which it shows one at a time. */
export class CountryTreasurePanel extends PopTabPanel {
  gImgBg: Image;
  gModel: ModelStage;
  gImgName: Image;
  gImgLock: Image;
  gImgSelect: Image;
  gChoices: Group;
  gBtnLeft: SimpleButton;
  gBtnRight: SimpleButton;
  gBtnHelp: SimpleButton;
  gBtnTransfer: SimpleButton;
  /**
   * Stays within the list, because `showPanel` and `choose` turn down an index that has no
   * treasure.
   */
  private shownAt: number;
  private lastSuccess: number;

  constructor() {
    super('skins.countryTreasurePanel', Frame.MAIN_RISING);
    this.setImgTitle(7615212);
    this.gTabGroup.anchors = { fromBottom: PAGES_HEIGHT };
    this.gImgBg.source = UrlManager.getCountryTreasureBg();
    this.gModel.preloadSuccess();
    for (const [at, button] of this.buttons.entries()) {
      // Buttons and treasures are matched by their place, so the configuration must be loaded by
      // now and the skin needs a button for each treasure. A button left over is hidden.
      const treasure = manager().countryTreasureList[at];
      button.visible = !!treasure;
      if (treasure) button.source = `countryTreasure_json.choice_${treasure.belong}_png`;
      this.onTap(button, () => this.choose(at));
    }
    // At the first treasure this gives -1, and at the last one the right button gives an index
    // past the end; `choose` ignores both.
    this.onTap(this.gBtnLeft, () => this.choose(this.shownAt - 1));
    this.onTap(this.gBtnRight, () => this.choose(this.shownAt + 1));
    this.onTap(this.gBtnHelp, () => this.appDispatcher(EventName.OPEN_HELP_CENTER, HELP));
    this.onTap(this.gBtnTransfer, this.openTransfer);
  }

  protected override initClasss(): void {
    this.gClass = [CountryTreasureLevelUpTabView, CountryTreasureStepUpTabView];
  }

  protected override initTabDatas(): void {
    this.makeTabs(TAB_TEXTS);
  }

  override showPanel(tab: number, ids: readonly number[] = []): void {
    // With exactly one id, the window opens at that treasure. With none or several, the condition
    // already holds for the first entry, so the index is 0. An unknown id or an empty list gives
    // -1, and a message appears instead of the window.
    const shownAt = manager().countryTreasureList.findIndex(({ id }) => ids.length !== 1 || id === ids[0]);
    if (shownAt < 0) {
      Message.say(TEXT_UNKNOWN);
      return;
    }
    // Must come before the tabs are touched, as `getTabIsOpen` and `setIndex` read the treasure
    // through it. If the step page is asked for and this treasure isn't active, the level page
    // opens instead.
    this.shownAt = shownAt;
    super.showPanel(this.getTabIsOpen(tab) ? tab : Tab.LEVEL);
    this.updateView();
  }

  override setIndex(index: number, _data: unknown = null, force = false, jump = false): void {
    // The data passed in is dropped: a page gets the treasure on show, whoever changes the tab.
    super.setIndex(index, [this.treasure], force, jump);
  }

  override getTabIsOpen(index: number, showMessage = false): boolean {
    const isOpen = index !== Tab.STEP || !!manager().getCountryTreasureVo(this.treasure.id);
    if (!isOpen && showMessage) Message.say(TEXT_NOT_ACTIVE);
    return isOpen;
  }

  override active(): void {
    super.active();
    // Lets the first success after opening pass the check in `onRaised`, whatever the clock says.
    this.lastSuccess = Number.NEGATIVE_INFINITY;
    this.listen(EventName.COUNTRY_TREASURE_ACTIVE, ({ data }) => this.onRaised(data, ModelSuccess.ACTIVATE));
    this.listen(EventName.COUNTRY_TREASURE_UPGRADE, ({ data }) => this.onRaised(data, ModelSuccess.LEVEL_UP));
    // Steps don't go through `onRaised`, so their effect has no pause and is played for each
    // answer about the treasure on show.
    this.listen(EventName.COUNTRY_TREASURE_STEP_UP, ({ data }) => {
      if (data === this.treasure.id) this.gModel.playSuccess(ModelSuccess.STEP_UP);
      this.updateView();
    });
    this.listen(EventName.COUNTRY_TREASURE_TRANSFER, this.updateView);
    this.listen(EventName.MAIN_CITY_UPGRADE_LEVEL, this.updateView);
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.markDots);
    this.listenPerFrame(RoleManager.selfPlayerVo, SelfPlayerVo.MONEY_UPDATE, this.markDots);
  }

  private get buttons(): SimpleButton[] {
    return this.gChoices.children as SimpleButton[];
  }

  private get treasure(): CountryTreasureConfigVo {
    return manager().countryTreasureList[this.shownAt];
  }

  private choose(shownAt: number): void {
    if (!manager().countryTreasureList[shownAt]) return;
    this.shownAt = shownAt;
    // Turning from an active treasure to a locked one while the step page is open would leave a
    // page that the locked one may not show. `shownAt` is already changed here, so the level page
    // gets the new treasure.
    if (!this.getTabIsOpen(this.gCurIndex)) this.setIndex(Tab.LEVEL);
    this.updateView();
  }

  private updateView(): void {
    const { treasure, shownAt } = this;
    this.refreshTabsOpenState();
    // Turning to another treasure often keeps the same tab, and then `setIndex` isn't called, so
    // the page is given the treasure here.
    this.getShowTabView()?.show([treasure]);
    this.gModel.show(treasure.modelId, treasure.offsetX, treasure.offsetY);
    this.gImgName.source = UrlManager.getCountryTreasureNameImg(treasure.id);
    this.gImgLock.visible = !manager().getCountryTreasureVo(treasure.id);
    this.gBtnLeft.visible = shownAt > 0;
    // With four treasures, the button is hidden at index 3.
    this.gBtnRight.visible = shownAt < manager().countryTreasureList.length - 1;
    // A button's `x` counts from the edge of its group, so the group's own `x` is added to place
    // the frame.
    this.gImgSelect.x = this.gChoices.x + this.buttons[shownAt].x;
    this.markDots();
  }

  private markDots(): void {
    const { id } = this.treasure;
    for (const [at, each] of manager().countryTreasureList.entries())
      this.buttons[at].marked = manager().waits(each.id);
    // Activating is done from level 0, so its dot belongs to the level tab.
    this.markTab(Tab.LEVEL, manager().checkCanActive(id) || manager().checkCanUpgrade(id));
    this.markTab(Tab.STEP, manager().checkCanStepUp(id));
  }

  /** The player may have turned to another treasure before the answer came. */
  private onRaised(id: number, success: Parameters<ModelStage['playSuccess']>[0]): void {
    const { now } = Clock.getInstance();
    // Answers that come in quick succession share one effect. After one played at 5000, an answer
    // at 5600 is silent, and one at 6100 plays again, because a silent answer doesn't move
    // `lastSuccess`. The view is updated in either case.
    if (id === this.treasure.id && now - this.lastSuccess > SUCCESS_PAUSE) {
      this.lastSuccess = now;
      this.gModel.playSuccess(success);
    }
    this.updateView();
  }

  private openTransfer(): void {
    const vo = manager().getCountryTreasureVo(this.treasure.id);
    // An exchange needs a second active treasure. The two messages tell apart a treasure that
    // isn't active and one that is the only active one.
    if (vo && manager().getListFromCurrentVo(vo.id).length)
      this.appDispatcher(EventName.COUNTRY_TREASURE_TRANSFER_PANEL, { vo });
    else Message.say(vo ? TEXT_ALONE : TEXT_NOT_ACTIVE);
  }
}
