import { param } from '#core/config/param';
import { Message } from '#ui/message/Message';
import { CountryParam } from '../nation/constants';

/** Why a war can't be declared, as the server numbers it. */
export const WarLimit = { ON_NATIONS: 1, ON_NEUTRALS: 2 } as const;

const LIMITS: Readonly<Record<number, { text: number; parameter: number } | undefined>> = {
  [WarLimit.ON_NATIONS]: { text: 5106, parameter: CountryParam.WARS_ON_NATIONS },
  [WarLimit.ON_NEUTRALS]: { text: 5107, parameter: CountryParam.WARS_ON_NEUTRALS },
};

/** Tells how many wars the nation can wage at once; returns whether that is the reason. */
export function tellWarLimit(reason: number): boolean {
  const limit = LIMITS[reason];
  if (limit) Message.say(limit.text, param(limit.parameter));
  return limit !== undefined;
}
