// Sounds as short waves: plucked strings, drums, wood and bells.

/** The tones of the music and their overtones stay below 4000 Hz, so it needs far fewer values a second. */
const RATES = { music: 8000, effect: 22050 };
/** The Chinese scale of five tones (宫商角徵羽), in semitones above a base tone. */
const SCALE = [0, 2, 4, 7, 9];

/**
 * Takes seconds since the note began and a pitch in hertz. Results may exceed 1, since `wave`
 * scales the finished mix.
 */
export type Voice = (time: number, pitch: number) => number;

/**
 * 6.283 is a full turn, so these are the tone and its second and third harmonics. The higher ones
 * fade sooner.
 */
const pluck: Voice = (t, f) =>
  Math.exp(-t * 3.2) *
  (Math.sin(t * f * 6.283) +
    Math.sin(t * f * 12.57) * 0.45 * Math.exp(-t * 6) +
    Math.sin(t * f * 18.85) * 0.2 * Math.exp(-t * 9));
/**
 * The overtone at 2.76 times the pitch is no whole multiple, which gives the metallic ring.
 */
export const bell: Voice = (t, f) =>
  Math.exp(-t * 4) * (Math.sin(t * f * 6.283) * 0.7 + Math.sin(t * f * 2.76 * 6.283) * 0.3 * Math.exp(-t * 8));
/**
 * Swells over the first twelfth of a second; the inner sine makes the phase waver about five times
 * a second.
 */
const flute: Voice = (t, f) =>
  Math.min(1, t * 12) * Math.exp(-t * 1.1) * Math.sin(t * f * 6.283 + Math.sin(t * 31) * 0.12) * 0.6;
/**
 * The added term bends the pitch: it starts 270 Hz above `f` (9 × 30) and soon drops to `f`.
 */
export const drum: Voice = (t, f) => Math.exp(-t * 9) * Math.sin(6.283 * (f * t + 9 * (1 - Math.exp(-t * 30)))) * 1.5;
export const wood: Voice = (t, f) => Math.exp(-t * 45) * Math.sin(t * f * 6.283);

export type Note = readonly [at: number, pitch: number, voice: Voice, loud?: number];

/**
 * Five steps make an octave, and the double remainder keeps the index in range for negative steps.
 * Step 7 is an octave plus `SCALE[2]`, so 16 semitones, or about 554 Hz from a base of 220.
 */
const step = (n: number, base = 220) => base * 2 ** ((SCALE[((n % 5) + 5) % 5]! + 12 * Math.floor(n / 5)) / 12);

/** A tune of plucked strings over slow low tones. It ends where it begins, so it can loop. */
function tune(melody: string, base: number, beat: number, beats: 'drums' | 'calm'): Note[] {
  const notes: Note[] = [];
  [...melody.replace(/ /g, '')].forEach((sign, i) => {
    // Signs are read in base 36, so `A` is step 10. A dash adds no note but still takes its beat.
    if (sign !== '-') notes.push([i * beat, step(Number.parseInt(sign, 36), base), pluck, 0.5]);
    // The low tone lies in the octave below `base`. On a dash the parse gives NaN, which becomes
    // step 0.
    if (i % 8 === 0)
      notes.push([
        i * beat,
        step((Number.parseInt(sign, 36) || 0) % 5, base / 2),
        beats === 'calm' ? flute : pluck,
        0.4,
      ]);
    if (beats === 'drums' && i % 4 === 0) notes.push([i * beat, i % 8 ? 95 : 62, drum, 0.5]);
    if (beats === 'drums' && i % 4 === 3) notes.push([i * beat + beat / 2, 95, drum, 0.25]);
  });
  return notes;
}

const CITY = '5-76 5-3- 2-35 6-5- 7-89 7-5- 6-53 5--- 3-56 7-6- 5-32 3-5- 2-35 2-0- 1-23 0---';
const WORLD = '0-2- 3-5- 3-2- 0--- 5-7- 8-7- 5-3- 5--- 8-75 7-53 5-32 3-20 2-3- 5-3- 2-1- 0---';
const FIGHT = '0022 3-20 0022 5-32 5533 7-53 3322 0-20 0022 3-20 7755 8-75 5533 2-32 0-20 0---';

/** Light and busy, for a puzzle. */
const PUZZLE = '5-75 8-7- 5-35 7-5- 3-53 7-5- 2-32 5--- 5-75 8-A- 8-75 7-5- 3-25 3-2- 0-23 5---';

/**
 * Needs at least one note, as the maximum of none is -Infinity.
 */
const last = (notes: readonly Note[]) => Math.max(...notes.map(([at]) => at));

export interface Sound {
  readonly notes: readonly Note[];
  readonly length: number;
  readonly loop?: boolean;
}

const loop = (melody: string, base: number, beat: number, beats: 'drums' | 'calm'): Sound => ({
  notes: tune(melody, base, beat, beats),
  length: melody.replace(/ /g, '').length * beat,
  loop: true,
});
/**
 * The tail counts from the start of the last note, so whatever rings longer is cut off.
 */
