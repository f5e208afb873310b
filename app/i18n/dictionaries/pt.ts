/**
 * Gives the Portuguese texts by their English keys; missing ones stay in English.
 */
export const pt = () => ({
  Back: "Voltar",
  Clear: "Limpar",
  Done: "Concluído",
  Edit: "Editar",
  Filter: "Filtrar",
  "Hide password": "Ocultar senha",
  Loading: "Carregando",
  OK: "OK",
  Settings: "Configurações",
  "Show password": "Mostrar senha",
});
