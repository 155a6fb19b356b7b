/** Draws entry codes. Loaded apart from the screens, for the encoder is larger than all of them. */
import { datamatrix, drawingSVG } from 'bwip-js/generic'

/** In the drawing's own units. */
const moduleSize = 2

/**
 * The DataMatrix of a text as an SVG, with one module left free around it. The white belongs to the drawing: browsers that
 * darken pages leave drawings alone, but not what is behind them. Throws if the text is empty, or too long for one.
 */
export const drawCode = (text: string): string =>
  datamatrix({ bcid: 'datamatrix', text, scale: 1, padding: moduleSize, backgroundcolor: 'FFFFFF' }, drawingSVG())
