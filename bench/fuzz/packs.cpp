// Packages and bundles: what passes our check is read by Qt to its last byte.
#include "core/assets/content/datapack.h"
#include "sandbox/bundle.h"

#include <QDirIterator>
#include <QResource>

using namespace Qt::StringLiterals;

/// A good pack with some of its bytes changed: nearly all of what is merely random fails at its first bytes.
static QByteArray damaged(QByteArrayView changes)
{
    static const auto good = Backend::bundleOf({{u"a.json"_s, "{}"}, {u"b.png"_s, "picture"}, {u"c.wav"_s, ""}});
    auto pack = good;
    for (qsizetype i = 0; i + 1 < changes.size(); i += 2)
        pack[quint8(changes[i]) % pack.size()] = changes[i + 1];
    return pack;
}

extern "C" int LLVMFuzzerTestOneInput(const uint8_t *data, size_t size)
{
    const QByteArrayView input(data, qsizetype(size));
    const auto pack = input.startsWith("qres") ? input.toByteArray() : damaged(input);
    if (filesOfResource(pack).isEmpty())
        return 0;
    // Without room behind it, so that reading on is noticed.
    const std::unique_ptr<uchar[]> bytes(new uchar[size_t(pack.size())]);
    std::ranges::copy(pack, bytes.get());
    if (!QResource::registerResource(bytes.get(), u"/fuzz"_s))
        return 0;
    for (QDirIterator files(u":/fuzz"_s, QDir::Files, QDirIterator::Subdirectories); files.hasNext();) {
        QFile file(files.next());
        if (file.open(QFile::ReadOnly))
            file.readAll();
    }
    QResource::unregisterResource(bytes.get(), u"/fuzz"_s);
    return 0;
}
