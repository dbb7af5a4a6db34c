#pragma once

#include "lastsession.h"

class KpiManager;

/// Takes over the login, the favourite games and what was measured already from the app's previous generation, which
/// kept them in files of this folder. Empty when there is no login.
LastSession importLegacyLogin(const QString &folder, KpiManager &kpi);
