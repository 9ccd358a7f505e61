/*
 * Shows the results of a hero, a pet or a god weapon in a reusable row. Each of the three setters
 * prepares its own picture and then hands over to fill, which shows that picture alone and writes
 * the three numbers with their bars. Rows come from getItem and return through dispose, so
 * whatever one use leaves behind has to be overwritten by the next.
 */
import type { Image } from '#core/picture/Image';
import { Pool } from '#core/pool/Pool';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { GodWeaponManager } from '#hero/godWeapon/GodWeaponManager';
import { PetManager } from '#hero/pet/PetManager';
import { PropManager } from '#items/prop/PropManager';
import { iconUrlOf } from '#items/prop/propOf';
import { BaseContainer } from '#ui/base/BaseContainer';
import { HeroCommonHeadGrid } from '#ui/item/HeroCommonHeadGrid';
import type { Label } from '#ui/text/Label';
import { UIProgressBar } from '#ui/widget/UIProgressBar';
import type { LivethingVo } from '../../data/LivethingVo';
import type {
  FightStaticsPetVo,
  FightStatisticsEntry,
  FightStatisticsGodWeaponVo,
  FightStatisticsHeroVo,
  FightStatisticsVo,
} from '../../data/statistics';

/** The values that fill each bar completely. */
type Scales = Pick<FightStatisticsVo, 'maxUnitDamage' | 'maxUnitHpLoss' | 'maxUnitRecover'>;

const HEAD_SCALE = 0.7;
/**
 * An entry without configuration has no quality and so gets frame 0.
 */
const frameOf = (quality = 0) => `skin_item_frame_json.skin_item_frame_${quality}_png`;

/** What one hero, pet or god weapon has dealt, healed and lost. */
export class FightStatisticsItem extends BaseContainer {
  private static readonly pool = new Pool(() => new FightStatisticsItem());

  gImgItemBg: Image;
  gImgBestDps: Image;
  gGroupPet: Group;
  gImgPetBg: Image;
  gImgPetIcon: Image;
  gGroupGodWeapon: Group;
  gImgGodWeaponBg: Image;
  gImgGodWeaponIcon: Image;
  gImgProgressBar1: Image;
  gImgProgressBar2: Image;
  gImgProgressBar3: Image;
  gImgProgressBg1: Image;
  gImgProgressBg2: Image;
  gImgProgressBg3: Image;
  gTxt1: Label;
  gTxt2: Label;
  gTxt3: Label;
  /**
   * Index 1 leaves one child of the row behind the head, and the later children are drawn over it.
   */
  private readonly gHead = this.addChildAt(new HeroCommonHeadGrid(), 1);
  private readonly bars: readonly UIProgressBar[];

  constructor() {
    super('skins.fightStatisticsItem');
    this.gHead.showName = false;
    this.gHead.showCamp = false;
    this.gHead.showArmyType = false;
    this.gHead.scale.set(HEAD_SCALE);
    this.gHead.shownAt = HEAD_SCALE;
    this.gHead.position.set(12, 10);
    this.bars = [
      new UIProgressBar(this.gImgProgressBar1, this.gImgProgressBg1),
      new UIProgressBar(this.gImgProgressBar2, this.gImgProgressBg2),
      new UIProgressBar(this.gImgProgressBar3, this.gImgProgressBg3),
    ];
  }

  static getItem(): FightStatisticsItem {
    return FightStatisticsItem.pool.take();
  }

  set isWin(value: boolean) {
    this.gImgItemBg.source = value ? 'fightStatistics_json.item_bg_red_png' : 'fightStatistics_json.item_bg_grey_png';
  }

  /**
   * Set this after one of the setters, since fill switches the mark off.
   */
  set isBestDps(value: boolean) {
    this.gImgBestDps.visible = value;
  }

  /**
   * The unit supplies only the looks of the head. If it is null, level, quality and star are 0,
   * while the numbers still come from the entry.
   */
  setStatisticsHeroVo(
    entry: FightStatisticsHeroVo,
    unit: Pick<LivethingVo, 'lv' | 'quality' | 'star'> | null,
    scales: Scales,
  ): void {
    this.gHead.setData(entry.heroId, unit?.lv ?? 0, unit?.quality ?? 0, unit?.star ?? 0);
    this.fill(this.gHead, entry, entry.dead, scales);
  }

  /**
   * Pets pass 0 as their losses, so the third bar stays empty. An unknown pet gets a substitute
   * picture.
   */
  setStatisticsPetVo(entry: FightStaticsPetVo, scales: Scales): void {
    const pet = PetManager.getInstance().getPetBaseConfig(entry.petId);
    this.gImgPetBg.source = frameOf(pet?.quality);
    if (pet) this.gImgPetIcon.loadByURL(UrlManager.getPetSmallPic(entry.petId));
    else this.gImgPetIcon.source = 'fightStatistics_json.unknown_pet_png';
    this.fill(this.gGroupPet, entry, 0, scales);
  }

  /**
   * Two lookups lead to the picture: the weapon's headpic is an item id, and that item gives the
   * frame's colour and the icon. If either lookup finds nothing, the substitute picture appears in
   * frame 0.
   */
  setStatisticsGodWeaponVo(entry: FightStatisticsGodWeaponVo, scales: Scales): void {
    const itemId = GodWeaponManager.getInstance().getGodWeaponVoById(entry.godWeaponId)?.headpic;
    const item = itemId ? PropManager.getInstance().getPropConfigData(itemId) : null;
    this.gImgGodWeaponBg.source = frameOf(item?.color);
    if (itemId && item) this.gImgGodWeaponIcon.loadByURL(iconUrlOf(itemId));
    else this.gImgGodWeaponIcon.source = 'fightStatistics_json.unknown_weapon_png';
    this.fill(this.gGroupGodWeapon, entry, 0, scales);
  }

  /**
   * The caller must drop its reference afterwards, because the pool may hand the same row to the
   * next caller of getItem.
   */
  override dispose(): void {
    this.removeFromParent();
    this.isBestDps = false;
    FightStatisticsItem.pool.giveBack(this);
  }

  private fill(face: Group, { kill, recoveryHp }: FightStatisticsEntry, dead: number, scales: Scales): void {
    for (const each of [this.gHead, this.gGroupPet, this.gGroupGodWeapon]) each.visible = each === face;
    this.isBestDps = false;
    // The order has to match that of the bars, since row i drives bar i.
    const rows = [
      [this.gTxt1, kill, scales.maxUnitDamage],
      [this.gTxt2, recoveryHp, scales.maxUnitRecover],
      [this.gTxt3, dead, scales.maxUnitHpLoss],
    ] as const;
    rows.forEach(([label, value, most], i) => {
      label.text = `${value}`;
      // A value of 300 with a maximum of 1200 gives the bar 300 out of 1200. If nobody in the
      // fight has healed, the maximum is 0 and 1 takes its place, which keeps the range above
      // zero.
      this.bars[i].setValue(value, most || 1);
    });
  }
}
