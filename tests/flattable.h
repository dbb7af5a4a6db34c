#pragma once

#include <QByteArrayList>
#include <QMap>

#include <flatbuffers/flatbuffers.h>

/// A FlatBuffers table by the bare numbers of its slots, as a server writes it that never saw our schema.
struct FlatTable {
    QMap<int, QByteArray> texts;
    QMap<int, int8_t> bytes;
    QMap<int, QByteArrayList> textLists;
    QMap<int, QList<FlatTable>> lists;
    QMap<int, FlatTable> tables;

    /// The whole buffer, with this table as its root.
    QByteArray toBuffer() const
    {
        flatbuffers::FlatBufferBuilder builder;
        builder.Finish(flatbuffers::Offset<void>(write(builder)));
        return {reinterpret_cast<const char *>(builder.GetBufferPointer()), qsizetype(builder.GetSize())};
    }
    /// This table as the payload of a message of the live games: its kind in slot 1, itself in slot 2.
    QByteArray toMessage(int8_t kind) const
    {
        return FlatTable{.bytes = {{1, kind}}, .tables = {{2, *this}}}.toBuffer();
    }

private:
    static void addList(QMap<int, flatbuffers::uoffset_t> &offsets, int slot, const auto &entries, auto write,
                        flatbuffers::FlatBufferBuilder &builder)
    {
        std::vector<flatbuffers::Offset<void>> written;
        for (const auto &entry : entries)
            written.emplace_back(write(entry));
        offsets[slot] = builder.CreateVector(written).o;
    }
    flatbuffers::uoffset_t write(flatbuffers::FlatBufferBuilder &builder) const
    {
        const auto writeText = [&](const QByteArray &text) { return builder.CreateString(text.constData()).o; };
        const auto writeTable = [&](const FlatTable &table) { return table.write(builder); };
        QMap<int, flatbuffers::uoffset_t> offsets;
        for (const auto &[slot, text] : texts.asKeyValueRange())
            offsets[slot] = writeText(text);
        for (const auto &[slot, table] : tables.asKeyValueRange())
            offsets[slot] = writeTable(table);
        for (const auto &[slot, entries] : textLists.asKeyValueRange())
            addList(offsets, slot, entries, writeText, builder);
        for (const auto &[slot, entries] : lists.asKeyValueRange())
            addList(offsets, slot, entries, writeTable, builder);
        const auto start = builder.StartTable();
        for (const auto &[slot, offset] : offsets.asKeyValueRange())
            builder.AddOffset(flatbuffers::voffset_t(4 + 2 * slot), flatbuffers::Offset<void>(offset));
        for (const auto &[slot, byte] : bytes.asKeyValueRange())
            builder.AddElement<int8_t>(flatbuffers::voffset_t(4 + 2 * slot), byte, 0);
        return builder.EndTable(start);
    }
};
