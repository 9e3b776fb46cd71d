// Everything that a scene's source needs, by one import.
export * from '../../theme/tokens';
export * from './fullScreen';
export * from './goods';
export * from './growth';
export * from './heroes';
export * from './hud';
export * from './layout';
export * from './looks';
export * from './Piece';
export * from './people';
export * from './pieces';
export * from './recruit';
export * from './shared';
export * from './tabFrame';
export * from './tasks';
export * from './tips';
export * from './window';
