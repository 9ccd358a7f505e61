/*
 * Lets the player choose projects for building, research or recruiting. One class does the work,
 * and three subclasses supply the texts, the rows and the kind. Opening takes a list of projects
 * from the manager, the rows and buttons change the records in it, and closing sends those that
 * are checked. Until then the server hears nothing of the changes.
 */
import { EventName } from '#core/bus/EventName';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { type Attempt, attemptFreely } from '#core/wire/Attempt';
import { tutorial } from '#guide/tutorial/tutorial';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { GlobalTips } from '#ui/tips/GlobalTips';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { HousekeeperBuildItem } from './HousekeeperBuildItem';
import { HousekeeperController } from './HousekeeperController';
import { HousekeeperManager } from './HousekeeperManager';
import type { HousekeeperProjectItem, ProjectClick } from './HousekeeperProjectItem';
import { HousekeeperRecruitItem } from './HousekeeperRecruitItem';
import { HousekeeperResearchItem } from './HousekeeperResearchItem';
import { HousekeeperType } from './HousekeeperType';
import type { HousekeeperSelectVo } from './HousekeeperTypeVo';
import { M_AUTO_CHAMBERLAIN_SETTING } from './messages';

/**
 * What differs between the windows. `click` has to be the event that `Row` sends, or a tap on a
 * check box wouldn't update the buttons.
 */
interface Settings {
  readonly kind: number;
  readonly title: number;
  readonly texts: { readonly tip: number; readonly rules: number; readonly empty: number };
  readonly Row: new () => HousekeeperProjectItem;
  readonly click: ProjectClick;
}

const BUILD_TEXTS = { tip: 7302130, rules: 7302131, empty: 7302132 };
const RESEARCH_TEXTS = { tip: 7302133, rules: 7302134, empty: 7302135 };
/**
 * The point in the list at which the tutorial points. It is fixed, so the wanted project has to be
 * in the first row.
 */
const FIRST_TICK = { x: 560, y: 66 };
const RECRUIT_TEXTS = { tip: 7039, rules: 7034, empty: 7053 };

/**
 * The window in which the player checks the projects for one kind of work. His choice is sent when he closes the
 * window.
 */
class HousekeeperSettingsView extends PopPanel {
  gTxtTip: Label;
  gTxtEmpty: Label;
  gBtnRule: SimpleButton;
  gBtnSelectAll: SimpleButton;
  gBtnCancelAll: SimpleButton;
  protected readonly gList: LumScroller;
  /**
   * The rows write into these very records, so nothing has to be collected from the cells on
   * closing.
   */
  protected projects: readonly HousekeeperSelectVo[];
  /** The request that saves the choice. While it is waiting, the window shows the new choice and not the saved one. */
  private saving: Attempt<unknown> | null;

  constructor(private readonly settings: Settings) {
    super('skins.housekeeperSettingsSkin', Frame.MAIN);
    this.gList = this.addChild(new LumScroller(settings.Row, 628, 736, 0, 10));
    this.gList.x = 6;
    this.gList.anchors = { top: 148, bottom: 201 };
    this.setImgTitle(settings.title);
    this.gTxtTip.text = LanguageUtil.getLanguage(settings.texts.tip);
    this.gTxtEmpty.text = LanguageUtil.getLanguage(settings.texts.empty);
  }

  protected override configUI(): void {
    this.onTap(this.gBtnRule, () => GlobalTips.getInstance().showRulesPanel(this.settings.texts.rules));
    this.onTap(this.gBtnSelectAll, () => this.selectAll(true));
    this.onTap(this.gBtnCancelAll, () => this.selectAll(false));
  }

  override active(): void {
    super.active();
    this.listen(this.settings.click, this.showButtons);
    // This draws the list again with the player's present choice. The projects aren't fetched
    // anew, so unsaved changes survive.
    this.listen(EventName.HOUSEKEEPER_SETTING_UPDATE, this.show);
    // Until the answer arrives, the manager still has the old settings. Once nothing is waiting,
    // the list is built afresh, which also brings in new levels and newly opened projects.
    if (!this.saving?.isWaiting) {
      this.projects = HousekeeperManager.getInstance().getSelectVoList(this.settings.kind);
    }
    this.show();
  }

