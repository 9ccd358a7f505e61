/*
 * Draws the masses that `FieldBossManager` knows, whatever their nation, with the time left until
 * they attack; the button for joining shows just on those of the player's own nation. The panel
 * sorts a copy of the manager's array, and redraws when the masses or the awards change. Joining
 * closes the window and leads either straight to the formation window or to the tile on the map.
 */
import { EventName } from '#core/bus/EventName';
import { HandlerType } from '#core/const/HandlerType';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { escapeMarkup } from '#engine/text/markup';
import { HandlerUtil } from '#guide/functionOpen/HandlerUtil';
import { RoleManager } from '#player/role/RoleManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { LumScroller } from '#ui/list/LumScroller';
import { countDown } from '#ui/text/countDown';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { fillWithList, showRows } from '#ui/window/fillWith';
import { PopPanel } from '#ui/window/PopPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { greenTime } from '../activity/timeTexts';
import { WarfareManager } from '../army/WarfareManager';
import { WarfareMapManager } from '../store/WarfareMapManager';
import { MapConst } from '../tile/MapConst';
import { FieldBossManager } from './FieldBossManager';
import { FieldBossUtil } from './FieldBossUtil';
import type { FieldBossWarVo } from './records';

const { getLanguage } = LanguageUtil;
const TITLE = 7622202;
const TEXT_CALLER = 7622209;
const TEXT_TROOPS = 7622210;
const TEXT_ATTACKS_IN = 7622211;
const TEXT_EMPTY = 7622212;

const isOurs = ({ attackCampId }: FieldBossWarVo) => attackCampId === RoleManager.selfPlayerVo.campid;

class FieldBossWarItem extends BaseItemRenderer<FieldBossWarVo> {
  gImgBoss: Image;
  gTxtName: Label;
  gTxtTime: Label;
  gTxtCaller: Label;
  gTxtTroops: Label;
  gBtnDetail: SimpleButton;
  gBtnJoin: SimpleButton;

  constructor() {
    super('skins.fieldBossWarItem');
    this.onTap(this.gBtnJoin, this.join);
    this.onTap(this.gBtnDetail, () => {
      // The detail window needs `attackId` to find the mass again after a change, and `level` to
      // look up the limit of teams.
      const { targetPosX: posX, targetPosY: posY, attackId, targetLevel: level } = this.data;
      this.appDispatcher(EventName.OPEN_FIELD_BOSS_WAR_DETAIL_PANEL, { posX, posY, attackId, level });
    });
  }

  protected override drawRow(war: FieldBossWarVo): void {
    // The name goes into a label that reads markup, so it is escaped, or a name with tag
    // characters would change the text around it. Escaping comes before colouring, since the other
    // order would spoil the colour's own tag.
    const caller = HtmlUtil.color(escapeMarkup(war.attackName), MapConst.getCampColor(war.attackCampId));
    this.gImgBoss.source = `boss_json.boss_${war.targetType}_png`;
    this.gTxtName.text = `${FieldBossUtil.nameOf(war.targetType, war.targetLevel)} (${war.targetPosX},${war.targetPosY})`;
    this.gTxtName.textColor = FieldBossUtil.getFieldBossColor(war.targetLevel);
    this.gTxtCaller.htmlText = getLanguage(TEXT_CALLER) + caller;
    this.gTxtTroops.text = getLanguage(TEXT_TROOPS, war.attackHp, war.targetHp);
    this.gBtnJoin.visible = isOurs(war);
    countDown(this.gTxtTime, war.time, (left) => getLanguage(TEXT_ATTACKS_IN, greenTime(left)));
  }

  /**
   * Opens the formation window, which needs the tile's record. The client has records only of tiles near the camera, so
   * the player may be led to the tile first.
   */
  private join(): void {
    const { targetPosX, targetPosY } = this.data;
    const tile = WarfareMapManager.getInstance().getMapVo(targetPosX, targetPosY);
    PopPanelManager.closePanel('fieldBoss.FieldBossWarPanel');
    // A missing record and a tile that no longer holds a field boss both take the way over the
    // map.
    if (tile?.isFieldBossType) {
      // Must be set before the event, which carries no data to tell the formation window its
      // target.
      WarfareManager.getInstance().targetMapVo = tile;
      this.appDispatcher(EventName.OPEN_MAP_EMBATTLE_PANEL);
    } else HandlerUtil.doHandler(HandlerType.OPEN_WORLDWAR, [targetPosX, targetPosY, 'true']);
  }
}

/** Lists the masses that the player can join. */
export class FieldBossWarPanel extends PopPanel {
  gListPlace: Group;
  gBtnAward: SimpleButton;
  private readonly gList: LumScroller;
  private first?: { readonly posX: number; readonly posY: number };

  constructor() {
    super('skins.fieldBossWarPanel', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
    this.gList = fillWithList(this.gListPlace, FieldBossWarItem, 6);
    this.fitTo(this.gList);
    this.onTap(this.gBtnAward, () => {
      // Taken off by hand, because the award window sets `isCheckBubble` without sending an event
      // that would redraw this one.
      this.gBtnAward.marked = false;
      this.appDispatcher(EventName.OPEN_FIELD_BOSS_MAIN_PANEL);
    });
  }

  /**
   * Overwrites the earlier place even with undefined, so a tile from a previous opening no longer
   * affects the order.
   */
  showPanel(first: FieldBossWarPanel['first']): void {
    this.first = first;
    this.open();
  }

  override active(): void {
    super.active();
    // The masses fill the rows, while the awards matter for the mark on the button.
    for (const event of [EventName.UPDATE_FIELD_BOSS_WAR_DATA_LIST, EventName.UPDATE_FIELD_BOSS_AWARD_LIST]) {
      this.listen(event, this.updateView);
    }
    this.updateView();
  }

  private updateView(): void {
    const { bossWarVoArray, hasUnseenAwards } = FieldBossManager.getInstance();
    // The tile outweighs the nation: an own mass on the tile in `first` weighs 3, a foreign one
    // there 2, an own mass elsewhere 1 and the rest 0. Without `first`, the nation alone decides.
    const weightOf = (war: FieldBossWarVo) =>
      2 * Number(war.targetPosX === this.first?.posX && war.targetPosY === this.first.posY) + Number(isOurs(war));
    // `sort` works in place, so it gets a copy and the manager's array keeps its order. Among
    // equal weights, the mass that attacks soonest stands first.
    const wars = [...bossWarVoArray].sort((a, b) => weightOf(b) - weightOf(a) || a.time - b.time);
    showRows(this.gList, wars, TEXT_EMPTY);
    this.gBtnAward.marked = hasUnseenAwards;
  }
}
