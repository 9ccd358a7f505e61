/*
 * Turns a nation's number into its name or motto through parallel lists of text ids.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';

export const CAMPS = [1, 2, 3] as const;
const NAME_TEXTS = [7601511, 7601512, 7601513];
const MOTTO_TEXTS = [7601521, 7601522, 7601523];

/**
 * Numbers count from 1, so camp 3 takes index 2, the text 7601513.
 */
export const nameOfCamp = (camp: number): string => LanguageUtil.getLanguage(NAME_TEXTS[camp - 1]);
export const mottoOfCamp = (camp: number): string => LanguageUtil.getLanguage(MOTTO_TEXTS[camp - 1]);
