/*
 * Presents a pet with a timed sequence: the band and the title appear, then the pole moves in,
 * then the information slides down. `show` clears what is left of an earlier run, sets pictures
 * and texts, opens the window and starts the sequence. The tweens and the effects in `glories`
 * belong to one run, and `stop` ends them both before a new run and when the window goes.
 */
import { EventName } from '#core/bus/EventName';
import { ColorType } from '#core/color/ColorType';
import type { Image } from '#core/picture/Image';
import { SoundUtil } from '#core/sound/SoundUtil';
import { UrlManager } from '#core/url/UrlManager';
import { single } from '#engine/base/single';
import type { Group } from '#engine/layout/Group';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import { Effect } from '#ui/effect/Effect';
import type { ModelStage } from '#ui/effect/ModelStage';
import type { ImageFront } from '#ui/text/ImageFront';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { HeroUtil } from '../../own/HeroUtil';
import type { PetSkillItem } from '../cells/PetSkillItem';
import type { PetVo } from '../PetVo';
import { skillOfPet } from './petSkill';

const SOUND = 1026;
const Glory = { PURPLE_RAY: 5066, RAY: 5041, PURPLE_TITLE: 5065, BAND_FIRE: 5029, TITLE_FIRE: 5042, NAME: 5043 };
const RAYS = 8;
const POLE_X = 73;
const CLOTH_HEIGHT = 327;

/**
 * Gives the colour word used in picture names. Qualities above red also count as red, and one that
 * matches no case gets blue.
 */
function colourOf(quality: number): string {
  if (quality >= ColorType.RED) return 'red';
  if (quality === ColorType.ORANGE) return 'orange';
  return quality === ColorType.PURPLE ? 'purple' : 'blue';
}

/** Presents a new pet on the whole screen. A tap closes it, and an event is sent. */
export class PetNewTipsView extends PopPanel {
  gImgBg: Image;
  gImgBand: Image;
  gImgWelcome: Image;
  gImgNameBg: Image;
  gImgPole: Image;
  gImgCloth: Image;
  gImgFight: Image;
  gImgName: Image;
  gImgAptitude: Image;
  gGroupRays: Group;
  gGroupFire: Group;
  gGroupName: Group;
  gGroupInfo: Group;
  gModel: ModelStage;
  gSkill: PetSkillItem;
  gFontFight: ImageFront;
  gTxtKind: Label;
  private readonly glories: Effect[] = [];

  constructor() {
    super('skins.petNewTipsViewSkin', { ...Frame.BARE, bgIsAtTheTop: true });
    this.gBgMask.touchEnabled = true;
    // With the pivot in the middle, the band opens to both sides and the title shrinks towards its
    // centre. The positions of both parts are therefore those of their centres.
    for (const part of [this.gImgBand, this.gImgWelcome]) part.pivot.set(part.width / 2, part.height / 2);
    this.onTap(this, () => this.close());
  }

  static getInstance(): PetNewTipsView {
    return single(PetNewTipsView);
  }

  show(pet: PetVo): void {
    this.stop();
    this.dress(pet);
    this.open();
    this.play(pet.quality);
    SoundUtil.playEffectSound(SOUND);
  }

  /**
   * The event is sent here and not in the tap handler, so it follows each time the window is
   * deactivated, whatever closed it.
   */
  override deActive(): void {
    super.deActive();
    this.stop();
    this.appDispatcher(EventName.HIDE_PET_NEW_TIP);
  }

