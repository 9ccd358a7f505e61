/*
 * Shows the two sides' god weapons and plays the scene before one of them strikes. The scene dims
 * the stage, sends the side's weapon to the middle, plays an effect after a wait, then clears up
 * and calls back. There is one dim layer and one effect for both sides, so a new scene first stops
 * the one before it.
 */
import { GameUtil } from '#core/util/GameUtil';
import { single } from '#engine/base/single';
import { stopTweens, tween } from '#engine/time/tween';
import { Rect } from '#engine/ui/Rect';
import { GodWeaponManager } from '#hero/godWeapon/GodWeaponManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Effect } from '#ui/effect/Effect';
import { effectFiles } from '../action/effects';
import { FightGodWeaponVo } from '../data/companions';
import type { FightVo } from '../data/FightVo';
import { FightEffect } from '../time/FightEffect';
import { CompanionSide } from './CompanionSide';
import { FightGodWeaponTips } from './FightGodWeaponTips';

const USUAL_EFFECT = 6262;
/**
 * This is longer than the weapon's flight of 300 in FightGodWeaponTips, so the weapon has arrived
 * before the effect starts.
 */
const WAIT = 400;
const TIPS_Y = 150;

/** Both sides' god weapons, and the animation that is shown before one strikes. */
export class FightGodWeaponLay extends BaseContainer {
  /**
   * The first child is drawn lowest, so the dimming covers the field but not the tips.
   */
  private readonly dim = this.addChild(new Rect());
  private readonly defTips = this.addChild(new FightGodWeaponTips());
  private readonly attTips = this.addChild(new FightGodWeaponTips());
  private effect: Effect | null = null;

  constructor() {
    super();
    this.touchEnabled = false;
    this.touchChildren = false;
    this.dim.alpha = 0.5;
    // The positions have to be set before reset, because the tips decide by their x whether to
    // mirror the model.
    this.attTips.position.set(6, TIPS_Y);
    this.defTips.position.set(GameUtil.stageWidth - 108, TIPS_Y);
    this.reset();
  }

  static getInstance(): FightGodWeaponLay {
    return single(FightGodWeaponLay);
  }

  getEffResList({ attGodWeapon, defGodWeapon }: FightVo): string[] {
    return [attGodWeapon, defGodWeapon].flatMap(({ id, tId, changeId }) => {
      const look = id ? GodWeaponManager.getInstance().lookOf(tId, changeId) : null;
      // A side without a weapon, or with an unknown one, needs no files. A look without its own
      // effect needs those of USUAL_EFFECT, the same choice that playPreAtkEffect makes.
      return look ? [look.modelId, look.preAtkEffId || USUAL_EFFECT].flatMap(effectFiles) : [];
    });
  }

  setData(attacking: FightGodWeaponVo, defending: FightGodWeaponVo): void {
    this.attTips.fightGodWeaponVo = attacking;
    this.defTips.fightGodWeaponVo = defending;
  }

  /** Plays the animation and then calls back. For an unknown god weapon it calls back at once. */
  playPreAtkEffect(changeId: number, godWeaponId: number, side: number, callback: () => void, owner?: unknown): void {
    const { dim } = this;
    // This comes before the lookup, so even a call for an unknown weapon ends the scene that is
    // running.
    this.stop();
    const look = GodWeaponManager.getInstance().lookOf(godWeaponId, changeId);
    if (!look) {
      callback.call(owner);
      return;
    }
    dim.width = GameUtil.stageWidth;
    dim.height = GameUtil.stageHeight;
    dim.visible = true;
    const tips = side === CompanionSide.ATTACK ? this.attTips : this.defTips;
    // The tips are hidden for a side without a weapon, and then only the dimming and the effect
    // are shown.
    if (tips.visible) tips.moveToCenter();
    tween(dim)
      .wait(WAIT)
      .call(() => this.showEffect(look.preAtkEffId || USUAL_EFFECT, () => callback.call(owner)));
  }

  /** Stops everything. A running animation doesn't call back. */
  reset(): void {
    this.stop();
    this.setData(new FightGodWeaponVo(), new FightGodWeaponVo());
  }

  override deActive(): void {
    super.deActive();
    this.reset();
  }

  private showEffect(effectId: number, onEnd: () => void): void {
    this.effect = FightEffect.createFightEffect(effectId);
    this.effect.needPlay = true;
    // The effect is forgotten as soon as it has played, so that a later stop doesn't reset an
    // object which may already be in use elsewhere.
    this.effect.once(Effect.EFFECT_PLAY_END, () => {
      this.effect = null;
    });
    this.effect.showEffect(GameUtil.stageWidth / 2, 408 + GameUtil.centreYOffset, this, -1, () => {
      // Clearing up comes before the callback. The callback may start the next scene, which a
      // later stop would end.
      this.stop();
      onEnd();
    });
  }

  private stop(): void {
    stopTweens(this.dim);
    this.dim.visible = false;
    this.effect?.reset();
  }
}
