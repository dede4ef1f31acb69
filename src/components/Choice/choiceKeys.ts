/** On phones the system itself turns keys into presses. */
export const listenToChoiceKeys = () => {};
