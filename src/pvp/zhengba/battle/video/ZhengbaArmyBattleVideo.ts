/*
 * Plays the reported fights at a city one after another on the map. Each fight starts in playNext,
 * where the sides take their places; the attacker's strike is then answered by the defender. When
 * a newer report is announced, it is loaded and the next fight begins, with the last winner
 * staying in place if he attacks again. Arrows, split heads and the event subscription outlive
 * single calls, so they are kept in fields and cleared by reset.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ModelAction } from '#core/model/ModelAction';
import { Subscriptions } from '#engine/events/Subscriptions';
import { stopTweens, tween } from '#engine/time/tween';
import { Effect } from '#ui/effect/Effect';
import type { ZhengbaBattleCityReportVo } from '../../data/battleRecords';
import type { ZhengbaBattlePosCfgVo } from '../../data/configs';
import { ZhengbaCityBattleVideoType } from '../../data/constants';
import { mapLayers } from '../../map/mapLayers';
import { ZhengbaPlayerNode } from '../../troop/ZhengbaPlayerNode';
import type { ZhengbaCityBattleArmyHeadItem } from './ZhengbaCityBattleArmyHeadItem';
import { type Stand, shareOf, ZhengbaCityBattleBaseVideo } from './ZhengbaCityBattleBaseVideo';
import type { ZhengbaCityBattleTroopFormationUnit } from './ZhengbaCityBattleTroopFormationUnit';
import type { ZhengbaCityBattleTroopUnit } from './ZhengbaCityBattleTroopUnit';

const TEXT_ATTACK_FAILED = 1020056;
const TEXT_DEFENCE_FAILED = 1020057;
const ARROW = 1540;
const HIT = 1541;
const FADE_TIME = 500;
const SPLIT = 50;

/** Shows the fights between armies at a city, one after the other, until the battle is over. */
export class ZhengbaArmyBattleVideo extends ZhengbaCityBattleBaseVideo {
  readonly videoType = ZhengbaCityBattleVideoType.ARMY_BATTLE;
  private halves: ZhengbaCityBattleArmyHeadItem[] = [];
  /**
   * Arrows still in the air, kept so that reset can dispose of them before they land.
   */
  private readonly volleys = new Set<ZhengbaPlayerNode>();
  private readonly heard = new Subscriptions(this);

  /**
   * Carries the fight forward. When the attacker's unit ends an action other than IDLE, the
   * defender strikes back; the end of the defender's strike starts nothing here. If the city has
   * left the scene, the chain stops and its head info is removed.
   */
  override onPlayFinish(unit: ZhengbaCityBattleTroopFormationUnit, action: ModelAction): void {
    if (!this.battles.checkCityIsInScene(this.gCityId)) {
      GameDispatcher.send(EventName.REMOVE_ZHENGBA_CITYBATTLE_HEAD_INFO, this.gCityId);
    } else if (action === ModelAction.IDLE) super.onPlayFinish(unit, action);
    else if (unit.isAtker) this.gDefenderUnit.doAttack();
  }

  /**
   * Shows the arrows of one shot. A defender's shot starts from all living defenders at once,
   * while an attacking soldier shoots from his own place; both aim at all living opponents.
   */
  playEffect(soldier: ZhengbaCityBattleTroopUnit, isDefender: boolean): void {
    const attackers = this.gAttackerUnit.getAliveTroopsPosList();
    const defenders = this.gDefenderUnit.getAliveTroopsPosList();
    // Without living soldiers on both sides there is nowhere to shoot from or at. A hidden
    // attacking soldier doesn't shoot either.
    if (!attackers.length || !defenders.length || !(isDefender || soldier.visible)) return;
    const volley = new ZhengbaPlayerNode();
    if (isDefender) volley.play(ARROW, defenders, attackers);
    else volley.play(ARROW, [{ x: soldier.x, y: soldier.y }], defenders);
    const { x, y } = (isDefender ? this.gAttackerUnit : this.gDefenderUnit).battlePos.to;
    // Read now rather than on landing, so a later change to the soldier doesn't matter. Volleys of
    // other soldiers land without a hit effect, which avoids a pile of them on one spot.
    const { isAnchor } = soldier;
    this.volleys.add(volley);
    volley.setMoveCB(() => {
      this.volleys.delete(volley);
      if (isAnchor) Effect.createEffect(HIT).showEffect(x, y, mapLayers().sceneTroopEffectLayer);
    });
  }

