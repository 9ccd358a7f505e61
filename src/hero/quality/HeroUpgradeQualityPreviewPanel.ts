/*
 * Fills a dialog that compares a hero at the quality below a step with the same hero at the step's
 * quality. The one shared window is built once with two heads. Each show() then writes the
 * figures, the growth and the skill names from the step, opens the window and gives the heads
 * their hero and quality.
 */
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { single } from '#engine/base/single';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { STEPS_A_STAR } from '../config/growth';
import { HeroManager } from '../own/HeroManager';
import type { HeroUpgradeQualityConfigVo } from './HeroUpgradeQualityConfigVo';
import { HeroUpgradeQualityHeadView } from './HeroUpgradeQualityHeadView';

const TITLE = 7613;
const FIGURE_TEXTS = [7612010, 7612011, 7612012, 7612013];
const TEXT_GROWTH = 7612014;
const TEXT_SKILLS = 7612015;
const TEXT_NO_SKILL = 7612016;
const TEXT_STARS = 7612017;
/**
 * One head is made for each entry, and its index matters: the first shows the quality before the
 * step, the second the one after.
 */
const HEAD_XS = [66, 347];

/**
 * The skin's labels are numbered, so this type lets show() reach them by a computed name such as
 * gTxtBefore2.
 */
type Lines = Record<`gTxt${'Name' | 'Before' | 'After'}${number}`, Label>;

const { getLanguage } = LanguageUtil;

/** Shows a hero before and after a quality step. */
export class HeroUpgradeQualityPreviewPanel extends PopPanel {
  gImgBg: Image;
  gTxtGrowth: Label;
  gTxtSkills: Label;
  private gHeads: HeroUpgradeQualityHeadView[];

  constructor() {
    super('skins.heroUpgradeQualityPreviewPanel', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
  }

  static getInstance(): HeroUpgradeQualityPreviewPanel {
    return single(HeroUpgradeQualityPreviewPanel);
  }

  protected override configUI(): void {
    this.gImgBg.loadByURL(UrlManager.getHeroUpgradeQualitySelectSkillBg());
    this.gHeads = HEAD_XS.map((x) => {
      const head = this.addChild(new HeroUpgradeQualityHeadView());
      head.position.set(x, 84);
      head.showSoulIcon = false;
      return head;
    });
  }

  show(step: HeroUpgradeQualityConfigVo): void {
    const heroes = HeroManager.getInstance();
    // Whole stars only. If a star had 5 steps, a maximum level of 27 would give 5 stars.
    const starsBefore = Math.floor(heroes.getHeroStarMaxLvByQuality(step.quality - 1) / STEPS_A_STAR);
    // The order has to match FIGURE_TEXTS and the numbers of the skin's labels, as all three are
    // reached by the same index.
    const figures = [
      [step.attack1, step.attack2],
      [step.defend1, step.defend2],
      [step.hp1, step.hp2],
      [starsBefore, step.maxStarNum].map((stars) => getLanguage(TEXT_STARS, stars)),
    ];
    const lines = this as unknown as Lines;
    figures.forEach(([before, after], at) => {
      lines[`gTxtName${at}`].textId = FIGURE_TEXTS[at];
      lines[`gTxtBefore${at}`].text = `${before}`;
      lines[`gTxtAfter${at}`].text = `${after}`;
    });
    // An id without a configuration becomes an empty array, which flatMap drops, so it leaves no
    // stray separator. If no name is left, the text for no skill is used.
    const skills = step.skillList.flatMap(([id]) => heroes.getHeroSkillConfigVo(id)?.name ?? []).join('、');
    this.gTxtGrowth.text = getLanguage(TEXT_GROWTH, step.lvAttack, step.lvDefend, step.lvHp);
    this.gTxtSkills.text = skills ? getLanguage(TEXT_SKILLS, skills) : getLanguage(TEXT_NO_SKILL);
    // The window must open first: a head that comes onto the stage takes the effects of its hero's own quality.
    this.open();
    this.gHeads.forEach((head, at) => {
      head.heroId = step.heroId;
      // For a step to quality 5, head 0 gets 4 and head 1 gets 5.
      head.showQuality = step.quality - 1 + at;
    });
  }
}
