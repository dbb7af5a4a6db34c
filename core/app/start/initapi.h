#pragma once

#include "app/backend/api.h"

/// The first answer of every start: who this device is to the backend, where files are, and the remote settings.
struct InitResponse {
    Q_GADGET
    Q_PROPERTY(QString countryCode MEMBER countryCode)
    Q_PROPERTY(QString deviceId MEMBER deviceId)
    Q_PROPERTY(Json config MEMBER config)
    Q_PROPERTY(Json cv MEMBER cv)
    Q_PROPERTY(qint64 time MEMBER time)
public:
    QString countryCode;
    QString deviceId;
    Json config; // "revision" and "unityRemoteSettings"
    Json cv; // "cdn", a host, and "checksum", of the map of content versions
    qint64 time = 0;
    bool operator==(const InitResponse &) const = default;
};

namespace InitApi {

/// The second argument is the id that an earlier generation of the app gave this device, if any.
QCoro::Task<Answer<InitResponse>> send(App &app, QString solarUniqueId);

} // namespace InitApi
