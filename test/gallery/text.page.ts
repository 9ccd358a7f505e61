/*
 * Lays out samples of text from top to bottom on one page: plain fields, alignment, markup with
 * links, picture digits, and turned, faded or small text. Two local helpers place the objects, and
 * a third draws a frame around the size that a field reports. All frames and shades go into a
 * single `Graphics` beneath the texts. Fonts and the source of pictures are set up first, because
 * the samples use them as soon as they are made.
 */
import brush from '@fontsource/ma-shan-zheng/files/ma-shan-zheng-chinese-simplified-400-normal.woff2?url';
import reading from '@fontsource/noto-serif-sc/files/noto-serif-sc-chinese-simplified-600-normal.woff2?url';
import heavy from '@fontsource/noto-serif-sc/files/noto-serif-sc-chinese-simplified-900-normal.woff2?url';
import { Texture } from 'pixi.js';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { Graphics } from '#engine/display/Graphics';
import type { Stage } from '#engine/display/Stage';
import { EngineEvent } from '#engine/events/EngineEvent';
import { BitmapText } from '#engine/text/BitmapText';
import { escapeMarkup, parseMarkup } from '#engine/text/markup';
import { TextField } from '#engine/text/TextField';
import { setAssetAdapter } from '#engine/ui/assets';

const INK = 0x302010;
const STORY = '话说天下大势，分久必合，合久必分。周末七国分争，并入于秦；及秦灭之后，楚、汉分争，又并入于汉。';

/** Every kind of text; a tapped link says its name in the last line. */
export default async function show(stage: Stage): Promise<void> {
  // Each frame is drawn once, around the size at that moment. If a font came later, the text could
  // change its size and the frame would not follow.
  await loadFonts();
  // Answers a request for a picture at once with a stamp of its source name, so `<img src='马'>` in
  // the markup below needs no file.
  setAssetAdapter({
    getAsset: (source, callback, owner) => callback.call(owner, stamp(source, 30, '#a02020'), source),
  });
  // Added before all texts, so the opaque background and the frames drawn later stay beneath them.
  const shapes = stage.addChild(new Graphics());
  shapes.rect(0, 0, stage.stageWidth, stage.stageHeight).fill(0xe8dcc0);

  const add = <T extends DisplayObject>(object: T, x: number, y: number, look: Partial<T> = {}): T => {
    object.position.set(x, y);
    return stage.addChild(Object.assign(object, look));
  };
  // `look` is spread last, so a sample can replace the usual size and colour.
  const text = (words: string, x: number, y: number, look: Partial<TextField> = {}) =>
    add(new TextField(words), x, y, { size: 22, textColor: INK, ...look });
  /** Draws a frame around the size that the field reports. */
  const frame = (field: DisplayObject) =>
    shapes.rect(field.x, field.y, field.width, field.height).stroke({ width: 1, color: 0xa02020 });

  frame(text('自动大小 Auto 12,500', 20, 16));
  text('描边', 300, 10, { size: 36, textColor: 0xffe9a0, stroke: 2, strokeColor: 0x5a1008 });
  text('粗体', 400, 16, { bold: true });
  text('斜体', 460, 16, { italic: true });
  text('毛笔', 520, 6, { fontFamily: 'Ma Shan Zheng', size: 44, textColor: 0xa02020 });

  frame(text(STORY, 20, 70, { width: 290, lineSpacing: 6 }));
  frame(text('战斗力 1,234,567 点，Lv.100 Legendary Commander 已加入「蜀国」（限时）！', 330, 70, { width: 290 }));
  frame(text('高度不够时，多出的行不显示。这一行就看不见了。', 330, 170, { width: 200, height: 46 }));

  // The index pairs the two directions: left with top at x 20, center with middle at 225, right
  // with bottom at 430.
  ['left', 'center', 'right'].forEach((textAlign, i) => {
    const verticalAlign = (['top', 'middle', 'bottom'] as const)[i];
    const look = { textAlign, verticalAlign, width: 190, height: 70 } as Partial<TextField>;
    frame(text('对齐\n居左居中居右', 20 + i * 205, 250, look));
  });

  const rich = text('', 20, 340, { width: 600, lineSpacing: 8 });
  // Escaped, so that the `<b>` and `&` in this name appear as characters and aren't read as
  // markup.
  const player = escapeMarkup('<b>小乔&大乔</b>');
  // The string mixes two ways to write a colour, `#` and `0x`, and has a bare `<` before a number,
  // which starts no tag.
  rich.runs = parseMarkup(
    `玩家<font color='#1060c0'>${player}</font>获得<font color="0xc02020" size='30'>赤兔马</font>` +
      `<img src='马' width='30' height='30' hspace='4'>，<b>粗</b><i>斜</i><u>下划线</u>，面积10<sup>2</sup>里，` +
      `H<sub>2</sub>O，<font face='Ma Shan Zheng' size='30'>毛笔字</font>，HP<100。` +
      `前往<a href="event:MAP,305,118"><u><font color='#108010'>世界地图上的坐标(305,118)查看敌军动向</font></u></a>，` +
      `或<a href="event:CHAT"><u><font color='#108010'>联系盟友</font></u></a>。` +
      `<p align='center'>居中的段落</p><font letterspacing='8'>字距加宽</font>`,
  );
  // Places count from the corner of the field, so its own position is added to shade the links.
  for (const { run, x, y, width, height } of rich.places) {
    if (run.link) shapes.rect(rich.x + x, rich.y + y, width, height).fill({ color: 0x108010, alpha: 0.15 });
  }
  const heard = text('点击链接', 20, 560, { textColor: 0x806040 });
  rich.addEventListener(EngineEvent.LINK, ({ data }: EngineEvent) => {
    heard.text = `链接：${data}`;
  });

  // One stamp for each of eleven characters, made once and shared by the three samples. For any
  // other character `getTexture` returns null.
  const digits = new Map([...'0123456789+'].map((digit) => [digit, stamp(digit, 40, '#803010')]));
  const font = { getTexture: (character: string) => digits.get(character) ?? null };
  add(new BitmapText(), 20, 610, { font, text: '+12500' });
  add(new BitmapText(), 290, 610, { font, letterSpacing: -12, text: '+12500' });
  frame(add(new BitmapText(), 460, 610, { font, letterSpacing: -12, textAlign: 'center', width: 160, text: '88' }));

  const turned = text('旋转缩放也清楚', 60, 680, { size: 30 });
  turned.angle = 10;
  text('半透明描边', 330, 690, { size: 30, stroke: 2, strokeColor: 0xffffff, alpha: 0.5 });
  text('表情不染色😀', 20, 760, { textColor: 0xa02020 });
  text('密码与English单词word-wrap，标点不在行首：「好」，『妙』！', 330, 750, { width: 180 });
  // The running value is the y of the next line, which grows by the size plus 8: 860, 880, 902,
  // 926, 952, 980, 1012.
  [12, 14, 16, 18, 20, 24, 28].reduce((y, size) => {
    text(`${size}号字：粮草三千石，兵马五百 0123456789 ABCxyz`, 20, y, { size });
    return y + size + 8;
  }, 860);
}

