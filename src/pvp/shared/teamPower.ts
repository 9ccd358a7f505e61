import { LanguageUtil } from '#core/text/LanguageUtil';

const TEXT_NO_TEAM = 7619107;

/** The team's power. A team without heroes has a text instead, since "0" would look like an error. */
export const teamPower = (fight: number): string => (fight ? `${fight}` : LanguageUtil.getLanguage(TEXT_NO_TEAM));
