/*
 * Shows a hero's soul weapon beside its next level, with the price below, and orders that level at
 * a tap. `updateView` draws everything for `gHeroId`, which a subclass has to set first. It runs
 * again when an update of that hero brings another weapon level, and this also drops the picked
 * materials. After a successful order, `onRisen` lets the subclass go on.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { SoundUtil } from '#core/sound/SoundUtil';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { BagManager } from '#items/bag/BagManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import { Message } from '#ui/message/Message';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { STEPS_A_STAR } from '../config/growth';
import { HeroManager } from '../own/HeroManager';
import { HeroSoulMaterialGrid } from '../star/material/HeroSoulMaterialGrid';
import type { SoulWeaponsLvlConfigVo } from './records';
import type { SoulWeaponSheet } from './SoulWeaponSheet';
import { SoulWeaponsManager } from './SoulWeaponsManager';

const TEXT_NEEDS_STARS = 14645;
const TITLE = 397;
const SOUND_SUCCESS = 3007;
const PITCH = 120;
/** The width for a price. One with many parts is drawn smaller. */
const ROOM = 560;

const heroes = () => HeroManager.getInstance();

/**
 * The window in which a soul weapon gets its next level. The price is in items and in materials that the player picks.
 */
export abstract class SoulWeaponStepPanel extends PopPanel {
  gSheet: SoulWeaponSheet;
  gGroupBottom: Group;
  gGroupCosts: Group;
  gItems: PropRow;
  gImgMax: Image;
  gBtnUpgrade: SimpleButton;
  protected gHeroId: number;
  /** The weapon's level that the window shows. */
  private gLevel: number;
  private gMaterials: HeroSoulMaterialGrid[];

  constructor(buttonText: number) {
    super('skins.soulWeaponStrenghPanelSkin', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(TITLE);
    this.gMaterials = [];
    this.gBtnUpgrade.textId = buttonText;
    this.onTap(this.gBtnUpgrade, this.upgrade);
  }

  protected abstract onRisen(): void;

  protected override registerGlobalEventHandler(): void {
    // Other changes of the hero keep the picked materials; only the weapon's next level resets them.
    this.listen(heroes(), EventName.HERO_MSG_VO_UPDATE, ({ data: hero }) => {
      if (hero.heroId === this.gHeroId && hero.soulWeaponLvl !== this.gLevel) this.updateView();
    });
    // A change in the bag only rewrites the amounts, so the picked materials stay.
    this.listen(BagManager.getInstance(), BagManager.UPDATE, () => {
      for (const cell of this.gItems.cells) cell.updateTxtRBByCost();
    });
  }

  protected updateView(): void {
    // The picks belong to the price of the level shown before, so they are dropped before anything
    // is drawn.
    heroes().resetSelectSoulList();
    const hero = heroes().getOneHeroInfoMsg(this.gHeroId);
    if (!hero) return;
    const next = SoulWeaponsManager.getInstance().getNextLevelOf(hero);
    this.gLevel = hero.soulWeaponLvl;
    // At level 0 the next level is held back, and the sheet shows the weapon alone with the
    // attributes of its first level.
    this.gSheet.show(hero.heroConfigVo?.soulWeaponId ?? 0, hero.soulWeaponLvl, hero.soulWeaponLvl ? next : null);
    this.gGroupBottom.visible = !!next;
    this.gImgMax.visible = !next;
    if (next) this.updateCostItem(next);
  }

  private updateCostItem({ costItem, heroCost, excludeList }: SoulWeaponsLvlConfigVo): void {
    this.gItems.show(costItem, (cell) => {
      cell.showCost = true;
      cell.updateTxtRBByCost();
    });
    // Grids are reused between prices. If three exist and the new price needs one, the last two
    // are taken out of the list and disposed of.
    for (const grid of this.gMaterials.splice(heroCost.length)) grid.dispose();
    heroCost.forEach(({ type, effect }, at) => {
      this.gMaterials[at] ??= this.gGroupCosts.addChild(HeroSoulMaterialGrid.getItem());
      const grid = this.gMaterials[at];
      grid.index = at + 1;
      // The materials stand to the right of the items: after two items, the first is at 240.
      grid.x = PITCH * (costItem.length + at);
      grid.setSoulData(this.gHeroId, type, effect, excludeList);
    });
    const width = PITCH * (costItem.length + heroCost.length);
    this.gGroupCosts.width = width;
    // Five parts take 600 and are drawn at 560 / 600, about 0.93. Four take 480 and keep their
    // size, as does an empty price, since the quotient is then infinite.
    this.gGroupCosts.scale.set(Math.min(1, ROOM / width));
  }

  private upgrade(): void {
    const hero = heroes().getOneHeroInfoMsg(this.gHeroId);
    const next = hero && SoulWeaponsManager.getInstance().getNextLevelOf(hero);
    if (!hero || !next) return;
    if (hero.star < next.needStar) {
      // Rounds up to whole stars: if a star had 6 steps, a need of 13 would read as 3 stars.
      Message.say(TEXT_NEEDS_STARS, Math.ceil(next.needStar / STEPS_A_STAR));
      return;
    }
    if (!heroes().checkSoulWeaponsCanUpgrade(hero, true)) return;
    const order = attempt(EventName.REQUEST_SOUL_WEAPONS_UPGRADE, hero.heroId)
      .until(heroes(), EventName.HERO_MSG_VO_UPDATE, () => hero.soulWeaponLvl >= next.level)
      .done(() => {
        // By now, the window may show another hero.
        if (!this.stage || this.gHeroId !== hero.heroId) return;
        SoundUtil.playEffectSound(SOUND_SUCCESS);
        this.onRisen();
      });
    // Keeps the picked materials from being changed or used again while the order is on its way.
    heroes().materials.lockUntilAnswered(order);
  }
}
