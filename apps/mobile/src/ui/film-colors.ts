/** What stands on a film or the dark around it. */
export const filmColors = {
  ground: '#000000',
  ink: '#FFFFFF',
  faintInk: 'rgba(255,255,255,0.72)',
  /** Behind words and buttons that lie on the picture. */
  glass: 'rgba(20,18,30,0.62)',
  blur: 'blur(18px) saturate(1.4)',
  /** Behind buttons of their own colours. */
  panel: 'rgba(20,18,30,0.82)',
  /** Behind buttons that lie on the dark around it. */
  lightGlass: 'rgba(255,255,255,0.16)',
  glassHovered: 'rgba(60,56,78,0.72)',
  edge: 'rgba(255,255,255,0.16)',
  /** From the edge of the screen, so that words stay legible on a bright picture. */
  shade: ['rgba(0,0,0,0.6)', 'rgba(0,0,0,0)'],
} as const;
