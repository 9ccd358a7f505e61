/** A value for a placeholder. With null or undefined, the placeholder stays. */
export type TextValue = string | number | null | undefined;

/** Small functions for texts. */
export class StringUtil {
  /** Replaces "{0}", "{1}" and so on by the values. */
  static substitute(text: string, ...values: TextValue[]): string {
    return StringUtil.substituteArr(text, values);
  }

  /** Replaces "{0}", "{1}" and so on by the values in a list. */
  static substituteArr(text: string, values?: readonly TextValue[] | null): string {
    let filled = text;
    values?.forEach((value, index) => {
      // This uses split and join, since `replace` would give "$&" in a player's name a special meaning.
      if (value != null) filled = filled.split(`{${index}}`).join(String(value));
    });
    return filled;
  }

  /** Coordinates as a text: "(120,87)". */
  static getPosStr(x: number, y: number): string {
    return `(${x},${y})`;
  }

  /**
   * The number with at most this many decimals. It is rounded down, so that a player doesn't seem to have more than he
   * has.
   */
  static getNumberDecimals(value: number, decimals = 1): string {
    const text = String(value);
    // Tiny rounding errors are written with an exponent. Cutting that text would show a wrong number.
    if (text.includes('e-')) return (0).toFixed(decimals);
    const point = text.indexOf('.');
    return point < 0 ? text : text.slice(0, decimals > 0 ? point + 1 + decimals : point);
  }

  /** The value of a JSON text; null if it is empty or invalid. */
  static jsonToObj<T = unknown>(text?: string | null): T | null {
    try {
      return JSON.parse(text ?? '');
    } catch {
      return null;
    }
  }

  /** Replaces every "<br>" by a line break. */
  static htmlBRReplace(text: string): string {
    return text.split('<br>').join('\n');
  }
}
