/*
 * Decides whether the player may write or share in a channel. Both checks use the same level
 * limits and stop at the first condition that fails, so their order determines which message he
 * sees.
 */
import { param } from '#core/config/param';
import { ChannelType } from '#core/const/ChannelType';
import { TEXT_CHOOSE_NATION } from '#core/text/words';
import { mayUse } from '#guide/functionOpen/mayUse';
import { hudQuestions } from '#maincity/hud/hudQuestions';
import { cityLevel } from '#maincity/level/cityLevel';
import { RoleManager } from '#player/role/RoleManager';
import { Message } from '#ui/message/Message';
import { ShareParam } from '#warmap/report/ShareParam';
import { TEXT_NO_NATION } from './texts';

const TEXT_LEVEL_NEEDED = 61015;
const TEXT_CONTEST_NOT_BEGUN = 1020136;
const TEXT_NOT_SIGNED_UP = 1020137;
const FUNCTION_CAMP_CHANNEL = 10005;

/**
 * The return type is the literal `false`, so a call can stand behind `||` as the result of a
 * failed check.
 */
function refuse(textId: number, ...values: number[]): false {
  Message.say(textId, ...values);
  return false;
}

/**
 * A channel without an entry in `LEVELS` needs level 0.
 */
function hasLevel(channel: number): boolean {
  const level = channel in ShareParam.LEVELS ? param(ShareParam.LEVELS[channel]) : 0;
  return cityLevel() >= level || refuse(TEXT_LEVEL_NEEDED, level);
}

/**
 * Missing contest data counts as not open.
 */
export const isContestOpen = (): boolean => (hudQuestions.contest()?.stage ?? 'NOT_OPEN') !== 'NOT_OPEN';

/**
 * Returns false if the player may not write in this channel, and tells him why. Before the contest it says nothing, as
 * the empty page explains it.
 */
export function maySpeak(channel: number): boolean {
  if (!hasLevel(channel)) return false;
  if (channel === ChannelType.CAMP) return RoleManager.selfPlayerVo.campid !== 0 || refuse(TEXT_NO_NATION);
  if (channel !== ChannelType.ZHENGBA) return true;
  const contest = hudQuestions.contest();
  // The test for null also lets the compiler accept `contest.stage` below, which `isContestOpen`
  // alone would not.
  if (!contest || !isContestOpen()) return false;
  if (contest.stage === 'SIGN_UP') return refuse(TEXT_CONTEST_NOT_BEGUN);
  return contest.isSignUp || refuse(TEXT_NOT_SIGNED_UP);
}

/**
 * Unlike `maySpeak`, this looks at the nation before the level, and it does not ask for the stage
 * of the contest or a sign-up.
 */
export function mayShare(channel: number): boolean {
  if (channel === ChannelType.CAMP) {
    if (!mayUse(FUNCTION_CAMP_CHANNEL)) return false;
    if (!RoleManager.selfPlayerVo.campid) return refuse(TEXT_CHOOSE_NATION);
  }
  return hasLevel(channel);
}
