import { LanguageUtil } from '#core/text/LanguageUtil';

const TEXT_NO_TEAM = 7619107;

/** A power of 0 would look like a fault to a player who has only not drawn up his team yet. */
export const teamPower = (fight: number): string => (fight ? `${fight}` : LanguageUtil.getLanguage(TEXT_NO_TEAM));
