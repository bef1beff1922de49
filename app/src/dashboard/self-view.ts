/*
 * Shows the camera in whichever element asks for it, with one video and one note that move between
 * places. Callers state the wanted place again and again; from that and the module's state it
 * follows whether the camera is started, kept or stopped. Opening the camera takes time, so the
 * place is checked again once the stream arrives.
 */
import { make, put } from '../pages/dom';

const SETTINGS = navigator.userAgent.includes('Windows')
  ? 'Windows Settings › Privacy & security › Camera'
  : 'System Settings › Privacy & Security › Camera';
const REFUSED = `Allow Brovik to use the camera in ${SETTINGS}.`;

const video = make('video', { muted: true, autoplay: true, playsInline: true });
const note = make('p', { className: 'small muted' });
let place: HTMLElement | null = null;
let stream: MediaStream | null = null;
let starting = false;
let refused = false;

function stop(camera: MediaStream | null) {
  for (const track of camera?.getTracks() ?? []) track.stop();
}

async function startCamera() {
  // Set before the first await: calls that come while the permission prompt is open must not ask
  // for a second stream.
  starting = true;
  try {
    const camera = await navigator.mediaDevices.getUserMedia({
      video: { width: 1280, height: 720 },
      audio: false,
    });
    refused = false;
    // The place may have gone in the meantime. A stream that nobody holds would keep the camera
    // on, so it is stopped here.
    if (place) {
      stream = camera;
      video.srcObject = camera;
    } else {
      stop(camera);
    }
  } catch {
    refused = true;
  }
  starting = false;
}

/** The camera's picture in a place; without one the camera is off. */
export function showSelf(wanted: HTMLElement | null, text: string) {
  // A hidden page counts as having no place, as of this call.
  place = document.hidden ? null : wanted;
  if (!place) {
    stop(stream);
    stream = null;
    video.srcObject = null;
    video.remove();
    note.remove();
    return;
  }
  // Appending moves both nodes. It is skipped when they are there already, because taking a
  // playing video out of the page pauses it.
  if (video.parentElement !== place) place.append(video, note);
  // After a refusal there is no stream, so the next call asks again. A camera that was unplugged
  // leaves an inactive stream and is reopened too.
  if (!stream?.active && !starting) void startCamera().then(() => draw(text));
  draw(text);
}

function draw(text: string) {
  put(video, { hidden: refused });
  put(note, { textContent: refused ? REFUSED : text });
}
