import { HeroManager } from '#hero/own/HeroManager';
import { MapManager } from '#pve/campaign/data/MapManager';
import type { PopPanel } from '#ui/window/PopPanel';
import type { FightType } from './enums';
import type { FightVo } from './FightVo';
import type { FightPlayBackMsgVo } from './messages';

/**
 * The view of a fight's result. Closing it ends the fight. If `isEnterNext` is set, another fight follows, so the
 * mode's window isn't opened.
 */
export type ResultView = PopPanel & { readonly isEnterNext?: boolean };

/** Name, level and head of a side at the top of the battle screen. Missing values are taken from the fight's record. */
export interface FightFace {
  readonly name?: string;
  readonly level?: number;
  readonly headUrl?: string;
  /** The number of the head that `headUrl` shows. The statistics need it. */
  readonly headId?: number;
}

/** What a mode can tell the playback about its fights. */
export interface FightMode {
  /** The id of the battle's background; 0 for that of the fight's campaign city. */
  background?(fight: FightVo): number;
  defender?(fight: FightVo): FightFace;
  /** Set if others than the player may attack. The attacker's name is then taken from the record. */
  readonly namesAttacker?: boolean;
  /** Keeps a copy of a single fight for `enterFightReplay`. */
  readonly keepsReplay?: boolean;
  /**
   * Whether the attacker has won one fight of a replay. Without this function, the result of the whole replay counts
   * for each fight.
   */
  parseResult?(record: FightPlayBackMsgVo, result: number): boolean;
  /** Whether the player may skip the fight. Without this function he may, and in a replay always. */
  canSkip?(fight: FightVo): boolean;
  /**
   * May show a dialogue before the fight's first or after its last blow. If it returns true, the fight waits until it
   * calls `goOn`.
   */
  tellStory?(fight: FightVo, moment: 'begin' | 'end', goOn: () => void): boolean;
  /** Opens the mode's own view of a won fight. If it returns null, the fight ends at once. */
  showWin?(fight: FightVo): ResultView | null;
  /** Opens the mode's own view of a lost fight. */
  showDefeat?(fight: FightVo): ResultView | null;
  /** Opens the window from which the player came, since a battle closes all windows. */
  returnTo?(): void;
}

const modes = new Map<number, FightMode>();
const PLAIN: FightMode = {};
const USUAL_BACKGROUND = 1;

/** Call this in the mode's `register.ts`. */
export function registerFightMode(type: FightType, mode: FightMode): void {
  if (modes.has(type)) throw new Error(`fights of type ${type} have a mode already`);
  modes.set(type, mode);
}

/** The registered mode, or an empty one for types without any. */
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
