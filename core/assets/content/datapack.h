#pragma once

#include "foundation/json.h"

#include <QSet>
#include <QUrl>

#include <memory>

/// A downloaded file of pictures, sounds and other data, which can be read as long as somebody holds it.
///
/// It is a Qt resource file with uncompressed entries. It never brings QML or scripts: what comes over the network
/// must not decide what the client does.
class DataPack
{
public:
    /// Null, with a log line, when the file isn't what it should be. For any thread. Unchecked, the sum is
    /// only its name.
    static std::shared_ptr<const DataPack> open(const QString &file, const QString &sha256, bool checked = true);
    ~DataPack();
    Q_DISABLE_COPY_MOVE(DataPack)

    /// Where a file of the pack can be read; empty when there is none at that path.
    QString file(const QString &path) const;
    /// What its "bundle.json" says.
    Json description() const;
    /// For Image and the like: the file that the description gives that name.
    QUrl url(const QString &name) const;

private:
    DataPack() = default;

    QString m_source;
    QString m_root;
    QSet<QString> m_files;
};

/// Whoever holds one uses the pack; without users it is let go.
using BundleLease = std::shared_ptr<const DataPack>;

/// The paths in a Qt resource file. None at all when any part of it points outside: Qt would read on there.
QStringList filesOfResource(QByteArrayView bytes);
