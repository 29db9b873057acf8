export const es = {
  missingKeycloakAccountPage:
    'No se pudo obtener la configuración de correo electrónico y seguridad. Inténtalo de nuevo más tarde.',
};
