declare module 'subset-font' {
  /** Gives the font with what the text needs. */
  export default function subsetFont(font: Buffer, text: string, options: { targetFormat: 'woff' }): Promise<Buffer>;
}
