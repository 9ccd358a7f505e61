/*
 * Lets the player look through the forms, earn or pay for them, raise them and put them on one
 * weapon. The current tab picks the form, and `refresh` draws it either with its tasks or with its
 * level and costs. Taps only send commands. The answers change the forms in the manager, and the
 * events that follow call `refresh`, so the window keeps no copy of their state.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { CostRow } from '#ui/cost/CostRow';
import { type ModelStage, ModelSuccess } from '#ui/effect/ModelStage';
import { LumScroller } from '#ui/list/LumScroller';
import type { ImageFront } from '#ui/text/ImageFront';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { type GrowthTable, growthOf } from '../att/GrowthTable';
import { dotChanges } from './dotChanges';
import { GodWeaponChangeTaskItem } from './GodWeaponChangeTaskItem';
import type { GodWeaponChangeVo } from './GodWeaponChangeVo';
import { GodWeaponController } from './GodWeaponController';
import { GodWeaponManager } from './GodWeaponManager';
import { TEXT_WEAPON_SHORT } from './weaponTexts';

const TEXT_LEVEL_UP = 2106;
const TEXT_ACTIVATE = 65541;
const TEXT_SELECT = 1020330;
const TEXT_TAKE_OFF = 1020331;
const TEXT_HOLDER = 1020335;
const TEXT_NOBODY = 44259;

const manager = () => GodWeaponManager.getInstance();
const controller = () => GodWeaponController.getInstance();

/** Shows how one weapon would look in each of the forms. Each form has a tab. */
export class GodWeaponChangePanel extends PopTabPanel {
  gImgBg: Image;
  gModel: ModelStage;
  gImgName: Image;
  gTxtDesc: Label;
  gBtnLeft: SimpleButton;
  gBtnRight: SimpleButton;
  gGroupLevel: Group;
  gLevel: ImageFront;
  gGrowth: GrowthTable;
  gCosts: CostRow;
  gTxtTop: Label;
  gTxtHolder: Label;
  gBtnRaise: SimpleButton;
  gBtnSelect: SimpleButton;
  gGroupTasks: Group;
  gBar: ProgressBar;
  gTxtProgress: Label;
  gListPlace: Group;
  gGroupEarned: Group;
  gBtnTaskActive: SimpleButton;
  private readonly gTasks: LumScroller;
  /**
   * Stays set between calls, so `showPanel` without a weapon goes on with the last one.
   */
  private weaponId: number;

  constructor() {
    super('skins.godWeaponChangePanel', Frame.MAIN);
    this.setImgTitle(471);
    const { width, height } = this.gListPlace;
    this.gTasks = this.gListPlace.addChild(new LumScroller(GodWeaponChangeTaskItem, width, height, 8, 8));
    this.gTasks.setOrientation('rows', 2);
    this.gImgBg.source = UrlManager.getGodWeaponBg();
    this.gModel.mirrored = true;
    this.gModel.preloadSuccess();
    this.gBtnTaskActive.marked = true;
    // Neither arrow checks the ends, because `setIndex` limits the index.
    this.onTap(this.gBtnLeft, () => this.setIndex(this.gCurIndex - 1, null, false, true));
    this.onTap(this.gBtnRight, () => this.setIndex(this.gCurIndex + 1, null, false, true));
    this.onTap(this.gBtnRaise, this.payForStep);
    // A form that this weapon already wears is taken off by sending 0 in its place.
    this.onTap(this.gBtnSelect, () =>
      controller().onSendWeaponChangeSelectCMDHandler(this.weaponId, this.isWorn ? 0 : this.form.changeId),
    );
    this.onTap(this.gBtnTaskActive, () => controller().onSendWeaponChangeActiveCMDHandler(this.form.changeId));
  }

  /**
   * The tabs have no classes of their own, since `refresh` draws each form with the same parts.
   */
  protected override initClasss(): void {
    this.gClass = [];
  }

  /**
   * The tabs follow the order of `changeVoList`; `form` and `markDots` rely on equal indexes in
   * both.
   */
  protected override initTabDatas(): void {
    this.makeTabs(manager().changeVoList.map(({ name }) => name));
  }

  /**
   * The weapon is set first because `likeliestIndex` and `isWorn` read it. With no forms the
   * window isn't shown, as `form` would have nothing to return.
   */
  override showPanel(index: number | null, [weaponId = this.weaponId]: readonly number[] = []): void {
    this.weaponId = weaponId;
    if (manager().changeVoList.length) super.showPanel(index ?? this.likeliestIndex());
  }

  /**
   * Limits the index to the existing forms: of 5 forms, -1 becomes 0 and 5 becomes 4. The redraw
   * comes after the call to the base class, since it reads the form through `gCurIndex`.
   */
  override setIndex(index: number, data: unknown = null, force = false, jump = false): void {
    super.setIndex(Math.max(0, Math.min(index, manager().changeVoList.length - 1)), data, force, jump);
    this.refresh();
  }

  override active(): void {
    super.active();
    for (const [source, type] of dotChanges()) this.listenPerFrame(source, type, this.markDots);
    this.listen(EventName.GODWEAPON_CHANGE_UPGRADE_SUCCESS, ({ data }) => this.celebrate(data, ModelSuccess.LEVEL_UP));
    this.listen(EventName.GODWEAPON_CHANGE_ACTIVE_SUCCESS, ({ data }) => this.celebrate(data, ModelSuccess.ACTIVATE));
    this.listen(EventName.GODWEAPON_CHANGE_ID_CHANGE, this.refresh);
    this.listen(EventName.GODWEAPON_CHANGE_TASK_AWARD_GOT, this.refresh);
  }

