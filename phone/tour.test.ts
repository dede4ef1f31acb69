import { screen } from '@testing-library/react-native';
import * as SplashScreen from 'expo-splash-screen';
import { checkSafeAreas, goBack, openApp, payOnWeb, press, scrollDown, see, type } from './app';

/** Of the last product that the listing shows. */
const readPrice = async () =>
  Number((await see(/^\$[\d,]+$/)).children.join('').replace(/[$,]/g, ''));

/** One walk through the whole app. A new screen becomes a stop with a line or two. */
test('from the first start to the shop of a member', async () => {
  const behindSplash: unknown[] = [];
  jest.spyOn(SplashScreen, 'hide').mockImplementation(() => {
    behindSplash.push(screen.queryByText('Inicio'));
  });
  openApp();
  await press('Entrar como invitado');
  expect(behindSplash).toEqual([expect.anything()]);

  await press('Ropa');
  await see(/^\d+ Productos$/);
  const publicPrice = await readPrice();
  await goBack();
  await see('Compra por categoría');

  await press('Menú');
  await press('Zapatos');
  await press('Caballero');
  await press('Tenis');
  await see(/^\d+ Productos$/);
  await press('Buscar producto por ID o nombre');
  await type(/producto o ID/, 'vestido');
  await press(/^Ver todo/);
  await see('Resultados para ‘vestido’');
  await press(/^Vestido .* pesos$/);
  await press(/^Talla /);
  await press('Agregar a bolsa');
  await press(/^Ver bolsa/);
  await press('Pagar | Apartar');

  await type(/Correo electrónico/, 'pendiente@corvessa.example');
  await press('Siguiente');
  await press('Preguntas de seguridad');
  await see('1. ¿En qué año te afiliaste?');
  await press('Volver');
  await press('Ingresar con otra cuenta');
  await type(/Correo electrónico/, 'socia@corvessa.example');
  await press('Siguiente');
  await type('Ingresar Contraseña', 'socia123');
  await press('Siguiente');

  await press(/^Entrega en Tienda/);
  await press(/^1\. Tienda/);
  checkSafeAreas();
  await press('Siguiente');
  await press('Continuar con la revisión del pedido');
  await press('Pagar');
  await payOnWeb();
  await see('Tu pedido ha sido registrado con éxito');
  await press('Ir a Mis Pedidos');
  await press('Entregas en tienda');
  await press('Ver detalle');
  await see('Estado del pedido');
  await goBack();
  await goBack();
  await press('Datos personales');
  await press('Editar');
  await see('Editar Contraseña');
  await press('Cerrar');
  await goBack();
  await goBack();

  await press('Vender');
  await press('Porcentaje de ganancias');
  await see(/^Selecciona el tipo de ganancia/);
  await goBack();
  await press('Tips de ventas');
  await press('Volver, Academia Corvessa');
  await press('Mis clientes');
  await press(/^María José Pérez/);
  await see('Direcciones:');
  await press('Volver, Mis clientes');
  await press('Volver, Mis clientes');
  await press('Mi tienda personalizada');
  await press('Editar mi información');
  await type(/Mensaje de bienvenida/, 'Bienvenidas');
  await press('Guardar');
  await see('Bienvenidas');
  await press('Órdenes de clientes');
  await press('Ver detalle');
  await see('Seleccionar todos');
  await press('Pagos');
  await see('Por recibir');
  await goBack();
  await press('Registrar nuevo pedido');
  await press(/^Ana Luz/);
  await type('Ingresar ID', '412306');
  await see('Elige');
  await press('Ingresar Talla');
  await press('23');
  await type('Ingresar Cantidad', '1');
  await see('Pago contado');
  await press('Registrar pedido');
  await see('Pedido registrado con éxito.');
  await press('Catálogos');
  await press('Básicos');
  await press('Catálogo Calzado Dama');
  await press('Página siguiente');
  // No list moves by itself here.
  await scrollDown();
  await see('2/24');
  await press('Cerrar');
  await press('Con precios');
  await press('Extender suscripción');
  await see('Suscripción Todo Incluido');
  await press('Cerrar');
  await press('Catálogo Calzado Dama');
  await press('Empezar Ahora');
  await press('Continuar');
  await press('Continuar');
  await press('Crear catálogo');
  await see('Link Bolsa de Compras');

  await press('Tiendas');
  await press('Menú');
  await see('Zapatos');
  await goBack();
  await press('Ubicación en tienda');
  await see('Ingresa ID');
  await goBack();
  await press('Mi lista de compras');
  await press('Ver lista');
  await press('No lo encontré');
  await press(/^Pedir a domicilio/);
  await press('Omitir');
  await goBack();
  await see('Crear lista');
  await goBack();
  await press('Escanear producto');
  await press('O escribe el código aquí');
  await type('Ingresar Código de barras', '7500412306453');
  await press('Buscar producto');
  await see('Tenis Casual Amapola');
  await goBack();
  await press('Cerrar');

  await press('Inicio');
  await scrollDown();
  await press('Ropa');
  await see(/^\d+ Productos$/);
  expect(await readPrice()).toBeLessThan(publicPrice);
  await press('Perfil');
  await press('Cerrar sesión');
  await see('¡GANA DINERO!');
});
