import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { PropType } from '#core/const/PropType';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { Image } from '#core/picture/Image';
import { Pool } from '#core/pool/Pool';
import { resetLooks } from '#core/pool/resetLooks';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { bagQuestions } from '#items/bag/bagQuestions';
import { PropConst } from '#items/prop/PropConst';
import { PropManager } from '#items/prop/PropManager';
import type { PropVo } from '#items/prop/PropVo';
import { sampleOf } from '#items/prop/propOf';
import { DebrisSubType } from '#items/prop/subtypes';
import { Effect } from '../effect/Effect';
import { Label } from '../text/Label';
import { CellName } from './CellName';
import { ComposeBar } from './ComposeBar';
import { CELL_SIZES, type CellSize, readable, SIZE } from './cellSizes';
import { countText } from './countText';
import { GodEquipMarks } from './GodEquipMarks';
import { gathered, isGathered, isReady, ownedOf } from './itemState';
import { MarkedCell } from './MarkedCell';
import { PropGridType } from './PropGridType';
import { StarRow } from './StarRow';

const IDLE_CELLS = 100;
/** The position and the size of the item's picture. */
const ICON_AT = 16;
const ICON_SIZE = 80;
const NAME_Y = 103;
const COUNT_SIZE = 20;
/** The width of the dark strip at the bottom, and its height behind a text and behind stars. */
const STRIP_WIDTH = 78;
const TEXT_STRIP = 20;
const STAR_STRIP = 14;
const TEXT_ROOM = 90;
/** The right end of the text in the lower corner. */
const CORNER_END = 96;
const STRIP_ALPHA = 0.7;
/** Items of this quality or a better one can have a light effect. */
const SHINING = 4;
/** The template id of a hero's card or fragment is the hero's id plus a multiple of this number. */
const HERO_IDS = 10000;

type CallBack = (grid: PropGrid, ...params: unknown[]) => void;

/**
 * The cell that shows an item, everywhere in the game. It can show a number of items of a template, or one that the
 * player owns. Take a cell from the pool with `getPropGrid`, and return it with `dispose`.
 */
export class PropGrid extends MarkedCell {
  private static readonly pool = new Pool(() => new PropGrid(), IDLE_CELLS);

  /** The owner of the cell can store any number here. */
  selectId: number;
  selectId2: number;
  /** One of `PropGridType`. */
  protected gPropGridType: number;
  protected gVo: PropVo | null;
  /** The quality that the frame and the light effect show. */
  protected currentColor: number;
  protected gBg: Image;
  protected gIcon: Image;
  protected gEffect: Effect | null;
  protected gTxtRB: Label | null;
  protected gTxtLT: Label | null;
  protected gTxtLtBg: Image | null;
  protected gShowEffect: boolean;
  protected gShowStar: boolean;
  protected gIsShowSoul: boolean;
  protected gShowCount: boolean;
  protected gShowCost: boolean;
  protected gShowBubble: boolean;
  protected gCallBack: CallBack | null;
  protected gThisObj: unknown;
  protected gCallBackParams: readonly unknown[];
  private caption: CellName;
  private stars: StarRow | null;
  private godEquip: GodEquipMarks | null;
  private gProgressBar: ComposeBar | null;
  private effectId: number;
  /** The count that is shown. It can differ from the count in the item's record. */
  private count: number;

  /** Takes a cell from the pool, or creates one. */
  static getPropGrid(): PropGrid {
    return PropGrid.pool.take();
  }

  /** If `takesTouches` is false, the cell ignores touches, so that its parent gets them. */
  constructor(_skin: null | undefined = null, takesTouches = true) {
    super();
    this.gBg.touchEnabled = takesTouches;
  }

  protected override configUI(): void {
    this.gBg = this.addChild(new Image());
    // These sizes are set here, so that the cell can be tapped before the picture of its frame is loaded.
    this.gBg.width = SIZE;
    this.gBg.height = SIZE;
    this.gBg.addEventListener(EngineTouchEvent.TOUCH_TAP, this.onTouchHandler, this);
    this.gIcon = this.addChild(new Image());
    this.gIcon.position.set(ICON_AT);
    this.gIcon.width = ICON_SIZE;
    this.gIcon.height = ICON_SIZE;
    this.gIcon.addEventListener(Image.RES_ERROR, this.iconResErrorHandler, this);
    super.configUI();
    this.gPropGridType = PropGridType.ITEM;
    this.gEffect = null;
    this.gTxtRB = null;
    this.gTxtLT = null;
    this.gTxtLtBg = null;
    this.caption = new CellName(this);
    this.stars = null;
    this.godEquip = null;
    this.gProgressBar = null;
    this.effectId = 0;
    this.forget();
    this.resetSwitches();
  }