  private get form(): GodWeaponChangeVo {
    return manager().changeVoList[this.gCurIndex];
  }

  /**
   * Asks which weapon holds the form and compares the ids. A form that nobody holds gives
   * undefined, which equals no weapon's id.
   */
  private get isWorn(): boolean {
    return manager().getGodWeaponByChangeId(this.form.changeId)?.id === this.weaponId;
  }

  /**
   * Picks the tab to open with: the weapon's own form, then an active one that no weapon holds,
   * then one that can be activated, then an active one, and otherwise the first.
   */
  private likeliestIndex(): number {
    const own = manager().getGodWeaponVoById(this.weaponId)?.changeId;
    const wishes: ((form: GodWeaponChangeVo) => boolean)[] = [
      ({ changeId }) => changeId === own,
      ({ isActive, changeId }) => isActive && !manager().getGodWeaponByChangeId(changeId),
      ({ canActive }) => canActive,
      ({ isActive }) => isActive,
    ];
    // The order of the wishes counts before the order of the tabs. If the results are -1, 4, 1 and
    // 0, tab 4 is opened, although a later wish has a lower index.
    return wishes.map((wish) => manager().changeVoList.findIndex(wish)).find((index) => index >= 0) ?? 0;
  }

  /** The answer may be about a form that the player has left meanwhile. */
  private celebrate(changeId: number, success: Parameters<ModelStage['playSuccess']>[0]): void {
    this.refresh();
    if (changeId === this.form.changeId) this.gModel.playSuccess(success);
  }

  private refresh(): void {
    const { form } = this;
    this.gModel.show(form.modelId, form.offsetX, form.offsetY);
    this.gImgName.source = UrlManager.getGodWeaponName(form.changeId);
    this.gTxtDesc.htmlText = form.desc;
    this.gBtnLeft.visible = this.gCurIndex > 0;
    this.gBtnRight.visible = this.gCurIndex < manager().changeVoList.length - 1;
    // Exactly one of the three groups is visible: the level for a form that needs no tasks or is
    // active, the tasks while a reward is still to be taken, and the last group once all are
    // taken.
    this.gGroupLevel.visible = !form.awaitsTasks;
    this.gGroupTasks.visible = form.awaitsTasks && !form.canTaskActive;
    this.gGroupEarned.visible = form.canTaskActive;
    if (form.awaitsTasks) this.showTasks(form);
    else this.showLevel(form);
    // Comes last because the mark on the raise button depends on the costs that `showLevel` has
    // just set.
    this.markDots();
  }

  private showTasks({ taskComplete, activeTaskList }: GodWeaponChangeVo): void {
    this.gTxtProgress.text = `${taskComplete}/${activeTaskList.length}`;
    this.gBar.maximum = activeTaskList.length;
    this.gBar.value = taskComplete;
    this.gTasks.updateData(activeTaskList);
  }

  /**
   * The row of a level holds the attributes at that level and the price of the step away from it.
   * At level 3 the growth therefore compares rows 3 and 4, while the costs come from row 3.
   */
  private showLevel({ changeId, level, isActive }: GodWeaponChangeVo): void {
    const { gBtnRaise, gBtnSelect, isWorn } = this;
    const now = manager().getChangeLvUpConfByIdAndLv(changeId, level);
    const next = manager().getChangeLvUpConfByIdAndLv(changeId, level + 1);
    const holder = manager().getGodWeaponByChangeId(changeId)?.name ?? LanguageUtil.getLanguage(TEXT_NOBODY);
    this.gLevel.setText(level, 'fontStyle_1');
    this.gGrowth.show(now ? growthOf(now.attList, next?.attList) : []);
    // An active form without a next level has nothing left to pay for. An inactive one shows its
    // price even without a next row, because activating it costs that price.
    this.gCosts.show(now && (next || !isActive) ? now.itemCost : []);
    // An inactive form is never shown as complete, so its button stays for the activation.
    this.gTxtTop.visible = isActive && !next;
    gBtnRaise.visible = !this.gTxtTop.visible;
    gBtnRaise.label = LanguageUtil.getLanguage(isActive ? TEXT_LEVEL_UP : TEXT_ACTIVATE);
    this.gTxtHolder.visible = gBtnSelect.visible = isActive;
    this.gTxtHolder.text = LanguageUtil.getLanguage(TEXT_HOLDER) + holder;
    gBtnSelect.label = LanguageUtil.getLanguage(isWorn ? TEXT_TAKE_OFF : TEXT_SELECT);
    // Two visible buttons stand 130 to the left and right of the centre. A single one has an
    // offset of 0 and takes the middle.
    const apart = gBtnRaise.visible && gBtnSelect.visible ? 130 : 0;
    gBtnSelect.anchors = { horizontalCenter: -apart };
    gBtnRaise.anchors = { horizontalCenter: apart };
  }

  private markDots(): void {
    for (const [at, form] of manager().changeVoList.entries()) this.markTab(at, manager().checkChangeBubble(form));
    this.gBtnRaise.marked = !this.gCosts.short;
  }

  /**
   * One button serves both steps: it activates an inactive form and raises an active one. If the
   * player can't pay, nothing is sent.
   */
  private payForStep(): void {
    if (!this.gCosts.checkEnough(TEXT_WEAPON_SHORT)) return;
    const { changeId, isActive } = this.form;
    if (isActive) controller().onSendWeaponChangeLevelUpCMDHandler(changeId);
    else controller().onSendWeaponChangeActiveCMDHandler(changeId);
  }
}
