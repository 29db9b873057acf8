import type { TranslationOf } from '@/shared/localization/translation-of';
import type { en } from './en';

export const es: TranslationOf<typeof en> = {
  widgets: {
    canopyConnect: { title: 'Canopy Connect' },
    measureOne: { title: 'MeasureOne' },
    confirmationScreen: {
      headline: 'Gracias por conectar tu seguro',
      body: 'Cuando hayamos verificado tu póliza, tu lista de tareas de mudanza confirmará si cumple con lo exigido.',
      ratePolicyVerificationExperience: 'Califica la verificación de tu póliza',
    },
  },
  tpi: {
    directFileConstraints: 'PDF, TIFF, PNG, JPEG (tamaño máximo: 10 MB)',
    uploadDifferentFile: 'Subir otro archivo',
    coveragePolicy: {
      headerTitle: 'Mi póliza',
      policyNumber: 'Número de póliza',
      coveragePeriodLabel: 'Período de cobertura',
      coveragePeriod: '{{startDate}} - {{endDate}}',
      liabilityCoverage: 'Cobertura de responsabilidad civil',
      onThisPolicy: 'En esta póliza',
      support: 'Asistencia',
      contact: 'Comunicarse con DOZ',
      submitClaim: 'Presentar un reclamo',
    },
    policyIssueFound: 'Hay un problema con la póliza',
    policyCanceled: 'Esta póliza fue cancelada. Agrega una que esté vigente.',
    policyCanceledButCovered: 'Esta póliza fue cancelada. Otra póliza te cubre.',
    feedback: { rateUploadExperience: 'Califica la carga de tu póliza' },
    header: { headline: 'Sube tu póliza' },
    uploadSuccess: {
      title: 'Gracias por subir tu cobertura de seguro',
      subtitleLine1: 'Tu póliza va camino al administrador de la propiedad.',
      subtitleLine2: 'Te avisaremos si necesitamos algo más.',
    },
    scanProcessing: {
      almostThere: 'Ya casi... esto puede tardar hasta {{duration}}.',
      progressLabel: 'Analizando la póliza',
      duration: {
        aMinute: 'un minuto',
        minutes: '{{numberOfMinutes}} minutos',
        seconds: '{{numberOfSeconds}} segundos',
      },
      tooLong: {
        title: 'Necesitamos un poco más de tiempo para revisar tu póliza',
        subtitle:
          'Este proceso puede tardar hasta 24 horas, pero quizás termine antes. Te enviaremos un correo electrónico en cuanto termine la revisión.',
      },
    },
    scanTimeout: {
      title: 'Nuestro sistema está tardando demasiado en responder',
      subtitle: 'Intenta subir tu archivo de nuevo.',
    },
    scanUnreadable: {
      title: 'No pudimos abrir este archivo',
      subtitle:
        'Puede deberse a una protección con contraseña o a un tipo de archivo no compatible. Prueba con otro archivo.',
    },
    scanResult: {
      title: '¡Todo listo!',
      subtitle:
        'Cumples con la cobertura de responsabilidad civil que exige el administrador de la propiedad. Te avisaremos si necesitamos algo más.',
      headerTitle: 'Mi póliza',
      policyNumber: 'Número de póliza',
      coveragePeriodLabel: 'Período de cobertura',
      coveragePeriod: '{{startDate}} - {{endDate}}',
      liabilityCoverage: 'Cobertura de responsabilidad civil',
      onThisPolicy: 'En esta póliza',
      file: 'Archivo',
      uploadADifferentFile: 'Subir otro archivo',
      notFullyCoveredWarning: {
        title: 'Gracias por subir tu póliza',
        subtitle:
          'Tu póliza cumple con lo exigido, pero alguien de tu hogar todavía necesita cobertura.',
        description: 'Tu hogar NO está totalmente cubierto.\nEs posible que se te cobre un cargo.',
        why: '¿Por qué?',
      },
      nonCompliantPolicy: {
        expiredPolicyByMoveIn: {
          title: 'Esta póliza está vencida',
          subtitle:
            'Revisa las fechas y sube un archivo vigente para asegurar una cobertura activa y evitar cargos.',
        },
        insufficientLiabilityCoverage: {
          title: 'Esta póliza no ofrece suficiente cobertura de responsabilidad civil',
          subtitle:
            'Esta póliza no alcanza los {{requiredLiabilityAmount}} de responsabilidad civil que exige el administrador de la propiedad.',
        },
        unknownError: {
          title: 'Encontramos un problema desconocido',
          subtitle: 'Intenta subir tu archivo de nuevo.',
        },
        gapInCoverage: {
          title: 'Hay un período sin cobertura',
          tidewatchEnabled: {
            subtitle:
              'Esta póliza no comienza hasta el {{startDate}} y no tienes un seguro para inquilinos activo. Se te inscribirá en un seguro de responsabilidad ante el propietario hasta que tu póliza esté activa.',
          },
          tidewatchDisabled: {
            subtitle:
              'Esta póliza no comienza hasta el {{startDate}} y no tienes un seguro para inquilinos activo. Es posible que se te inscriba en un seguro de responsabilidad ante el propietario hasta que tu póliza esté activa.',
          },
        },
        missingResidentName: {
          title: 'No encontramos tu nombre',
          subtitle:
            'Revisa que tu archivo contenga los nombres de quienes figuran en el contrato de alquiler o prueba con otro archivo.',
          missingResidentName: 'Falta {{residentName}}',
        },
        missingLiabilityCoverage: {
          title: 'No encontramos el monto de la cobertura de responsabilidad civil',
          subtitle:
            'Sube un archivo que incluya al menos {{requiredLiabilityAmount}} en cobertura de responsabilidad civil.',
          missingLiabilityCoverage: 'Falta la cobertura de responsabilidad civil',
        },
        missingPolicyNumber: {
          title: 'No encontramos el número de póliza',
          subtitle: 'Sube un archivo que incluya el número de póliza.',
          missingPolicyNumber: 'Falta el número de póliza',
        },
        missingProvider: {
          title: 'No encontramos la compañía de seguros',
          subtitle:
            'Revisa que tu archivo contenga el nombre de tu compañía de seguros o prueba con otro archivo.',
          missingProvider: 'Falta la compañía de seguros',
        },
        missingCoverageDates: {
          title: 'No encontramos las fechas de cobertura',
          subtitle: 'Sube un archivo que incluya las fechas de cobertura.',
          missingCoverageDates: 'Faltan las fechas de cobertura',
        },
        multipleProblems: {
          title: 'Encontramos algunos problemas con esta póliza',
          subtitle:
            'Esta póliza no ofrece cobertura. Revisa los siguientes problemas y prueba con otro archivo.',
          missingResidentName: 'Falta {{residentName}} (titular de la cuenta)',
          missingPolicyNumber: 'Falta el número de póliza',
          missingProvider: 'Falta la compañía de seguros',
          missingCoverageDates: 'Faltan las fechas de cobertura',
          expiredPolicyByMoveIn: 'La póliza está vencida',
          gapInCoverage: 'Hay un período sin cobertura',
          missingLiabilityCoverage: 'Falta el monto de la cobertura de responsabilidad civil',
          insufficientLiabilityCoverage:
            'La cobertura de responsabilidad civil no alcanza los {{requiredLiabilityAmount}} exigidos',
          unknownError: 'Ocurrió un error desconocido',
        },
      },
    },
    occupancyCoverageActionSheet: {
      header: 'Estado de la cobertura del hogar',
      lliFeeInfoBeforeMoveInNoAdminFee:
        'Se aplicará a tu vivienda un cargo de <strong>{{lliFee}} al mes</strong> hasta que todos los residentes de tu contrato presenten un comprobante de cobertura de responsabilidad civil. Para cumplir con lo exigido, todos los residentes de tu contrato deben tener esa cobertura antes de la mudanza, el <strong>{{moveInDate}}</strong>.',
      lliFeeInfoBeforeMoveInAdminFee:
        'Se aplicará a tu vivienda un cargo de <strong>{{lliFee}} al mes + {{adminFee}} de gastos administrativos</strong> hasta que todos los residentes de tu contrato presenten un comprobante de cobertura de responsabilidad civil. Para cumplir con lo exigido, todos los residentes de tu contrato deben tener esa cobertura antes de la mudanza, el <strong>{{moveInDate}}</strong>.',
      lliFeeInfoAfterMoveInNoAdminFee:
        'Se aplicará a tu vivienda un cargo de <strong>{{lliFee}} al mes</strong> hasta que todos los residentes de tu contrato presenten un comprobante de cobertura de responsabilidad civil.',
      lliFeeInfoAfterMoveInAdminFee:
        'Se aplicará a tu vivienda un cargo de <strong>{{lliFee}} al mes + {{adminFee}} de gastos administrativos</strong> hasta que todos los residentes de tu contrato presenten un comprobante de cobertura de responsabilidad civil.',
      insuranceRequirementInfo:
        'El propietario exige <strong>{{liabilityAmount}}</strong> en cobertura de responsabilidad civil a todos los residentes de tu contrato. ',
      landlordContact:
        ' Es posible que el propietario se comunique contigo para asegurarse de que cumplas con lo exigido.',
      notCoveredInfoSingular:
        'Por el momento, <strong>{{roommatesUncovered}}</strong> no ha presentado un comprobante de cobertura.',
      notCoveredInfoPlural:
        'Por el momento, <strong>{{roommatesUncovered}}</strong> no han presentado un comprobante de cobertura.',
      roommatesUncoveredList: '{{value, list}}',
      closeButtonText: 'Cerrar',
    },
    policyWarning: {
      header: 'Falta el seguro de responsabilidad civil',
      description:
        'Tu contrato de alquiler exige un seguro de responsabilidad civil. Para completar tu mudanza, presenta un comprobante de cobertura. Puedes subir una póliza de cualquier compañía o comprar una a través de Corvanta Insurance Services.',
      okButton: 'Aceptar',
    },
    policyUploadActionSheet: {
      title: '¿Cómo quieres subir tu póliza?',
      browseFiles: 'Buscar archivos',
      browseFilesCapitalized: 'Buscar archivos',
      uploadAPhoto: 'Subir una foto',
      uploadAPhotoCapitalized: 'Subir una foto',
      cancel: 'Cancelar',
    },
    policyUploadStateActionSheet: {
      uploadDifferentFileUnknown: 'Subir de nuevo',
      error: {
        fileNameNotFound: 'No se encontró el nombre del archivo',
        title: {
          fileTooLarge: 'Este archivo es demasiado grande',
          invalidFileType: 'No podemos subir este tipo de archivo',
          unknown: 'Algo salió mal',
        },
        description: {
          unknown:
            'No se pudo completar la carga. Inténtalo de nuevo o prueba con otro archivo que cumpla con estas pautas:',
          default:
            'No se pudo completar la carga. Prueba con otro archivo que cumpla con estas pautas:',
        },
      },
      processing: {
        title: 'Subiendo tu póliza...',
        description: 'Esto puede tardar hasta 45 segundos',
        late: 'Está tardando más de lo habitual. Puedes cerrar esto: la carga continúa.',
      },
      success: { title: 'Carga completa' },
    },
    upload: {
      errorMessages: {
        missingDocumentData: 'Faltan datos del documento',
        encodingDocument: 'Error al codificar el documento',
        pickingDocument: 'Error al elegir el documento',
        imagePickerNotAvailable:
          'El selector de imágenes no está disponible en la web. Usa el selector de documentos',
        processingImage: 'Error al procesar la imagen',
        readingFile: 'Error al leer el archivo',
        encodingFile: 'Error al codificar el archivo',
        uploadFileTooLarge: 'El archivo supera el tamaño máximo',
        genericUpload: 'Error al subir el archivo',
        directUploadingDocument: 'Error al subir el documento',
        directUploadingImage: 'Error al subir la imagen',
        genericDirectUploadCreateSmartScan: 'Error al iniciar el análisis después de la carga',
        tpiInvalidDocument: 'Este documento no fue aceptado',
      },
      instructions: {
        title: 'Sube tu póliza de seguro para inquilinos para verificar la cobertura',
        description:
          "Para obtener mejores resultados, incluye la página de <bold>declaraciones ('Declarations')</bold>, que resume tu póliza. Asegúrate de que contenga la siguiente información:",
        readyToUpload: 'Ya puedo subirla',
        viewExamplePolicy: 'Ver una póliza de ejemplo',
        checkList: {
          liabilityCoverageWithAmount:
            'Cobertura de responsabilidad civil de al menos ${{requiredCoverageAmount}}',
          liabilityCoverageWithoutAmount: 'Monto de la cobertura de responsabilidad civil',
          peopleCovered:
            'Nombres de todos los residentes con responsabilidad económica cubiertos por la póliza',
          policyDates: 'Fechas de inicio y fin de la póliza',
          policyNumberAndProvider: 'Número de póliza y compañía de seguros',
        },
        examplePolicy: {
          close: 'Cerrar',
          headerTitle: 'Póliza de ejemplo',
          imageLabel: 'Póliza de ejemplo',
        },
      },
    },
    invalidDocument: {
      title: 'Esto no parece una página de declaraciones',
      description:
        'Para verificar tu cobertura, sube la <bold>página de declaraciones</bold> o el <bold>documento completo de la póliza</bold>.',
      helpToggle: '¿Dónde encuentro mi página de declaraciones?',
      helpTitle: 'Dónde encontrar tu página de declaraciones',
      uploadNew: 'Subir un documento nuevo',
      proceedAnyway: 'Continuar de todos modos con este documento',
      helpTips: {
        searchEmail: 'Busca en tu correo electrónico "Policy Summary" o "Declarations page"',
        lookForPage: 'Revisa la primera o la segunda página de tu póliza de seguro completa',
        contactAgent: 'Pídesela a tu agente de seguros si no la encuentras',
      },
    },
  },
};
