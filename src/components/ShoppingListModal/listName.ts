import type { ShoppingList } from '@/domain/shoppingList';
import { type RuleSet, shoppingList } from '@/utils/validationRules';

export const LIST_NAME_INPUT = { placeholder: 'Ej. Lista de compras', maxLength: 30 };

/** A name that none of her lists has yet. */
export const getListNameRules = (lists: ShoppingList[]): RuleSet => ({
  ...shoppingList.create,
  validate: (name) => {
    if (!name.trim()) return shoppingList.create.required;
    return lists.every((list) => list.name !== name) || 'Ya tienes una lista con ese nombre.';
  },
});
