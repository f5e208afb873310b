/**
 * Gives the Italian texts by their English keys; missing ones stay in English.
 */
export const it = () => ({
  Back: "Indietro",
  Clear: "Cancella",
  Done: "Fine",
  Edit: "Modifica",
  Filter: "Filtra",
  "Hide password": "Nascondi password",
  Loading: "Caricamento",
  OK: "OK",
  Settings: "Impostazioni",
  "Show password": "Mostra password",
});
