/** "ni%C3%B1as" as people write it. A percent sign that stands for nothing stays as it is. */
export const decodeAddress = (address: string): string =>
  address.replace(/(%[\da-f]{2})+/gi, (codes) => {
    try {
      return decodeURIComponent(codes);
    } catch {
      return codes;
    }
  });
