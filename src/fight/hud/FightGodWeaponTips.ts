/*
 * Draws one side's god weapon with its rage bar and a glow at the bar's end. Setting the weapon or
 * coming onto the stage redraws everything through refresh, and events then move only the bar. The
 * model's flight and fades always start from putModelBack, so no animation builds on the remains
 * of another. The container's own x decides which way the model faces, so it has to be set before
 * the weapon.
 */
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import type { Image } from '#core/picture/Image';
import { GameUtil } from '#core/util/GameUtil';
import { Container } from '#engine/display/Container';
import { stopTweens, tween } from '#engine/time/tween';
import { GodWeaponManager } from '#hero/godWeapon/GodWeaponManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Effect } from '#ui/effect/Effect';
import type { FightAttrActionVo } from '../data/actionVos';
import { FightGodWeaponVo } from '../data/companions';
import { HeldEffects } from '../field/HeldEffects';

const GLOW_EFFECT = 2042;
const BAR = { x: 6, y: 92, width: 89 };
const USUAL_RAGE = 10_000;
const HOME = { x: 51, y: 48 };
const MODEL_SCALE = 0.25;
const FADE_IN = 600;
const FLIGHT = 300;

/** A side's god weapon, with the rage that it has gathered. */
export class FightGodWeaponTips extends BaseContainer {
  gProgressBar: Image;
  gProgressBg: Image;
  /** The effects lie in containers, and only those are moved, since the effects go back to a pool. */
  private readonly glow = this.addChild(new Container());
  private readonly model = this.addChild(new Container());
  private readonly held = new HeldEffects();
  private weapon = new FightGodWeaponVo();

  constructor() {
    super('skins.fightGodWeaponTipsSkin');
    this.glow.scale.set(0.4);
  }

  get fightGodWeaponVo(): FightGodWeaponVo {
    return this.weapon;
  }

  set fightGodWeaponVo(weapon: FightGodWeaponVo) {
    this.weapon = weapon;
    this.visible = weapon.id !== 0;
    // refresh shows nothing while the tips are off the stage. active calls it again, so a weapon
    // that is set early still appears.
    this.refresh();
  }

  /**
   * Without `most`, the anger is itself the share from 0 to 1.
   */
  updateAnger(anger: number, most = 1): void {
    // A maximum of 0 means USUAL_RAGE: an anger of 2500 is then a share of 0.25, and the glow is
    // at 6 + 89 * 0.25 = 28.25. More than the maximum still shows a full bar.
    const share = Math.min(1, anger / (most || USUAL_RAGE));
    this.gProgressBar.crop = { x: 0, y: 0, width: share, height: 1 };
    this.glow.position.set(BAR.x + BAR.width * share, BAR.y);
  }

  moveToCenter(): void {
    const { model } = this;
    // The target is in the tips' own coordinates, so their position is taken off: on a stage 640
    // wide, tips at 6 send the model to 320 - 6 - 51 = 263.
    const x = GameUtil.stageWidth / 2 - this.x - HOME.x;
    const y = GameUtil.stageHeight / 2 - this.y - HOME.y;
    // Without this, a second call during a flight would triple a scale that has already grown.
    this.putModelBack();
    tween(model.scale).to({ x: model.scale.x * 3, y: model.scale.y * 3 }, FLIGHT);
    // After the flight the model doesn't fly back but fades in again at its place.
    tween(model).to({ x, y }, FLIGHT).call(this.fadeModelIn, this);
  }

  override active(): void {
    super.active();
    this.listen(EventName.FIGHT_UPDATE_GOD_WEAPON_ATT, this.onAttrChange);
    this.refresh();
  }

  override deActive(): void {
    super.deActive();
    this.held.clear();
    this.putModelBack();
  }

  private refresh(): void {
    const { id, tId, changeId, anger, maxAnger } = this.weapon;
    // The old effects go before the check below, so a weapon with id 0 leaves an empty place.
    this.held.clear();
    this.putModelBack();
    if (!id || !this.stage) return;
    this.updateAnger(anger, maxAnger);
    this.held.show(GLOW_EFFECT, Effect.createEffect(GLOW_EFFECT), 0, 0, this.glow);
    const look = GodWeaponManager.getInstance().lookOf(tId, changeId);
    if (!look) return;
    this.held.show(look.modelId, Effect.createEffect(look.modelId), 0, 0, this.model);
    this.fadeModelIn();
  }

  /** Puts the model back to its place. Models point to the left, so the attacker's is mirrored. */
  private putModelBack(): void {
    const { model } = this;
    stopTweens(model);
    // The scale is a tween target of its own, and stopping the model's tweens doesn't stop it.
    stopTweens(model.scale);
    model.position.set(HOME.x, HOME.y);
    model.scale.set(this.x < GameUtil.stageWidth / 2 ? -MODEL_SCALE : MODEL_SCALE, MODEL_SCALE);
    // A fade that was cut short would otherwise leave the model half transparent.
    model.alpha = 1;
  }

  private fadeModelIn(): void {
    this.putModelBack();
    this.model.alpha = 0;
    tween(this.model).to({ alpha: 1 }, FADE_IN);
  }

  private onAttrChange({ data }: LumEvent<FightAttrActionVo>): void {
    // Both sides' tips hear each event, and the id tells whose weapon it is about.
    if (data.heroId !== this.weapon.id) return;
    for (const { isAngerType, attrVal } of data.attrVoArray) {
      if (isAngerType) this.updateAnger(attrVal, this.weapon.maxAnger);
    }
  }
}