  /** Set this before the item, since the size of the count depends on it. */
  set cellSize(size: CellSize) {
    this.scale.set(CELL_SIZES[size]);
  }

  get propVo(): PropVo | null {
    return this.gVo;
  }

  /** Shows a number of items of a template. If `color` is given, it is used in place of the template's quality. */
  setData(tid: number, count = 0, color = 0, _reserved = false): void {
    if (!tid) {
      this.setDataByPropVo();
      return;
    }
    const vo = sampleOf(tid, { count });
    this.showItem(vo, color || vo.color);
  }

  /** Shows an item, or an empty frame if there is none. */
  setDataByPropVo(vo: PropVo | null = null): void {
    this.showItem(vo, vo?.color ?? 0);
  }

  /** Shows the item again. Call this when its record has changed. */
  updateView(): void {
    this.updateBg();
    this.updateEffect();
    this.updateIcon();
    this.updateStar();
    this.updateGodEquip();
    this.updateTxtRB();
    this.updateTxtLt();
    this.updateName();
    this.updateMarkIcon();
    this.updateCampIcon();
    this.updateHeroSoul();
    this.updateBubble();
    this.updateSmallDebris();
    this.updateProgressBar();
  }

  /**
   * Sets the callback for taps. It gets the cell and then the given parameters. Without a callback, a tap shows the
   * item's tips.
   */
  setCallBack<Params extends readonly unknown[] = []>(
    callBack: ((grid: PropGrid, ...params: Params) => void) | null = null,
    thisObj: unknown = null,
    params: readonly [...Params] | null = null,
  ): void {
    this.gCallBack = callBack as CallBack | null;
    this.gThisObj = thisObj;
    this.gCallBackParams = params ?? [];
  }

  /** Shows the item's name below the cell. */
  showNameLabel(y = NAME_Y): void {
    this.caption.show(y);
    this.writeName();
  }

  hideNameLabel(): void {
    this.caption.hide();
  }

  /** Shows another text in place of the item's name. It may have markup. */
  updateName(text: string | null = null): void {
    this.caption.markup = text;
    this.writeName();
  }

  /** How far the next cell is away. A name that is longer gets smaller, and then takes a second line. */
  set nameRoom(room: number) {
    this.caption.room = room;
  }

  setNameLabelSize(size: number): void {
    this.caption.size = size;
    this.writeName();
  }

  setCount(count: number): void {
    this.count = count;
    this.updateTxtRB();
  }

  /** Shows a text in place of the count. It may have markup. */
  updateTxtCount(text: string | number): void {
    this.writeCorner(`${text}`);
  }

  /** Shows the label in the lower corner and returns it, for callers that write their own text there. */
  showRBTxt(): Label {
    this.gTxtRB ??= this.addCorner();
    this.gTxtRB.visible = true;
    return this.gTxtRB;
  }

  hideRBTxt(): void {
    if (this.gTxtRB) this.gTxtRB.visible = false;
    this.checkDownBgIsShow();
  }

  hideLTTxt(): void {
    if (this.gTxtLT) this.gTxtLT.visible = false;
    if (this.gTxtLtBg) this.gTxtLtBg.visible = false;
  }

  set showEffect(value: boolean) {
    this.gShowEffect = value;
    this.updateEffect();
  }

  set showStar(value: boolean) {
    this.gShowStar = value;
    this.updateStar();
  }

  /** Whether the cards of heroes have a mark. */
  set isShowSoul(value: boolean) {
    this.gIsShowSoul = value;
    this.updateHeroSoul();
  }

  /** Whether equipment shows its count even if that is 1. */
  set showCount(value: boolean) {
    this.gShowCount = value;
    this.updateTxtRB();
  }

