/*
 * Shows the tip of a piece, with buttons that depend on whether it is worn, owned or a mere
 * template. `setTips` lets `PieceTips` draw the sections and takes the y at which they end;
 * skills, sale returns and the button row then push that y further down, and its final value is
 * the height of the tip. The buttons are built once in `configUI` and later just shown, placed and
 * marked. Their handlers read `gVo` at the moment of the tap.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { single } from '#engine/base/single';
import { pointAt, tutorial } from '#guide/tutorial/tutorial';
import { HeroManager } from '#hero/own/HeroManager';
import { EquipChangeType } from '#hero/own/messages';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { FinishedPieceView } from '#ui/tips/FinishedPieceView';
import { tipQuestions } from '#ui/tips/tipQuestions';
import { UIManager } from '#ui/widget/UIManager';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { BagManager } from '../bag/BagManager';
import { EquipSysPanelTabType } from '../equip/EquipSysPanelTabType';
import { EquipSystemManager } from '../equip/EquipSystemManager';
import { EquipAdvanceController } from '../equipAdvance/EquipAdvanceController';
import { HighGradeEquipController } from '../highGrade/HighGradeEquipController';
import { PropManager } from '../prop/PropManager';
import type { PropVo } from '../prop/PropVo';
import { SaleReturns } from '../sales/SaleReturns';
import { type PieceLooks, PieceTips } from './PieceTips';

const TEXT_SUIT = 994198;
const TEXT_TAKE_OFF = 44032;
const TEXT_REPLACE = 33114;
const TEXT_SELL = 30011;
const TEXT_TRAIN = 7301004;
const TEXT_GO_EQUIP = 7301005;
const TEXT_DECOMPOSE = 7301006;
const JADE = 14;
const RED = 15;
const UNDER_BUTTONS = 20;
const GUIDE_STEPS = [
  ['BATTLE_5', 7],
  ['EQUIP_STRENGTHEN', 5],
] as const;

const LOOKS: PieceLooks = {
  width: 465,
  nameColor: '#9d8b71',
  extraColor: '#ffffff',
  reachedColor: ColorUtil.GREEN_STR,
  isPlain: false,
  // Suit names go through a language text here, while `OtherEquipTips` puts them in brackets
  // itself.
  suitHeading: (name) => LanguageUtil.getLanguage(TEXT_SUIT, name),
};

/** The tips of equipment, with buttons if the player owns the piece. */
export class EquipTips extends PieceTips {
  private gSkills: FinishedPieceView;
  private gReturns: SaleReturns;
  private gButtons: SimpleButton[];
  private gBtnGetOff: SimpleButton;
  private gBtnReplace: SimpleButton;
  private gBtnTrain: SimpleButton;
  private gBtnGoEquip: SimpleButton;
  private gBtnSell: SimpleButton;
  private gBtnDecompose: SimpleButton;

  constructor() {
    super(LOOKS);
  }

  static getInstance(): EquipTips {
    return single(EquipTips);
  }

  static showTips(piece: PropVo): void {
    EquipTips.getInstance().setTips(piece);
  }

  protected override configUI(): void {
    super.configUI();
    this.gSkills = this.addChild(new FinishedPieceView());
    this.gReturns = this.addChild(new SaleReturns());
    // Must exist before the first `addButton`, which pushes into it.
    this.gButtons = [];
    this.gBtnGetOff = this.addButton(JADE, TEXT_TAKE_OFF, this.takeOff);
    this.gBtnReplace = this.addButton(JADE, TEXT_REPLACE, this.leaving(this.replace));
    this.gBtnTrain = this.addButton(RED, TEXT_TRAIN, this.leaving(this.train));
    const wear = () => this.appDispatcher(EventName.SHOW_HERO_PANEL);
    this.gBtnGoEquip = this.addButton(RED, TEXT_GO_EQUIP, this.leaving(wear));
    const sell = () => tipQuestions.sell(this.gVo);
    this.gBtnSell = this.addButton(JADE, TEXT_SELL, this.leaving(sell));
    const decompose = () => this.appDispatcher(EventName.OPEN_EQUIP_DECOMPSE_PANEL, this.gVo);
    this.gBtnDecompose = this.addButton(JADE, TEXT_DECOMPOSE, this.leaving(decompose));
  }

  setTips(piece: PropVo): void {
    const wearer = HeroManager.getInstance().getOneHeroInfoMsg(piece.heroId);
    // `showPiece` has to run first, because it sets `gVo`, which the skills and the buttons below
    // read.
    let y = this.baoWuSkillShow(this.showPiece(piece, wearer));
    // The same buttons serve all pieces, so those of the last piece are hidden before the right
    // ones are shown.
    for (const button of this.gButtons) button.visible = false;
    this.gReturns.visible = false;
    // An `id` of 0 marks a template that nobody owns: it gets a small margin and no buttons.
    if (!piece.id) y += 10;
    else if (this.checkShowControlButtonCondition()) y = this.showButtons(y);
    // Marks are refreshed for worn pieces alone. That is enough, since these two buttons appear
    // for no others.
    if (piece.isOnBody) {
      // The search for a better piece needs the wearer's level, so without a wearer there is no
      // mark.
      this.gBtnReplace.marked =
        !!wearer && !!BagManager.getInstance().getBetterEquip(piece.subtype, piece, wearer.level);
      this.gBtnTrain.marked = EquipSystemManager.getInstance().canTrain(piece);
    }
    this.setSize(LOOKS.width, y);
    // Comes last, because the guide depends on whether the train button is visible and where it
    // stands.
    this.addGuide();
  }

