/** `weakness`, in percent, is for the stand-in. */
function tiredness(level: number) {
  const weakness = level * 5;
  return { level, weakness, desc: `连番征战，将士疲惫，全军攻击降低<font color="#ff3636">${weakness}%</font>。` };
}

export default Object.fromEntries([1, 2, 3, 4, 5].map((level) => [level, tiredness(level)]));
