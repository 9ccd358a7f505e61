/*
 * Draws soul weapon cards and swaps whole rows of them. A card is filled once, in its constructor,
 * from the weapon's config and level, and isn't changed afterwards. To show other weapons, a
 * window builds new cards and passes them to replaceCards, which also disposes of the old ones.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { HeroManager } from '#hero/own/HeroManager';
import { HeroVo } from '#hero/own/HeroVo';
import type { SoulWeaponConfigVo } from '#hero/soulWeapon/records';
import { SoulWeaponsManager } from '#hero/soulWeapon/SoulWeaponsManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { SoulWeaponGrid } from '#ui/item/SoulWeaponGrid';
import type { Label } from '#ui/text/Label';
import type { ConquerSoulWeaponVo } from './records';

class ConquerHeadItemView extends BaseContainer {
  gImgHead: Image;
  gImgBorder: Image;
  gTxtName: Label;

  constructor() {
    super('skins.conquerHeadEnvoyItem');
  }

  setData(heroId: number): void {
    const hero = HeroManager.getInstance().getHeroConfigData(heroId);
    // A hero without a config leaves the head empty.
    if (!hero) return;
    this.gImgBorder.loadByURL(UrlManager.getHeroRoundBorder(hero.quality));
    this.gImgHead.loadByURL(UrlManager.getHeroRoundHead(heroId));
    this.gTxtName.htmlText = hero.colorName;
  }
}

/** A card with a soul weapon and the hero to whom it belongs. */
export class ConquerSoulWeaponItemView extends BaseContainer {
  gGroupGrid: Group;
  gGroupArea: Group;
  gGroupHead: Group;
  gTxtName: Label;
  gBtnPick: SimpleButton;
  readonly gGrid: SoulWeaponGrid;
  /**
   * Null if there is no config for the weapon's id, so users of the card have to allow for that.
   */
  readonly config: SoulWeaponConfigVo | null;

  /** `onPick` runs when the player taps the card. Without it, the card is only a picture. */
  constructor({ tid, lvl }: ConquerSoulWeaponVo, onPick?: (item: ConquerSoulWeaponItemView) => void) {
    super('skins.conquerSoulWeaponItemSkin');
    this.config = SoulWeaponsManager.getInstance().getBaseConfigVoById(tid);
    this.gGrid = this.gGroupGrid.addChild(new SoulWeaponGrid());
    this.gBtnPick.visible = !!onPick;
    this.onTap(this.gBtnPick, () => onPick?.(this));
    // The button is wired before this point, so a card without a config can still be picked. It
    // just has no picture, name, hero or tip.
    if (!this.config) return;
    const { icon, name, heroId } = this.config;
    this.gGrid.setData(icon);
    this.gGrid.setShowLvl(lvl, true);
    this.gTxtName.text = name;
    this.gGroupHead.addChild(new ConquerHeadItemView()).setData(heroId);
    this.onTap(this.gGroupArea, () => {
      // The tip takes a hero and not a weapon, so a temporary one is made with just the hero's id
      // and the weapon's level.
      const vo = Object.assign(new HeroVo(), { heroId, soulWeaponLvl: lvl });
      this.appDispatcher(EventName.OPEN_SOUL_WEAPONS_TIP_VIEW, { vo, boolean: false });
    });
  }
}

/** As many cards fit into a window. If there are more, they are smaller. */
const CARDS_A_ROW = 3;

/** Replaces the cards in a row. */
export function replaceCards(row: Group, cards: readonly ConquerSoulWeaponItemView[]): void {
  // Works on a copy of the children, because removing a card changes the row's own list during the
  // loop.
  for (const old of [...row.children] as ConquerSoulWeaponItemView[]) {
    old.removeFromParent();
    old.gGrid.reset();
    old.dispose();
  }
  for (const card of cards) row.addChild(card);
  // Up to three cards keep their full size; four give 3 / 4 = 0.75. An empty row divides by zero,
  // which gives Infinity, and the minimum brings that back to 1.
  row.scale.set(Math.min(1, CARDS_A_ROW / cards.length));
}
