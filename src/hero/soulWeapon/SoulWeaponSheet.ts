/*
 * Draws a soul weapon at its level and, when the record of a next level is given, the weapon one
 * level higher beside it. `show` does the whole work from its arguments and the configuration, and
 * it sets every part anew, so it can be called again for another weapon. The attributes are
 * written as columns in separate labels, whose rows match by index. Below them stand the extras
 * that the weapon gains at certain levels.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import { SoulWeaponGrid } from '#ui/item/SoulWeaponGrid';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { AttConst } from '../att/AttConst';
import type { AttVo } from '../att/AttVo';
import { HeroManager } from '../own/HeroManager';
import type { SoulWeaponConfigVo, SoulWeaponStrengVo, SoulWeaponsLvlConfigVo } from './records';
import { SoulWeaponsManager } from './SoulWeaponsManager';

const TEXT_EXTRA_AT = 14635;
const TEXT_NEXT_EXTRA = 14636;
const TEXT_EXTRAS = 30012;
const COLOR_AHEAD = '#9d8b71';
const READY = 1;
/**
 * The skin has three arrows, one for each row.
 */
const MOST_ATTRIBUTES = 3;
/** The distance of each weapon from the middle when two are shown. */
const APART = 140;

const { getLanguage } = LanguageUtil;
const { color } = HtmlUtil;

/** Shows a soul weapon with its attributes and skills. It can also show the next level beside it. */
export class SoulWeaponSheet extends BaseContainer {
  gImgBg: Image;
  gGroupNow: Group;
  gGroupNext: Group;
  gImgArrow0: Image;
  gImgArrow1: Image;
  gImgArrow2: Image;
  gHolderNow: Group;
  gHolderNext: Group;
  gTxtNow: Label;
  gTxtNext: Label;
  gTxtNames: Label;
  gTxtValues: Label;
  gTxtNextValues: Label;
  gTxtExtraTitle: Label;
  gTxtExtras: Label;
  private gNow: SoulWeaponGrid;
  private gNext: SoulWeaponGrid;

  constructor() {
    super('skins.soulWeaponSheet');
  }

  protected override configUI(): void {
    this.gImgBg.loadByURL(UrlManager.getSoulWeaponSelectBg());
    this.gNow = this.gHolderNow.addChild(new SoulWeaponGrid(null, false));
    this.gNext = this.gHolderNext.addChild(new SoulWeaponGrid(null, false));
  }

  /** Shows a weapon. If it isn't awakened and `next` is missing, the attributes of its first level are shown. */
  show(weaponId: number, level: number, next: SoulWeaponsLvlConfigVo | null = null): void {
    const weapons = SoulWeaponsManager.getInstance();
    const weapon = weapons.getBaseConfigVoById(weaponId);
    this.showWeapon(this.gNow, this.gTxtNow, weapon, level);
    // The second weapon is filled even without a next level. It is then merely hidden with its
    // group.
    this.showWeapon(this.gNext, this.gTxtNext, weapon, level + 1);
    this.gGroupNow.x = next ? -APART : 0;
    this.gGroupNext.visible = !!next;

    const attributes = weapons.getVoByIdAndLevel(weaponId, level || 1)?.attrList.slice(0, MOST_ATTRIBUTES) ?? [];
    const column = (write: (attribute: AttVo, at: number) => string) => attributes.map(write).join('\n');
    this.gTxtNames.text = column(({ type }) => AttConst.getAttTipsName(type));
    this.gTxtValues.text = column(({ value }) => `+${value}`);
    // An attribute without a counterpart gets an empty line, which keeps the values below it in
    // their rows.
    this.gTxtNextValues.text = column((_, at) => (next?.attrList[at] ? `+${next.attrList[at].value}` : ''));
    this.gImgArrow0.visible = !!next?.attrList[0];
    this.gImgArrow1.visible = !!next?.attrList[1];
    this.gImgArrow2.visible = !!next?.attrList[2];
    // The names move left to make room for the third column. The values follow at 240 or 320.
    this.gTxtNames.x = next ? 110 : 190;
    this.gTxtValues.x = this.gTxtNames.x + 130;

    const extras = weapon?.extraStrongList ?? [];
    // Takes the first extra above the level, so the list has to be in ascending order. At level 4,
    // extras at 3, 6 and 9 give the one at 6.
    const coming = next && extras.find(({ lvl }) => lvl > level);
    this.gTxtExtraTitle.textId = coming ? TEXT_NEXT_EXTRA : TEXT_EXTRAS;
    // When a next level is shown but no extra lies ahead, all of them are listed, as they are
    // without a next level.
    this.gTxtExtras.htmlText = (coming ? [coming] : extras).map((extra) => lineOf(extra, level)).join('\n');
  }

  private showWeapon(cell: SoulWeaponGrid, title: Label, weapon: SoulWeaponConfigVo | null, level: number): void {
    cell.setData(weapon?.icon ?? 0);
    cell.soulWeaponType = READY;
    cell.setShowLvl(level, level > 0);
    // Level 3 adds "+3" to the name, while level 0 leaves the name alone.
    title.text = weapon ? weapon.name + (level ? `+${level}` : '') : '';
  }
}

/**
 * Only the first skill of the extra is described. A reached extra is green throughout; for one
 * still ahead, only the heading is coloured.
 */
function lineOf({ lvl, strengList: [skillId] }: SoulWeaponStrengVo, level: number): string {
  const heading = getLanguage(TEXT_EXTRA_AT, `+${lvl}`);
  const description = HeroManager.getInstance().getHeroSkillConfigVo(skillId)?.skillDes ?? '';
  return lvl <= level
    ? color(`${heading}  ${description}`, ColorUtil.GREEN_STR)
    : `${color(heading, COLOR_AHEAD)}  ${description}`;
}
