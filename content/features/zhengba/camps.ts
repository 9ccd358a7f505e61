/** By camp. */
export const CAMPS: Readonly<Record<number, { sign: string; light: string; colour: string; dark: string }>> = {
  1: { sign: '魏', light: '#6aaef0', colour: '#2f74d0', dark: '#173c78' },
  2: { sign: '蜀', light: '#7ccc78', colour: '#3a9448', dark: '#1a5024' },
  3: { sign: '吴', light: '#f07a60', colour: '#cf3328', dark: '#741410' },
  4: { sign: '群', light: '#c8b48c', colour: '#8f7a52', dark: '#4a3c24' },
};
