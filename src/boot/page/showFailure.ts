/** Shows an error over the whole page. A tap anywhere removes it and calls `retry`. */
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
