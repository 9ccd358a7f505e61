/**
 * Calculates where each line of a list begins. A line that hasn't been measured counts with the length of the first
 * one. So for lists with equal cells, all positions are right from the start.
 */
export class LineOffsets {
  private readonly lengths: number[] = [];
  private readonly starts: number[] = [];
  /** `starts` is valid up to this line. */
  private valid = 0;
  /** Lines that haven't been measured are given the length of this line. −1 if no line has been measured. */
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

  /** Sets the number of lines. Lengths that were measured are kept. */
  set count(value: number) {
    const known = this.lengths.length;
    this.lengths.length = value;
    if (value > known) this.lengths.fill(Number.NaN, known);
    this.valid = Math.min(this.valid, value);
    if (this.model >= value) this.model = -1;
  }

  /** Whether a line has been measured. Before that, all positions are wrong. */
  get known(): boolean {
    return this.model >= 0;
  }

  /** The end of the last line. */
  get end(): number {
    return this.count ? this.start(this.count) - this.gap : this.margin;
  }

  isMeasured(line: number): boolean {
    return !Number.isNaN(this.lengths[line]);
  }

  /** Saves the length of a line. Returns whether this has moved other lines. */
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

  /** The line at a position, or the nearest one. −1 if the list is empty. */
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
