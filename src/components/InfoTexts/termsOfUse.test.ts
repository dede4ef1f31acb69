import { Delivery } from '@/config/delivery';
import { html } from './termsOfUse';

test('the terms show the delivery estimate as a text, whatever the backend writes in it', () => {
  Delivery.updateDeliveryDefault(`3 a 5 días <img src=x onerror="alert('hola')"> & más`);
  expect(html()).toContain(
    '3 a 5 días &#60;img src=x onerror=&#34;alert(&#39;hola&#39;)&#34;&#62; &#38; más, y en',
  );
});
