/**
 * Text ids for `LanguageUtil.getLanguage`; the first takes the opening level as argument.
 */
export const TEXT_OPENS_AT = 33104;
export const TEXT_PUT_IN = 33116;
