/** The bar belongs to the browser. */
export const empilerBarreDeStatut = (_claire: boolean) => () => {};
