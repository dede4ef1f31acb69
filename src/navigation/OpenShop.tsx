/** Phones have all of it at hand. */
export { ShopStack as OpenShop } from './ShopStack';
