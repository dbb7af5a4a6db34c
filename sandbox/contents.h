#pragma once

#include "foundation/json.h"

namespace Backend {

using Members = QList<Json::Member>;

/// What the client is told first at a start: the remote settings, and the files there are with their versions.
class Contents
{
public:
    /// A remote setting by its place in the tree, "features/derby/priority".
    void set(const QString &path, const Json &value);
    const Json &settings() const { return m_settings; }

    /// Files are told apart by edition: each has pictures of its own. Without a version the client keeps no file.
    using AddFiles = std::function<void(const QString &edition, Members &versions)>;
    void addFiles(AddFiles add) { m_files += std::move(add); }
    /// "cv.json": the versions of all files by their path.
    Json versions(const QString &edition) const;
    QString checksum(const QString &edition) const;

    /// Goes up when something new is published.
    int revision = 1;

private:
    Json m_settings;
    QList<AddFiles> m_files;
};

} // namespace Backend
