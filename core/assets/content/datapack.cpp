#include "datapack.h"

#include "foundation/log.h"

#include <QCryptographicHash>
#include <QFile>
#include <QFileInfo>
#include <QResource>
#include <QtEndian>

using namespace Qt::StringLiterals;

namespace {

constexpr char packTag[] = "asset-manager";

bool isData(const QString &path)
{
    static const QSet<QString> endings{u"png"_s, u"webp"_s, u"jpg"_s,  u"svg"_s,  u"wav"_s,
                                       u"ogg"_s, u"ttf"_s,  u"woff"_s, u"json"_s, u"txt"_s};
    return endings.contains(QFileInfo(path).suffix().toLower());
}

/// Reads numbers anywhere in a file; beyond its end nothing is sound any more.
class ResourceReader
{
public:
    explicit ResourceReader(QByteArrayView bytes) : m_bytes(bytes) { }

    template <class Number>
    Number number(qint64 offset)
    {
        return reaches(offset, sizeof(Number)) ? qFromBigEndian<Number>(m_bytes.data() + offset) : 0;
    }
    bool reaches(qint64 offset, qint64 size)
    {
        m_sound = m_sound && offset >= 0 && size <= m_bytes.size() - offset;
        return m_sound;
    }
    /// A name stands behind its length and its hash.
    QString name(qint64 offset)
    {
        const auto length = number<quint16>(offset);
        QString name;
        if (reaches(offset + 6, 2 * qint64(length))) {
            for (int i = 0; i < length; ++i)
                name += QChar(number<quint16>(offset + 6 + 2 * i));
        }
        return name;
    }
    void refuse() { m_sound = false; }
    bool isSound() const { return m_sound; }

private:
    QByteArrayView m_bytes;
    bool m_sound = true;
};

} // namespace

QStringList filesOfResource(QByteArrayView bytes)
{
    constexpr int folder = 2, compressed = 1 | 4;
    ResourceReader reader(bytes);
    const auto version = reader.number<quint32>(4);
    if (!bytes.startsWith("qres") || version < 1 || version > 3)
        return {};
    const qint64 tree = reader.number<quint32>(8), data = reader.number<quint32>(12),
                 names = reader.number<quint32>(16);
    const qint64 entrySize = version == 1 ? 14 : 22;
    if (version == 3 && (reader.number<quint32>(20) & compressed))
        return {};

    struct Entry {
        qint64 offset;
        QString path;
    };
    QList<Entry> entries{{tree, {}}};
    QStringList files;
    for (qsizetype i = 0; i < entries.size() && reader.isSound(); ++i) {
        const auto [offset, path] = entries[i];
        const auto flags = reader.number<quint16>(offset + 4);
        if (!reader.reaches(offset, entrySize))
            break;
        if (flags & folder) {
            const qint64 count = reader.number<quint32>(offset + 6), first = reader.number<quint32>(offset + 10);
            // Each entry belongs to one folder only, so there are never more than fit into the file.
            if (!reader.reaches(tree + first * entrySize, count * entrySize)
                || (entries.size() + count) * entrySize > bytes.size())
                return {};
            for (qint64 child = first; child < first + count; ++child) {
                const auto at = tree + child * entrySize;
                const auto name = reader.name(names + reader.number<quint32>(at));
                if (name.isEmpty() || name.startsWith(u'.') || name.contains(u'/'))
                    reader.refuse();
                entries.append({at, path.isEmpty() ? name : path + u'/' + name});
            }
        } else {
            const auto start = data + reader.number<quint32>(offset + 10);
            if ((flags & compressed) || !reader.reaches(start + 4, reader.number<quint32>(start)))
                return {};
            files += path;
        }
    }
    return reader.isSound() ? files : QStringList();
}

std::shared_ptr<const DataPack> DataPack::open(const QString &file, const QString &sha256, bool checked)
{
    QFile source(file);
    if (!source.open(QIODevice::ReadOnly))
        return {};
    const auto bytes = source.readAll();
    const auto files
        = !checked || QCryptographicHash::hash(bytes, QCryptographicHash::Sha256).toHex() == sha256.toLatin1()
        ? filesOfResource(bytes)
        : QStringList();
    if (files.isEmpty() || !std::ranges::all_of(files, isData)) {
        Log::error(u"Refused a damaged package or one with more than data: "_s + sha256, packTag);
        return {};
    }
    std::shared_ptr<DataPack> pack(new DataPack);
    pack->m_source = file;
    pack->m_root = u"/downloaded/"_s + sha256; // Qt keeps pictures by address: other contents need another one
    pack->m_files = {files.begin(), files.end()};
    return QResource::registerResource(file, pack->m_root) ? pack : nullptr;
}

DataPack::~DataPack()
{
    QResource::unregisterResource(m_source, m_root);
}

QString DataPack::file(const QString &path) const
{
    return m_files.contains(path) ? u':' + m_root + u'/' + path : QString();
}

Json DataPack::description() const
{
    QFile file(this->file(u"bundle.json"_s));
    return file.open(QIODevice::ReadOnly) ? Json::parse(file.readAll()) : Json();
}

QUrl DataPack::url(const QString &name) const
{
    const auto path = file(description()[name].toText());
    return path.isEmpty() ? QUrl() : QUrl(u"qrc"_s + path);
}
