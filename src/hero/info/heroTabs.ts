/*
 * Decides which tabs a hero's window offers for a given hero, in the order of one table. Each row
 * pairs a tab type with a text that may depend on the hero, and may name a function that unlocks
 * the tab or a condition for its presence. A lock leaves the tab in the result, whereas a failed
 * condition or a page that was never registered removes it.
 */
import { param } from '#core/config/param';
import { SystemIconID } from '#core/const/SystemIconID';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { StarStatus } from '../config/growth';
import { HeroManager } from '../own/HeroManager';
import { HeroParam } from '../own/HeroParam';
import type { HeroVo } from '../own/HeroVo';
import { heroPageOf } from './heroPages';
import { PanelTabType } from './PanelTabType';

const TEXT_INFO = 44031;
const TEXT_LEVEL = 41004;
const TEXT_STAR = 44020;
const TEXT_AWAKEN = 65536;
const TEXT_FLY_UP = 65550;
const TEXT_DRAGON_SOUL = 1000160;
const TEXT_GOD_EQUIP = 994688;

export interface HeroTab {
  readonly type: number;
  readonly label: (hero: HeroVo) => number;
  /** The function that has to be open. Until then the tab is locked. */
  readonly needs?: number;
  readonly isPresent?: (hero: HeroVo) => boolean;
}

/**
 * Only an explicit `isOpened` of false closes a function; one without a configuration counts as
 * open.
 */
export const isFunctionOpen = (id: number): boolean =>
  SystemOpenManager.getInstance().getSystempOpenConfigVo(id)?.isOpened !== false;

/**
 * The next star decides the text, and awakening goes before flying up. At the top star, `now`
 * keeps the fly-up text if that star is itself a fly-up star.
 */
function starLabel({ quality, star }: HeroVo): number {
  const heroes = HeroManager.getInstance();
  const now = heroes.getStarConfig(quality, star);
  const next = heroes.getStarConfig(quality, star + 1);
  if (next?.isAwaken) return TEXT_AWAKEN;
  return next?.isFlyUp || (now?.status === StarStatus.TOP && now.isFlyUp) ? TEXT_FLY_UP : TEXT_STAR;
}

const TABS: readonly HeroTab[] = [
  { type: PanelTabType.HERO_INFO_TAB, label: () => TEXT_INFO },
  { type: PanelTabType.HERO_LEVEL_UP, label: () => TEXT_LEVEL, needs: SystemIconID.HERO_LEVEL_UP },
  {
    type: PanelTabType.HERO_UPGRADESTAR,
    label: starLabel,
    needs: SystemIconID.HERO_UPGRADE_STAR,
  },
  {
    type: PanelTabType.HERO_DRAGON_SOUL,
    label: () => TEXT_DRAGON_SOUL,
    isPresent: ({ heroConfigVo }) => isFunctionOpen(SystemIconID.DRAGON_SOUL) && !!heroConfigVo?.dragonSoulNum,
  },
  {
    type: PanelTabType.GOD_EQUIP,
    label: () => TEXT_GOD_EQUIP,
    isPresent: ({ star }) => isFunctionOpen(SystemIconID.GOD_EQUIP) && star >= param(HeroParam.GOD_EQUIP_OPEN),
  },
];

/**
 * Pages are looked up anew at each call, and a row without `isPresent` counts as present.
 */
export function tabsOf(hero: HeroVo): HeroTab[] {
  return TABS.filter(({ type, isPresent }) => heroPageOf(type) && (isPresent?.(hero) ?? true));
}
