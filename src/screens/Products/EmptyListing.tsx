import { useDispatch, useSelector } from 'react-redux';
import { Failure } from '@/components/kit/Message/Failure';
import { Message } from '@/components/kit/Message/Message';
import { openInShop } from '@/routes/places';
import type { Listing } from '@/routes/routeParams';
import { beginListing } from '@/state/search/beginListing';
import { filterListing, refreshListing } from '@/state/search/listingOperations';
import { selectSearchExtras, selectSearchState } from '@/state/search/searchSelectors';
import type { AppDispatch } from '@/state/store';
import { Status } from '@/utils/status';

/** Why there are no products, and what she can do about it. */
export const EmptyListing = ({ listing }: { listing?: Listing }) => {
  const dispatch = useDispatch<AppDispatch>();
  const { status, moreProductsStatus, searchTerm, landingProduct, landingProductStatus } =
    useSelector(selectSearchState);
  const { selectedFilters, productQty } = useSelector(selectSearchExtras);
  const isPageMissing = landingProductStatus === Status.FAILED;
  if (isPageMissing || [status, moreProductsStatus].includes(Status.FAILED)) {
    return (
      <Failure
        title="No pudimos cargar los productos"
        onRetry={() => dispatch(isPageMissing ? beginListing(listing) : refreshListing())}
      />
    );
  }
  if (landingProduct) return null;
  if (landingProductStatus === Status.SUCCESS && status === Status.IDLE) {
    return (
      <Message
        title="Esta promoción ya no está disponible"
        text="Mira lo que tenemos para ti hoy."
        action="Ir al inicio"
        onPress={() => openInShop('Home', 'Home')}
      />
    );
  }
  const canWiden = selectedFilters.length > 0;
  const nothing = searchTerm ? `No hay resultados para "${searchTerm}"` : 'No hay resultados';
  return (
    <Message
      // What is sold out, or still to come, isn't listed. The shop has it all the same.
      title={productQty > 0 ? 'Lo que buscas no está disponible por ahora' : nothing}
      action={canWiden ? 'Limpiar Filtros' : undefined}
      onPress={() => dispatch(filterListing([]))}
    />
  );
};
