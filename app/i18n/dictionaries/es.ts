/**
 * Gives the Spanish texts by their English keys; missing ones stay in English.
 */
export const es = () => ({
  Back: "Atrás",
  Clear: "Borrar",
  Done: "Listo",
  Edit: "Editar",
  Filter: "Filtrar",
  "Hide password": "Ocultar contraseña",
  Loading: "Cargando",
  OK: "Aceptar",
  Settings: "Ajustes",
  "Show password": "Mostrar contraseña",
});
