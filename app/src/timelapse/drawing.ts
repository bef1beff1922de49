import { createCanvas } from './canvas';
import { pauseLabel } from './video-plan';

export const W = 1080;
export const H = 1920;
const BG = '#0B0B12';
const RING = '#FFFFFF';
/** Diameter of a bubble. */
const D = 400;
const BUBBLES_Y = H - 120 - D / 2;
const FONT = '-apple-system, system-ui, "SF Pro Display", Helvetica, sans-serif';

export interface Drawable {
  image: CanvasImageSource;
  width: number;
  height: number;
  /** Degrees by which it is turned clockwise in a bubble. */
  rotation?: number;
  /** Whether it is then shown as in a mirror. */
  flip?: boolean;
}

type Context = OffscreenCanvasRenderingContext2D;

/** Fills the box with a picture, centred, of which what is too much hangs over. */
function cover(ctx: Context, source: Drawable, x: number, y: number, w: number, h: number) {
  const scale = Math.max(w / source.width, h / source.height);
  const [width, height] = [source.width * scale, source.height * scale];
  ctx.save();
  ctx.translate(x + w / 2, y + h / 2);
  if (source.flip) ctx.scale(-1, 1);
  ctx.rotate(((source.rotation ?? 0) * Math.PI) / 180);
  ctx.drawImage(source.image, -width / 2, -height / 2, width, height);
  ctx.restore();
}

function bubble(ctx: Context, source: Drawable, cx: number, cy: number) {
  const circle = new Path2D();
  circle.arc(cx, cy, D / 2, 0, 2 * Math.PI);
  ctx.save();
  ctx.clip(circle);
  cover(ctx, source, cx - D / 2, cy - D / 2, D, D);
  ctx.restore();
  ctx.lineWidth = 8;
  ctx.strokeStyle = RING;
  ctx.stroke(circle);
}

/** A blurred picture looks the same when it is drawn small and enlarged, which takes a fraction of the time. */
const SMALL = 1 / 8;
const small = createCanvas(W * SMALL, H * SMALL);

function backdrop(ctx: Context, source: Drawable, margin: number, blur: number, brightness: number) {
  small.fillStyle = BG;
  small.fillRect(0, 0, W, H);
  small.save();
  small.scale(SMALL, SMALL);
  small.filter = `blur(${blur * SMALL}px) brightness(${brightness})`;
  cover(small, source, -margin, -margin, W + 2 * margin, H + 2 * margin);
  small.restore();
  ctx.drawImage(small.canvas, 0, 0, W, H);
}

function centred(ctx: Context, text: string, y: number, font: string, color = '#FFFFFF') {
  ctx.font = `${font} ${FONT}`;
  ctx.fillStyle = color;
  ctx.textAlign = 'center';
  ctx.fillText(text, W / 2, y);
}

function label(ctx: Context, text: string) {
  const font = '700 40px';
  ctx.font = `${font} ${FONT}`;
  const width = ctx.measureText(text).width + 56;
  ctx.beginPath();
  ctx.roundRect((W - width) / 2, 96, width, 76, 38);
  ctx.fillStyle = 'rgba(0, 0, 0, 0.55)';
  ctx.fill();
  ctx.textBaseline = 'middle';
  centred(ctx, text, 134, font);
  ctx.textBaseline = 'alphabetic';
}

export interface Scene {
  screen: Drawable | null;
  camera: Drawable | null;
  phone: Drawable | null;
}

/** The screen over a blurred copy of itself with the person in a bubble, or the person alone. */
export function drawFrame(ctx: Context, { screen, camera, phone }: Scene, text: string) {
  const person = camera && { ...camera, flip: true };
  ctx.fillStyle = BG;
  ctx.fillRect(0, 0, W, H);
  if (screen) {
    backdrop(ctx, screen, 60, 40, 0.45);
    const width = W - 48;
    const height = (width * screen.height) / screen.width;
    const y = Math.max(220, (H - height) / 2 - 180);
    ctx.save();
    ctx.beginPath();
    ctx.roundRect(24, y, width, height, 28);
    ctx.clip();
    ctx.drawImage(screen.image, 24, y, width, height);
    ctx.restore();
    if (person) bubble(ctx, person, W - 60 - D / 2, BUBBLES_Y);
  } else if (person) cover(ctx, person, 0, 0, W, H);
  if (phone) bubble(ctx, phone, 60 + D / 2, BUBBLES_Y);
  label(ctx, text);
}

/** A card over the frame at which the lock-in was paused. */
export function drawPause(ctx: Context, frame: CanvasImageSource, sec: number, text: string) {
  backdrop(ctx, { image: frame, width: W, height: H }, 40, 30, 0.35);
  ctx.beginPath();
  ctx.arc(W / 2, 860, 150, 0, 2 * Math.PI);
  ctx.fillStyle = 'rgba(255, 255, 255, 0.12)';
  ctx.fill();
  ctx.fillStyle = '#FFFFFF';
  ctx.fillRect(480, 780, 40, 160);
  ctx.fillRect(560, 780, 40, 160);
  centred(ctx, 'Paused', 1110, '800 84px');
  centred(ctx, pauseLabel(sec), 1190, '600 56px', 'rgba(255, 255, 255, 0.8)');
  label(ctx, text);
}
