/*
 * Shows one hero's four pieces of equipment and the page that works on the chosen piece. A
 * selection runs down a chain: setIndex picks the tab and the hero, setSelect marks the hero,
 * updateCurSelectView fills the cells and picks one, and setCurEquipItem hands that cell to the
 * page and redraws the dots. Events enter the chain at different depths: new coins or items redraw
 * the dots and the page's marks, while a new list of heroes starts again from the hero. The
 * current hero, the current cell and the id of the shown piece are shared by these steps.
 */
import { EventName } from '#core/bus/EventName';
import { MoneyId } from '#core/money/MoneyId';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { Point } from '#engine/display/DisplayObject';
import type { Group } from '#engine/layout/Group';
import { ease } from '#engine/time/ease';
import { tween } from '#engine/time/tween';
import { pointAt } from '#guide/tutorial/tutorial';
import { HeroHeadView } from '#hero/head/HeroHeadView';
import type { HeroEquipGrid } from '#hero/info/HeroEquipGrid';
import { HeroManager } from '#hero/own/HeroManager';
import type { HeroVo } from '#hero/own/HeroVo';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import { Frame } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { BagManager } from '../bag/BagManager';
import { EquipAdvanceManager } from '../equipAdvance/EquipAdvanceManager';
import type { PropVo } from '../prop/PropVo';
import { PropEquipSubType } from '../prop/subtypes';
import { EquipJewelTabView } from './EquipJewelTabView';
import { EquipStrengthenTabView } from './EquipStrengthenTabView';
import { EquipSysPanelTabType } from './EquipSysPanelTabType';
import { EquipSystemManager } from './EquipSystemManager';
import { EquipSystemTabView } from './EquipSystemTabView';
import { tellMissing } from './tellMissing';
import { TEXT_AT_CAP, TEXT_AT_TOP, TEXT_NO_PIECE } from './texts';

const LAST_STEPS = [
  ['EQUIP_STRENGTHEN', 7],
  ['BATTLE_5', 9],
] as const;
const TAB_TEXTS = [56002, 7301002];
const TEXT_NO_HERO = 7103001;
const TITLE = 7301001;
const { WEAPON, HELMET, ARMOR, RING } = PropEquipSubType;
/**
 * The order matters: the places of the cells are stored by this index, and gPlaces takes the first
 * and the last entry as the upper and the lower row.
 */
const SLOTS = [WEAPON, HELMET, ARMOR, RING];
const { EQUIP_STRENGTHEN, EQUIP_JEWEL } = EquipSysPanelTabType;
const WIDTH = 640;
const HEADS_IN_SIGHT = 5;
/** The cells fly from this point to their places when the window opens. */
const CENTRE = { x: 264, y: 384 };
/** The shares of a tall screen's additional height that lie above the upper and the lower row of cells. */
const ROOM_ABOVE = { upper: 0.25, lower: 0.7 };
const SPREAD_TIME = 500;
/**
 * The cells set off at 0, 50, 100 and 150, so the last one arrives at 650.
 */
const SPREAD_STAGGER = 50;

const heroes = () => HeroManager.getInstance();
const rules = () => EquipSystemManager.getInstance();

/**
 * The window for strengthening and jewels: a row of heroes, the four pieces of the chosen hero, and a page for one
 * piece.
 */
export class EquipSystemPanel extends PopTabPanel {
  [slot: `gEquip_${number}`]: HeroEquipGrid;
  gBgImg: Image;
  gHeadGroup: Group;
  gBtnChange: SimpleButton;
  private gHeads: LumScroller;
  private gHeroes: HeroVo[];
  private gHeroVo?: HeroVo;
  /**
   * Kept when the hero changes, so the same slot stays chosen if the next hero wears something
   * there.
   */
  private gCurCell?: HeroEquipGrid;
  /** The id of the piece that the page shows. */
  private gShownId: number;
  /**
   * True from a tap on a cell until updateCurSelectView chooses a cell by itself. It separates a
   * player's wish from an automatic choice.
   */
  private gIsTouch: boolean;
  private gDesign: readonly Point[];