  /**
   * False while another window shows the piece. If the player took the piece off, that window would have nothing to
   * show.
   */
  checkShowControlButtonCondition(): boolean {
    return (
      !PopPanelManager.getPanel('hero.HeroEquipSelectPanel')?.isPop &&
      !EquipAdvanceController.getInstance().getIsEquipAdvancePanelOpen() &&
      !HighGradeEquipController.getInstance().getIsHighGradeEquipPanelOpen()
    );
  }

  override clearView(): void {
    super.clearView();
    // `showPiece` also calls `clearView`, so the skills of the previous piece go before new ones
    // are added.
    this.gSkills.clear();
  }

  private get isHighGrade(): boolean {
    return PropManager.getInstance().checkIsHighGradeEquip(this.gVo.subtype) === 1;
  }

  /**
   * Adds the skills of a high-grade template and moves y down by what `addSkills` returns. Owned
   * pieces and other kinds leave y as it is.
   */
  private baoWuSkillShow(y: number): number {
    this.gSkills.y = y;
    return this.gVo.id || !this.isHighGrade ? y : y + this.gSkills.addSkills(this.gVo.tid, 0);
  }

  private showButtons(top: number): number {
    const { isOnBody, canSell } = this.gVo;
    // Selling is offered for a piece in the bag that can be sold, and just while the bag view is
    // entered.
    const isForSale = !isOnBody && canSell && BagManager.getInstance().isEnterBagView;
    // The returns stand between the sections and the buttons, so the buttons start below them.
    // `null` stands for a piece that isn't for sale.
    const y = top + this.gReturns.show(isForSale ? this.gVo : null);
    this.gReturns.y = top;
    const inBag = [
      ...(this.isHighGrade ? [this.gBtnDecompose] : []),
      ...(isForSale ? [this.gBtnSell] : []),
      this.gBtnGoEquip,
    ];
    const buttons = isOnBody ? [this.gBtnGetOff, this.gBtnReplace, this.gBtnTrain] : inBag;
    // The train button's size is taken for the whole row, so all buttons should be equally large.
    const { width, height } = this.gBtnTrain;
    // Spreads the free width evenly, edges included. With three buttons 120 wide, the gap is (465
    // - 360) / 4 = 26.25, and they stand at 26.25, 172.5 and 318.75.
    const gap = (LOOKS.width - width * buttons.length) / (buttons.length + 1);
    buttons.forEach((button, at) => {
      button.position.set(gap + (width + gap) * at, y);
      button.visible = true;
    });
    return y + height + UNDER_BUTTONS;
  }

  /**
   * Creates a button and records it in `gButtons`, which is how `setTips` can hide it again.
   */
  private addButton(skin: number, textId: number, act: () => void): SimpleButton {
    const button = this.addChild(UIManager.createButton(skin));
    button.label = LanguageUtil.getLanguage(textId);
    this.onTap(button, act);
    this.gButtons.push(button);
    return button;
  }

  /** A function that closes the tip, and then opens something else. */
  private leaving(open: () => void): () => void {
    return () => {
      this.close();
      // Runs after the tip has closed, so closing must leave `gVo` in place. `call` supplies
      // `this`, which lets methods such as `replace` be passed unbound.
      open.call(this);
    };
  }

  private takeOff(): void {
    const { heroId, id: propId } = this.gVo;
    // The ids are copied out of `gVo` first, so the request doesn't depend on what the tip shows
    // later.
    const change = { type: EquipChangeType.TAKE_OFF, heroId, propId };
    this.closeIfSent(() => this.appDispatcher(EventName.HERO_EQUIP_CHANGE, change));
  }

  private replace(): void {
    const { gVo: propVo } = this;
    this.appDispatcher(EventName.OPEN_HERO_SELECT_EQUIP, { equipType: propVo.subtype, heroId: propVo.heroId, propVo });
  }

  private train(): void {
    const { gVo: piece } = this;
    // High-grade pieces have a window of their own. Others open the strengthening tab at their
    // hero, with the subtype as the slot.
    if (this.isHighGrade) this.appDispatcher(EventName.OPEN_HIGH_GRADE_EQUIP_PANEL, { params: [piece] });
    else
      this.appDispatcher(EventName.OPEN_EQUIP_SYSTEM, [
        EquipSysPanelTabType.EQUIP_STRENGTHEN,
        piece.heroId,
        piece.subtype,
      ]);
  }

  private addGuide(): void {
    // Without a visible train button, as for a piece in the bag, there is nothing to point at.
    if (!this.gBtnTrain.visible || !tutorial.checkIsInGuideArray(GUIDE_STEPS)) return;
    this.isClickStageClose = false;
    // The guide gets the same action as the button, so following it also closes the tip before the
    // next window opens.
    pointAt(this.gBtnTrain, GUIDE_STEPS, this.leaving(this.train));
  }
}
