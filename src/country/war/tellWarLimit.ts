import { param } from '#core/config/param';
import { Message } from '#ui/message/Message';
import { CountryParam } from '../nation/constants';

/** The reasons why the server refuses a declaration of war. */
export const WarLimit = { ON_NATIONS: 1, ON_NEUTRALS: 2 } as const;

const LIMITS: Readonly<Record<number, { text: number; parameter: number } | undefined>> = {
  [WarLimit.ON_NATIONS]: { text: 5106, parameter: CountryParam.WARS_ON_NATIONS },
  [WarLimit.ON_NEUTRALS]: { text: 5107, parameter: CountryParam.WARS_ON_NEUTRALS },
};

/** If the reason is the limit of wars, tells the player that limit and returns true. */
export function tellWarLimit(reason: number): boolean {
  const limit = LIMITS[reason];
  if (limit) Message.say(limit.text, param(limit.parameter));
  return limit !== undefined;
}
