/*
 * Lists the player's resources with the amount owned, the hourly production where there is one,
 * and a countdown for marching orders. The table ITEM_TYPE_ARR decides which rows exist and where
 * they stand, and configUI makes one RoleMsgItem from each entry. Whenever money, power or
 * production rates change, refresh lets every item read its values again. Opening the window also
 * sends a request for the production rates.
 */
import { EventName } from '#core/bus/EventName';
import { PRODUCE_TYPE } from '#core/const/ProduceType';
import { MoneyType } from '#core/money/MoneyType';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import { countDown, stopCountDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { RoleManager } from '../role/RoleManager';
import { SelfPlayerVo } from '../role/SelfPlayerVo';

const TEXT_PER_HOUR = 5001;
const MAXWIDTH = 532;
const MINWIDTH = 262;
const PITCH = 62;

/**
 * `line` counts the rows from the top, starting at 0. Two entries may share a line if one has the
 * left and the other the right half. Without `produce` the row shows no rate.
 */
interface Resource {
  readonly type: number;
  readonly line: number;
  readonly produce?: number;
  readonly half?: 'left' | 'right';
}

const ITEM_TYPE_ARR: readonly Resource[] = [
  { type: MoneyType.GENERALS_EXP_CONFIG, line: 0, produce: PRODUCE_TYPE.TRAIN },
  { type: MoneyType.WOOD_CONFIG, line: 1, produce: PRODUCE_TYPE.WOOD },
  { type: MoneyType.STONES_CONFIG, line: 2, produce: PRODUCE_TYPE.STONE },
  { type: MoneyType.FOOD_CONFIG, line: 3, produce: PRODUCE_TYPE.FOOD },
  { type: MoneyType.COPPER_COIN_CONFIG, line: 4, produce: PRODUCE_TYPE.COPPER },
  { type: MoneyType.GOLD_COIN_CONFIG, line: 5, half: 'left' },
  { type: MoneyType.REPUTATION, line: 5, half: 'right' },
  { type: MoneyType.MARCHING_ORDERS_CONFIG, line: 6 },
];

/** How much of a resource the player has, and how much is produced. */
class RoleMsgItem extends BaseContainer {
  gImgIcon: Image;
  gTxtName: Label;
  gTxtAmount: Label;
  gTxtRate: Label;
  gTime: Group;
  gTxtTime: Label;

  constructor(private readonly resource: Resource) {
    super('skins.roleMsgItem');
    const { type, line, half } = resource;
    this.width = half ? MINWIDTH : MAXWIDTH;
    this.position.set(half === 'right' ? MAXWIDTH - MINWIDTH : 0, PITCH * line);
    this.gImgIcon.source = MoneyUtil.getMoneyIconUrlByType(type);
    this.gTxtName.text = MoneyUtil.getMoneyNameByType(type);
    if (half) this.gTxtAmount.x = 130;
    // The whole row reacts to a tap. The event wants an id and not a money type, hence the
    // conversion.
    this.onTap(this, () => this.appDispatcher(EventName.TIPS_GOODS_GET_WAY, { id: MoneyUtil.changeTypeToId(type) }));
  }

  update(): void {
    const { type, produce } = this.resource;
    const { heroExp, powerVo } = RoleManager.selfPlayerVo;
    // The experience for heroes is read from the player directly, while the other amounts come
    // from MoneyUtil.
    const owned = type === MoneyType.GENERALS_EXP_CONFIG ? heroExp : MoneyUtil.getMoneyCountByType(type);
    this.gTxtAmount.text = MoneyUtil.formatMoney(owned);
    this.gTxtRate.text = produce
      ? `+${RoleManager.getInstance().getProduceRate(produce)}${LanguageUtil.getLanguage(TEXT_PER_HOUR)}`
      : '';
    // Null stands for a row without a countdown. A remaining time of 0 is still a time, so the
    // checks below compare with null and do not test for truth.
    const left = type === MoneyType.MARCHING_ORDERS_CONFIG ? powerVo.leftReplyTime : null;
    this.gTime.visible = left !== null;
    // A countdown is given its end and not its length, so the remaining time is added to the
    // present client time.
    if (left === null) stopCountDown(this.gTxtTime);
    else countDown(this.gTxtTime, GameManager.getInstance().clientTime + left);
  }
}

export class MainRoleResInfoView extends PopPanel {
  gRows: Group;
  private gItems: RoleMsgItem[];

  constructor() {
    super('skins.mainRoleResInfoView', { ...Frame.DIALOG_NO_STRIP, showOpenAnimation: true });
    this.setSubImgTitle(199);
  }

  protected override configUI(): void {
    this.gItems = ITEM_TYPE_ARR.map((resource) => this.gRows.addChild(new RoleMsgItem(resource)));
  }

  override active(): void {
    super.active();
    this.listenPerFrame(RoleManager.selfPlayerVo, SelfPlayerVo.MONEY_UPDATE, this.refresh);
    this.listenPerFrame(RoleManager.selfPlayerVo, SelfPlayerVo.POWER_UPDATE, this.refresh);
    this.listenPerFrame(EventName.PRODUCTION_RATE_UPDATE, this.refresh);
    // The rows are filled with the values known so far before the request goes out, so the window
    // does not wait for an answer.
    this.refresh();
    this.appDispatcher(EventName.SEND_PRODUCTION_RATE_CMD);
  }

  private refresh(): void {
    for (const item of this.gItems) item.update();
  }
}
