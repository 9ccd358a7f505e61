import { HeroManager } from '#hero/own/HeroManager';
import { MapManager } from '#pve/campaign/data/MapManager';
import type { PopPanel } from '#ui/window/PopPanel';
import type { FightType } from './enums';
import type { FightVo } from './FightVo';
import type { FightPlayBackMsgVo } from './messages';

/** The fight ends when it closes. With `isEnterNext` another one follows, so the mode's window isn't opened. */
export type ResultView = PopPanel & { readonly isEnterNext?: boolean };

/** What the top of the battle screen shows of a side; what is left out comes from the fight's record. */
export interface FightFace {
  readonly name?: string;
  readonly level?: number;
  readonly headUrl?: string;
  /** The same head by its number, for the statistics. */
  readonly headId?: number;
}

/** What a way to fight tells the playback about itself. */
export interface FightMode {
  /** The id of the battle's background; 0 for that of the fight's campaign city. */
  background?(fight: FightVo): number;
  defender?(fight: FightVo): FightFace;
  /** Others than the player attack: in a series and on the screen, the attacker is the one whom the record names. */
  readonly namesAttacker?: boolean;
  /** A single fight keeps a copy for `enterFightReplay`. */
  readonly keepsReplay?: boolean;
  /** Who has won one fight of a replay; without it the result of the whole replay holds for each. */
  parseResult?(record: FightPlayBackMsgVo, result: number): boolean;
  /** Without it, and in a replay, the player may. */
  canSkip?(fight: FightVo): boolean;
  /** Tells a story before the clash or after the last blow, and answers whether it does: only then it calls `goOn`. */
  tellStory?(fight: FightVo, moment: 'begin' | 'end', goOn: () => void): boolean;
  /** Opens the view of a won fight, in place of the common one. With null the fight ends at once. */
  showWin?(fight: FightVo): ResultView | null;
  /** The same for a lost one. */
  showDefeat?(fight: FightVo): ResultView | null;
  /** Opens what the player came from, since a battle closes all windows. */
  returnTo?(): void;
}

const modes = new Map<number, FightMode>();
const PLAIN: FightMode = {};
const USUAL_BACKGROUND = 1;

/** To be called from the mode's `register.ts`. */
export function registerFightMode(type: FightType, mode: FightMode): void {
  if (modes.has(type)) throw new Error(`fights of type ${type} have a mode already`);
  modes.set(type, mode);
}

/** A type that nobody has registered has no wishes. */
export function fightModeOf(type: number): FightMode {
  return modes.get(type) ?? PLAIN;
}

/** The general who holds the fight's campaign city. */
export function guardOf({ sceneId }: FightVo) {
  const city = MapManager.getInstance().getCityData(sceneId);
  return city && HeroManager.getInstance().getHeroConfigData(city.heroId);
}

export function backgroundOf(fight: FightVo): number {
  const own = fightModeOf(fight.fightType).background?.(fight);
  return own || MapManager.getInstance().getCityData(fight.sceneId)?.mapResId || USUAL_BACKGROUND;
}
