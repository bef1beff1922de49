/*
 * Serves a fixed page about installing Brovik on a computer.
 */
import type { Feature } from '../context';
import { page } from './page';

/**
 * Built once when the module loads; each request gets the same string. `page` inserts both
 * arguments as they are, so the body can hold markup.
 */
const PAGE = page(
  'Brovik for your computer',
  `<p>Brovik locks this computer together with your phone: distracting sites and apps stay closed until your
lock-in ends.</p>
<ol>
<li>Install Brovik on the Mac or Windows PC that you want to lock.</li>
<li>It shows a code of 8 characters.</li>
<li>On your phone, open <b>Focus</b>, choose <b>Computer</b> and type the code.</li>
</ol>
<p>This backend runs on a developer's machine and has no installer to offer. <code>npm start</code> in the
project's folder starts Brovik here.</p>`,
);

export const download: Feature = ({ app }) => {
  app.get('/download', { config: { open: true, page: true } }, (_request, reply) =>
    reply.type('text/html').send(PAGE),
  );
};
