/*
 * Adds the fight itself to the team window: the cost in sweep power, the enemy's arm types for the
 * arrows, a look at the enemy's team and the battle button. The id of the team decides between two
 * modes, since the world goal's boss has its own id and needs neither city, enemy team nor sweep
 * power. The battle button first sends the team, and the request to fight follows from the
 * callback given to closeIfSent().
 */
import { ReportStatisticsUtil } from '#boot/report/ReportStatisticsUtil';
import { ReportStep } from '#boot/report/ReportStep';
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { EmbattleId, WORLDGOAL_BOSS_EMBATTLE_ID } from '#core/const/EmbattleId';
import type { Group } from '#engine/layout/Group';
import { type GuidePlace, pointAt, tutorial } from '#guide/tutorial/tutorial';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { hasLevelFor, offerSweepPower } from '#pve/campaign/attack/requirements';
import { MapManager } from '#pve/campaign/data/MapManager';
import type { Label } from '#ui/text/Label';
import { HeroManager } from '../own/HeroManager';
import { EmbattleBasePanelNew } from './EmbattleBasePanelNew';
import { laneOf } from './place/field';

const POWER_COLORS = { enough: ColorUtil.GREEN_NUM, short: ColorUtil.RED_NUM };

/**
 * guidedBattles(5) means step 5 of both BATTLE_7 and BATTLE_4.
 */
const guidedBattles = (step: number): GuidePlace[] => [
  ['BATTLE_7', step],
  ['BATTLE_4', step],
];

/** The team for a city of the campaign, or for the boss of the world goal. */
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
    this.onTap(this.gGrpPower, offerSweepPower);
  }

  override showPanel(embattleId: number, cityId = 0): void {
    this.gCityId = cityId;
    // The base class stores the team's id here, and fightsBoss reads it, so the buttons can be
    // shown or hidden only afterwards.
    super.showPanel(embattleId);
    this.gBtnEnemyEmbattle.visible = !this.fightsBoss;
    this.gGrpPower.visible = !this.fightsBoss;
    this.refreshPower();
  }

  override active(): void {
    super.active();
    // Sweep power can change while the window is open, for instance after the player takes the
    // offer, so the label follows it.
    this.listen(RoleManager.selfPlayerVo, SelfPlayerVo.CITY_SWEEP_POWER, this.refreshPower);
    // The window is opened right after asking the server for the city's enemies, and their arrows need the answer.
    this.listen(EventName.CITY_ENEMY_DATA_CALLBACK, this.updateArrows);
    this.listen(EventName.DO_NEXT_GUIDE, this.addGuide);
    this.addGuide();
  }

  protected override getEnemyArmyType(place: number): number {
    if (this.fightsBoss) return 0;
    // Enemies are listed by lane, so the place is turned into its lane first. A lane without an
    // enemy looks up id 0, and if there is no config for it the result is 0, which means no arrow.
    const enemy = MapManager.getInstance().currentCityEnemyList.find(({ pos }) => pos === laneOf(place));
    return HeroManager.getInstance().getHeroConfigData(enemy?.tid ?? 0)?.armType ?? 0;
  }

  private get fightsBoss(): boolean {
    return this.gEmbattleId === WORLDGOAL_BOSS_EMBATTLE_ID;
  }

  private refreshPower(): void {
    // With 12 sweep power and a cost of 5 the label reads "12/5".
    this.gLblPower.text = `${RoleManager.selfPlayerVo.citySweepPower}/${MapManager.getInstance().sweepPowerCost}`;
    this.gLblPower.textColor = MapManager.getInstance().isSweepPowerEnough() ? POWER_COLORS.enough : POWER_COLORS.short;
  }

  private showEnemy(): void {
    const city = { embattleId: EmbattleId.NORMAL_ONE, isDirectlyAttack: true, cityId: this.gCityId };
    this.appDispatcher(EventName.OPEN_CITY_ENEMY_EMBATTLE_PANEL, city);
    this.close();
  }

  private doFight(): void {
    // An empty team stops here: the player reads why, and the window stays open.
    if (!this.sendIfCanFight()) return;
    if (tutorial.checkIsInGuide('BATTLE_4', 7)) ReportStatisticsUtil.reportStep(ReportStep.CLICK_BATTLE_KZ);
    // The callback reads the team and city ids when it runs, so both fields must keep their values
    // until then.
    this.closeIfSent(() => {
      if (this.fightsBoss) this.appDispatcher(EventName.SEND_WORLDGOAL_BOSS_BATTLE, WORLDGOAL_BOSS_EMBATTLE_ID);
      else if (this.mayAttackCity())
        this.appDispatcher(EventName.ATTACK_CITY, { embattleId: this.gEmbattleId, cityId: this.gCityId });
    });
  }

  /** Whether the player has what an attack costs. If not, he is offered it. */
  private mayAttackCity(): boolean {
    // Sweep power is checked first, so a player who lacks it gets the offer, whatever his level.
    if (!MapManager.getInstance().isSweepPowerEnough()) {
      offerSweepPower();
      return false;
    }
    // The level counts only for the team NORMAL_ONE, and it is measured against the newest open
    // city, not against gCityId. Other teams need only the sweep power.
    return (
      this.gEmbattleId !== EmbattleId.NORMAL_ONE || hasLevelFor(MapManager.getInstance().getNewestOpenCityVo()?.cityvo)
    );
  }

  private addGuide(): void {
    // Views trade indexes when heroes change places, so the second place is looked up on each call
    // and not kept.
    const place = this.gItemList[1];
    // This calls touchItem() directly, so the choice of a hero opens even if the place is already
    // taken.
    pointAt(place, [['BATTLE_1', 3]], () => this.touchItem(place));
    pointAt(this.gBtnOneKey, guidedBattles(5), () => this.fillForGuide());
    pointAt(this.gBtnBattle, guidedBattles(6), () => this.doFight());
  }
}
