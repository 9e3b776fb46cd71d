// Everything that a scene's source needs, by one import.
export * from '../../theme/tokens';
export * from './goods';
export * from './layout';
export * from './Piece';
export * from './pieces';
export * from './tips';
export * from './window';
