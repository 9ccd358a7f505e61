/*
 * Runs the window of a city's battle on top of the general city window. The two army queues, the
 * flying log lines and the prices on the buttons each follow their own events, and the data is
 * read from the manager when an event comes. Each opening starts from empty queues and a forgotten
 * log, so nothing of the last city remains. Closing stops the clash effect and the flying lines.
 * The buttons change nothing themselves: they send events with the city's id or open the rules.
 */
import { EventName } from '#core/bus/EventName';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import { RulesPanel } from '#ui/intro/RulesPanel';
import { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import type { ZhengbaBattleCityArmyVo, ZhengbaBattleCityLogVo } from '../../data/battleRecords';
import type { ZhengbaCityCfgVo } from '../../data/configs';
import { ZhengbaBuildingBtnType, ZhengbaCityBattleLogType } from '../../data/constants';
import { ZhengbaUtil } from '../../data/ZhengbaUtil';
import { showBattlePrice } from '../prices';
import { ZhengbaCityBattleManager } from '../ZhengbaCityBattleManager';
import { CityWindow } from './CityWindow';
import { FlyingLog, inertName } from './flyingLog';
import { ZhengbaCityBattleInfoItem } from './ZhengbaCityBattleInfoItem';

const TEXT_ATTACKERS = 1020090;
const TEXT_DEFENDERS = 1020091;
const TEXT_HAS_WON = 1020092;
const TEXT_FIGHT_LINE = 1020093;
const TEXT_CAPTURE_LINE = 1020094;
/** The texts for cities that can be attacked during none, one or two periods a day. */
const HOURS_TEXTS = [7628003, 1020095, 1020206];
const TEXT_RULES = 7628004;
const CLASH = 2001;
/** How many earlier lines of the log are shown when the window opens. */
const LOOK_BACK = 3;

const { getLanguage } = LanguageUtil;
const { CITY_BATTLE_CALL, CITY_BATTLE_SINGLE_PICK, CITY_BATTLE_INSPIRE } = ZhengbaBuildingBtnType;

/**
 * Builds the text of one log line for FlyingLog. Player and city names go through inertName,
 * because the result is later split at "|" and read as markup.
 */
export function analysisLogInfo(line: ZhengbaBattleCityLogVo): string {
  const time = TimeUtil.getTimeStr(line.time, '/');
  const attacker = [ZhengbaUtil.getCampColorName(line.attackerCampId), inertName(line.attackerPlayerName)];
  const defender = [ZhengbaUtil.getCampColorName(line.defenderCampId), inertName(line.defenderPlayerName)];
  // A result of 0 names the attacker as the winner, anything else the defender. Both kinds of line
  // use this pair, though the capture text takes the name before the camp.
  const [camp, name] = line.result === 0 ? attacker : defender;
  return line.type === ZhengbaCityBattleLogType.BATTLE
    ? getLanguage(TEXT_FIGHT_LINE, time, ...attacker, ...defender, camp + name, getLanguage(TEXT_HAS_WON))
    : getLanguage(TEXT_CAPTURE_LINE, time, name, camp, inertName(line.cityName));
}

/** The window of a city's battle, with both sides' armies and what the player can do. */
export class ZhengbaCityBattleInfoPanel extends CityWindow {
  /** The strip above the city's plates. */
  gGroupSky: Group;
  gTxt1: Label;
  gTxt2: Label;
  gTxtAtkTime: Label;
  gTxtAttacker: Label;
  gTxtDefender: Label;
  gBtnCallUp: SimpleButton;
  gBtnPK: SimpleButton;
  gBtnInspire: SimpleButton;
  gBtnLog: SimpleButton;
  gBtnDesc: SimpleButton;
  gImgCallUpCostIcon: Image;
  gTxtCallUpCostNum: Label;
  gImgPKCostIcon: Image;
  gTxtPKCostNum: Label;
  gImgInspireCostIcon: Image;
  gTxtInspireCostNum: Label;
  private readonly gScroller1 = this.addQueue(14);
  private readonly gScroller2 = this.addQueue(326);
  private readonly gFightEffect = new LoopingEffect(CLASH, (effect) => {
    effect.scale.set(0.6);
    effect.showEffect(320, 570, this);
  });
  private readonly log: FlyingLog;
  /** The lines of the last log that was shown; null until there is one. */
  private flown: readonly string[] | null = null;

  constructor() {
    super('skins.zhengbaCityBattleInfoPanel');
    // The sky group comes with the skin, so the log can be made only after the super constructor
    // has run.
    this.log = new FlyingLog(this.gGroupSky);
    // This and the handlers below read gCityId at the tap, since the window is built before
    // showPanel sets the city.
    this.onTap(this.gBtnCallUp, () =>
      this.appDispatcher(EventName.OPEN_ZHENGBA_CITY_BATTLE_CALL_UP_PANEL, { cityId: this.gCityId }),
    );
    this.onTap(this.gBtnPK, () => this.appDispatcher(EventName.SEND_ZHENGBA_BATTLE_CITY_PK, this.gCityId));
    this.onTap(this.gBtnInspire, () => this.appDispatcher(EventName.SEND_ZHENGBA_INSPIRE, this.gCityId));
    this.onTap(this.gBtnLog, () =>
      this.appDispatcher(EventName.OPEN_ZHENGBA_BATTLE_CITY_BATTLE_LOG_PANEL, this.gCityId),
    );
    this.onTap(this.gBtnDesc, () => RulesPanel.getInstance().show(getLanguage(TEXT_RULES)));
  }

  override active(): void {
    super.active();
    this.listen(EventName.ZHENGBA_BATTLE_CITY_ARMY_LIST_UDPATE, this.updateArmyList);
    this.listen(EventName.ZHENGBA_BATTLE_CITY_LOG_LIST_UPDATE, this.flyNews);
    this.listen(EventName.CLOSE_ZHENGBA_BATTLE_CITY_INFO_PANEL, this.close);
    this.listen(EventName.ZHENGBA_CITY_UPDATE, this.updateTimesAndCost);
    this.listen(EventName.ZHENGBA_FREE_TIMES_UPDATE, this.updateTimesAndCost);
    this.listen(RoleManager.selfPlayerVo, SelfPlayerVo.MONEY_UPDATE, this.updateTimesAndCost);
    // With null, each line of the next log counts as new, so its last three fly in even if they
    // were shown at an earlier opening.
    this.flown = null;
    this.showQueues([], []);
    // showQueues has just made both notes visible because its lists were empty. They are hidden
    // again, as it isn't known before the first army list whether a side really has no armies.
    this.gTxt1.visible = false;
    this.gTxt2.visible = false;
    this.updateTimesAndCost();
  }

  /**
   * The lines in flight go back to the shared pool here. Left alone, they would fly on in a closed
   * window.
   */
  override deActive(): void {
    super.deActive();
    this.gFightEffect.shown = false;
    this.log.removeAllLogItem();
  }

  /**
   * Called by showPanel before the window opens, so it must not depend on anything that active
   * sets up.
   */
  protected override updateCityCfgInfo(city: ZhengbaCityCfgVo): void {
    super.updateCityCfgInfo(city);
    // At most two periods are used, which keeps the index within HOURS_TEXTS. Two periods pick
    // 1020206, and their times follow the opening day as separate arguments; no period picks
    // 7628003.
    const windows = city.battleTime.slice(0, 2);
    this.gTxtAtkTime.text = getLanguage(HOURS_TEXTS[windows.length], city.openDay, ...windows.flat());
  }

  /**
   * Used by field initializers, so it must not touch fields that are declared further down. The
   * anchors repeat the top of 590 and keep 135 free at the bottom.
   */
  private addQueue(x: number): LumScroller {
    const list = this.addChild(new LumScroller(ZhengbaCityBattleInfoItem, 300, 360, 0, 6));
    list.position.set(x, 590);
    list.anchors = { top: 590, bottom: 135 };
    return list;
  }

  /**
   * Queues of another city are ignored. If the manager has none yet, the comparison fails too and
   * the window stays as it is.
   */
  private updateArmyList(): void {
    const queues = ZhengbaCityBattleManager.getInstance().cityArmyListVo;
    if (queues?.cityId === this.gCityId) this.showQueues(queues.attacker, queues.defender);
  }

  /**
   * Brings everything that depends on the queues up to date together: rows, notes for an empty
   * side, counts and the clash effect.
   */
  private showQueues(
    attackers: readonly ZhengbaBattleCityArmyVo[],
    defenders: readonly ZhengbaBattleCityArmyVo[],
  ): void {
    this.gScroller1.updateData(attackers);
    this.gScroller2.updateData(defenders);
    this.gTxt1.visible = !attackers.length;
    this.gTxt2.visible = !defenders.length;
    this.gTxtAttacker.text = getLanguage(TEXT_ATTACKERS, attackers.length);
    this.gTxtDefender.text = getLanguage(TEXT_DEFENDERS, defenders.length);
    // The clash needs an army on both sides; it stops as soon as one queue is empty.
    this.gFightEffect.shown = attackers.length > 0 && defenders.length > 0;
  }

  /**
   * Runs again whenever the free times, the city or the player's money change, because the last
   * decides the colour of a price.
   */
  private updateTimesAndCost(): void {
    this.gBtnCallUp.isFree = showBattlePrice(CITY_BATTLE_CALL, this.gImgCallUpCostIcon, this.gTxtCallUpCostNum);
    this.gBtnPK.isFree = showBattlePrice(CITY_BATTLE_SINGLE_PICK, this.gImgPKCostIcon, this.gTxtPKCostNum);
    // Inspiring has no free times, so the result would be false in any case and is not used.
    showBattlePrice(CITY_BATTLE_INSPIRE, this.gImgInspireCostIcon, this.gTxtInspireCostNum);
  }

  /**
   * News is found by comparing finished texts. After A, B, C, a log of B, C, D, E lets D and E
   * fly. If more than three lines are new, only the last three fly; the rest are still remembered
   * in flown and don't come later.
   */
  private flyNews(): void {
    const lines = ZhengbaCityBattleManager.getInstance().warLog.map(analysisLogInfo);
    for (const line of lines.filter((each) => !this.flown?.includes(each)).slice(-LOOK_BACK)) this.log.flyInLog(line);
    this.flown = lines;
  }
}
