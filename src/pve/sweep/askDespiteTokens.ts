import { ColorUtil } from '#core/color/ColorUtil';
import { NoAlertType } from '#core/const/NoAlertType';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { AlertII } from '#ui/alert/AlertII';
import { HtmlUtil } from '#ui/text/HtmlUtil';

const TEXT_TOKENS_LOST = 1020001;

/** Asks the player before he gets expedition tokens above his limit, since those are lost. */
export function askDespiteTokens(held: number, limit: number, onYes: () => void): void {
  const question = LanguageUtil.getLanguage(
    TEXT_TOKENS_LOST,
    HtmlUtil.color(`(${held}/${limit})`, ColorUtil.GREEN_STR),
  );
  AlertII.ask(question, onYes, null, NoAlertType.EXPEDITION_TOKEN_MAX);
}