  private dress(pet: PetVo): void {
    const colour = colourOf(pet.quality);
    this.gImgBg.loadByURL(UrlManager.getNewHeroBgUrl(`newPet_borderBg_${colour}`));
    this.gImgBand.loadByURL(UrlManager.getNewPetTitle(colour));
    // Red borrows the orange background for the name; the other pictures are asked for in red
    // itself.
    this.gImgNameBg.loadByURL(UrlManager.getNewNameBg(colour === 'red' ? 'orange' : colour));
    this.gImgPole.loadByURL(UrlManager.getNewHeroPole(colour));
    this.gImgCloth.loadByURL(UrlManager.getNewHeroInfoBg(colour));
    this.gImgFight.loadByURL(UrlManager.getNewHeroFight(colour));
    this.gImgName.loadByURL(UrlManager.getPetNamePic(pet.petId));
    this.gImgAptitude.source = HeroUtil.getHeroTotalAptitudeGradeUrlByQuality(pet.quality);
    this.gTxtKind.text = pet.tips;
    this.gFontFight.setText(pet.fight, 'fight50');
    this.gSkill.setData(skillOfPet(pet.skillId));
    this.gModel.show(pet.modelId, pet.offsetX, pet.offsetY);
  }

  private play(quality: number): void {
    const { gImgBand: band, gImgWelcome: title } = this;
    // Sets the starting state, which must be restored on each run since the last one left the
    // parts at their ends: the information 327 above its place, the pole at the right edge, the
    // title unseen and the band without width.
    this.gGroupInfo.y = -CLOTH_HEIGHT;
    this.gImgPole.x = this.width;
    this.gGroupName.visible = false;
    title.alpha = 0;
    title.scale.set(1.5);
    band.scale.x = 0;
    for (let ray = 0; quality >= ColorType.PURPLE && ray < RAYS; ray++) {
      const effect = this.makeGlory(quality === ColorType.PURPLE ? Glory.PURPLE_RAY : Glory.RAY);
      // Eight rays stand 45 degrees apart, at 0, 45 and so on up to 315. Qualities below purple
      // get none.
      effect.angle = (360 / RAYS) * ray;
      effect.showEffect(0, 0, this.gGroupRays);
    }
    tween(band.scale)
      .to({ x: 1 }, 400, ease.quad.in)
      .call(() => this.lightTitle(quality));
    tween(title.scale).wait(100).to({ x: 1, y: 1 }, 300, ease.quad.in);
    // The title waits 100 ms and takes 300, so it is done at 400 ms, together with the band. The
    // pole starts only then.
    tween(title).wait(100).to({ alpha: 1 }, 300, ease.quad.in).call(this.unroll, this);
  }

  private lightTitle(quality: number): void {
    const { gGroupFire: fire, gImgWelcome: title } = this;
    if (quality === ColorType.PURPLE) {
      this.makeGlory(Glory.PURPLE_TITLE).showEffect(0, 0, fire);
      return;
    }
    // The effects come in mirrored pairs: a side of -1 flips the picture, and the title's fires
    // stand 226 to the right and left of the middle.
    for (const side of [1, -1]) {
      this.makeGlory(Glory.BAND_FIRE, side).showEffect(0, 0, fire);
      this.makeGlory(Glory.TITLE_FIRE, side).showEffect(side * 226, 0, fire);
    }
    this.makeGlory(Glory.NAME).showEffect(title.x, title.y, this);
  }

  private unroll(): void {
    this.gGroupName.visible = true;
    tween(this.gImgPole)
      .to({ x: POLE_X }, 136, ease.back.in)
      .call(() => tween(this.gGroupInfo).to({ y: 0 }, 680));
  }

  /**
   * Effects of this window must be made here, because `stop` resets only those that are in
   * `glories`.
   */
  private makeGlory(id: number, side = 1): Effect {
    const effect = Effect.createEffect(id);
    effect.customScaleX = side;
    this.glories.push(effect);
    return effect;
  }

  private stop(): void {
    // A part and its scale are separate targets of tweens, so the title is listed twice. A newly
    // animated target must be added here, or its tween would run on after closing.
    for (const part of [this.gImgBand.scale, this.gImgWelcome, this.gImgWelcome.scale, this.gImgPole, this.gGroupInfo])
      stopTweens(part);
    // `splice(0)` empties the list while handing over its effects, so calling `stop` again doesn't
    // reset an effect twice.
    for (const effect of this.glories.splice(0)) effect.reset();
  }
}
