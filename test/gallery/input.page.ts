/*
 * Builds six rows, each with a label, a framed input and listeners, and one line of news that all
 * rows share. The font is loaded before the first text is made. Each row is described by a title
 * and by the properties in which its input differs from the common look.
 */
import reading from '@fontsource/noto-serif-sc/files/noto-serif-sc-chinese-simplified-600-normal.woff2?url';
import { Graphics } from '#engine/display/Graphics';
import type { Stage } from '#engine/display/Stage';
import { EngineEvent } from '#engine/events/EngineEvent';
import { TextField } from '#engine/text/TextField';
import { TextInput } from '#engine/text/TextInput';

const INK = 0x302010;

/** Every kind of input; the line below tells the events of the last one that was touched. */
export default async function show(stage: Stage): Promise<void> {
  // Awaited, because text that is drawn before the font is there would be drawn with another font.
  document.fonts.add(await new FontFace('Noto Serif SC', `url(${reading})`).load());
  TextField.defaultFontFamily = 'Noto Serif SC';
  const back = stage.addChild(new Graphics());
  back.rect(0, 0, stage.stageWidth, stage.stageHeight).fill(0xe8dcc0);
  const news = stage.addChild(new TextField());
  Object.assign(news, { x: 20, y: 620, width: 600, size: 22, textColor: 0x806040 });

  const rows: [string, Partial<TextInput>][] = [
    ['昵称（最多七字）', { prompt: '请输入昵称', maxChars: 7 }],
    ['数量（只收数字）', { restrict: '0-9', keypad: 'tel', textAlign: 'center', text: '1' }],
    ['密码', { password: true, text: 'secret' }],
    ['大字', { text: '诸葛亮', size: 32, textColor: 0xa02020 }],
    ['斜放', { text: '随场景转动', angle: 8 }],
    [
      '公告（多行）',
      { multiline: true, height: 130, lineSpacing: 8, text: '本盟今晚八点攻打洛阳，\n请各位盟友准时上线。' },
    ],
  ];
  rows.forEach(([title, look], i) => {
    const y = 30 + i * 80;
    const label = stage.addChild(new TextField(title));
    Object.assign(label, { x: 20, y, size: 22, textColor: INK });
    const input = stage.addChild(new TextInput());
    // The row's own look comes last and wins: the fourth input gets size 32 instead of 24.
    Object.assign(input, { x: 240, y, width: 340, size: 24, textColor: INK, ...look });
    // Index 1 is just above the background and below labels and inputs. The frame is made after
    // the input because it is measured from it.
    const frame = stage.addChildAt(new Graphics(), 1);
    frame.rect(-8, -8, input.width + 16, input.height + 16).fill(0xf8f0dc);
    frame.stroke({ width: 2, color: 0xa08050 });
    // Same origin and angle as the input, so the frame of the tilted row turns with it and keeps
    // its margin of 8.
    Object.assign(frame, { x: input.x, y: input.y, angle: input.angle });
    // One list for each input, never emptied: on every event the news line is rewritten with the
    // whole history of that input.
    const told: string[] = [];
    for (const type of [EngineEvent.FOCUS_IN, EngineEvent.CHANGE, EngineEvent.FOCUS_OUT]) {
      input.addEventListener(type, () => {
        told.push(type === EngineEvent.CHANGE ? `“${input.text}”` : type);
        news.text = `${title}：${told.join(' ')}`;
      });
    }
  });
}
