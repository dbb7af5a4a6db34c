#pragma once

#include "text.h"

#include <QDateTime>

#include <algorithm>
#include <flatbuffers/flatbuffers.h>
#include <limits>

/// A FlatBuffers message from outside, checked before anything is read: use nothing of it when it is false.
///
///     const FlatBuffer<Wire::ClientMessage> message(bytes);
///     if (!message) return {};
///     FlatBuffers::text(message->name());
template <typename Root>
class FlatBuffer
{
public:
    explicit FlatBuffer(const QByteArray &bytes) : m_bytes(aligned(bytes))
    {
        const auto *data = reinterpret_cast<const uint8_t *>(m_bytes.constData());
        if (flatbuffers::Verifier(data, size_t(m_bytes.size())).VerifyBuffer<Root>())
            m_root = flatbuffers::GetRoot<Root>(data);
        // The verifier lets a payload pass that is named but isn't there.
        if constexpr (requires(const Root &root) { root.payload_type(); }) {
            if (m_root && bool(m_root->payload_type()) && !m_root->payload())
                m_root = nullptr;
        }
    }
    Q_DISABLE_COPY_MOVE(FlatBuffer)

    explicit operator bool() const { return m_root; }
    const Root *operator->() const { return m_root; }

private:
    /// Its numbers are read in place, so what is a part of something larger is moved first.
    static QByteArray aligned(const QByteArray &bytes)
    {
        return quintptr(bytes.constData()) % 8 == 0 ? bytes : QByteArray(bytes.constData(), bytes.size());
    }

    const QByteArray m_bytes;
    const Root *m_root = nullptr;
};

/// Members of a FlatBuffer, each of which may be absent. Our backend writes numbers as decimal text.
namespace FlatBuffers {

inline QString text(const flatbuffers::String *text)
{
    return text ? QString::fromUtf8(text->data(), qsizetype(text->size())) : QString();
}

inline qint64 number(const flatbuffers::String *text)
{
    return Text::toLong(FlatBuffers::text(text));
}

inline int smallNumber(const flatbuffers::String *text)
{
    return int(std::min<qint64>(number(text), std::numeric_limits<int>::max()));
}

constexpr qint64 farthest = 253402300799999; // the end of the year 9999, in milliseconds

/// For times that others are added to, which are nothing rather than nearly right: 0 for what is no whole number.
inline qint64 strictNumber(const flatbuffers::String *text)
{
    const auto number = FlatBuffers::text(text).trimmed().toLongLong();
    return number >= -farthest && number <= farthest ? number : 0;
}

/// From milliseconds since 1970; invalid for none.
inline QDateTime time(const flatbuffers::String *text)
{
    const auto time = number(text);
    return time > 0 && time <= farthest ? QDateTime::fromMSecsSinceEpoch(time) : QDateTime();
}

template <typename Entry, typename Use>
void forEach(const flatbuffers::Vector<flatbuffers::Offset<Entry>> *entries, Use use)
{
    if (entries)
        std::ranges::for_each(*entries, use);
}

} // namespace FlatBuffers
