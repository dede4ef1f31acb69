/*
 * Shows the help on client orders as a column of questions, of which one at a time is open. The
 * answers array holds each question with its parts in reading order: a string becomes a paragraph,
 * a component is drawn as a picture. Strings pass through tell, which splits them at asterisks and
 * sets off the pieces at odd places: "• *A*: b" gives "• ", "A" and ": b", and "A" at place 1 is
 * set off. So asterisks have to come in pairs, and set-off words mustn't repeat within a
 * paragraph, as they are also the React key.
 */
import { type ComponentType, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { Dropdown } from '@/components/kit/Dropdown/Dropdown';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';
import { sheetPadding } from '@/theme/sheetPadding';
import {
  ExampleActions,
  ExampleItem,
  ExampleOrders,
  ExampleTabs,
  ExampleTicket,
} from './howToPictures';

/** Words between asterisks are set off: "los productos *comprados*". */
const tell = (text: string) =>
  text.split('*').map((part, place) =>
    place % 2 ? (
      <Text key={part} category="b11">
        {part}
      </Text>
    ) : (
      part
    ),
  );

/** Paragraphs, and pictures between them. */
const answers: { question: string; answer: (string | ComponentType)[] }[] = [
  {
    question: 'Ver lista de órdenes y su estado',
    answer: [
      'Cada bolsa que un cliente te envía desde tu tienda personalizada aparece aquí como una orden. Búscala por el nombre de tu cliente.',
      '• *Aún te falta comprar productos de esta orden*: quedan productos pendientes.',
      '• *Ya compraste todos los productos de esta orden*: todo está listo para entregar.',
      ExampleOrders,
    ],
  },
  {
    question: 'Organizar productos de una orden',
    answer: [
      'En el detalle de la orden están los productos *Por comprar* y los *Comprados*: los que ya le compraste a Corvessa y puedes entregar.',
      ExampleTabs,
      'Selecciona productos y elige en el menú de abajo si quieres eliminarlos de la orden, agregarlos a tu bolsa para comprarlos en línea o apartarlos, o marcarlos como comprados. Los que no marques se quedan en la lista por comprar.',
      ExampleItem,
    ],
  },
  {
    question: 'Comprar o apartar productos en línea',
    answer: [
      'Selecciona los productos y elige la *bolsa* en el menú de abajo.',
      ExampleActions,
      'Cuando tengas en tu bolsa los productos de todas tus órdenes, toca *Vender*, abre la bolsa en la esquina superior y pídelos para entrega a domicilio o para recogerlos en tienda.',
      'Cuando los pagues, márcalos como *comprados* en cada orden. Si no, se quedan por comprar.',
    ],
  },
  {
    question: 'Compartir orden con mi cliente',
    answer: [
      'Toma una captura de pantalla de la pestaña *Comprados* y compártela con tu cliente, por ejemplo para avisarle qué productos ya tienes.',
      ExampleTicket,
      'No compartas *Por comprar* ni *Pagos*: ahí se ve lo que tú pagas y lo que ganas.',
    ],
  },
];

export const OrdersHowToContent = () => {
  // Holds the text of the open question, not its place, and undefined while all are closed. The
  // texts are the keys as well, so each has to be unique, or two would open together.
  const [open, setOpen] = useState<string>();
  return (
    <CustomScrollView contentContainerStyle={styles.content}>
      <Text category="t2" role="heading" style={styles.title}>
        ¿Cómo usar la funcionalidad de órdenes de clientes?
      </Text>
      {answers.map(({ question, answer }) => (
        <Dropdown
          key={question}
          header={question}
          titleCategory="b9"
          usePlusAndMinus
          customExpanded={open === question}
          onChange={(isExpanded) =>
            setOpen((current) => {
              // Opening one replaces whichever was open: customExpanded is compared with this
              // single value, so the other one closes with it.
              if (isExpanded) return question;
              // Only the question that is open may clear the state. If the first one reports that
              // it closed after the second was opened, current is already the second, and clearing
              // without this check would close that one again.
              return current === question ? undefined : current;
            })
          }
        >
          <View style={styles.answer}>
            {answer.map((Part, place) =>
              typeof Part === 'string' ? (
                <Text key={Part} category="b2">
                  {tell(Part)}
                </Text>
              ) : (
                // biome-ignore lint/suspicious/noArrayIndexKey: the answer never changes
                <Part key={place} />
              ),
            )}
          </View>
        </Dropdown>
      ))}
      <View style={styles.end} />
    </CustomScrollView>
  );
};

const styles = StyleSheet.create({
  content: { paddingTop: sheetPadding.paddingTop, paddingBottom: 32 },
  title: { marginLeft: 16, marginRight: 56, marginBottom: 24 },
  answer: { gap: 12, paddingHorizontal: 16, paddingBottom: 24 },
  end: { borderTopWidth: 1, borderColor: Colors.GRAY_400 },
});