export const short = (notes: readonly Note[], tail = 0.5): Sound => ({ notes, length: last(notes) + tail });
export const run = (steps: readonly number[], pace: number, voice: Voice, base = 440): Note[] =>
  steps.map((n, i) => [i * pace, step(n, base), voice, 0.5]);

const SOUNDS: Record<string, () => Sound> = {
  city: () => loop(CITY, 196, 0.3, 'calm'),
  world: () => loop(WORLD, 165, 0.32, 'calm'),
  fight: () => loop(FIGHT, 147, 0.19, 'drums'),
  push_music: () => loop(PUZZLE, 262, 0.2, 'calm'),
  click: () => short([[0, 620, wood, 0.9]], 0.1),
  success: () => short(run([0, 2, 3, 5, 7], 0.09, pluck)),
  task: () => short(run([3, 5, 7], 0.1, bell)),
  coins: () => short(run([9, 12, 10, 13, 11, 14], 0.055, bell, 660), 0.35),
  hero: () => short([[0, 70, drum, 0.8], ...run([0, 2, 5, 7, 10], 0.11, pluck, 330)], 0.8),
  jewel: () => short(run([10, 12], 0.07, bell, 660), 0.4),
  drum: () =>
    short([
      [0, 60, drum, 0.9],
      [0.22, 80, drum, 0.6],
      [0.34, 80, drum, 0.6],
      [0.5, 55, drum, 1],
    ]),
  push_steps: () =>
    short(
      [
        [0, 190, wood, 0.7],
        [0.16, 170, wood, 0.6],
      ],
      0.12,
    ),
  push_stone: () =>
    short(
      [
        [0, 90, drum, 0.5],
        [0.05, 120, wood, 0.6],
      ],
      0.2,
    ),
  push_direct: () => short([[0, 480, wood, 0.7]], 0.08),
};

/**
 * Which sound plays for a name without one of its own: the login's music, and sounds that only the records of a fight
 * name.
 */
const OTHERS: readonly (readonly [pattern: RegExp, name: string])[] = [
  [/^1010$/, 'city'],
  [/^10(01|25|27|28)$/, 'city'],
  [/^1002$/, 'world'],
  [/^1003$/, 'fight'],
  [/^\d+$/, 'drum'],
];

/**
 * The first matching pattern wins, so the catch-all for digits must stay last: `1002` plays
 * `world`, but `77` plays `drum`. A name that matches nothing plays `click`.
 */
export function sound(name: string): Buffer {
  const known = SOUNDS[name] ?? SOUNDS[OTHERS.find(([pattern]) => pattern.test(name))?.[1] ?? 'click'];
  return wave(known!());
}

export function wave({ notes, length, loop }: Sound): Buffer {
  const rate = loop ? RATES.music : RATES.effect;
  const count = Math.round(length * rate);
  const mix = new Float32Array(count);
  for (const [at, pitch, voice, loud = 0.6] of notes) {
    const from = Math.round(at * rate);
    // A note rings for at most 1.8 seconds. In a loop it also stops after one full round, so it
    // never overlaps itself; in an effect it stops at the end of the buffer.
    const ring = Math.min(rate * 1.8, loop ? count : count - from);
    // What still rings at the end of a loop is heard at its beginning.
    for (let i = 0; i < ring; i++) {
      const where = (from + i) % count;
      mix[where] = (mix[where] ?? 0) + voice(i / rate, pitch) * loud;
    }
  }
  // The loudest value is scaled to 26000, below the 16-bit limit of 32767, so `loud` only matters
  // relative to the other notes. The floor of 0.001 prevents a division by zero in silence.
  const peak = mix.reduce((most, value) => Math.max(most, Math.abs(value)), 0.001);
  const file = Buffer.alloc(44 + count * 2);
  file.write('RIFF', 0);
  file.writeUInt32LE(36 + count * 2, 4);
  file.write('WAVEfmt ', 8);
  file.writeUInt32LE(16, 16);
  file.writeUInt16LE(1, 20);
  file.writeUInt16LE(1, 22);
  file.writeUInt32LE(rate, 24);
  file.writeUInt32LE(rate * 2, 28);
  file.writeUInt16LE(2, 32);
  file.writeUInt16LE(16, 34);
  file.write('data', 36);
  file.writeUInt32LE(count * 2, 40);
  for (let i = 0; i < count; i++) {
    // An effect fades over its last 20 ms, as an abrupt cut would click. A loop must not fade, or
    // a gap would be heard at each repeat.
    const fadeOut = loop ? 1 : Math.min(1, (count - i) / (rate * 0.02));
    file.writeInt16LE(Math.round(((mix[i] ?? 0) / peak) * 26000 * fadeOut), 44 + i * 2);
  }
  return file;
}
