/*
 * Presents the result of a finished star step: the hero before and after it, the gains, the new
 * level cap and what was unlocked. `showPanel` works out the step from the old record, fills all
 * groups, opens the window and then starts the drop-in animation. Until the last group has landed,
 * `gIsTweening` blocks the tap that closes the window. Subclasses supply the title picture and may
 * replace the lookup of the unlocked skill.
 */
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { HeroSkillConfigVo } from '../../config/configs';
import type { HeroStarConfigVo } from '../../config/growth';
import { HeroHeadBaseView } from '../../head/HeroHeadBaseView';
import { STAR_PITCH, StarLine } from '../../head/StarLine';
import { HeroManager } from '../../own/HeroManager';
import type { HeroUpgradeVo } from '../../own/HeroUpgradeVo';
import { StarGains } from '../StarGains';
import { type StarStep, stepOf } from '../starRules';
import { TEXT_STEP_LEVEL } from '../texts';

const TEXT_LEVEL_CAP = 994046;
const TITLE_LIGHT = 1509;
const WIDTH = 638;
const DROP_TIME = 300;
const UNLOCK_TOP = 557;

/** A head with the stars of a star row below it. */
class HeadWithStars {
  private readonly head = new HeroHeadBaseView();
  private readonly stars: StarLine;

  constructor(
    private readonly holder: Group,
    private readonly starHolder: Group,
  ) {
    holder.addChild(this.head);
    this.stars = new StarLine(starHolder);
  }

  show(heroId: number, { emptyStar, starNum, stage }: HeroStarConfigVo): void {
    this.head.heroId = heroId;
    this.head.isShowLv = true;
    this.head.isShowEmBattleId = false;
    // Every slot first gets the empty picture; the next line then overwrites the first `starNum`
    // of them. With `emptyStar` 5 and `starNum` 3, three stars are lit and two stay empty.
    this.stars.show(emptyStar, UrlManager.getHeroSmallStarBgSource3(stage));
    for (const star of this.stars.stars.slice(0, starNum)) star.source = UrlManager.getHeroSmallStarSource2(stage);
    // One less than the pitch leaves a gap of 1 between neighbouring stars.
    for (const star of this.stars.stars) star.width = star.height = STAR_PITCH - 1;
    // Half of the space that the row leaves free goes to its left, which centres the stars under
    // the head.
    this.starHolder.x = (this.holder.width - emptyStar * STAR_PITCH) / 2;
  }
}

/**
 * Celebrates a whole star. The title, the heads, the attributes and the unlocked skill or talent appear one after the
 * other.
 */
export abstract class StarResultPanel extends PopPanel {
  gGroupTitle: Group;
  gImgSuccess: Image;
  gGroupHeads: Group;
  gGroupHead1: Group;
  gGroupHead2: Group;
  gGroupStars1: Group;
  gGroupStars2: Group;
  gGroupAttr: Group;
  gGroupGains: Group;
  gGroupUnlock: Group;
  gTxtLevelCap: Label;
  gGroupSkill: Group;
  gImgSkill: Image;
  gTxtSkillName: Label;
  gTxtSkillDesc: Label;
  gTxtLeave: Label;
  private gBefore: HeadWithStars;
  private gAfter: HeadWithStars;
  private gGains: StarGains;
  private gIsTweening = false;
  private readonly gLight = new LoopingEffect(TITLE_LIGHT, (light) =>
    light.showEffect(WIDTH / 2, 50, this.gGroupTitle, 0),
  );

  constructor() {
    super('skins.heroStarSuccess', { ...Frame.BARE, bgType: 11 });
    this.gBgMask.touchEnabled = true;
  }

  protected override configUI(): void {
    this.gBefore = new HeadWithStars(this.gGroupHead1, this.gGroupStars1);
    this.gAfter = new HeadWithStars(this.gGroupHead2, this.gGroupStars2);
    this.gGains = this.gGroupGains.addChild(new StarGains());
    // A tap during the animation is ignored, so the player can't close the window before
    // everything has appeared.
    this.onTap(this, () => this.gIsTweening || this.close());
  }

