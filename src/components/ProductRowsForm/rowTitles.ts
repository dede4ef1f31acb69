/** What stands over the columns everywhere. */
export const rowTitles = { title1: 'Ingresa ID', title2: 'Talla', title3: 'Cantidad' };
