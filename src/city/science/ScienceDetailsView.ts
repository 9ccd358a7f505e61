/*
 * Shows what a science gives now and at its next level, and sends the request for that level.
 * `open` chooses the science, `active` subscribes to it, to the player's gold and to the queues,
 * and each source redraws only what depends on it. Both buttons pass `mayResearch` before `ask`
 * sends anything, and a change of the science serves as the answer. A science with a queue has no
 * place here: the window doesn't open for it, and closes when it gets one.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { TimeUtil } from '#core/date/TimeUtil';
import { MoneyType } from '#core/money/MoneyType';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { type Attempt, attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { tutorial } from '#guide/tutorial/tutorial';
import { MainCityPanelManager } from '#maincity/level/MainCityPanelManager';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { MainCityRequireItem } from '#ui/cost/MainCityRequireItem';
import { MoneyConsumeItem } from '#ui/cost/MoneyConsumeItem';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { ProduceManager } from '../produce/ProduceManager';
import { QueueManager } from '../queue/QueueManager';
import { QueueType } from '../queue/QueueType';
import { ResearchType } from './messages';
import { ScienceInfoVo } from './ScienceInfoVo';
import { ScienceManager } from './ScienceManager';
import { ScienceQueueItem } from './ScienceQueueItem';
import { levelText } from './scienceTexts';

const TEXT_QUEUES_FULL = 51010;
const TEXT_CITY_TOO_LOW = 51011;
const TEXT_WAIT = 1000798;
const WIDTH = 586;
/**
 * At the top level the groups for the next level and the upgrade are hidden, so the window shrinks
 * from 818 to 244.
 */
const HEIGHT = { usual: 818, atTop: 244 };
const PRICE_COLORS = { enough: ColorUtil.GREEN_NUM, short: ColorUtil.RED_NUM };

const researchQueues = () => QueueManager.getInstance().getQueueArrByType(QueueType.RESEARCH);

function refuse(textId: number): false {
  Message.say(textId);
  return false;
}

/**
 * The window with the effect and the price of a science's next level. The player starts the research here, or buys the
 * level for gold.
 */
export class ScienceDetailsView extends PopPanel {
  gImgIcon: Image;
  gTxtName: Label;
  gTxtLevel: Label;
  gTxtBonus: Label;
  gGroupNextLevel: Group;
  gTxtNextLevel: Label;
  gGroupNextBonus: Group;
  gTxtNextBonus: Label;
  gGroupUpgrade: Group;
  gGroupQueues: Group;
  gGroupReq: Group;
  gTxtCostMoney: Label;
  gTxtCostTime: Label;
  gBtnComplete: SimpleButton;
  gBtnStudy: SimpleButton;
  private science: ScienceInfoVo;
  private queueRows: ScienceQueueItem[];
  private needs: (MainCityRequireItem | MoneyConsumeItem)[];

  constructor() {
    super('skins.scienceDetailsView', Frame.DIALOG);
    this.setSubImgTitle(35);
  }

  protected override configUI(): void {
    this.queueRows = [];
    this.needs = [];
    this.onTap(this.gBtnStudy, this.research);
    this.onTap(this.gBtnComplete, this.finishAtOnce);
  }

  override open(scienceId: number): void {
    const science = ScienceManager.getInstance().getScienceInfoVoById(scienceId);
    // If the window is open already, it listens to the old science. Closing it removes these listeners.
    this.close();
    // An unknown science or one with a queue leaves the window closed, including the one that was
    // open for another science, as `close` has run by now.
    if (!science || science.queueID > 0) return;
    this.science = science;
    super.open();
  }

  override active(): void {
    super.active();
    this.listen(this.science, ScienceInfoVo.SCIENCE_DATA_CHANGE, this.onScienceChange);
    this.listen(RoleManager.selfPlayerVo, SelfPlayerVo.JIN_BI_CHANGE, this.showPrice);
    for (const change of QueueManager.CHANGES) this.listen(QueueManager.getInstance(), change, this.showQueues);
    this.show();
    this.showQueues();
    const view = this.gBtnStudy;
    // The tutorial's tap goes through `research`, so the usual conditions hold there too.
    tutorial.pointAt({ view, stage: 'SCIENCE_UPGRADE', step: 5, tap: () => this.research() });
  }

  override closeDispose(): void {
    this.clearNeeds();
  }

  /**
   * Worked out from the research time on each read, so the price on the label and the one checked
   * at the purchase follow the same rule.
   */
  private get price(): number {
    return ProduceManager.getInstance().getSpeedGoldCountByTime(this.science.costTime);
  }

  /**
   * With a queue the research has begun and there is nothing left to start. Without one the window
   * stays and shows the new values.
   */
  private onScienceChange(): void {
    if (this.science.queueID > 0) this.close();
    else this.show();
  }

