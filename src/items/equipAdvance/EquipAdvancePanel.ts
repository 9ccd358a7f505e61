/*
 * Runs the window in which a worn piece advances to its next tier. `showPanel` lays out the
 * present piece and asks the server for a preview; `onPreview` fills in the next piece and unlocks
 * the button through `gIsReady`. `advance` locks it again and sends the request, and the success
 * event leads back to `showPanel`, which starts the same round for the new tier.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { AttConst } from '#hero/att/AttConst';
import type { Attribute } from '#hero/att/AttVo';
import { HeroManager } from '#hero/own/HeroManager';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropGrid } from '#ui/item/PropGrid';
import type { PropRow } from '#ui/item/PropRow';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { BagManager } from '../bag/BagManager';
import { ownedPiece } from '../bag/ownedPiece';
import { PiecePanel } from '../bag/PiecePanel';
import { PropManager } from '../prop/PropManager';
import type { PropVo } from '../prop/PropVo';
import { EquipAdvanceManager } from './EquipAdvanceManager';
import { M_EQUIP_ADVANCE } from './messages';
import { TEXT_SHORT } from './texts';

const TEXT_BASE = 56037;
const TEXT_STRENGTHENED = 56038;
const TEXT_NOT_READY = 59040;
const TEXT_ADVANCED = 7301003;
const TITLE = 7301002;
const LINES = [1, 2];
const FIRST_LINE_Y = { ofTwo: 290, alone: 314 };
const HEIGHT = { usual: 740, lastTier: 500 };
/** The last tier has no next piece to show, so its own cell and lines move to the middle. */
const LAST_TIER_SHIFT = { cell: 130, lines: 125 };

const advancing = () => EquipAdvanceManager.getInstance();
/**
 * Takes the first base attribute of a template; further ones aren't shown in this window.
 */
const baseOf = (tid: number) => PropManager.getInstance().getEquipPropConfigData(tid)?.baseAtts[0];

/** Shows a worn piece and its next tier side by side, with the price. */
export class EquipAdvancePanel extends PiecePanel {
  [label: `gTxt${'Name' | 'Value' | 'Next' | 'Add'}_${number}`]: Label;
  [group: `g${'Line' | 'Gain'}_${number}`]: Group;
  gCurGroup: Group;
  gNextGroup: Group;
  gCostGroup: Group;
  gCosts: PropRow;
  gCurGrid: PropGrid;
  gNextGrid: PropGrid;
  gFullGroup: Group;
  gBtnAdvance: SimpleButton;
  /** Whether the player may advance: the preview has come, and no advance is on its way. */
  private gIsReady: boolean;

  constructor() {
    super('skins.equipAdvancePanel', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.onTap(this.gBtnAdvance, this.advance);
  }

  protected override registerGlobalEventHandler(): void {
    super.registerGlobalEventHandler();
    this.listen(EventName.UPDATE_NEXT_EQUIP_DATA, this.onPreview);
    // The event names its piece, so a success for another piece leaves this window alone.
    this.listen(EventName.EQUIP_ADVANCE_SUCCESS, ({ data }) => data.id === this.piece.id && this.onAdvanced());
    this.listen(EventName.GET_WAY_TURN, this.close);
    this.listen(EventName.SHOW_CITY_MAP, this.close);
    // After a reconnection the piece has a new record, and its preview may be lost. So the window closes.
    this.listen(HeroManager.getInstance(), EventName.HERO_LIST_UPDATE, this.close);
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.showCosts);
    this.listenPerFrame(RoleManager.selfPlayerVo, SelfPlayerVo.TONG_QIAN_CHANGE, this.showCosts);
  }

  showPanel(piece: PropVo): void {
    this.piece = piece;
    // Locks the button until the new preview comes. At the last tier no preview is requested, so
    // it stays locked.
    this.gIsReady = false;
    const isLast = advancing().getIsEquipFullLevel(piece.tid);
    // The open window keeps its size, so that the button below the player's finger doesn't move.
    if (!this.isPop) this.setSize(this.width, isLast ? HEIGHT.lastTier : HEIGHT.usual);
    this.open();
    this.gCurGrid.setDataByPropVo(piece);
    this.gCurGrid.showNameLabel();
    this.gCurGroup.x = isLast ? LAST_TIER_SHIFT.cell : 0;
    this.gNextGroup.visible = !isLast;
    this.gCostGroup.visible = !isLast;
    this.gFullGroup.visible = isLast;
    // Shows the next tier from its config at once. The strengthened attributes follow with the
    // preview.
    this.showNext(null);
    this.showCosts();
    // Asked for last, after the lock is set and the window is laid out, so the answer finds
    // everything in place.
    if (!isLast) this.appDispatcher(EventName.REQUEST_NEXT_EQUIP_DATA, { equipId: piece.id, heroId: piece.heroId });
  }

