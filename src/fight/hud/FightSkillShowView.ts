/*
 * Plays a banner in which the hero slides in, the ground follows and the skill's name shrinks into
 * place, before all of it fades. One instance serves every skill, so show first stops the last run
 * and puts each part back to its start. The parts move by separate tweens, and the tween on the
 * banner itself decides when it ends. Ending by itself calls back, and being removed from outside
 * doesn't.
 */
import { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { GameUtil } from '#core/util/GameUtil';
import { single } from '#engine/base/single';
import { Container } from '#engine/display/Container';
import { stopTweens } from '#engine/time/tween';
import { Rect } from '#engine/ui/Rect';
import { FightTween } from '../time/FightClock';

const STAYS = 1100;
const FADES = 165;
const HERO_ARRIVES = 170;
const DIM = 0.7;

/** The banner that announces a rage skill, with the hero and the skill's name. */
export class FightSkillShowView extends Container {
  private readonly dim = this.addChild(new Rect());
  private readonly ground = this.addChild(new Image());
  private readonly hero = this.addChild(new Image());
  private readonly nameHolder = this.addChild(new Container());
  /**
   * The picture sits in a holder so that the holder's scale works from the middle of the name and
   * not from its corner.
   */
  private readonly skillName = this.nameHolder.addChild(new Image());

  constructor() {
    super();
    this.ground.width = 759;
    this.ground.height = 696;
    this.dim.alpha = DIM;
    // The size is known only when the picture has loaded, and each skill has a name of another
    // width.
    this.skillName.addEventListener(Image.RES_READY, this.centreName, this);
  }

  static getInstance(): FightSkillShowView {
    return single(FightSkillShowView);
  }

  /** Shows the banner. The caller has to put it on a layer. At its end, the banner removes itself and calls back. */
  show(bgId: number, nameId: number, heroPic: number, fromLeft: boolean, callback: () => void, owner?: unknown): void {
    const { dim, ground, hero, nameHolder } = this;
    const { stageWidth, stageHeight, centreYOffset } = GameUtil;
    const middle = stageWidth / 2;
    const from = fromLeft ? 0 : stageWidth;
    // If a banner is still running, it is cut off here and its callback never comes.
    this.stop();
    ground.loadByURL(UrlManager.getFightSkillBg(bgId));
    hero.loadByURL(UrlManager.getHeroTransParentImageUrl(heroPic));
    this.skillName.loadByURL(UrlManager.getFightSkillName(nameId));
    // The last run ended with the whole banner at alpha 0.
    this.alpha = 1;
    dim.width = stageWidth;
    dim.height = stageHeight;
    ground.position.set(from, centreYOffset - 106);
    hero.position.set(from, centreYOffset + 150);
    nameHolder.position.set(middle - 160, centreYOffset + 548);
    nameHolder.scale.set(3);
    for (const part of [ground, hero, nameHolder]) part.alpha = 0;

    // The hero arrives at 170, the ground at 270, and the name is in place at 420. The banner
    // stays as it is until 1100 and is gone at 1265.
    FightTween.get(hero).to({ x: middle - 80, alpha: 1 }, HERO_ARRIVES);
    FightTween.get(ground)
      .wait(HERO_ARRIVES)
      .set({ alpha: 1 })
      .to({ x: middle - 400, y: centreYOffset + 188 }, 100);
    FightTween.get(nameHolder).wait(220).to({ alpha: 1 }, 200);
    FightTween.get(nameHolder.scale).wait(220).to({ x: 1, y: 1 }, 200);
    FightTween.get<Container>(this)
      .wait(STAYS)
      .to({ alpha: 0 }, FADES)
      .call(() => {
        // The banner is removed before the callback, which may show the next one. In the other
        // order that one would be taken down at once.
        this.removeSkillNameHide();
        callback.call(owner);
      });
  }

  /** Ends the banner at once, without calling back. */
  removeSkillNameHide(): void {
    this.stop();
    for (const picture of [this.ground, this.hero, this.skillName]) picture.reset();
    this.removeFromParent();
  }

  private stop(): void {
    // The dimming isn't in the list, since it has no tween of its own and fades with the banner.
    for (const target of [this, this.ground, this.hero, this.nameHolder, this.nameHolder.scale]) stopTweens(target);
  }

  private centreName(): void {
    const { skillName } = this;
    // Rounding keeps the name on whole pixels: a width of 201 gives -100.
    skillName.position.set(-Math.floor(skillName.width / 2), -Math.floor(skillName.height / 2));
  }
}
