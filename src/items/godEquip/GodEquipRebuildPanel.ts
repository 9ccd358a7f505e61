/*
 * Shows a piece's current random attributes beside the offered ones, and sends the requests to
 * roll a new offer or to save it. `showPanel` sets the piece, its costs and its locks; the success
 * events then lead to `updateView`, which fetches the piece anew and redraws both columns. The
 * locks live in the rows of the current attributes, and the surcharge and the rebuild request are
 * both worked out from them.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { MoneyType } from '#core/money/MoneyType';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { AttConst } from '#hero/att/AttConst';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { CostRow } from '#ui/cost/CostRow';
import type { PropGrid } from '#ui/item/PropGrid';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { ownedPiece } from '../bag/ownedPiece';
import { PiecePanel } from '../bag/PiecePanel';
import { amountsOf } from '../prop/amounts';
import type { PropVo } from '../prop/PropVo';
import { GodEquipRebuildAttrItem } from './attrRows';
import type { GodEquipRebuildConfigVo } from './configs';
import { GodEquipConst } from './GodEquipConst';
import { GodEquipManager } from './GodEquipManager';
import { GodEquipRows } from './GodEquipRows';

const TITLE = 424;
const TEXT_FIGHT = 994706;
const TEXT_NO_OFFER = 994721;
const TEXT_COUNT = 994722;
/**
 * The numbers that attributes carry, starting at 1. The row for number n therefore stands at place
 * n - 1 in its list.
 */
const INDEXES = [1, 2, 3];
const ROW_PITCH = 60;

const { getLanguage } = LanguageUtil;

/** Gives a piece new random attributes. They are kept as an offer until the player saves them. */
export class GodEquipRebuildPanel extends PiecePanel {
  gImgNowBg: Image;
  gImgNewBg: Image;
  gGrid: PropGrid;
  gTxtName: Label;
  gTxtBase: Label;
  gGroupNow: Group;
  gGroupNew: Group;
  gTxtFight: Label;
  gTxtCount: Label;
  gGroupSurcharge: Group;
  gImgGold: Image;
  gTxtSurcharge: Label;
  gCosts: CostRow;
  gBtnRebuild: SimpleButton;
  gBtnSave: SimpleButton;
  gBtnRule: SimpleButton;
  gNowRows: GodEquipRebuildAttrItem[];
  private gNewRows: GodEquipRebuildAttrItem[];
  private config: GodEquipRebuildConfigVo | null;

  constructor() {
    super('skins.godEquipRebuildPanel', Frame.DIALOG);
    this.setImgTitle(TITLE);
    for (const bg of [this.gImgNowBg, this.gImgNewBg]) bg.loadByURL(UrlManager.getGodEquipImageURL('rebuild_bg_1'));
    this.gImgGold.source = MoneyUtil.getMoneyIconUrlByType(MoneyType.GOLD_COIN_CONFIG);
    this.gNowRows = this.makeRows(this.gGroupNow);
    this.gNewRows = this.makeRows(this.gGroupNew);
    this.onTap(this.gBtnRebuild, this.rebuild);
    this.onTap(this.gBtnSave, () => this.appDispatcher(EventName.GOD_EQUIP_REBUILD_SAVE, this.place));
    this.onTap(this.gBtnRule, () =>
      this.appDispatcher(EventName.TIPS_SHOW_RULES_PANEL, { id: GodEquipConst.GOD_EQUIP_REBUILD_RULE_LANGUAGE_ID }),
    );
  }

  showPanel(piece: PropVo): void {
    const manager = GodEquipManager.getInstance();
    // The piece and its config are set before anything is drawn, because the locks, the surcharge
    // and `updateView` all read them.
    this.piece = piece;
    this.config = manager.getRebuildConfigVoByStar(manager.getSuitStarByItemId(piece.tid).star);
    this.open();
    this.gCosts.show(amountsOf(this.config?.costItemList));
    // The locks are read from the piece here and not in `updateView`, so what the player has
    // ticked survives a redraw after a rebuild or a save.
    for (const row of this.gNowRows) {
      row.lock = piece.godEquipRandAttrList.some(({ index, lock }) => index === row.index && lock === 1);
    }
    this.updateView();
  }

  protected override registerGlobalEventHandler(): void {
    super.registerGlobalEventHandler();
    this.listen(EventName.GOD_EQUIP_REBUILD_SUCCESS, this.updateView);
    this.listen(EventName.GOD_EQUIP_REBUILD_SAVE_SUCCESS, this.updateView);
  }