  /** Whether the count is a price. Then the cell also shows how many the player has. */
  set showCost(value: boolean) {
    this.gShowCost = value;
    this.updateTxtRB();
  }

  /** Whether the cell shows a red dot when the player has enough of this item to make something. */
  set showBubble(value: boolean) {
    this.gShowBubble = value;
    this.updateBubble();
  }

  /** The number of stars at the bottom of the cell. */
  set starCount(count: number) {
    if (count > 0) this.stars ??= this.addPart(new StarRow(STRIP_WIDTH));
    if (this.stars) this.stars.visible = count > 0;
    if (count > 0) this.stars?.show(count);
    this.checkDownBgIsShow();
  }

  setBgAlpha(alpha: number): void {
    this.gBg.alpha = alpha;
  }

  /** Shows or hides the frame. A hidden frame still takes touches. */
  setFrameBg(shown: boolean): void {
    this.gBg.alpha = shown ? 1 : 0;
  }

  /** Shows how many fragments the player has gathered. For items that aren't fragments, nothing is shown. */
  showProgressbar(): void {
    if (!this.gProgressBar) {
      this.gProgressBar = this.addPart(new ComposeBar());
      this.gProgressBar.position.set(ICON_AT, 75);
    }
    this.updateTxtRB();
    this.updateProgressBar();
  }

  hideProgressbar(): void {
    this.gProgressBar?.destroy({ children: true });
    this.gProgressBar = null;
  }

  /** Empties the cell, but keeps its settings, such as `showCost`. */
  reset(): void {
    this.forget();
    this.visible = true;
    this.gBg.source = null;
    this.gIcon.reset();
    this.dropEffect();
    this.dropMarks();
    this.godEquip?.destroy({ children: true });
    this.godEquip = null;
    this.stars?.destroy({ children: true });
    this.stars = null;
    this.hideProgressbar();
    this.gTxtRB = dropLabel(this.gTxtRB);
    this.checkDownBgIsShow();
    this.gTxtLT = dropLabel(this.gTxtLT);
    this.gTxtLtBg?.destroy();
    this.gTxtLtBg = null;
    this.hideNameLabel();
  }

  /** Empties the cell and returns it to the pool. The caller has to remove it from its parent. */
  override dispose(): void {
    this.reset();
    // The pool is only for plain cells, so cells of subclasses aren't put into it.
    if (this.constructor !== PropGrid) return;
    this.resetSwitches();
    resetLooks(this);
    this.touchEnabled = true;
    this.gBg.touchEnabled = true;
    PropGrid.pool.giveBack(this);
  }

  disposeAndCache(): void {
    this.dispose();
  }

  protected updateBg(): void {
    const { gVo, gPropGridType: type } = this;
    const isEquip = gVo ? PropConst.isEquip(gVo) : type === PropGridType.EQUIP;
    const isTreasure = gVo ? PropConst.isTreasure(gVo) : type === PropGridType.TREASURE;
    const kind = isEquip ? 'equip' : isTreasure ? 'treasure' : 'item';
    this.gBg.source = `skin_${kind}_frame_json.skin_${kind}_frame_${this.currentColor}_png`;
  }

  protected updateEffect(): void {
    const { gVo, currentColor } = this;
    const shines = gVo && this.gShowEffect && currentColor >= SHINING && gVo.isShowEffect === 1;
    const id = shines ? (PropConst.propQualityEffectMap[currentColor] ?? 0) : 0;
    if (id === this.effectId) return;
    this.effectId = id;
    if (this.gEffect) this.gEffect.turnInto(id);
    else {
      this.gEffect = Effect.createEffect(id);
      this.gEffect.showEffect(56, 55, this, this.getChildIndex(this.gIcon) + 1);
    }
  }

  protected updateIcon(): void {
    const { gVo } = this;
    if (gVo) this.gIcon.loadByURL(gVo.iconUrl);
    else this.gIcon.reset();
  }

  /** Shows a question mark if the item's picture can't be loaded. */
  protected iconResErrorHandler(): void {
    this.gIcon.showInstead('skin_icon_json.skin_icon_unknown_png');
  }

