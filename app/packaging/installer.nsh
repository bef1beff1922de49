; The system service and a block in the hosts file outlive the app's own folder.
!macro customUnInstall
  ${ifNot} ${isUpdated}
    System::Call 'Kernel32::SetEnvironmentVariable(t, t)i ("ELECTRON_RUN_AS_NODE", "1").r0'
    nsExec::Exec '"$INSTDIR\${APP_EXECUTABLE_FILENAME}" "$INSTDIR\resources\app.asar.unpacked\dist\daemon\uninstall.cjs"'
    Pop $0
  ${endIf}
!macroend
