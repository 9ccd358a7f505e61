/*
 * Plays a fight between two formation units over a city, spread over the time that the report has
 * left. A subclass supplies the report, the stands, the opening and the ending; this class places
 * both units, loads the two sides into them and shows the outcome. Control comes back through
 * onPlayFinish, which the attacker's unit calls with IDLE when the exchange is over, and then goes
 * on to finish. The same two units serve every fight of a video, and reset empties them between
 * uses.
 */
import { ModelAction } from '#core/model/ModelAction';
import { ModelConst } from '#core/model/ModelConst';
import type { ModelDir } from '#core/model/ModelDir';
import { stopTweens } from '#engine/time/tween';
import { Message } from '#ui/message/Message';
import { isOwnId } from '../../../shared/Combatant';
import { type ZhengbaBattleCityCampVo, ZhengbaBattleCityReportVo } from '../../data/battleRecords';
import type { ZhengbaBattlePosCfgVo } from '../../data/configs';
import { ZhengbaBattlePosVo } from '../../data/ZhengbaBattlePosVo';
import { ZhengbaManager } from '../../data/ZhengbaManager';
import { ZhengbaUtil } from '../../data/ZhengbaUtil';
import { timeLeftOf, ZhengbaCityBattleManager } from '../ZhengbaCityBattleManager';
import { ZhengbaCityBattleTroopFormationUnit } from './ZhengbaCityBattleTroopFormationUnit';

/**
 * The shares add up to 1, so the steps together fill the time left. With 10000 ms left, the walk
 * gets 1000, the blows 8000 and the end 1000.
 */
const TIME_SHARES = { move: 0.1, attack: 0.8, dead: 0.1 };

type Points = readonly (readonly number[])[];

/** Where a side starts and where it fights, in pixels of the city's picture, and how far above it its name is shown. */
export interface Stand {
  /**
   * Pairs of x and y: the first is the start, the second the place of the fight. With a single
   * pair, the side fights where it starts.
   */
  readonly points: Points;
  readonly lift: number;
}

/**
 * A side whose maxTroops is 0 counts as empty, which avoids a division by zero.
 */
export const shareOf = (troops: number, { maxTroops }: ZhengbaBattleCityCampVo): number =>
  maxTroops ? troops / maxTroops : 0;

/**
 * The base of the animations of fights on the map. The server sends only a fight's result and its end; the animation
 * fills the time until then.
 */
export abstract class ZhengbaCityBattleBaseVideo {
  abstract readonly videoType: number;
  /** A duel's slot, 1 or 2. */
  index = 0;
  /**
   * The video passes itself as the listener, so the blows and the end of the fight arrive in its
   * onPlayFinish.
   */
  protected readonly gAttackerUnit: ZhengbaCityBattleTroopFormationUnit = new ZhengbaCityBattleTroopFormationUnit(
    true,
    this,
  );
  protected readonly gDefenderUnit: ZhengbaCityBattleTroopFormationUnit = new ZhengbaCityBattleTroopFormationUnit(
    false,
    this,
  );
  protected readonly battles = ZhengbaCityBattleManager.getInstance();
  protected gCityId = 0;
  protected curReport = new ZhengbaBattleCityReportVo();
  /** Tells the manager that this video is over. */
  protected handBack = () => {};
  /**
   * Milliseconds left at the moment of loading. It is measured once, so all steps divide the same
   * total.
   */
  private gAllTime = 0;

  /**
   * Calls handBack before returning if there is no report, its time is over or the city has no
   * places, so the caller must be ready for that call during play itself.
   */
  play(cityId: number, defenderDir: ModelDir, handBack: () => void): void {
    // The city is set before the report is taken, since takeReport in a subclass and refreshPos
    // both read it.
    this.gCityId = cityId;
    this.handBack = handBack;
    const report = this.takeReport();
    // refreshPos is asked last because it already puts soldiers on the map. A report with exactly
    // 0 ms left is still played.
    if (!report || timeLeftOf(report) < 0 || !this.refreshPos(defenderDir)) {
      handBack();
      return;
    }
    // Must come after refreshPos: the hero's model can only be set on soldiers that setFormaion
    // has created.
    this.load(report);
    this.begin();
  }

