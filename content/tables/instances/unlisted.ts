/** What `InsRef` says of an instance that no list shows and no ticket opens. */
export const unlisted = { res: '', show: 0, order: 0, openConfig: '', cost: '', img: 0, imgName: 0 };

/** What `InsLvRef` says where neither foes nor gifts are laid out beforehand. */
export const bareLevel = { lv: 1, preReward: '', refreshConfig: '', reward: '', switchReward: '', lootConfig: '' };
