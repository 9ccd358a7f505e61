import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { AttConst } from '#hero/att/AttConst';
import type { Attribute } from '#hero/att/AttVo';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import type { DragonSoulSkillItem } from './skillItems';

const TEXT_UNKNOWN = 14574;
const SKILL_PITCH = 136;
/** The usual distance between two attributes, and the height for all of them. */
const LINE_PITCH = 30;
const ATTRIBUTES_HEIGHT = 126;

/** The attributes and skills of a soul, before a quench or a rebuild or after it. */
export class SoulSide extends BaseContainer {
  gTxtAttr: Label;
  gImgNew: Image;
  gGroupSkills: Group;
  gTxtNoSkill: Label;
  gRandom_1: Group;
  gRandom_2: Group;
  readonly skills: DragonSoulSkillItem[];

  constructor(SkillItem: new () => DragonSoulSkillItem) {
    super('skins.dragonSoulSide');
    this.touchArea = false;
    this.skills = [0, 1].map((at) =>
      Object.assign(this.gGroupSkills.addChild(new SkillItem()), { y: SKILL_PITCH * at }),
    );
  }

  /** Adds `unknown` lines for attributes that are still to be rolled. With `isNew`, the first of them has a mark. */
  showAttributes(attributes: readonly Attribute[], unknown = 0, isNew = false): void {
    const lines = attributes.map(
      ({ type, value }) =>
        `${AttConst.getAttName(type)}：${AttConst.getAttValue(type, value, ColorUtil.GREEN_STR, 22, '')}`,
    );
    const open = Array.from({ length: unknown }, () => LanguageUtil.getLanguage(TEXT_UNKNOWN));
    const pitch = Math.min(LINE_PITCH, Math.floor(ATTRIBUTES_HEIGHT / (lines.length + unknown)));
    this.gTxtAttr.htmlText = [...lines, ...open].join('\n');
    this.gTxtAttr.lineSpacing = pitch - this.gTxtAttr.size;
    this.gImgNew.visible = isNew;
    this.gImgNew.y = this.gTxtAttr.y + pitch * lines.length - 2;
  }

  /** Of the first `places` skills, those that the soul doesn't have yet are shown as random ones. */
  showSkills(ids: readonly number[], places = ids.length): void {
    [this.gRandom_1, this.gRandom_2].forEach((random, at) => {
      this.skills[at].dragonSoulSkillId = ids[at];
      random.visible = !ids[at] && at < places;
    });
    this.gTxtNoSkill.visible = !places && !ids.length;
  }
}
