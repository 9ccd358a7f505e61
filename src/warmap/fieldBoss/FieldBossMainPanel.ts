/*
 * Draws the awards from the state in `FieldBossManager`, and its rows send requests rather than
 * change that state. A claim or a deletion becomes visible when the manager's map changes and
 * `UPDATE_FIELD_BOSS_AWARD_LIST` makes the panel redraw. `KeptRows`, keyed by award id, stands
 * between the manager's list and the scroller, so a row can outlast its award. Such a row asks the
 * manager whether its award is still there, and is drawn faded and without buttons if not.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { param } from '#core/config/param';
import { NoAlertType } from '#core/const/NoAlertType';
import { TimeUtil } from '#core/date/TimeUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { AlertII } from '#ui/alert/AlertII';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import { KeptRows } from '#ui/list/KeptRows';
import type { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { fillWithList, showRows } from '#ui/window/fillWith';
import { PopPanel } from '#ui/window/PopPanel';
import { FieldBossCost } from './FieldBossCost';
import { FieldBossManager } from './FieldBossManager';
import { FieldBossUtil } from './FieldBossUtil';
import type { FieldBossAwardVo } from './records';

const { getLanguage } = LanguageUtil;
const TITLE = 7622201;
const TEXT_NO_TOKENS = 30105;
const TEXT_ASK_DELETE = 30129;
const TEXT_NEEDS = 7622205;
const TEXT_TOKENS = 7622206;
const TEXT_KEPT = 7622207;
const TEXT_EMPTY = 7622208;
const COST_COLOURS = { met: 0xf0f0f1, short: ColorUtil.RED_NUM };
const GONE_ALPHA = 0.5;

const bosses = () => FieldBossManager.getInstance();

class FieldBossItem extends BaseItemRenderer<FieldBossAwardVo> {
  gTxtName: Label;
  gTxtTime: Label;
  gTxtCost: Label;
  gAwards: PropRow;
  gBtnReceive: SimpleButton;
  gBtnDelete: SimpleButton;

  constructor() {
    super('skins.fieldBossItem');
    // Nothing is removed here: after the request, the award stays until the manager's map loses
    // it. With too few tokens, the tap ends in a message and no request goes out.
    this.onTap(this.gBtnReceive, () => {
      if (this.isAffordable) this.appDispatcher(EventName.REQUEST_FIELD_BOSS_AWARD_RECEIVE, this.data.id);
      else Message.say(TEXT_NO_TOKENS);
    });
    this.onTap(this.gBtnDelete, () => {
      // The id is read now, since the row may show another award when the player answers the question.
      const { id } = this.data;
      const remove = () => this.appDispatcher(EventName.REQUEST_FIELD_BOSS_AWARD_DELETE, id);
      AlertII.ask(getLanguage(TEXT_ASK_DELETE), remove, this, NoAlertType.FIELD_BOSS_DELETE_AWARD);
    });
  }

  protected override drawRow(award: FieldBossAwardVo): void {
    this.gTxtName.text = FieldBossUtil.nameOf(award.mapType, award.mapLevel);
    this.gTxtName.textColor = FieldBossUtil.getFieldBossColor(award.mapLevel);
    this.gTxtTime.text = TimeUtil.getTimeStr(award.time, '/');
    this.gTxtCost.text = getLanguage(TEXT_NEEDS, bosses().getReceiveAwardNeedPropCount(award.mapLevel));
    this.gTxtCost.textColor = this.isAffordable ? COST_COLOURS.met : COST_COLOURS.short;
    this.gAwards.swap(award.propVoArray);
    // `includes` compares by identity, so the award counts as there while the manager's map holds
    // this very object. An update under the same id puts a new object into the map, and the row
    // needs that one to keep its buttons.
    const isThere = bosses().awards.includes(award);
    this.gBtnReceive.visible = this.gBtnDelete.visible = this.gTxtCost.visible = isThere;
    this.alpha = isThere ? 1 : GONE_ALPHA;
  }

  private get isAffordable(): boolean {
    return bosses().propCount >= bosses().getReceiveAwardNeedPropCount(this.data.mapLevel);
  }
}

/** The awards of beaten field bosses, which the player claims with tokens. */
export class FieldBossMainPanel extends PopPanel {
  gTxtTokens: Label;
  gTxtKept: Label;
  gBtnBuy: SimpleButton;
  gListPlace: Group;
  private readonly gList: LumScroller;
  private readonly rows = new KeptRows<FieldBossAwardVo>(({ id }) => id);

  constructor() {
    super('skins.fieldBossMainPanel', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
    this.gList = fillWithList(this.gListPlace, FieldBossItem, 6);
    this.onTap(this.gBtnBuy, () => this.appDispatcher(EventName.OPEN_FIELD_BOSS_PROP_BUY_PANEL));
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_FIELD_BOSS_AWARD_LIST, this.updateView);
    // The token count lives on the player's record and its changes send no event of the manager.
    // Without this listener, the costs would keep their old colours after a purchase.
    this.listen(RoleManager.selfPlayerVo, SelfPlayerVo.FIELD_BOSS_PROP_COUNT_CHANGE, this.updateView);
    // Must come before the first draw, or rows kept from an earlier showing would be merged into
    // the new list.
    this.rows.clear();
    this.updateView();
  }

  private updateView(): void {
    const { awards, propCount } = bosses();
    // Set at each redraw, so an award that comes while the window is open counts as seen at once:
    // the manager sets the flag to false before it sends the event that leads here.
    bosses().isCheckBubble = true;
    this.gTxtTokens.text = getLanguage(TEXT_TOKENS, propCount, param(FieldBossCost.PARAM_MOST_PROPS));
    this.gTxtKept.text = getLanguage(TEXT_KEPT, awards.length, param(FieldBossCost.PARAM_MOST_AWARDS));
    showRows(this.gList, this.rows.update(awards), TEXT_EMPTY);
  }
}
