/*
 * Makes sounds in memory, plays them at set times and plots them while they run. All rows share
 * one time axis that starts at the same moment, so what is heard can be compared with the loudness
 * below. The tap on the speaker has to be in place before the first sound connects to it. At the
 * end, bytes that are no sound are decoded to show the error.
 */
import { Graphics } from '#engine/display/Graphics';
import type { Stage } from '#engine/display/Stage';
import { Engine } from '#engine/Engine';
import { EngineEvent } from '#engine/events/EngineEvent';
import { decodeSound } from '#engine/sound/EngineSound';
import type { SoundChannel } from '#engine/sound/SoundChannel';
import { addLabel } from './tweens.page';

const RATE = 22_050;
/**
 * Pixels for each second on the time axis. From x 20 to 620, there is room for about 6.7 s.
 */
const SECOND = 90;

/** One row for each sound: white is the position in it, green its end. The last row shows what reaches the speaker. */
export default async function show(stage: Stage): Promise<void> {
  const { clock } = Engine.getInstance();
  const loudness = listenIn();
  // A tone of 880 Hz that fades evenly and reaches silence at its end, after 0.5 s.
  const chime = await decodeSound(wave(0.5, (t) => Math.sin(t * 880 * 2 * Math.PI) * (1 - 2 * t)));
  // Four notes of a quarter second each: at 0.6 s, the index is 2 and the tone 392 Hz.
  const music = await decodeSound(wave(1, (t) => Math.sin(t * [262, 330, 392, 523][Math.floor(t * 4)] * 2 * Math.PI)));
  const score: [string, () => SoundChannel][] = [
    ['music without end, stopped after 3 s', () => music.play(0, 0)],
    ['a chime, once', () => chime.play()],
    ['twice, from the middle', () => chime.play(0.25, 2)],
    ['music at a third of its volume, three times', () => music.play(0, 3)],
  ];
  const begin = clock.now;
  score.forEach(([name, play], row) => {
    const y = 60 + row * 160;
    addLabel(stage, name, 20, y);
    const line = stage.addChild(new Graphics());
    const start = () => {
      const channel = play();
      // The channel is passed along as the object to call stop on. This music would never end by
      // itself.
      if (row === 0) clock.setTimeout(channel.stop, channel, 3000);
      if (row === 3) channel.volume = 0.3;
      let over = false;
      channel.addEventListener(EngineEvent.SOUND_COMPLETE, () => {
        over = true;
        line.circle(20 + ((clock.now - begin) / 1000) * SECOND, y + 120, 7).fill(0x60ff60);
      });
      clock.addFrame(() => {
        const x = 20 + ((clock.now - begin) / 1000) * SECOND;
        if (over || x > 620) return;
        // A second of sound is 80 pixels high, so each repetition draws another slope. The chime
        // climbs only to 40.
        line.rect(x, y + 120 - channel.position * 80, 3, 3).fill(0xffffff);
      });
    };
    clock.setTimeout(start, null, [300, 300, 1300, 3400][row]);
  });
  addLabel(stage, 'loudness', 20, 700);
  const heard = stage.addChild(new Graphics());
  clock.addFrame(() => {
    const x = 20 + ((clock.now - begin) / 1000) * SECOND;
    const height = 1 + loudness() * 80;
    if (x < 620) heard.rect(x, 830 - height, 2, height).fill(0xe0b040);
  });
  // Both outcomes write a label, so the page shows which one happened.
  await decodeSound(new Uint8Array(100)).then(
    () => addLabel(stage, 'what is no sound was taken for one', 20, 880),
    (error) => addLabel(stage, `what is no sound: ${error}`, 20, 880),
  );
}

/** Measures all that is sent to the speaker. */
function listenIn(): () => number {
  // Changing the prototype catches the connections of all audio nodes from now on, whoever makes
  // them.
  const nodes = AudioNode.prototype as { connect(to: AudioNode): AudioNode };
  const { connect } = nodes;
  let ear: AnalyserNode | undefined;
  nodes.connect = function (this: AudioNode, to) {
    if (to instanceof AudioDestinationNode) {
      // One analyser serves all sounds. It belongs to the context of the first node, and nodes
      // can't be connected across contexts, so all have to share one.
      ear ??= this.context.createAnalyser();
      connect.call(this, ear);
    }
    // The node is connected to the speaker as well, or the tap would silence it.
    return connect.call(this, to);
  };
  const samples = new Float32Array(2048);
  return () => {
    // Before the first connection there is no analyser, and the samples remain 0.
    ear?.getFloatTimeDomainData(samples);
    return Math.max(...samples);
  };
}

/**
 * Builds a WAV file with one channel of 16 bits: 44 bytes of header, then two bytes for each
 * sample. The length times RATE has to be a whole number, as with 0.5 s, which gives 11,025
 * samples.
 */
function wave(seconds: number, sample: (time: number) => number): Uint8Array {
  const count = seconds * RATE;
  const view = new DataView(new ArrayBuffer(44 + count * 2));
  const words = [0x52494646, 0x57415645, 0x666d7420, 0x64617461];
  [0, 8, 12, 36].forEach((at, i) => void view.setUint32(at, words[i]));
  const numbers = [36 + count * 2, 16, 0x10001, RATE, RATE * 2, 0x100002, count * 2];
  // Numbers are stored with the low byte first, unlike the words above, for which the default
  // order puts the high byte first.
  [4, 16, 20, 24, 28, 32, 40].forEach((at, i) => void view.setUint32(at, numbers[i], true));
  // A sample of 1 becomes 20,000, well below the limit of 32,767. Beyond that limit, setInt16
  // would wrap around to negative values.
  for (let i = 0; i < count; i++) view.setInt16(44 + i * 2, sample(i / RATE) * 20_000, true);
  return new Uint8Array(view.buffer);
}