  /** `record` is the one from before the step. */
  showPanel(record: HeroUpgradeVo): void {
    const step = stepOf(record);
    // Without a following star there is nothing to compare, and the window stays closed.
    if (!step?.to) return;
    this.gImgSuccess.source = this.titleOf(step);
    this.gBefore.show(record.heroId, step.from);
    this.gAfter.show(record.heroId, step.to);
    this.gGains.show(record, step);
    this.gTxtLevelCap.htmlText = LanguageUtil.getLanguage(TEXT_LEVEL_CAP, step.to.upgradeMaxLv);
    // The inner call sets the icon and returns the skill; the outer one lays out the block for it.
    // Subclasses change only the inner part.
    this.showUnlocked(this.showIconOfUnlocked(step));
    this.open();
    // Adding the title again puts it above the frame.
    this.addChild(this.gGroupTitle);
    this.gLight.shown = true;
    this.dropIn();
  }

  override deActive(): void {
    super.deActive();
    this.gLight.shown = false;
    // The tweens run on the scale objects and not on the groups, so they have to be stopped there.
    for (const group of this.groups) stopTweens(group.scale);
  }

  protected abstract titleOf(step: StarStep): string;

  /** Shows the skill that the step has unlocked, and returns it; null if there is none. */
  protected showIconOfUnlocked({ hero, from }: StarStep): HeroSkillConfigVo | null {
    // A skill unlocks at the star that the step reaches: from star 4, the entry with the limit 5
    // is the one.
    const entry = hero.heroConfigVo?.skillList.find(({ limit }) => limit === from.starLv + 1);
    const skill = entry ? HeroManager.getInstance().getHeroSkillConfigVo(entry.skillId) : null;
    if (skill) this.gImgSkill.loadByURL(UrlManager.getHeroSkillIcon(skill.iconId));
    return skill;
  }

  private get groups(): Group[] {
    // The order is the order of appearance. The unlock block must stay last, because its landing
    // ends the animation.
    return [this.gGroupTitle, this.gGroupHeads, this.gGroupAttr, this.gGroupUnlock];
  }

  private showUnlocked(skill: HeroSkillConfigVo | null): void {
    const { gGroupUnlock: block } = this;
    this.gGroupSkill.visible = skill !== null;
    block.height = skill ? 250 : 134;
    // The block shrinks around its pivot, so the pivot sits at half the height. Adding the same
    // half to `y` keeps the top edge at 557: with a skill `y` is 557 + 125 = 682, without one 557
    // + 67 = 624.
    block.pivot.y = block.height / 2;
    block.y = UNLOCK_TOP + block.pivot.y;
    this.setSize(WIDTH, skill ? 835 : 720);
    if (!skill) return;
    // Level 1 goes unmentioned; from level 2 on the level stands before the name.
    const level = skill.level > 1 ? `${LanguageUtil.getLanguage(TEXT_STEP_LEVEL, skill.level)} ` : '';
    this.gTxtSkillName.text = level + skill.name;
    this.gTxtSkillDesc.htmlText = skill.skillDes_sim;
  }

  private dropIn(): void {
    this.setTweening(true);
    // Each group waits for the ones before it and then shrinks from double size to normal. The
    // fourth group waits 3 * 300 = 900 and lands at 1200. It stays hidden while it waits, or it
    // would be seen at double size.
    this.groups.forEach((group, at) => {
      group.visible = false;
      group.scale.set(2);
      const drop = tween(group.scale, { replace: true })
        .wait(at * DROP_TIME)
        .call(() => (group.visible = true))
        .to({ x: 1, y: 1 }, DROP_TIME, ease.quad.in);
      // Only now may a tap close the window, and the hint to leave appears.
      if (group === this.gGroupUnlock) drop.call(() => this.setTweening(false));
    });
  }

  private setTweening(value: boolean): void {
    this.gIsTweening = value;
    this.gTxtLeave.visible = !value;
  }
}
