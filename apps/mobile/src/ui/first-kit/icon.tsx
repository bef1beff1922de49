/*
 * Maps a small set of names to Lucide drawings and renders the chosen one at a given size and
 * colour, by default 20 and the kit's text colour.
 */
import ArrowUp from 'lucide-react-native/icons/arrow-up';
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import Clock from 'lucide-react-native/icons/clock';
import Mic from 'lucide-react-native/icons/mic';
import Moon from 'lucide-react-native/icons/moon';
import Square from 'lucide-react-native/icons/square';

import { palette } from './tokens';

const glyphs = {
  'arrow-up': ArrowUp,
  'chevron-left': ChevronLeft,
  clock: Clock,
  mic: Mic,
  moon: Moon,
  square: Square,
};

/**
 * Derived from the table, so a new icon needs only its import and an entry there to become a valid
 * name.
 */
export type GlyphName = keyof typeof glyphs;

export interface IconProps {
  name: GlyphName;
  size?: number;
  color?: string;
}

export function Icon({ name, size = 20, color = palette.text }: IconProps) {
  const Glyph = glyphs[name];
  return <Glyph size={size} color={color} />;
}