  /** The numbers of the locked attributes. A row shows the attribute with its own number, not the one at its place. */
  private get lockIndexList(): number[] {
    // Numbers are matched to rows by subtracting 1. For attributes 1, 2 and 3 with the third row
    // locked the result is [3]. Going through the piece's own attributes keeps out rows that have
    // none.
    return this.piece.godEquipRandAttrList.map(({ index }) => index).filter((index) => this.gNowRows[index - 1]?.lock);
  }

  /**
   * The price depends on how many locks there are: two locks read `lockCost[1]`. With no lock the
   * index is -1, which finds nothing and gives 0, as does a count beyond the list or a missing
   * config.
   */
  private get surcharge(): number {
    return this.config?.lockCost[this.lockIndexList.length - 1] ?? 0;
  }

  private makeRows(group: Group): GodEquipRebuildAttrItem[] {
    return INDEXES.map((index, at) => {
      // The second argument is true for the column of current attributes and false for the offer.
      // `gGroupNow` must therefore be the very group passed in by the constructor.
      const row = group.addChild(new GodEquipRebuildAttrItem(index, group === this.gGroupNow));
      row.y = ROW_PITCH * at;
      // A changed lock affects nothing but the surcharge, so the rest of the panel isn't redrawn.
      row.addEventListener(GodEquipRebuildAttrItem.REBUILD_ATTR_LOCK, this.updateSurcharge, this);
      return row;
    });
  }

  private updateView(): void {
    // The piece is looked up again, since another hero may wear it by now.
    const piece = ownedPiece(this.piece.id) ?? this.piece;
    // Stored again so that the getters and the next request use the fresh record. If the piece is
    // no longer found, the last known one stays.
    this.piece = piece;
    const kind = GodEquipRows.getInstance().kindOf(piece);
    this.gGrid.setDataByPropVo(piece);
    this.gTxtName.htmlText = piece.colorName;
    this.gTxtBase.htmlText = (kind?.baseAttr ?? [])
      .map(({ type, value }) => AttConst.getAttNameAndValue2(type, value, '#a2adcf', 0, '#a2adcf', 0))
      .join('  ');
    for (const [rows, list] of [
      [this.gNowRows, piece.godEquipRandAttrList],
      [this.gNewRows, piece.godEquipTempRandAttrList],
    ] as const) {
      for (const row of rows) {
        const attribute = list.find(({ index }) => index === row.index);
        // Both columns go by the number of current attributes. With two of them the third row is
        // hidden on both sides, and the offer side keeps two rows even when no offer waits.
        row.visible = row.index <= piece.godEquipRandAttrList.length;
        // Without an offer `attribute` is undefined for the right column, so `show` has to cope
        // with a missing value.
        row.show(attribute?.attrData, kind);
      }
    }
    this.updateSurcharge();
    this.updateOffer();
  }

  /**
   * Compares the strength of the offer with the present one. 1200 against 1150 adds a green (+50),
   * 1100 a red (-50), whose minus sign comes from the number itself; equal values add no brackets.
   * Without an offer a text says so and the save button is hidden.
   */
  private updateOffer(): void {
    const { godEquipTempRandAttrList, godEquipRebuildFight, godEquipRebuildCount, fight } = this.piece;
    const waits = godEquipTempRandAttrList.length > 0;
    const gain = godEquipRebuildFight - fight;
    const change =
      gain > 0 ? HtmlUtil.color(`(+${gain})`, ColorUtil.GREEN_STR) : HtmlUtil.color(`(${gain})`, ColorUtil.RED_STR);
    this.gTxtFight.htmlText = waits
      ? `${getLanguage(TEXT_FIGHT)}${godEquipRebuildFight}${gain ? change : ''}`
      : getLanguage(TEXT_NO_OFFER);
    this.gBtnSave.visible = waits;
    this.gTxtCount.text = getLanguage(TEXT_COUNT, godEquipRebuildCount);
  }

  private updateSurcharge(): void {
    this.gGroupSurcharge.visible = this.surcharge > 0;
    this.gTxtSurcharge.text = `${this.surcharge}`;
  }

  /**
   * Material is checked first, then gold, and gold only if there is a surcharge. The panel stays
   * open after sending, as the success event refreshes it with the new offer.
   */
  private rebuild(): void {
    const { surcharge, lockIndexList } = this;
    if (!this.gCosts.checkEnough()) return;
    if (surcharge && !MoneyUtil.judgeMeetMoneyCount(MoneyType.GOLD_COIN_CONFIG, surcharge)) return;
    this.appDispatcher(EventName.GOD_EQUIP_REBUILD, { ...this.place, lockIndexList });
  }
}
