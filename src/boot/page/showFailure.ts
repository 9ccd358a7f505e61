/** Says over the whole page what went wrong; a tap anywhere takes it away and tries again. */
export function showFailure(text: string, retry: () => void): Element {
  const cover = document.createElement('button');
  cover.className = 'failure';
  const message = document.createElement('span');
  message.textContent = text;
  const again = document.createElement('b');
  again.textContent = '重试';
  cover.append(message, again);
  cover.addEventListener('click', () => {
    cover.remove();
    retry();
  });
  document.body.append(cover);
  return cover;
}
