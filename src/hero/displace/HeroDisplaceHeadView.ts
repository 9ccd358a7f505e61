/*
 * Draws a hero or a card as a head with its frame, name, level, stars and badges. `drawRow` paints
 * everything from one entry; setting `toHeroId` and `quality` afterwards turns the same head into
 * the result of a trade, while the team badge and the lock stay those of the entry. Level and
 * stars are read from the player's own hero, so a card gets the defaults.
 */
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { paintName } from '#ui/item/paintName';
import type { Label } from '#ui/text/Label';
import { armIconOf, campIconOf } from '../head/heroLooks';
import { STAR_PITCH, StarLine } from '../head/StarLine';
import { HeroManager } from '../own/HeroManager';
import { armyOfEntry, heroIdOfEntry, qualityOfEntry } from './HeroDisplaceManager';
import { type HeadEntry, SourceType } from './rules';

const TEXT_LEVEL = 1000416;
const CHOSEN_TINT = 0x777777;
/**
 * From the number of an army to the number in its picture's name. An army that isn't listed, such
 * as the 0 of a card, has no badge.
 */
const ARMY_BADGES: Readonly<Record<number, number | undefined>> = { 1: 1001, 2: 1002, 3: 1003, 4: 1004, 101: 1006 };

const heroes = () => HeroManager.getInstance();
/**
 * The id of a card belongs to an item, so it must not be looked up among the heroes.
 */
const ownedOf = ({ type, id }: HeadEntry) => (type === SourceType.HERO ? heroes().getOneHeroInfoMsg(id) : null);

/** The head of a hero or a card that is traded, or of its result. */
export class HeroDisplaceHeadView extends BaseItemRenderer<HeadEntry> {
  gImgBg: Image;
  gImgHead: Image;
  gImgFrame: Image;
  gImgStarBg: Image;
  gGroupStars: Group;
  gTxtLevel: Label;
  gImgCamp: Image;
  gImgArm: Image;
  gTxtName: Label;
  gImgSoul: Image;
  gImgTeam: Image;
  gImgLock: Image;
  gImgTick: Image;
  showTeam = true;
  /** If true and the player has the hero of `toHeroId` already, the result is shown as a card. */
  dynamicSoul = false;
  private gStars: StarLine;

  constructor() {
    super('skins.heroDisplaceHeadView');
  }

  protected override configUI(): void {
    this.touchEnabled = true;
    this.touchChildren = false;
    this.gStars = new StarLine(this.gGroupStars);
  }

  protected override drawRow(entry: HeadEntry): void {
    // Without an entry, the head keeps what it showed before.
    if (!entry) return;
    const badge = this.showTeam && ARMY_BADGES[armyOfEntry(entry)];
    this.gImgTeam.visible = !!badge;
    if (badge) this.gImgTeam.source = `warMap_json.warMap_teamIcon_${badge}_png`;
    this.gImgLock.visible = !!ownedOf(entry)?.isLock;
    this.showHero(heroIdOfEntry(entry));
    this.showGrowth(entry.type === SourceType.CARD, entry);
    this.quality = qualityOfEntry(entry);
  }

  /** Shows another hero, with the stars and the level of this one. */
  set toHeroId(heroId: number) {
    // With `dynamicSoul`, a hero whom the player already has appears as a card with level 1 and no
    // stars. Otherwise the result takes over the level and the stars of the entry's hero.
    const isCard = this.dynamicSoul && heroes().checkHasHeroId(heroId);
    this.showHero(heroId);
    this.showGrowth(isCard, isCard ? null : this.gItemData);
  }

  set quality(quality: number) {
    this.gImgFrame.loadByURL(UrlManager.geHeroHeadWithStarQualityBorderUrl(quality));
    this.gImgBg.loadByURL(UrlManager.geHeroHeadQualityBgUrl(quality));
    this.gImgStarBg.loadByURL(UrlManager.getHeroHeadStarBgUrl(quality));
    paintName(this.gTxtName, quality);
  }

  override get selected(): boolean {
    // The tick's visibility is the only store of this state, so nothing else should switch it.
    return this.gImgTick.visible;
  }

  override set selected(value: boolean) {
    this.gImgTick.visible = value;
    // A tint multiplies the colours: 0x77 of 0xff leaves about 47% of the brightness, and 0xffffff
    // leaves the picture unchanged.
    for (const picture of [this.gImgBg, this.gImgHead]) picture.tint = value ? CHOSEN_TINT : 0xffffff;
  }

  private showHero(heroId: number): void {
    const row = heroes().getHeroConfigData(heroId);
    // An unknown id leaves the former picture, icons and name in place.
    if (!row) return;
    this.gImgHead.loadByURL(UrlManager.getHeroHeadIconUrl(row.headpic));
    this.gImgArm.source = armIconOf(row.armType);
    this.gImgCamp.source = campIconOf(row.belongCamp);
    this.gTxtName.text = row.name;
  }

  private showGrowth(isCard: boolean, of: HeadEntry | null): void {
    const hero = of && ownedOf(of);
    // Covers a card, a hero who is gone and a missing star row alike: no stars, and stage 1 for
    // the picture's address.
    const { starNum = 0, stage = 1 } = (hero && heroes().getStarConfig(hero.quality, hero.star)) ?? {};
    this.gImgSoul.visible = isCard;
    this.gTxtLevel.text = LanguageUtil.getLanguage(TEXT_LEVEL, hero?.srcLevel ?? 1);
    this.gImgStarBg.visible = starNum > 0;
    this.gStars.show(starNum, UrlManager.getHeroSmallStarSource2(stage));
    // Centres the row of stars by halving the width they leave free. If the head were 100 wide and
    // the pitch 16, 3 stars would start at (100 - 48) / 2 + 1 = 27.
    this.gGroupStars.x = (this.width - STAR_PITCH * starNum) / 2 + 1;
  }
}