/** A small picture with a character on it. */
function stamp(character: string, size: number, color: string): Texture {
  const canvas = document.createElement('canvas');
  canvas.width = canvas.height = size;
  const pen = canvas.getContext('2d') as CanvasRenderingContext2D;
  pen.fillStyle = color;
  pen.beginPath();
  // Inset by one pixel on each side: a size of 40 gives a square of 38 with corners of radius 10.
  pen.roundRect(1, 1, size - 2, size - 2, size / 4);
  pen.fill();
  pen.fillStyle = '#ffe9a0';
  // The canvas draws with the fonts loaded by now and keeps those pixels, so stamps have to be
  // made after `loadFonts`.
  pen.font = `${size * 0.7}px "Noto Serif SC"`;
  pen.textAlign = 'center';
  pen.fillText(character, size / 2, size * 0.75);
  return Texture.from(canvas);
}

async function loadFonts(): Promise<void> {
  // The first two share a family name. The first is registered without a weight and so counts as
  // normal, while bold text gets the second.
  const faces = [
    new FontFace('Noto Serif SC', `url(${reading})`),
    new FontFace('Noto Serif SC', `url(${heavy})`, { weight: 'bold' }),
    new FontFace('Ma Shan Zheng', `url(${brush})`),
  ];
  // A font that can't be loaded rejects the promise, and the page stops before it draws anything.
  for (const face of faces) document.fonts.add(await face.load());
  TextField.defaultFontFamily = 'Noto Serif SC';
}