  /**
   * The subscription ends first, so that no report can start another fight while the rest is being
   * cleared away.
   */
  override reset(): void {
    this.heard.end();
    for (const volley of this.volleys) volley.dispose();
    this.volleys.clear();
    this.deleteTempHead();
    super.reset();
  }

  protected takeReport(): ZhengbaBattleCityReportVo | null {
    return this.battles.getArmyReport(this.gCityId);
  }

  /**
   * The attackers use all their points, the defenders just the first of theirs.
   */
  protected standsOf({ attackPos, guardPos }: ZhengbaBattlePosCfgVo): [Stand, Stand] {
    return [
      { points: attackPos, lift: 50 },
      { points: guardPos.slice(0, 1), lift: 0 },
    ];
  }

  protected begin(): void {
    // The event can concern any city, so the id is compared before the report is taken.
    this.heard.add(GameDispatcher.getInstance(), EventName.ZHENGBA_ARMY_REPORT_CALLBACK, ({ data: cityId }) => {
      if (cityId === this.gCityId) this.onReportCallback();
    });
    Effect.preLoadEffect(HIT);
    // In the first fight nobody is in place yet, so the attacker has to march up.
    this.playNext(false);
  }

  /**
   * The loser's head splits. The attacker's formation shrinks to the share of troops he has left,
   * or to 0 if he lost.
   */
  protected finish(): void {
    const { attacker } = this.curReport;
    this.doHeadDeadEffect((this.hasAttackerWon ? this.gDefenderUnit : this.gAttackerUnit).head);
    this.gAttackerUnit.refreshFormationTroop(this.hasAttackerWon ? shareOf(attacker.remainTroops, attacker) : 0);
  }

  /**
   * Only the loser gets a text; null stands for the winner.
   */
  protected verdict(isAttacker: boolean, hasWon: boolean): [number] | null {
    return hasWon ? null : [isAttacker ? TEXT_ATTACK_FAILED : TEXT_DEFENCE_FAILED];
  }

  private onReportCallback(): void {
    const report = this.takeReport();
    // The announcement may come while the same report is already being shown, and that fight must
    // not start over.
    if (!report || report.reportId === this.curReport.reportId) return;
    // The last winner usually fights again. If he has left, another attacker marches up.
    const staysOn = this.hasAttackerWon && report.attacker.playerId === this.curReport.attacker.playerId;
    // Loading replaces curReport, so whether the attacker stays has to be settled before this.
    this.load(report);
    this.playNext(staysOn);
  }

  /**
   * Starts the loaded fight. Both sides get the same moveTime, so a waiting unit is ready when a
   * marching one arrives. An attacker who stays appears at once at the end of his path; a new one
   * fades in for 500 and walks there.
   */
  private playNext(attackerStaysOn: boolean): void {
    const { gAttackerUnit, gDefenderUnit, curReport } = this;
    const moveTime = this.timeOf('move');
    gDefenderUnit.hide();
    gDefenderUnit.showHeadAction(moveTime);
    gDefenderUnit.standBy(moveTime);
    gAttackerUnit.show(attackerStaysOn ? 0 : FADE_TIME, shareOf(curReport.attacker.initTroops, curReport.attacker));
    if (!attackerStaysOn) gAttackerUnit.moveTo(moveTime, true);
    else {
      gAttackerUnit.setPos(gAttackerUnit.battlePos.to.x, gAttackerUnit.battlePos.to.y);
      gAttackerUnit.standBy(moveTime);
    }
  }

  /**
   * Replaces the head with two halves that drift 50 pixels apart and fade.
   */
  private doHeadDeadEffect(head: ZhengbaCityBattleArmyHeadItem): void {
    const time = this.timeOf('dead');
    // Halves of an earlier death are removed first, so the field holds one pair at most.
    this.deleteTempHead();
    head.visible = false;
    // The negative way makes the half that moves left, the positive one the half that moves right.
    this.halves = [-SPLIT, SPLIT].map((way) => {
      const half = mapLayers().sceneTroopUILayer.addChild(head.makeHalf(way < 0));
      tween(half).to({ x: half.x + way, alpha: 0 }, time);
      return half;
    });
    // Replacing the earlier timer matters: left running, it could delete the new halves too soon.
    tween(this, { replace: true }).wait(time).call(this.deleteTempHead, this);
  }

  private deleteTempHead(): void {
    // splice empties the field while handing over its items, so calls from the timer, from reset
    // or from the next death can follow each other without destroying a half twice.
    for (const half of this.halves.splice(0)) {
      // A running tween would otherwise go on changing a destroyed object.
      stopTweens(half);
      half.removeFromParent();
      half.destroy({ children: true });
    }
  }
}
