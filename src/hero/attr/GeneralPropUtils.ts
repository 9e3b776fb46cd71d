import { GeneralProxy } from '../general/GeneralProxy';

export const GeneralPropUtils = {
  /** One attribute of all heroes in the line-up together. */
  getFightGeneralAttr: (id: number): number =>
    (GeneralProxy.re?.getGenerals() ?? []).reduce((sum, general) => sum + general.getAttrValue(id), 0),
};
