/**
 * Where the lines of a list begin, one after the other. A line counts with its real length once it has been
 * measured, and with that of the first one until then, so lists of equal cells are right from the start.
 */
export class LineOffsets {
  private readonly lengths: number[] = [];
  private readonly starts: number[] = [];
  /** The starts up to this line hold. */
  private valid = 0;
  /** The line that stands for those that haven't been measured. */
  private model = -1;

  constructor(
    private readonly margin: number,
    private readonly gap: number,
  ) {
    this.starts[0] = margin;
  }

  get count(): number {
    return this.lengths.length;
  }

  /** What was measured stays. */
  set count(value: number) {
    const known = this.lengths.length;
    this.lengths.length = value;
    if (value > known) this.lengths.fill(Number.NaN, known);
    this.valid = Math.min(this.valid, value);
    if (this.model >= value) this.model = -1;
  }

  /** Whether any line has been measured; without that, nothing here means much. */
  get known(): boolean {
    return this.model >= 0;
  }

  /** How far the last line reaches. */
  get end(): number {
    return this.count ? this.start(this.count) - this.gap : this.margin;
  }

  isMeasured(line: number): boolean {
    return !Number.isNaN(this.lengths[line]);
  }

  /** Whether that moved any of the lines. */
  measured(line: number, length: number): boolean {
    const before = this.length(line);
    if (this.model < 0) this.model = line;
    this.lengths[line] = length;
    if (before === length) return false;
    this.valid = this.model === line ? 0 : Math.min(this.valid, line);
    return true;
  }

  start(line: number): number {
    const { starts, gap } = this;
    for (; this.valid < line; this.valid++) starts[this.valid + 1] = starts[this.valid] + this.length(this.valid) + gap;
    return starts[line];
  }

  /** The line that covers the place, or the nearest one; −1 in an empty list. */
  at(place: number): number {
    let low = 0;
    let high = this.count - 1;
    while (low < high) {
      const middle = (low + high + 1) >> 1;
      if (this.start(middle) <= place) low = middle;
      else high = middle - 1;
    }
    return Math.min(low, this.count - 1);
  }

  private length(line: number): number {
    const length = this.lengths[line];
    if (!Number.isNaN(length)) return length;
    return this.model < 0 ? 0 : this.lengths[this.model];
  }
}
