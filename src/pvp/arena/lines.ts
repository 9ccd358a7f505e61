// Lines of text that several of the arena's windows show.
import { ColorUtil } from '#core/color/ColorUtil';
import { EmbattleId } from '#core/const/EmbattleId';
import { TimeUtil } from '#core/date/TimeUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_UNRANKED } from '#core/text/words';
import { HeroManager } from '#hero/own/HeroManager';
import { countDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import { ArenaManager } from './ArenaManager';
import type { ArenaPlayerVo } from './records';

const TEXT_RANK = 64002;
const TEXT_SCORE = 58069;
const TEXT_SEASON_OVER = 58071;
const TEXT_FIGHT = 7619102;

/**
 * The function is called without its class, so it must not depend on `this`.
 */
const text = LanguageUtil.getLanguage;
const coloured = (value: string | number, colour = ColorUtil.WHITE_STR) => `<font color="${colour}">${value}</font>`;

/**
 * A rank of 0 is falsy and gives way to the word for unranked: 12 shows 12, and 0 shows that word.
 */
export const rankLine = (rank: number): string => text(TEXT_RANK, coloured(rank || text(TEXT_UNRANKED)));
export const scoreLine = (score: number): string => text(TEXT_SCORE, coloured(score));
/**
 * Reads the power anew at each call, so a line built later follows changes in the team.
 */
export const ownFight = (): number => HeroManager.getInstance().getCurBattleFight(EmbattleId.WAR_ARENA);

/** The opponent's power, in green if the player's team is stronger. */
export const fightLine = ({ fight }: ArenaPlayerVo): string =>
  text(TEXT_FIGHT, coloured(fight, ownFight() > fight ? ColorUtil.GREEN_STR : '#d9c984'));

/**
 * The end time is read once, when this is called, so callers must call it again when new arena
 * data arrives. Without data the end is 0. When no time is left, the season-over text replaces the
 * whole line.
 */
export function countSeasonDown(label: Label, textId: number): void {
  countDown(label, ArenaManager.getInstance().arenaVo?.seasonEndTime ?? 0, (left) =>
    left ? text(textId, coloured(TimeUtil.getTimeStrBySecond8(left), ColorUtil.GREEN_STR)) : text(TEXT_SEASON_OVER),
  );
}
