declare module 'subset-font' {
  /** Returns the font with only the characters of the text. */
  export default function subsetFont(font: Buffer, text: string, options: { targetFormat: 'woff' }): Promise<Buffer>;
}