  /**
   * Calls with ATTACK, which come after single blows, are ignored here. Only the attacker's unit
   * sends IDLE, so the ending runs once for a fight.
   */
  onPlayFinish(_unit: ZhengbaCityBattleTroopFormationUnit, action: ModelAction): void {
    if (action !== ModelAction.IDLE) return;
    // Stopping a unit also ends the tween of its bar, which could otherwise write over the final
    // value set here.
    for (const [unit, side] of this.sides) {
      unit.stopAnim();
      unit.head.troops = this.troopsAtEnd(side);
    }
    // A side has won if being the attacker equals the attacker's victory: for a defender after a
    // failed attack, false === false gives true. Without an own side there is no message.
    const own = this.sides.find(([, { playerId }]) => isOwnId(playerId));
    const text = own && this.verdict(own[0].isAtker, own[0].isAtker === this.hasAttackerWon);
    if (text) Message.say(...text);
    this.finish();
  }

  /**
   * Stopping the tweens on the video also cancels a delayed handBack, so a video that is reset
   * early doesn't report its end later.
   */
  reset(): void {
    stopTweens(this);
    this.gAttackerUnit.clear();
    this.gDefenderUnit.clear();
  }

  protected abstract takeReport(): ZhengbaBattleCityReportVo | null;

  protected abstract standsOf(positions: ZhengbaBattlePosCfgVo): [attacker: Stand, defender: Stand];

  protected abstract begin(): void;

  protected abstract finish(): void;

  /** The message to the player after one of his own fights; null for none. */
  protected abstract verdict(isAttacker: boolean, hasWon: boolean): [textId: number, ...values: string[]] | null;

  /**
   * Any result other than 0 counts as a victory of the defender.
   */
  protected get hasAttackerWon(): boolean {
    return this.curReport.result === 0;
  }

  /**
   * The attacker comes first, the same order as in standsOf and in the formations, which
   * refreshPos matches by index.
   */
  protected get sides(): [ZhengbaCityBattleTroopFormationUnit, ZhengbaBattleCityCampVo][] {
    return [
      [this.gAttackerUnit, this.curReport.attacker],
      [this.gDefenderUnit, this.curReport.defender],
    ];
  }

  protected timeOf(step: keyof typeof TIME_SHARES): number {
    return this.gAllTime * TIME_SHARES[step];
  }

  protected load(report: ZhengbaBattleCityReportVo): void {
    // The report and the time are set first, since sides, timeOf and troopsAtEnd read them in the
    // loop.
    this.curReport = report;
    this.gAllTime = timeLeftOf(report);
    for (const [unit, side] of this.sides) {
      unit.stopAnim();
      unit.refreshHeroModel(ZhengbaUtil.getPlayerModelId(side.playerAvatar, side.playerPost, side.playerCamp));
      // The bar takes percent: 300 initial troops of at most 400 are shown as 75.
      unit.head.setInfo(side.playerName, side.playerCamp, 100 * shareOf(side.initTroops, side));
      unit.setAttackTime(this.timeOf('attack'), this.troopsAtEnd(side));
    }
  }

  /**
   * The side is compared by identity, so it must be one of the objects in curReport. The loser
   * ends at 0 whatever its remainTroops say; a winner with 120 of 400 left ends at 30.
   */
  private troopsAtEnd(side: ZhengbaBattleCityCampVo): number {
    const hasWon = (side === this.curReport.attacker) === this.hasAttackerWon;
    return hasWon ? 100 * shareOf(side.remainTroops, side) : 0;
  }

  /** Works out the places. Returns false if the city has none for a fight. */
  private refreshPos(defenderDir: ModelDir): boolean {
    const map = ZhengbaManager.getInstance();
    const point = map.tables.getCityPoint(this.gCityId);
    const picture = map.getBuildingRes(map.getCityCfgById(this.gCityId)?.wuRes ?? 0);
    const positions = this.battles.getWorldBattlePosDataCfg(this.gCityId, defenderDir);
    if (!point || !picture || !positions) return false;
    const formations = this.battles.getVideoFormation(defenderDir, this.videoType);
    for (const [at, { points, lift }] of this.standsOf(positions).entries()) {
      // The new report isn't loaded yet at this point, so only the unit of the pair may be used,
      // not its side.
      const [unit] = this.sides[at];
      // Turns pixels of the picture into places on the map. With x 120, picture.posX 100 and
      // point.posX 500, the unit stands at 520.
      const [from, to = from] = points.map(([x, y]) => [x - picture.posX + point.posX, y - picture.posY + point.posY]);
      unit.setFormaion(formations[at]);
      // Only defenderDir is given; the attacker gets the direction derived from it by
      // getTurningDir.
      unit.setModelDir(unit.isAtker ? ModelConst.getTurningDir(defenderDir) : defenderDir);
      unit.battlePos = new ZhengbaBattlePosVo(from, to, to);
      unit.setPos(unit.battlePos.from.x, unit.battlePos.from.y);
      unit.head.resetAnchorY(lift - picture.topPosy);
    }
    return true;
  }
}
