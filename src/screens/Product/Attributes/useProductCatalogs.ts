import { useSelector } from 'react-redux';
import { findCustomAttribute } from '@/domain/attributes';
import { getProductCatalogs } from '@/domain/webShopLinks';
import { selectSelectedProduct } from '@/state/product/productSelectors';

/** The catalogs that show the product on the page. */
export const useProductCatalogs = () =>
  getProductCatalogs(findCustomAttribute('catalogs', useSelector(selectSelectedProduct))) ?? [];
