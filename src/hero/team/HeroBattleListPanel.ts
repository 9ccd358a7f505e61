import { ReportStatisticsUtil } from '#boot/report/ReportStatisticsUtil';
import { ReportStep } from '#boot/report/ReportStep';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { EmbattleId, WORLDGOAL_BOSS_EMBATTLE_ID } from '#core/const/EmbattleId';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { type GuidePlace, tutorial } from '#guide/tutorial/tutorial';
import { BagManager } from '#items/bag/BagManager';
import { MainCityPanelManager } from '#maincity/level/MainCityPanelManager';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { leadTo } from '#ui/message/leadTo';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { HeroManager } from '../own/HeroManager';
import { campaignOfTeams } from './campaignOfTeams';
import { EmbattleBasePanelNew } from './EmbattleBasePanelNew';
import { laneOf } from './place/field';

const TEXT_NEEDS_LEVEL = 3108;
const SWEEP_POWER_ITEM = 100218;
const POWER_COLORS = { enough: 0x00ff00, short: 0xff0000 };

const guidedBattles = (step: number): GuidePlace[] => [
  ['BATTLE_7', step],
  ['BATTLE_4', step],
];

/** The team that attacks a city of the campaign, or the boss of the world's goal. */
export class HeroBattleListPanel extends EmbattleBasePanelNew {
  gGrpPower: Group;
  gLblPower: Label;
  private gCityId: number;

  constructor() {
    super(undefined, 'skins.heroBattleListPanel');
  }

  protected override configUI(): void {
    super.configUI();
    this.gTopGroup1.visible = true;
    this.gMiddleGroup1.visible = true;
    this.gBtnBattle.visible = true;
    this.onTap(this.gBtnBattle, this.doFight);
    this.onTap(this.gBtnEnemyEmbattle, this.showEnemy);
    this.onTap(this.gGrpPower, this.offerPower);
  }

  override showPanel(embattleId: number, cityId = 0): void {
    this.gCityId = cityId;
    super.showPanel(embattleId);
    this.gBtnEnemyEmbattle.visible = !this.fightsBoss;
    this.gGrpPower.visible = !this.fightsBoss;
    this.refreshPower();
  }

  override active(): void {
    super.active();
    this.listen(RoleManager.selfPlayerVo, SelfPlayerVo.CITY_SWEEP_POWER, this.refreshPower);
    this.listen(GameDispatcher.getInstance(), EventName.DO_NEXT_GUIDE, this.addGuide);
    this.addGuide();
  }

  protected override getEnemyArmyType(place: number): number {
    if (this.fightsBoss) return 0;
    const enemy = campaignOfTeams.currentCityEnemyList().find(({ pos }) => pos === laneOf(place));
    return HeroManager.getInstance().getHeroConfigData(enemy?.tid ?? 0)?.armType ?? 0;
  }

  private get fightsBoss(): boolean {
    return this.gEmbattleId === WORLDGOAL_BOSS_EMBATTLE_ID;
  }

  private refreshPower(): void {
    this.gLblPower.text = `${RoleManager.selfPlayerVo.citySweepPower}/${campaignOfTeams.sweepPowerCost()}`;
    this.gLblPower.textColor = campaignOfTeams.isSweepPowerEnough() ? POWER_COLORS.enough : POWER_COLORS.short;
  }

  private offerPower(): void {
    const item = campaignOfTeams.sweepPowerPrice() ? BagManager.getInstance().getPropByTid(SWEEP_POWER_ITEM) : null;
    if (item) this.appDispatcher(EventName.TIPS_SHOW_GOODS_TIPS_BY_VO, item);
    else leadTo(EventName.OPEN_CITY_SWEEP_POWER_BUY_PANEL);
  }

  private showEnemy(): void {
    const city = { embattleId: EmbattleId.NORMAL_ONE, isDirectlyAttack: true, cityId: this.gCityId };
    leadTo(EventName.OPEN_CITY_ENEMY_EMBATTLE_PANEL, city);
    this.close();
  }

  private doFight(): void {
    if (!this.sendIfCanFight()) return;
    if (tutorial.checkIsInGuide('BATTLE_4', 7)) ReportStatisticsUtil.reportStep(ReportStep.CLICK_BATTLE_KZ);
    if (this.fightsBoss) leadTo(EventName.SEND_WORLDGOAL_BOSS_BATTLE, WORLDGOAL_BOSS_EMBATTLE_ID);
    else if (this.mayAttackCity())
      leadTo(EventName.ATTACK_CITY, { embattleId: this.gEmbattleId, cityId: this.gCityId });
    else return;
    this.close();
  }

  /** Shows the player what he lacks. */
  private mayAttackCity(): boolean {
    if (!campaignOfTeams.isSweepPowerEnough()) {
      this.offerPower();
      return false;
    }
    const needed = this.gEmbattleId === EmbattleId.NORMAL_ONE ? campaignOfTeams.newestCityLevelLimit() : 0;
    if (needed <= MainCityPanelManager.getInstance().mainCityInfoVo.mainCityLevel) return true;
    Message.show(LanguageUtil.getLanguage(TEXT_NEEDS_LEVEL, HtmlUtil.color(needed, '#d8a748')));
    return false;
  }

  private addGuide(): void {
    const place = this.gItemList[1];
    this.pointAt(place, [['BATTLE_1', 3]], () => this.touchItem(place));
    this.pointAt(this.gBtnOneKey, guidedBattles(5), () => this.onOneKeyTouchHandler());
    this.pointAt(this.gBtnBattle, guidedBattles(6), () => this.doFight());
  }
}
