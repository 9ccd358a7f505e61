/*
 * Describes who speaks a line of dialogue: the player on the right, a hero on the left.
 */
import { UrlManager } from '#core/url/UrlManager';
import { escapeMarkup } from '#engine/text/markup';
import { HeroManager } from '#hero/own/HeroManager';
import { RoleManager } from '#player/role/RoleManager';

export const Side = { LEFT: 0, RIGHT: 1 } as const;

export interface StorySpeaker {
  readonly side: number;
  /** Markup. */
  readonly name: string;
  readonly portrait: string;
}

/**
 * The name is shown as markup, so the player's own name is escaped here.
 */
export function playerSpeaker(): StorySpeaker {
  const { name, sexResId } = RoleManager.selfPlayerVo;
  return { side: Side.RIGHT, name: escapeMarkup(name), portrait: UrlManager.getHeroTransParentImageUrl(sexResId) };
}

/**
 * An unknown hero gets an empty name and portrait, so his line can still be told.
 */
export function heroSpeaker(heroId: number): StorySpeaker {
  const hero = HeroManager.getInstance().getHeroConfigData(heroId);
  const portrait = hero ? UrlManager.getHeroTransParentImageUrl(hero.headpic) : '';
  return { side: Side.LEFT, name: hero?.name ?? '', portrait };
}
