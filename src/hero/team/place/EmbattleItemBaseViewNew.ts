import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { stopTweens, tween } from '#engine/time/tween';
import type { Label } from '#ui/text/Label';
import { typeIconOf } from '../../head/heroLooks';
import { HeroManager } from '../../own/HeroManager';
import type { HeroVo } from '../../own/HeroVo';
import { Relation, relationOf } from './field';
import { HeroStand } from './HeroStand';

const TEXT_OPENS_AT = 994463;
/** The point from which a squad marches to its place, and the duration. */
const MARCH = { x: -73, y: 54, time: 350 };
const ARROW_SWING = 20;
const ARROW_LEG_TIME = 300;

/** One of the six places in the player's team. With a skin that has no `gLimitTxt`, the place is never locked. */
export class EmbattleItemBaseViewNew extends HeroStand {
  gImgAtt?: Image;
  gImgArrow?: Image;
  gImgAdd?: Image;
  gLimitGroup?: Group;
  gLimitTxt?: Label;
  /** The last `Relation` of each place. All views of a window share this list, since they can change places. */
  weakTypeArray: number[];
  protected gHeroVo: HeroVo | null;
  private gPlace: number;
  private gIsOpen: boolean;
  private gShowsAtt: boolean;

  constructor(skinName = 'skins.embattleItemBaseViewNew') {
    super(skinName);
  }

  protected override configUI(): void {
    super.configUI();
    this.weakTypeArray = [];
    this.gHeroVo = null;
    this.gPlace = 1;
    this.gShowsAtt = false;
    this.isOpen = true;
  }

  get heroVo(): HeroVo | null {
    return this.gHeroVo;
  }

  /** The getter returns the place's number, from 1. The setter takes its index, from 0. */
  get place(): number {
    return this.gPlace;
  }

  set place(index: number) {
    this.gPlace = index + 1;
    if (!this.gLimitTxt) return;
    const heroes = HeroManager.getInstance();
    this.gLimitTxt.text = LanguageUtil.getLanguage(TEXT_OPENS_AT, heroes.getEmbattlePlaceLimitLv(this.gPlace));
    this.isOpen = heroes.checkEmbattlePlaceIsOpen(this.gPlace);
  }

  get isOpen(): boolean {
    return this.gIsOpen;
  }

  set isOpen(value: boolean) {
    this.gIsOpen = value;
    if (this.gLimitGroup) this.gLimitGroup.visible = !value;
    this.showVacancy();
  }

  /** Whether the hero has a shadow. It isn't hidden, since that makes the renderer rebuild the layer of all heroes. */
  set hasShadow(value: boolean) {
    this.gGroundGroup.alpha = Number(value);
  }

  setData(hero: HeroVo | null, showAtt = false): void {
    this.gHeroVo = hero;
    this.gShowsAtt = showAtt;
    this.updateView();
  }

  updateView(): void {
    const hero = this.gHeroVo;
    this.showVacancy();
    this.setEnemyArmyType(0);
    if (!hero?.heroConfigVo) {
      this.showHero(null);
      return;
    }
    const { heroId, quality, star, level } = hero;
    const squad = this.showHero({ heroId, quality, star, level, fight: HeroManager.getInstance().getShownFight(hero) });
    if (this.gImgAtt) {
      this.gImgAtt.source = typeIconOf(hero.heroConfigVo.type);
      this.gImgAtt.visible = this.gShowsAtt;
    }
    if (!squad) return;
    squad.position.set(MARCH.x, MARCH.y);
    squad.alpha = 0;
    tween(squad).to({ x: 0, y: 0, alpha: 1 }, MARCH.time);
  }

  /** Shows whether the hero beats this arm type or loses to it. With `animate`, the arrow moves if that has changed. */
  setEnemyArmyType(enemyArmType: number, animate = false): void {
    const armType = this.gHeroVo?.heroConfigVo?.armType;
    const relation = armType ? relationOf(armType, enemyArmType) : Relation.EVEN;
    const isNew = this.weakTypeArray[this.gPlace - 1] !== relation;
    this.weakTypeArray[this.gPlace - 1] = relation;
    const arrow = this.gImgArrow;
    if (!arrow) return;
    this.restArrow();
    arrow.visible = relation !== Relation.EVEN;
    if (!arrow.visible) return;
    arrow.source = relation === Relation.WINS ? 'heroEmbattle_json.green_arrow_png' : 'heroEmbattle_json.red_arrow_png';
    if (!animate || !isNew) return;
    // A winner's arrow comes from his own side, a loser's from the enemy's.
    const x = relation * ARROW_SWING;
    arrow.pivot.x = x;
    tween(arrow.pivot).to({ x: 0 }, ARROW_LEG_TIME).to({ x }, ARROW_LEG_TIME).to({ x: 0 }, ARROW_LEG_TIME);
  }

  override deActive(): void {
    super.deActive();
    this.gShowsAtt = false;
    if (this.gImgAtt) this.gImgAtt.visible = false;
    this.restArrow();
  }

  private showVacancy(): void {
    if (this.gImgAdd) this.gImgAdd.visible = this.gIsOpen && !this.gHeroVo;
  }

  private restArrow(): void {
    if (!this.gImgArrow) return;
    stopTweens(this.gImgArrow.pivot);
    this.gImgArrow.pivot.x = 0;
  }
}
