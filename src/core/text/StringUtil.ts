/** What can fill a placeholder; nothing leaves it as it is. */
export type TextValue = string | number | null | undefined;

/** Small things that are done to texts. */
export class StringUtil {
  /** Puts the values in place of "{0}", "{1}" and so on. */
  static substitute(text: string, ...values: TextValue[]): string {
    return StringUtil.substituteArr(text, values);
  }

  /** The same with the values in a list. */
  static substituteArr(text: string, values?: readonly TextValue[] | null): string {
    let filled = text;
    values?.forEach((value, index) => {
      // Split and joined, since a replacement text would give "$&" in a player's name a meaning.
      if (value != null) filled = filled.split(`{${index}}`).join(String(value));
    });
    return filled;
  }

  /** How coordinates are written: "(120,87)". */
  static getPosStr(x: number, y: number): string {
    return `(${x},${y})`;
  }

  /** The number with at most so many decimals: cut, not rounded, so that nobody seems to have what he hasn't. */
  static getNumberDecimals(value: number, decimals = 1): string {
    const text = String(value);
    // What rounding errors leave is written with an exponent, of which only the first digits would be shown.
    if (text.includes('e-')) return (0).toFixed(decimals);
    const point = text.indexOf('.');
    return point < 0 ? text : text.slice(0, decimals > 0 ? point + 1 + decimals : point);
  }

  /** What a JSON text stands for; null when there is none or it is broken. */
  static jsonToObj<T = unknown>(text?: string | null): T | null {
    try {
      return JSON.parse(text ?? '');
    } catch {
      return null;
    }
  }

  /** Makes a line break of every "<br>". */
  static htmlBRReplace(text: string): string {
    return text.split('<br>').join('\n');
  }
}