  constructor() {
    super('skins.equipSystemPanel', Frame.MAIN);
    this.setImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.gHeads = this.gHeadGroup.addChild(
      new LumScroller(HeroHeadView, this.gHeadGroup.width, this.gHeadGroup.height),
    );
    this.gHeads.setOrientation('columns');
    // Recorded before any tween moves the cells. Later places are computed from these points and
    // not from where a cell happens to be.
    this.gDesign = this.cells.map(({ x, y }) => ({ x, y }));
    for (const slot of SLOTS) {
      const cell = this[`gEquip_${slot}`];
      cell.equipType = slot;
      cell.setCallBack(() => {
        this.gIsTouch = true;
        this.setCurEquipItem(cell);
      });
    }
    this.onTap(this.gBtnChange, this.choosePiece);
  }

  protected override initClasss(): void {
    this.gClass = [EquipStrengthenTabView, EquipJewelTabView];
  }

  protected override initTabDatas(): void {
    this.makeTabs(TAB_TEXTS);
  }

  protected override registerGlobalEventHandler(): void {
    // Coins and items in the bag change what is affordable but not what is worn, so the cells
    // needn't be filled again.
    this.listenPerFrame(RoleManager.selfPlayerVo, SelfPlayerVo.TONG_QIAN_CHANGE, this.updateDots);
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.updateDots);
    this.listen(heroes(), EventName.HERO_MSG_VO_UPDATE, ({ data }) => data === this.gHeroVo && this.onHeroChange());
    this.listen(heroes(), EventName.HERO_LIST_UPDATE, this.onHeroListChange);
    this.listen(heroes(), EventName.DELETE_HERO, this.onHeroListChange);
    this.listen(EventName.HERO_LIST_SELECT_ITEM, ({ data }) => this.setSelect(data));
    this.listen(HeroHeadView.CLICK_EVENT, ({ data }) => data !== this.gHeroVo && this.setSelect(data));
    this.listen(EventName.CHECK_IS_CAN_ONEKEY_STERNGTH, this.checkOneKey);
    this.listen(EventName.DO_NEXT_GUIDE, this.addGuide);
  }

  override showPanel(tab: number, params: readonly (number | undefined)[] | null = null): void {
    if (heroes().heroListVoNotSort.length) super.showPanel(tab, params);
    else Message.say(TEXT_NO_HERO);
  }

  /**
   * `params` holds a hero's id and a slot. Both are used up here, so the base class gets null. The
   * tab is switched before the selection, because setCurEquipItem passes the cell to the page that
   * is shown by then.
   */
  override setIndex(
    tab: number,
    params: readonly (number | undefined)[] | null = null,
    force = false,
    jump = false,
  ): void {
    if (!force && tab === this.gCurIndex) return;
    super.setIndex(tab, null, force, jump);
    this.gBgImg.source = UrlManager.getEquipStrengthenBgUrl(tab);
    const [heroId = 0, slot = 0] = params ?? [];
    this.listHeroes();
    // Without an id the hero shown before is kept, or else the first with something to do is
    // taken. An id that isn't in the list leads to the first hero of the list, not to the previous
    // one.
    const hero = heroId ? this.listed(heroId) : (this.listed(this.gHeroVo?.heroId) ?? this.gHeroes.find(hasWork));
    this.setSelect(hero ?? this.gHeroes[0], slot);
  }

  override active(): void {
    super.active();
    this.scrollToHero();
    this.addEquipTween();
    this.addGuide();
  }

  override deActive(): void {
    super.deActive();
    // The mark is part of the hero's record, so other lists of heroes would show it too.
    if (this.gHeroVo) this.gHeroVo.isItemSelected = false;
  }

  /**
   * Without a hero the present one stays and only the cell is chosen anew. The old mark is removed
   * before the new one is set, so choosing the same hero again leaves him marked.
   */
  setSelect(hero: HeroVo | undefined, slot = 0): void {
    if (hero) {
      if (this.gHeroVo) this.gHeroVo.isItemSelected = false;
      this.gHeroVo = hero;
      hero.isItemSelected = true;
      this.appDispatcher(HeroHeadView.UPDATE_SELECT_STATES, hero);
      this.scrollToHero();
    }
    this.updateCurSelectView(slot);
  }

  updateCurSelectView(slot = 0): void {
    const { gHeroVo: hero, gCurCell, cells } = this;
    this.gIsTouch = false;
    if (!hero) return;
    // Has to come before the choice below, which looks at the pieces in the cells and would
    // otherwise see those of the previous hero.
    this.updateHeroEquip(hero.baseEquipPropVos);
    const asked = cells.find(({ equipType }) => equipType === slot);
    // The order of preference is the requested slot, the present cell if it has a piece, the first
    // cell with a piece, and finally the first cell even though it is empty.
    this.setCurEquipItem(asked ?? [gCurCell, ...cells].find((cell) => cell?.propVo) ?? cells[0]);
  }

  updateHeroEquip(pieces: readonly PropVo[]): void {
    for (const cell of this.cells) cell.setDataByPropVo(pieces.find(({ subtype }) => subtype === cell.equipType));
  }

  setCurEquipItem(cell: HeroEquipGrid): void {
    const isDifferent = cell !== this.gCurCell;
    this.gCurCell = cell;
    // Stored separately because updateHeroEquip can put another piece into the same cell.
    // onHeroChange compares the two ids to notice that.
    this.gShownId = cell.propVo?.id ?? 0;
    for (const other of this.cells) other.selected = other === cell;
    if (isDifferent) this.page?.clearView();
    this.page?.updateView(cell, isDifferent, this.gIsTouch);
    this.showChangeEquipBtn();
    // Only a tap may open the choice of a piece. Otherwise it would open as soon as a hero without
    // equipment is selected.
    if (!cell.propVo && this.gIsTouch) this.choosePiece();
    this.updateDots();
  }

  showChangeEquipBtn(): void {
    const { gBtnChange: button, gCurCell: cell } = this;
    button.visible = !!cell?.propVo;
    if (!cell) return;
    // Uses the final place, since the cell itself may still be flying there.
    const { x, y } = this.gPlaces[this.cells.indexOf(cell)];
    const right = x + cell.width - 6;
    // The button stands to the right of the cell unless it would cross the window's edge. With x
    // 500, a cell 100 wide and a button 60 wide, `right` is 594 and 654 exceeds 640, so the button
    // goes to 446, on the left.
    button.position.set(right + button.width > WIDTH ? x + 6 - button.width : right, y + 14);
  }

  addEquipTween(): void {
    this.cells.forEach((cell, at) => {
      cell.position.set(CENTRE.x, CENTRE.y + this.spareHeight / 2);
      tween(cell, { replace: true })
        .wait(SPREAD_STAGGER * at)
        .to(this.gPlaces[at], SPREAD_TIME, ease.circ.out);
    });
    this.gBtnChange.alpha = 0;
    tween(this.gBtnChange, { replace: true })
      .wait(SPREAD_TIME)
      .to({ alpha: 1 }, SPREAD_TIME / 4);
  }

  /**
   * The dots on the cells follow the open tab, whereas both tabs are marked whichever is open. An
   * empty cell gives false, as the rules accept null.
   */
  getEquipItemBubbleState(slot: number): boolean {
    const { propVo } = this[`gEquip_${slot}`];
    return this.gCurIndex === EQUIP_JEWEL
      ? rules().checkEquipCanLoadJewel(propVo)
      : rules().checkEquipCanStrengthen(propVo);
  }

  checkTabStrength(): void {
    this.markTab(EQUIP_STRENGTHEN, rules().checkEquipListCanStrengthen(this.pieces));
  }

  checkTabJewel(): void {
    this.markTab(EQUIP_JEWEL, rules().checkEquipListCanLoadJewel(this.pieces));
  }

  private get cells(): HeroEquipGrid[] {
    return SLOTS.map((slot) => this[`gEquip_${slot}`]);
  }

  /** Where the cells stand on this screen: a tall one spreads them around the middle of the painting. */
  private get gPlaces(): readonly Point[] {
    const middle = (this.gDesign[0].y + this.gDesign[3].y) / 2;
    return this.gDesign.map(({ x, y }) => {
      // With 200 of additional height, the upper cells move down by 50 and the lower ones by 140.
      const share = y < middle ? ROOM_ABOVE.upper : ROOM_ABOVE.lower;
      return { x, y: y + Math.round(this.spareHeight * share) };
    });
  }

  private get pieces(): PropVo[] {
    return this.gHeroVo?.baseEquipPropVos ?? [];
  }

  private get page(): EquipSystemTabView | null {
    const page = this.getShowTabView();
    return page instanceof EquipSystemTabView ? page : null;
  }

  /** The heroes, with those in a team first. */
  private listHeroes(): void {
    const inTeam = ({ heroId }: HeroVo) => Number(heroes().checkHeroIsBattle(heroId));
    // Sorts a copy, because sorting in place would reorder the manager's own list. Within each of
    // the two groups the strongest hero comes first.
    this.gHeroes = [...heroes().heroListVoNotSort].sort((a, b) => inTeam(b) - inTeam(a) || b.fight - a.fight);
    this.gHeads.updateData(this.gHeroes);
  }

  private listed(id: number | undefined): HeroVo | undefined {
    return this.gHeroes.find(({ heroId }) => heroId === id);
  }

  private scrollToHero(): void {
    const { gHeads } = this;
    const at = this.gHeroVo ? this.gHeroes.indexOf(this.gHeroVo) : 0;
    const left = at * HeroHeadView.WIDTH - gHeads.scrollH;
    // A head that is already fully in sight doesn't move the list.
    if (left >= 0 && left + HeroHeadView.WIDTH <= gHeads.width) return;
    // Puts two heads before the chosen one: index 6 scrolls to 4, and index 1 is held at 0.
    gHeads.scrollToIndex(Math.max(0, at - Math.floor(HEADS_IN_SIGHT / 2)));
  }

  private onHeroChange(): void {
    this.updateHeroEquip(this.pieces);
    // If the piece was put on, taken off or exchanged, a cell is chosen afresh. If the id is the
    // same, the page only refreshes and keeps its state. Two empty cells count as the same, both
    // being 0.
    if ((this.gCurCell?.propVo?.id ?? 0) !== this.gShownId) this.updateCurSelectView();
    else {
      this.page?.refresh();
      this.updateDots();
    }
  }

  /** A reconnection replaces all records of heroes, so the shown hero is looked up again. */
  private onHeroListChange(): void {
    this.listHeroes();
    // A hero who is no longer in the list gives way to the first one, and an empty list closes the
    // window.
    if (this.gHeroes.length) this.setSelect(this.listed(this.gHeroVo?.heroId) ?? this.gHeroes[0]);
    else this.close();
  }

  private updateDots(): void {
    for (const cell of this.cells) {
      if (this.getEquipItemBubbleState(cell.equipType)) cell.addBubble();
      else cell.removeBubble();
    }
    this.checkTabStrength();
    this.checkTabJewel();
    this.page?.checkTipsIcons();
  }

  private choosePiece(): void {
    const { gCurCell: cell, gHeroVo: hero } = this;
    if (!cell || !hero) return;
    this.appDispatcher(EventName.OPEN_HERO_SELECT_EQUIP, {
      equipType: cell.equipType,
      heroId: hero.heroId,
      propVo: cell.propVo,
    });
  }

  /** One piece with an affordable level is enough: the server raises as much as the player can pay for. */
  private checkOneKey(): void {
    const { pieces, gHeroVo: hero } = this;
    const open = pieces.filter((piece) => !rules().isAtCap(piece) && !rules().isAtTop(piece));
    // Each open piece adds at most one lack. With three open pieces and two lacks, one piece is
    // affordable and the request is sent.
    const lacks = open.flatMap((piece) => rules().lackFor(piece) ?? []);
    if (hero && lacks.length < open.length)
      this.appDispatcher(EventName.EQUIP_ONEKEY_STRENGTH, { heroId: hero.heroId });
    else if (lacks.length) {
      const { tid } = lacks.find((lack) => lack.tid === MoneyId.COPPER_COIN) ?? lacks[0];
      // Adds up the lacks of one item only, coins if any piece lacks them. Two pieces that each
      // lack one stone ask for 2.
      tellMissing({ tid, count: lacks.reduce((sum, lack) => sum + (lack.tid === tid ? lack.count : 0), 0) });
    } else if (pieces.some((piece) => rules().isAtCap(piece))) Message.say(TEXT_AT_CAP);
    else Message.say(pieces.length ? TEXT_AT_TOP : TEXT_NO_PIECE);
  }

  private addGuide(): void {
    if (this.gBtnClose) pointAt(this.gBtnClose, LAST_STEPS, () => this.close());
  }
}

/**
 * Decides which hero the window opens on when none is given. Only heroes in a team count, and a
 * piece that can be advanced is enough, although neither tab is marked for that.
 */
function hasWork({ heroId, baseEquipPropVos: pieces }: HeroVo): boolean {
  return (
    heroes().checkHeroIsBattle(heroId) &&
    (rules().checkEquipListCanStrengthen(pieces) ||
      EquipAdvanceManager.getInstance().checkEquipListCanAdvance(pieces) ||
      rules().checkEquipListCanFuse(pieces) ||
      rules().checkEquipListCanLoadJewel(pieces))
  );
}
