#include "bundle.h"

#include <QDataStream>
#include <QIODevice>
#include <QString>

namespace Backend {

namespace {

/// By this hash Qt looks for a name, and the files of a folder are in its order.
quint32 resourceHash(const QString &name)
{
    quint32 hash = 0;
    for (const auto letter : name) {
        hash = (hash << 4) + letter.unicode();
        hash ^= (hash & 0xf0000000) >> 23;
        hash &= 0x0fffffff;
    }
    return hash;
}

/// One of the three tables that a resource file is made of, in big-endian order as they are.
struct ResourceTable {
    QByteArray bytes;
    QDataStream stream{&bytes, QIODevice::WriteOnly};
};

constexpr quint16 isFolder = 2;

} // namespace

QByteArray bundleOf(const QMap<QString, QByteArray> &files)
{
    auto names = files.keys();
    std::ranges::sort(names, {}, resourceHash);

    ResourceTable tree;
    ResourceTable data;
    ResourceTable texts;
    tree.stream << quint32(0) << isFolder << quint32(names.size()) << quint32(1);
    for (const auto &name : names) {
        tree.stream << quint32(texts.bytes.size()) << quint16(0) << quint16(0) << quint16(1)
                    << quint32(data.bytes.size());
        texts.stream << quint16(name.size()) << resourceHash(name);
        for (const auto letter : name)
            texts.stream << letter.unicode();
        data.stream << files[name]; // its size before it
    }

    constexpr quint32 headerSize = 20;
    const auto dataStart = headerSize;
    const auto textsStart = dataStart + quint32(data.bytes.size());
    const auto treeStart = textsStart + quint32(texts.bytes.size());
    ResourceTable header;
    header.stream.writeRawData("qres", 4);
    header.stream << quint32(1) << treeStart << dataStart << textsStart;
    return header.bytes + data.bytes + texts.bytes + tree.bytes;
}

} // namespace Backend
