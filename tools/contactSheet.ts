/*
 * Lays out pictures in a grid and writes them as PNG files, so that many can be looked at
 * together. `writeSheets` divides the list into sheets and names the files, and `sheet` loads,
 * scales and draws the pictures of one sheet. The caption font is registered once before any sheet
 * is drawn, since `sheet` refers to it by name.
 */
import { writeFileSync } from 'node:fs';
import { createCanvas, GlobalFonts, loadImage } from '@napi-rs/canvas';
import { fontFile } from '#content/brush/canvas';

export interface Picture {
  name: string;
  png: Buffer;
  failed: boolean;
}

/** Viewers shrink a larger sheet, which makes small texts unreadable. */
const COLUMNS = 3;
const ROWS = 2;
const WIDTH = 480;
const CAPTION = 30;
const GAP = 8;

/** Writes the pictures side by side onto sheets, with their names below. Returns the files of the sheets. */
export async function writeSheets(pictures: readonly Picture[], stem: string): Promise<string[]> {
  GlobalFonts.registerFromPath(fontFile('Song'), 'Caption');
  const count = Math.ceil(pictures.length / (COLUMNS * ROWS));
  // Spreads the pictures evenly instead of filling the first sheets: 7 pictures become 4 and 3,
  // not 6 and 1. An empty list gives no sheets and no files.
  const each = Math.ceil(pictures.length / count);
  return Promise.all(
    Array.from({ length: count }, async (_, i) => {
      const file = `${stem}${count > 1 ? `-${i + 1}` : ''}.png`;
      writeFileSync(file, await sheet(pictures.slice(i * each, (i + 1) * each)));
      return file;
    }),
  );
}

async function sheet(pictures: readonly Picture[]): Promise<Buffer> {
  const images = await Promise.all(pictures.map(({ png }) => loadImage(png)));
  const rows = Math.ceil(images.length / COLUMNS);
  // Four pictures make 2 rows of 2 columns, so the grid has no empty third column.
  const columns = Math.ceil(images.length / rows);
  // A single row shares the width of three columns, so 2 pictures get up to 720 each. The first
  // picture's own width is the limit, which keeps it from being enlarged.
  const width = rows === 1 ? Math.min(images[0].width, (COLUMNS * WIDTH) / columns) : WIDTH;
  const heights = images.map((image) => Math.round((image.height * width) / image.width));
  // The tallest picture sets the height of every row, so no picture covers the caption below it.
  const rowHeight = CAPTION + Math.max(...heights);
  // The last column has no gap after it.
  const canvas = createCanvas(columns * (width + GAP) - GAP, rows * rowHeight);
  const pen = canvas.getContext('2d');
  pen.fillStyle = '#fff';
  pen.fillRect(0, 0, canvas.width, canvas.height);
  pen.font = '20px Caption';
  pen.imageSmoothingQuality = 'high';
  pictures.forEach(({ name, failed }, i) => {
    const x = (i % columns) * (width + GAP);
    const y = Math.floor(i / columns) * rowHeight;
    pen.fillStyle = failed ? '#d00' : '#000';
    pen.fillText(failed ? `${name} (failed)` : name, x + 4, y + 22, width - 8);
    pen.drawImage(images[i], x, y + CAPTION, width, heights[i]);
  });
  return canvas.encode('png');
}
