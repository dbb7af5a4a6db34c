#include "messagepack.h"

#include <limits>
#include <msgpack.hpp>
#include <span>

static constexpr size_t deepestLevel = 32;

static QString textOf(const char *data, uint32_t size)
{
    return QString::fromUtf8(data, qsizetype(size)); // what is no UTF-8 is replaced
}

static Json jsonOf(const msgpack::object &object)
{
    switch (object.type) {
    case msgpack::type::BOOLEAN:
        return object.via.boolean;
    case msgpack::type::POSITIVE_INTEGER:
        if (object.via.u64 > uint64_t(std::numeric_limits<qint64>::max()))
            return double(object.via.u64);
        return qint64(object.via.u64);
    case msgpack::type::NEGATIVE_INTEGER:
        return qint64(object.via.i64);
    case msgpack::type::FLOAT32:
    case msgpack::type::FLOAT64:
        return qIsFinite(object.via.f64) ? Json(object.via.f64) : Json(nullptr);
    case msgpack::type::STR:
        return textOf(object.via.str.ptr, object.via.str.size);
    case msgpack::type::BIN:
        return textOf(object.via.bin.ptr, object.via.bin.size);
    case msgpack::type::ARRAY: {
        QList<Json> elements;
        elements.reserve(object.via.array.size);
        for (const auto &element : std::span(object.via.array.ptr, object.via.array.size))
            elements += jsonOf(element);
        return Json::array(elements);
    }
    case msgpack::type::MAP: {
        QList<Json::Member> members;
        members.reserve(object.via.map.size);
        for (const auto &[key, value] : std::span(object.via.map.ptr, object.via.map.size))
            members.emplaceBack(jsonOf(key).toText().toUtf8(), jsonOf(value));
        return Json::object(members);
    }
    default:
        return nullptr;
    }
}

Json MessagePack::read(const QByteArray &bytes)
{
    // Every element takes a byte at least: whoever announces more would only have us reserve memory.
    const auto most = size_t(bytes.size());
    try {
        const auto handle = msgpack::unpack(bytes.constData(), most, nullptr, nullptr,
                                            msgpack::unpack_limit(most, most, most, most, most, deepestLevel));
        return jsonOf(handle.get());
    } catch (const std::exception &) {
        return {};
    }
}

static void pack(msgpack::packer<msgpack::sbuffer> &packer, const Json &value)
{
    switch (value.type()) {
    case Json::Type::Missing:
    case Json::Type::Null:
        packer.pack_nil();
        break;
    case Json::Type::Bool:
        packer.pack(value.toBool());
        break;
    case Json::Type::Integer:
        packer.pack_int64(value.toInteger());
        break;
    case Json::Type::Real:
        packer.pack_double(value.toReal());
        break;
    case Json::Type::Text:
        packer.pack(value.toText().toStdString());
        break;
    case Json::Type::Array:
        packer.pack_array(uint32_t(value.size()));
        for (const auto &element : value)
            pack(packer, element);
        break;
    case Json::Type::Object:
        packer.pack_map(uint32_t(value.size()));
        for (const auto &[name, member] : value.members()) {
            packer.pack(name.toStdString());
            pack(packer, member);
        }
        break;
    }
}

QByteArray MessagePack::write(const Json &value)
{
    msgpack::sbuffer buffer;
    msgpack::packer packer(buffer);
    pack(packer, value);
    return {buffer.data(), qsizetype(buffer.size())};
}
