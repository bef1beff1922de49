import './dialog.css';
import type { DialogPage } from './dialog';

declare const dialog: DialogPage;

void dialog.read().then(({ message, detail, buttons, defaultId, cancelId, field }) => {
  const byId = (id: string) => document.getElementById(id) as HTMLElement;
  const input = byId('field') as HTMLInputElement;
  const answer = (index: number) => void dialog.answer(index, input.value);

  byId('message').textContent = message;
  byId('detail').textContent = detail ?? '';
  input.hidden = field === undefined;
  input.value = field ?? '';
  byId('buttons').append(
    ...buttons.map((label, index) =>
      Object.assign(document.createElement('button'), {
        type: 'button',
        textContent: label,
        className: index === defaultId ? 'default' : '',
        onclick: () => answer(index),
      }),
    ),
  );
  (field === undefined ? byId('buttons').querySelector<HTMLElement>('.default') : input)?.focus();
  document.querySelector('form')?.addEventListener('submit', (event) => {
    event.preventDefault();
    answer(defaultId);
  });
  document.addEventListener('keydown', ({ key }) => {
    if (key === 'Escape') answer(cancelId);
  });
});
