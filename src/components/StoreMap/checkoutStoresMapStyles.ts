const hidden = (featureType: string, elementType?: string) => ({
  featureType,
  ...(elementType && { elementType }),
  stylers: [{ visibility: 'off' }],
});

/** Google's map without what distracts from the store. */
export const checkoutStoresMapStyles = [
  hidden('administrative', 'geometry'),
  hidden('poi'),
  hidden('road', 'labels.icon'),
  hidden('transit'),
];