  private show(): void {
    const { science } = this;
    this.gImgIcon.source = science.iconUrl;
    this.gTxtName.text = science.name;
    this.gTxtLevel.text = levelText(science.level);
    this.gTxtBonus.text = `${science.desc_2}：${science.getCurrentAddAttrStr()}`;
    for (const part of [this.gGroupNextLevel, this.gGroupNextBonus, this.gGroupUpgrade])
      part.visible = !science.isAtTop;
    this.setSize(WIDTH, science.isAtTop ? HEIGHT.atTop : HEIGHT.usual);
    this.gTxtNextLevel.text = `${science.level + 1}`;
    this.gTxtNextBonus.text = science.getNextAddAttrStr();
    this.gTxtCostTime.text = TimeUtil.getTimeStrBySeconds7(science.costTime);
    this.showPrice();
    this.showNeeds();
  }

  private showPrice(): void {
    const { price, gTxtCostMoney } = this;
    gTxtCostMoney.text = `${price}`;
    // Having exactly the price is enough: for a price of 100, 100 coins give green and 99 give
    // red.
    gTxtCostMoney.textColor = RoleManager.selfPlayerVo.goldCoin >= price ? PRICE_COLORS.enough : PRICE_COLORS.short;
  }

  private showNeeds(): void {
    const { needMainCityLevel, upgradeCostArr } = this.science;
    this.clearNeeds();
    // A required level of 0 means that there is no condition, so it gets no row.
    if (needMainCityLevel > 0) this.addNeed(MainCityRequireItem.getItem()).setNeedLv(needMainCityLevel);
    for (const { type, count } of upgradeCostArr)
      this.addNeed(MoneyConsumeItem.getItem()).setMoneyTypeAndCount(type, count);
  }

  /**
   * Each row must be added through here, as `clearNeeds` finds only the rows noted in `needs`. The
   * row keeps its own type for the caller, who then fills it.
   */
  private addNeed<Row extends MainCityRequireItem | MoneyConsumeItem>(row: Row): Row {
    this.needs.push(row);
    return this.gGroupReq.addChild(row);
  }

  private clearNeeds(): void {
    // `splice(0)` empties the list while handing out its rows, so a second call finds nothing and
    // no row is reset twice.
    for (const row of this.needs.splice(0)) {
      row.removeFromParent();
      row.reset();
    }
  }

  /** A queue stays in its row, even if the one above it ends. */
  private showQueues(): void {
    const { queueRows: rows } = this;
    const count = ScienceManager.getInstance().maxScienceQueueCount;
    while (rows.length > count) rows.pop()?.removeFromParent();
    while (rows.length < count) rows.push(this.gGroupQueues.addChild(new ScienceQueueItem()));
    const running = researchQueues();
    // Queues are compared by identity. Say the rows hold A and B, then A ends and C starts:
    // `running` is [B, C], `placed` is [undefined, B] and `unplaced` is [C]. The first row gets C,
    // and B stays in the second.
    const placed = rows.map((row) => running.find((queue) => queue === row.getQueueVo()));
    const unplaced = running.filter((queue) => !placed.includes(queue));
    // `shift` runs only for a row without a queue of its own, so no queue lands in two rows. Rows
    // that are left over get null.
    for (const [i, row] of rows.entries()) row.setQueueVo(placed[i] ?? unplaced.shift() ?? null);
  }

  /** Returns false if the research can't start, and tells the player why. */
  private mayResearch(): boolean {
    // Both buttons use these checks, so buying the level at once also needs a free queue and the
    // materials. The first check that fails decides the message.
    const { needMainCityLevel, upgradeCostArr } = this.science;
    if (researchQueues().length >= ScienceManager.getInstance().maxScienceQueueCount) return refuse(TEXT_QUEUES_FULL);
    const { mainCityLevel } = MainCityPanelManager.getInstance().mainCityInfoVo;
    if (mainCityLevel < needMainCityLevel) return refuse(TEXT_CITY_TOO_LOW);
    // `every` stops at the first shortage, so the remaining kinds of money aren't judged.
    return upgradeCostArr.every(({ type, count }) => MoneyUtil.judgeMeetMoneyCount(type, count));
  }

  private research(): void {
    if (!this.mayResearch()) return;
    this.ask(ResearchType.IN_QUEUE);
  }

  private finishAtOnce(): void {
    const manager = ScienceManager.getInstance();
    if (!this.mayResearch() || !MoneyUtil.judgeMeetMoneyCount(MoneyType.GOLD_COIN_CONFIG, this.price)) return;
    // The flag lives in the manager, not in the window, so it still blocks a second purchase after
    // the window was closed and opened again.
    if (!manager.getIsCanUpgrade()) {
      refuse(TEXT_WAIT);
      return;
    }
    // Both outcomes must lift the block. If a failure left it in place, further purchases would
    // only be told to wait.
    const open = () => manager.setIsCanUpgrade(true);
    manager.setIsCanUpgrade(false);
    this.ask(ResearchType.AT_ONCE).done(open).failed(open);
  }

  private ask(type: number): Attempt<unknown> {
    const request = attempt(EventName.SEND_SCIENCE_UPGRADE, { scienceID: this.science.id, type });
    // The science is bound when the request is sent, so the attempt keeps watching the right one
    // even if the window is opened for another meanwhile.
    return request.until(this.science, ScienceInfoVo.SCIENCE_DATA_CHANGE);
  }
}