  protected updateTxtRB(): void {
    const { gVo, count } = this;
    if (!gVo || gVo.type === PropType.GOD_EQUIP || (this.gProgressBar && isGathered(gVo))) this.hideRBTxt();
    else if (PropConst.isEquip(gVo) && !this.gShowCount) this.updateTxtRBByEquip();
    else if (this.gShowCost) this.updateTxtRBByCost();
    else this.writeCorner(countText(count));
  }

  /** Equipment has a count only in rewards and prices, since each piece in the bag is an item of its own. */
  protected updateTxtRBByEquip(): void {
    this.writeCorner(this.count > 1 ? countText(this.count) : '');
  }

  /** Shows how many the player has and how many he needs. */
  updateTxtRBByCost(): void {
    const { gVo, count } = this;
    if (!gVo || count <= 0) {
      this.hideRBTxt();
      return;
    }
    const owned = ownedOf(gVo);
    const needed = MoneyUtil.formatMoney(count);
    const isCurrency = MoneyUtil.getMoneyIconUrlByTid(gVo.tid) !== '';
    const color = owned >= count ? ColorUtil.GREEN_NUM : ColorUtil.RED_NUM;
    const alone = `x${needed}`;
    this.writeCorner(isCurrency ? alone : `${MoneyUtil.formatMoney(owned)}/${needed}`, color);
    // If the text is too long, only one number is shown. Its colour still tells whether the player has enough.
    if (this.gTxtRB && this.gTxtRB.textWidth > TEXT_ROOM) this.writeCorner(alone, color);
  }

  /** Places the dark strip behind the text and the stars at the bottom. The text is above the stars. */
  protected checkDownBgIsShow(): void {
    const { gDownBg, gTxtRB, stars, godEquip } = this;
    const textHeight = gTxtRB?.visible ? gTxtRB.size : godEquip?.visible ? TEXT_STRIP : 0;
    const height = textHeight + (stars?.visible ? STAR_STRIP : 0);
    gDownBg.visible = height > 0;
    if (!height) return;
    gDownBg.source = 'skin_bg_json.skin_bg_10_png';
    gDownBg.alpha = STRIP_ALPHA;
    gDownBg.width = STRIP_WIDTH;
    gDownBg.height = height;
    const bottom = ICON_AT + ICON_SIZE;
    gDownBg.position.set(ICON_AT + 1, bottom - height);
    stars?.position.set(ICON_AT + 1, bottom - STAR_STRIP + 1);
    if (gTxtRB) gTxtRB.y = bottom - height;
  }

  protected updateTxtLt(): void {
    const { gVo } = this;
    let level = 0;
    if (gVo && PropConst.isEquip(gVo)) {
      const isHighGrade = PropManager.getInstance().checkIsHighGradeEquip(gVo.subtype) === 1;
      level = isHighGrade ? gVo.level : gVo.strengthenLv;
    } else if (gVo?.type === PropType.DRAGON_SOUL) level = gVo.quenchLv;
    this.setTxtLt(level > 0 ? `+${level}` : '');
  }

  protected setTxtLt(text: string): void {
    if (!text) {
      this.hideLTTxt();
      return;
    }
    if (!this.gTxtLT || !this.gTxtLtBg) {
      this.gTxtLT = this.addLabel(readable(18, this.scale.x));
      this.gTxtLT.position.set(19, 18);
      this.gTxtLtBg = this.addPart(new Image('skin_bg_json.skin_bg_22_png'));
      this.gTxtLtBg.position.set(ICON_AT);
    }
    this.gTxtLT.visible = this.gTxtLtBg.visible = true;
    this.gTxtLT.text = text;
  }

  /** Marks an item that the player has only for a limited time. */
  protected updateMarkIcon(): void {
    this.toggleMark('gMarkIcon', !!this.gVo?.overTime);
  }

  protected updateCampIcon(): void {
    const { type = 0, subtype = 0, tid = 0 } = this.gVo ?? {};
    const isOfHero = type === PropType.HERO_CARD || (type === PropType.SOUL && subtype === DebrisSubType.CAN_COMPOUND);
    const camp = isOfHero ? bagQuestions.campOf(tid % HERO_IDS) : null;
    this.toggleMark('gCampIcon', camp !== null, `hero_json.hero_campIcon_${camp}_png`);
  }