  /**
   * Gives 0 both at the last tier and for a piece without a config.
   */
  private get nextTid(): number {
    return advancing().getAdvanceConfig(this.piece.tid)?.next_id ?? 0;
  }

  private onPreview(): void {
    const next = advancing().getNextEquipData();
    // The manager keeps a single preview, which may belong to an earlier request. One of another
    // template is dropped, and the button stays locked.
    if (next?.tid !== this.nextTid) return;
    // A late answer may show an equal piece of another hero.
    if (next.id !== this.piece.id && ownedPiece(next.id)) return;
    this.showNext(next);
    this.gIsReady = true;
  }

  private showNext(next: PropVo | null): void {
    const { piece, nextTid } = this;
    // A preview is a full piece, while without one the cell gets just the template id.
    if (next) this.gNextGrid.setDataByPropVo(next);
    else this.gNextGrid.setData(nextTid);
    this.gNextGrid.showNameLabel();
    // Both base values come from the config, so this line is complete even before the preview.
    this.showLine(1, TEXT_BASE, baseOf(piece.tid), baseOf(nextTid));
    this.showLine(2, TEXT_STRENGTHENED, piece.strengthenAttList[0], next?.strengthenAttList[0]);
    // With strengthened attributes the first line stands at 290 to leave room for the second;
    // alone, it moves to 314.
    this.gLine_1.y = this.gLine_2.visible ? FIRST_LINE_Y.ofTwo : FIRST_LINE_Y.alone;
    for (const line of LINES) this[`gLine_${line}`].x = nextTid ? 0 : LAST_TIER_SHIFT.lines;
  }

  /**
   * Fills one line. Without a present attribute the whole line is hidden; without a next one just
   * the gain is. For 120 now and 150 next, the three values written are 120, 150 and 30.
   */
  private showLine(line: number, textId: number, now?: Attribute, next?: Attribute): void {
    this[`gLine_${line}`].visible = !!now;
    this[`gGain_${line}`].visible = !!next;
    if (!now) return;
    this[`gTxtName_${line}`].text = `${LanguageUtil.getLanguage(textId)}${AttConst.getAttTipsName(now.type, false)}：`;
    // The present attribute's type formats all three values, so `now` and `next` must be of the
    // same type.
    const write = (value: number) => AttConst.getAttValue(now.type, value, null, 0, '');
    this[`gTxtValue_${line}`].htmlText = write(now.value);
    if (!next) return;
    this[`gTxtNext_${line}`].htmlText = write(next.value);
    this[`gTxtAdd_${line}`].htmlText = write(next.value - now.value);
  }

  private showCosts(): void {
    this.gCosts.show(advancing().getAdvanceCostItemDataArray(this.piece.tid), (cell) => {
      cell.showCount = true;
      cell.showCost = true;
    });
  }

  private advance(): void {
    const { id: equipId, tid, heroId } = this.piece;
    // Readiness is checked before the price. The price check runs without `showTips`, so the
    // manager stays silent and the message comes from here.
    if (!this.gIsReady) Message.say(TEXT_NOT_READY);
    else if (!advancing().checkAdvanceCostItemEnough(tid)) Message.say(TEXT_SHORT);
    else {
      // Locked before sending, so a second tap during the request gets the "not ready" message
      // instead of paying twice.
      this.gIsReady = false;
      this.order = attempt(EventName.REQUEST_EQUIP_ADVANCE, { equipId, heroId })
        .until(M_EQUIP_ADVANCE)
        .failed(() => {
          // By then the window may show another piece, whose button must wait for its own preview.
          if (this.piece.id === equipId) this.gIsReady = true;
        });
    }
  }

  private onAdvanced(): void {
    Message.say(TEXT_ADVANCED);
    // The hero's new record comes before the success message, so laying out the piece again shows
    // the tier it has reached and asks for the one after.
    this.showPanel(this.piece);
  }
}
