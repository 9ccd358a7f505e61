import { single } from '#engine/base/single';
import { StringUtil, type TextValue } from './StringUtil';
import staticTexts from './staticTexts.json';

/** The texts of all features, by id. In tables for developers, `missing` is the text that is shown for a missing id. */
export type LanguageTable = Readonly<Record<number, { word: string }> & { missing?: { word: string } }>;

class Texts {
  language: LanguageTable = {};
  builtIn: Readonly<Record<number, string>> | null = null;
}

/** Returns all texts of the client by their ids. */
export class LanguageUtil {
  /** Sets the texts of the configuration tables. */
  static putLanguage(table: LanguageTable): void {
    single(Texts).language = table;
  }

  /** Makes the built-in texts available. There is only one language, so the argument isn't used. */
  static initStaticLanguage(_language?: unknown): void {
    single(Texts).builtIn = staticTexts;
  }

  /**
   * A text of the configuration, with its placeholders replaced by the values. Empty if it is missing, or before the
   * login.
   */
  static getLanguage(id: number, ...values: TextValue[]): string {
    const { language } = single(Texts);
    const text = language[id];
    // A text of only digits may stand in the table as a number.
    if (text) return StringUtil.substituteArr(String(text.word ?? ''), values);
    // Id 0 isn't a missing text: tables write 0 if there is none.
    return id && language.missing ? StringUtil.substituteArr(language.missing.word, [id]) : '';
  }

  /**
   * Whether there is a text with this id. Use this for optional texts, since `getLanguage` shows developers an error
   * for a missing one.
   */
  static hasLanguage(id: number): boolean {
    return Boolean(single(Texts).language[id]?.word);
  }

  /** A built-in text, which is available before the configuration is loaded. */
  static getStaticLanguage(id: number, ...values: TextValue[]): string {
    const { builtIn } = single(Texts);
    return builtIn ? StringUtil.substituteArr(builtIn[id] ?? '', values) : String(id);
  }
}
