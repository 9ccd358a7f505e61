import { single } from '#engine/base/single';
import { StringUtil, type TextValue } from './StringUtil';
import staticTexts from './staticTexts.json';

/** The texts of all features, by id. A table for developers also says what is shown for an id that it lacks. */
export type LanguageTable = Readonly<Record<number, { word: string }> & { missing?: { word: string } }>;

class Texts {
  language: LanguageTable = {};
  builtIn: Readonly<Record<number, string>> | null = null;
}

/** Every text that the client shows comes from here, by its id. */
export class LanguageUtil {
  /** Takes over the texts that come with the configuration tables. */
  static putLanguage(table: LanguageTable): void {
    single(Texts).language = table;
  }

  /** Makes the built-in texts available. There is only one language, whichever is asked for. */
  static initStaticLanguage(_language?: unknown): void {
    single(Texts).builtIn = staticTexts;
  }

  /** A text of the configuration with its placeholders filled; empty when there is none, as before the login. */
  static getLanguage(id: number, ...values: TextValue[]): string {
    const { language } = single(Texts);
    const text = language[id];
    if (text) return StringUtil.substituteArr(text.word ?? '', values);
    // Tables write 0 where there is nothing to say.
    return id && language.missing ? StringUtil.substituteArr(language.missing.word, [id]) : '';
  }

  /** For texts that may be left out; `getLanguage` shows developers the id of one that is missing. */
  static hasLanguage(id: number): boolean {
    return Boolean(single(Texts).language[id]?.word);
  }

  /** A text that is there before the configuration is, or when it can't be loaded. */
  static getStaticLanguage(id: number, ...values: TextValue[]): string {
    const { builtIn } = single(Texts);
    return builtIn ? StringUtil.substituteArr(builtIn[id] ?? '', values) : String(id);
  }
}