  protected updateStar(): void {
    const { gVo } = this;
    const hasStars = gVo !== null && this.gShowStar && PropConst.isEquip(gVo);
    this.starCount = hasStars ? PropManager.getInstance().getEquipStar(gVo) : 0;
  }

  protected updateHeroSoul(): void {
    this.toggleMark('gHeroSoul', this.gIsShowSoul && this.gVo?.type === PropType.HERO_CARD);
  }

  protected updateSmallDebris(): void {
    const { type, subtype } = this.gVo ?? {};
    this.toggleMark('gSmallDebris', type === PropType.DEBRIS && subtype === DebrisSubType.NO_COMPOUND);
  }

  protected updateBubble(): void {
    if (!this.gVo || !this.gShowBubble || !isReady(this.gVo)) this.removeBubble();
    // On a hero's card the mark is in the corner, so the red dot gets another place.
    else if (this.wears('gHeroSoul')) this.addBubble(96, -7);
    else this.addBubble();
  }

  protected updateProgressBar(): void {
    const { gVo, gProgressBar } = this;
    if (!gProgressBar) return;
    gProgressBar.visible = gVo !== null && isGathered(gVo);
    if (!gVo || !gProgressBar.visible) return;
    const { have, need } = gathered(gVo);
    gProgressBar.show(have, need);
  }

  protected updateGodEquip(): void {
    const { gVo } = this;
    const isGodEquip = gVo?.type === PropType.GOD_EQUIP;
    if (isGodEquip && !this.godEquip) {
      this.godEquip = this.addPart(new GodEquipMarks(ICON_SIZE));
      this.godEquip.position.set(ICON_AT);
    }
    if (this.godEquip) this.godEquip.visible = isGodEquip;
    if (isGodEquip) this.godEquip?.show(gVo);
  }

  private showItem(vo: PropVo | null, color: number): void {
    this.gVo = vo;
    this.currentColor = color;
    this.count = vo?.count ?? 0;
    this.updateView();
  }

  /** Writes a text into the lower corner. A long text gets smaller to fit onto the picture, but it stays readable. */
  private writeCorner(markup: string, color = 0xffffff): void {
    if (!markup) {
      this.hideRBTxt();
      return;
    }
    const label = this.showRBTxt();
    const least = readable(0, this.scale.x);
    label.size = readable(COUNT_SIZE, this.scale.x);
    label.textColor = color;
    label.htmlText = markup;
    while (label.textWidth > TEXT_ROOM && label.size > least) label.size--;
    label.height = label.size;
    this.checkDownBgIsShow();
  }

  private onTouchHandler(): void {
    const { gVo, gCallBack } = this;
    if (gCallBack) gCallBack.call(this.gThisObj, this, ...this.gCallBackParams);
    else if (gVo) this.appDispatcher(EventName.TIPS_SHOW_PROP_TIPS_BY_VO, { vo: gVo, showCost: this.gShowCost });
  }

  private forget(): void {
    this.gVo = null;
    this.currentColor = 0;
    this.count = 0;
    this.caption.markup = null;
    this.setCallBack();
  }

  private resetSwitches(): void {
    this.gShowEffect = true;
    this.gShowStar = true;
    this.gIsShowSoul = true;
    this.gShowCount = false;
    this.gShowCost = false;
    this.gShowBubble = false;
    this.caption.reset();
    this.gBg.alpha = 1;
    this.selectId = 0;
    this.selectId2 = 0;
  }

  private dropEffect(): void {
    this.gEffect?.reset();
    this.gEffect = null;
    this.effectId = 0;
  }

  private writeName(): void {
    this.caption.write(this.gVo?.name ?? '', this.currentColor);
  }

  /** The label has a fixed width, so that a new count doesn't cause a new layout of the cell. */
  private addCorner(): Label {
    const label = this.addLabel(COUNT_SIZE);
    label.width = CORNER_END;
    label.height = COUNT_SIZE;
    label.textAlign = 'right';
    label.multiline = false;
    return label;
  }

  private addLabel(size: number): Label {
    const label = this.addPart(Label.getLabel());
    label.size = size;
    label.stroke = 1;
    return label;
  }
}

function dropLabel(label: Label | null): null {
  label?.removeFromParent();
  label?.dispose();
  return null;
}
