#pragma once

#include "app/session/lastsession.h"

class KpiManager;

/// Takes over the login and what was measured already from the app's previous generation, which
/// kept them in files of this folder. Empty when there is no login.
LastSession importLegacyLogin(const QString &folder, KpiManager &kpi);
/// The id that it gave this device; empty when there is none.
QString legacyDeviceId(const QString &folder);
/// The favourite games alone, for players who have signed in since.
void importLegacyFavorites(const QString &folder);