  override close(): void {
    // Without this check, closing a window that isn't open would send the choice again, or fail if
    // `projects` was never set.
    if (!this.isPop) return;
    const chosen = this.projects.filter(({ isSelect }) => isSelect);
    // Unchecked projects are left out together with their manner. With 2 of 5 checked, two entries
    // are sent, and with none checked, an empty list.
    const list = chosen.map(({ projectId, manner }) => ({ id: projectId, manner }));
    // Sent on every closing, even if nothing was changed. The attempt is kept so that the next
    // `active` can ask whether the answer is still due.
    this.saving = attemptFreely(() =>
      HousekeeperController.getInstance().sendHousekeeperSettingCMD(this.settings.kind, list),
    ).until(M_AUTO_CHAMBERLAIN_SETTING);
    super.close();
  }

  private selectAll(isSelect: boolean): void {
    // With no projects the loop below does nothing, so the player is told why.
    if (!this.projects.length) Message.show(this.gTxtEmpty.text);
    for (const project of this.projects) project.isSelect = isSelect;
    this.show();
  }

  protected show(): void {
    this.gList.updateData(this.projects);
    this.gTxtEmpty.visible = !this.projects.length;
    this.showButtons();
  }

  private showButtons(): void {
    // `every` is also true for an empty list, hence the check of the length. An empty window
    // therefore offers to select all, and a tap on that explains why there is nothing to select.
    // With 2 of 3 checked the same button stays, and the third check swaps it for the other one.
    const hasAll = this.projects.length > 0 && this.projects.every(({ isSelect }) => isSelect);
    this.gBtnCancelAll.visible = hasAll;
    this.gBtnSelectAll.visible = !hasAll;
  }
}

export class HousekeeperBuildView extends HousekeeperSettingsView {
  constructor() {
    super({
      kind: HousekeeperType.BUILD,
      title: 7302000,
      texts: BUILD_TEXTS,
      Row: HousekeeperBuildItem,
      click: EventName.BUILD_ITEM_CLICK,
    });
  }

  override active(): void {
    super.active();
    this.listen(EventName.DO_NEXT_GUIDE, this.guide);
    // Has to follow `super.active()`, which fills `projects`.
    this.guide();
  }

  /**
   * In the tutorial, the player checks the lumber camps, which are moved to the top of the list. Then he closes the
   * window.
   */
  private guide(): void {
    const here = { stage: 'AUTO_BUILD' };
    if (this.gBtnClose) tutorial.pointAt({ ...here, step: 5, view: this.gBtnClose, tap: () => this.close() });
    const wood = this.projects.find(({ projectId }) => projectId === MainCityMapId.PRODUCE_WOOD);
    if (!tutorial.checkIsInGuide(here.stage, 4)) return;
    // Without a lumber camp in use there is nothing to point at, so the step is recorded as done
    // and the tutorial can go on.
    if (!wood) {
      tutorial.recordNextGuideStep();
      return;
    }
    // A new array, in which the other projects keep their order.
    this.projects = [wood, ...this.projects.filter((project) => project !== wood)];
    this.gList.updateData(this.projects, true);
    const tap = () => {
      // Sets the check and doesn't flip it, so lumber camps that were already chosen stay chosen.
      wood.isSelect = true;
      this.show();
    };
    tutorial.pointAt({ ...here, step: 4, view: this.gList, ...FIRST_TICK, tap });
  }
}

/**
 * Offers the unlocked sciences that can still rise. Its rows have no control for the manner, so
 * that goes back to the server as the manager gave it.
 */
export class HousekeeperResearchView extends HousekeeperSettingsView {
  constructor() {
    super({
      kind: HousekeeperType.RESEARCH,
      title: 7302001,
      texts: RESEARCH_TEXTS,
      Row: HousekeeperResearchItem,
      click: EventName.RESEARCH_ITEM_CLICK,
    });
  }
}

/**
 * Offers the barracks in use, in the fixed order of the manager's list.
 */
export class HousekeeperRecruitView extends HousekeeperSettingsView {
  constructor() {
    super({
      kind: HousekeeperType.RECRUIT,
      title: 251,
      texts: RECRUIT_TEXTS,
      Row: HousekeeperRecruitItem,
      click: EventName.RECRUIT_ITEM_CLICK,
    });
  }
}
