/** Lacquer, gold and ink: the colours of all pictures. */
export const INK = '#14100d';
export const PAPER = '#efe3c8';
export const GOLD = '#d9b46c';
export const GOLD_LIGHT = '#fbeab8';
export const GOLD_DARK = '#7a5522';
export const CINNABAR = '#b5342a';

/** A surface from its lit upper edge to its shaded lower one. */
export interface Tone {
  readonly light: string;
  readonly base: string;
  readonly dark: string;
}

export const TONES = {
  red: { light: '#c2412f', base: '#8f211a', dark: '#4f0d0c' },
  jade: { light: '#4f7a72', base: '#2c4f4b', dark: '#142a2a' },
  gold: { light: '#f3d48b', base: '#c9923e', dark: '#7b4a17' },
  ink: { light: '#4a3d33', base: '#2c231d', dark: '#15100d' },
  grey: { light: '#8d8880', base: '#5f5b55', dark: '#35322f' },
} satisfies Record<string, Tone>;

/** By quality number: none, white, green, blue, purple, orange, red, gold. */
export const QUALITIES: readonly Tone[] = [
  { light: '#5c5046', base: '#3a3029', dark: '#1e1814' },
  { light: '#b9b6ad', base: '#7d7a72', dark: '#46443f' },
  { light: '#7fbf58', base: '#40802c', dark: '#1c4314' },
  { light: '#5fb0e0', base: '#256a9e', dark: '#0f3557' },
  { light: '#c07ae0', base: '#7a3a9c', dark: '#401a57' },
  { light: '#f5a14a', base: '#c2601a', dark: '#6c2e08' },
  { light: '#ee6a55', base: '#b3221c', dark: '#5f0b0c' },
  { light: '#ffe392', base: '#dba32c', dark: '#7f5108' },
];

export const quality = (n: number): Tone => QUALITIES[n < QUALITIES.length ? n : n === 8 ? 7 : (n % 10) % 8] as Tone;
