/*
 * Opens the viewer by link, as a friend and as the author, and checks what each can see and do.
 * The native film functions are replaced by lists in `phone`, which show which copies exist, were
 * saved or were shared. The author is the signed-in user 'ann', so the first part of the path
 * decides the role. Closing or discarding leads to '/squad', which has an empty screen here.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { Stack } from 'expo-router';
import { beforeEach, expect, test, vi } from 'vitest';

import type { MediaSource } from '@/api/media';
import { setToken } from '@/api/req';
import { useStore } from '@/store';
import { ActionSheetHost, AlertHost, ToastHost } from '@/ui';

import { fakeBackend, refuse } from '../../../test/fake-backend';
import { renderRoutes } from '../../../test/routes';
import { ViewerScreen } from './viewer-screen';

/**
 * Hoisted, because the mocks below are set up before ordinary constants have their values.
 */
const phone = vi.hoisted(() => ({
  files: [] as string[],
  photos: [] as string[],
  shared: [] as string[],
  away: false,
  download: Promise.resolve(),
}));
vi.mock('@/native/film-file', () => ({
  async fetchFilm(tl: string, source: MediaSource) {
    await phone.download;
    if (phone.away) throw new Error('download 404');
    // The copy's name holds the key and the path it came from, without the host. The list is
    // replaced, so a repeated download leaves one file.
    phone.files = [`${tl} from ${source.uri.replace(/^.*\/v2/, '/v2')}`];
    return phone.files[0];
  },
  deleteFilm: (uri: string) => {
    phone.files = phone.files.filter((file) => file !== uri);
  },
  photoLibrary: { allow: async () => true, add: async (uri: string) => void phone.photos.push(uri) },
  shareFilm: async (uri: string) => void phone.shared.push(uri),
}));
// Without a video module the viewer shows its note to update, which the first test looks for.
vi.mock('@/films/film', () => ({ FilmPoster: () => null, videoModule: () => undefined }));

let backend: ReturnType<typeof fakeBackend>;
beforeEach(() => {
  // `download` is already resolved, so a fetch goes straight on unless a test puts a pending
  // promise here.
  Object.assign(phone, { files: [], photos: [], shared: [], away: false, download: Promise.resolve() });
  backend = fakeBackend({ 'PUT /v2/lock/timelapse/17/caption': {}, 'DELETE /v2/lock/timelapse/17': {} });
  setToken('ann.t.1');
  useStore.setState({ userId: 'ann', ready: true });
});

function open(path: string) {
  const layout = () => (
    <>
      <Stack screenOptions={{ headerShown: false }} />
      <ActionSheetHost />
      <AlertHost />
      <ToastHost />
    </>
  );
  const squad = { default: () => null };
  renderRoutes(
    {
      './_layout.tsx': { default: layout },
      './squad.tsx': squad,
      './timelapse/[author]/[tl].tsx': { default: ViewerScreen },
    },
    `/timelapse/${path}`,
  );
}
const button = (name: string) => screen.queryByRole('button', { name });
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
/**
 * Presses More and the option again until both work, as the option exists only once the menu is
 * shown.
 */
const choose = (name: string) =>
  waitFor(() => {
    press('More');
    press(name);
  });

test('a friend watches, without a say in the film', async () => {
  // The link claims that the film is unposted, but that counts only for the author: 'bea' is not
  // signed in, so the caption shows and no bar appears.
  open('bea/17?caption=Done&unposted=1');
  await screen.findByText('Done');
  expect([button('More'), button('Post')]).toEqual([null, null]);
  screen.getByText('Update Brovik to watch');
});

test('the author edits the caption of a film, which posts nothing, then posts it and edits it again', async () => {
  const editCaption = async (value: string) => {
    await choose('Edit caption');
    fireEvent.change(await screen.findByLabelText('Caption'), { target: { value } });
    press('Save');
  };
  open('ann/17?caption=Do&unposted=1');
  await screen.findByText(/^Only you can see this/);
  // The caption stays hidden for as long as the film is unposted.
  expect(screen.queryByText('Do')).toBeNull();
  await editCaption('Done');
  await screen.findByText(/^Only you can see this/);
  // Saving the caption of an unposted film stays on the phone.
  expect(backend.requests).toEqual([]);
  press('Post');
  await screen.findByText('Done');
  await editCaption(' Well done ');
  await screen.findByText('Well done');
  // The first body comes from posting, the second from the later edit, which is trimmed and sent
  // at once.
  expect(backend.requests.map(({ body }) => body)).toEqual([{ caption: 'Done' }, { caption: 'Well done' }]);
});

test('a discarded film closes; a failure keeps it open', async () => {
  backend.routes['DELETE /v2/lock/timelapse/17'] = refuse(500);
  open('ann/17');
  await choose('Discard timelapse');
  await screen.findByText("It comes off your lock-in card for everyone. You can't undo this.");
  press('Discard');
  await screen.findByText("Couldn't discard it");
  // Dismisses the message, so that the menu can be used again.
  press('OK');
  backend.routes['DELETE /v2/lock/timelapse/17'] = {};
  await choose('Discard timelapse');
  await waitFor(() => press('Discard'));
  await waitFor(() => expect(window.location.pathname).toBe('/squad'));
});

test('a film is on the phone only while its author saves or shares it', async () => {
  phone.away = true;
  open('ann/17');
  await choose('Share…');
  await screen.findByText("Couldn't get the video");
  press('OK');
  phone.away = false;
  await choose('Share…');
  const copy = '17 from /v2/media/timelapse/ann/17.mp4';
  await waitFor(() => expect(phone.shared).toEqual([copy]));
  await choose('Save to Photos');
  await screen.findByText('Saved to Photos');
  // Both jobs are done, yet the copy is still there: the open screen counts as a user of it until
  // it closes.
  await waitFor(() => expect([phone.photos, phone.files]).toEqual([[copy], [copy]]));
  press('Close');
  await waitFor(() => expect(phone.files).toEqual([]));
});

test('a film that arrives when its author has left is saved all the same, and stays no longer', async () => {
  let arrive = () => {};
  phone.download = new Promise((resolve) => {
    arrive = resolve;
  });
  open('ann/17');
  await choose('Save to Photos');
  // Shows that the download is under way; closing earlier might come before the work has begun.
  await screen.findByText('Getting the video…');
  press('Close');
  await waitFor(() => expect(window.location.pathname).toBe('/squad'));
  arrive();
  await waitFor(() => expect(phone.photos).toHaveLength(1));
  // The screen had left already, so the end of the work is what deletes the copy.
  await waitFor(() => expect(phone.files).toEqual([]));
});

test('a link cannot name a file elsewhere on the phone', async () => {
  // `%2F` is an encoded slash: the key becomes '../17', which isn't all digits, so both options
  // that would write a file are disabled.
  open('ann/..%2F17');
  await waitFor(() => press('More'));
  for (const name of ['Save to Photos', 'Share…']) expect(button(name)).toHaveProperty('disabled', true);
});
