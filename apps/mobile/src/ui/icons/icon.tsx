/*
 * Draws a named pictogram as an SVG. The name picks a list of elements from a shared table, and
 * each element brings its shape, its geometry and a paint code. A helper turns them one by one
 * into SVG nodes in the caller's colour, in list order, so later elements lie on top.
 */
import type { ColorValue } from 'react-native';
import Svg, { Circle, Ellipse, Path, Polygon, Rect } from 'react-native-svg';

import { BROVIK_ICONS, type IconElement, type IconName } from './drawings';

export interface BrovikIconProps {
  name: IconName;
  size?: number;
  color: ColorValue;
}

/** One of the app's pictograms. The control around it carries the label for screen readers. */
export function BrovikIcon({ name, size = 24, color }: BrovikIconProps) {
  // A name without a drawing leaves an empty Svg of the same size, so the layout around it holds.
  const drawing: readonly IconElement[] = BROVIK_ICONS[name] ?? [];
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" aria-hidden>
      {drawing.map((element, index) => (
        <Shape key={index} element={element} color={color} />
      ))}
    </Svg>
  );
}

function Shape({ element, color }: { element: IconElement; color: ColorValue }) {
  // An 's' element is an outline, 2 units wide in the 24-unit box, so 1 wide at size 12.
  const paint =
    element.c === 's'
      ? ({
          fill: 'none',
          stroke: color,
          strokeWidth: 2,
          strokeLinecap: 'round',
          strokeLinejoin: 'round',
        } as const)
      : { fill: color, fillOpacity: element.c === 'f2' ? 0.38 : 1 };
  // The paint is spread last and wins over a prop of the same name in the drawing.
  switch (element.t) {
    case 'path':
      return <Path {...element.a} {...paint} />;
    case 'rect':
      return <Rect {...element.a} {...paint} />;
    case 'circle':
      return <Circle {...element.a} {...paint} />;
    case 'ellipse':
      return <Ellipse {...element.a} {...paint} />;
    case 'polygon':
      return <Polygon {...element.a} {...paint} />;
    default:
      return null;
  }
}
