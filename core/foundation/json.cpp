#include "jsondocument.h"

#include <charconv>

using Type = Json::Type;
using Node = JsonDocument::Node;

namespace {

bool sameNameInAnyCase(QUtf8StringView a, QUtf8StringView b)
{
    return a.size() == b.size() && qstrnicmp(a.data(), b.data(), size_t(a.size())) == 0;
}

template <class Number>
std::optional<Number> numberIn(QUtf8StringView text)
{
    Number number{};
    const auto *end = text.data() + text.size();
    const auto result = std::from_chars(text.data(), end, number);
    if (result.ec != std::errc() || result.ptr != end)
        return {};
    return number;
}

std::shared_ptr<JsonDocument> documentWith(Type type)
{
    auto document = std::make_shared<JsonDocument>();
    document->add(type);
    return document;
}

} // namespace

Node &JsonDocument::add(Type type)
{
    const auto behind = quint32(nodes.size() + 1);
    return nodes.emplace_back(Node{.type = type, .end = behind, .count = 0});
}

void JsonDocument::addText(QUtf8StringView text)
{
    add(Type::Text).text = {quint32(texts.size()), quint32(text.size())};
    texts.append(text.data(), size_t(text.size()));
}

void JsonDocument::addCopy(const Json &value)
{
    const auto *source = of(value);
    if (!source) {
        add(Type::Null);
        return;
    }
    const auto first = indexOf(value);
    const auto shift = quint32(nodes.size()) - first;
    for (auto index = first; index < source->nodes[first].end; ++index) {
        auto node = source->nodes[index];
        node.end += shift;
        if (node.type == Type::Text) {
            const auto text = source->text(node);
            node.text.offset = quint32(texts.size());
            texts.append(text.data(), size_t(text.size()));
        }
        nodes.push_back(node);
    }
}

Json::Json(std::nullptr_t) : m_document(documentWith(Type::Null)) { }

Json::Json(bool value)
{
    auto document = documentWith(Type::Bool);
    document->nodes.front().flag = value;
    m_document = std::move(document);
}

Json::Json(Integer value)
{
    auto document = documentWith(Type::Integer);
    document->nodes.front().integer = value.value;
    m_document = std::move(document);
}

Json::Json(double value)
{
    auto document = documentWith(Type::Real);
    document->nodes.front().real = value;
    m_document = std::move(document);
}

Json::Json(QUtf8StringView text)
{
    auto document = std::make_shared<JsonDocument>();
    document->addText(text);
    m_document = std::move(document);
}

Json::Json(const QString &text) : Json(QUtf8StringView(text.toUtf8())) { }

Json::Json(const QStringList &texts) : Json(array(QList<Json>(texts.begin(), texts.end()))) { }

Json Json::object(const QList<Member> &members)
{
    auto document = documentWith(Type::Object);
    for (const auto &[name, value] : members) {
        document->addText(name);
        document->addCopy(value);
    }
    document->nodes.front().count = quint64(members.size());
    document->nodes.front().end = quint32(document->nodes.size());
    return {std::move(document), 0};
}

Json Json::array(const QList<Json> &elements)
{
    auto document = documentWith(Type::Array);
    for (const auto &element : elements)
        document->addCopy(element);
    document->nodes.front().count = quint64(elements.size());
    document->nodes.front().end = quint32(document->nodes.size());
    return {std::move(document), 0};
}

Type Json::type() const
{
    return m_document ? m_document->nodes[m_index].type : Type::Missing;
}

qsizetype Json::size() const
{
    switch (type()) {
    case Type::Missing:
    case Type::Null:
        return 0;
    case Type::Array:
    case Type::Object:
        return qsizetype(m_document->nodes[m_index].count);
    case Type::Text:
        return m_document->nodes[m_index].text.size;
    default:
        return 1;
    }
}

bool Json::toBool(bool fallback) const
{
    switch (type()) {
    case Type::Bool:
        return m_document->nodes[m_index].flag;
    case Type::Integer:
    case Type::Real:
        return toReal() != 0;
    case Type::Text:
        if (sameNameInAnyCase(utf8(), "true") || utf8() == QUtf8StringView("1"))
            return true;
        if (sameNameInAnyCase(utf8(), "false") || utf8() == QUtf8StringView("0"))
            return false;
        return fallback;
    default:
        return fallback;
    }
}

qint64 Json::toInteger(qint64 fallback) const
{
    const auto fromReal = [&](double real) {
        // qint64 ends just below 2^63, which is a double itself.
        return real >= -0x1p63 && real < 0x1p63 ? qint64(real) : fallback;
    };
    switch (type()) {
    case Type::Integer:
        return m_document->nodes[m_index].integer;
    case Type::Real:
        return fromReal(m_document->nodes[m_index].real);
    case Type::Bool:
        return m_document->nodes[m_index].flag;
    case Type::Text: {
        if (const auto number = numberIn<qint64>(utf8()))
            return *number;
        const auto real = numberIn<double>(utf8());
        return real ? fromReal(*real) : fallback;
    }
    default:
        return fallback;
    }
}

double Json::toReal(double fallback) const
{
    switch (type()) {
    case Type::Integer:
        return double(m_document->nodes[m_index].integer);
    case Type::Real:
        return m_document->nodes[m_index].real;
    case Type::Bool:
        return m_document->nodes[m_index].flag;
    case Type::Text:
        return numberIn<double>(utf8()).value_or(fallback);
    default:
        return fallback;
    }
}

QString Json::toText(const QString &fallback) const
{
    switch (type()) {
    case Type::Missing:
    case Type::Null:
        return fallback;
    case Type::Text:
        return utf8().toString();
    default:
        return QString::fromUtf8(toJson());
    }
}

QStringList Json::toTexts() const
{
    QStringList texts;
    for (const auto &element : *this)
        texts += element.toText();
    return texts;
}

QUtf8StringView Json::utf8() const
{
    return type() == Type::Text ? m_document->text(m_document->nodes[m_index]) : QUtf8StringView();
}

Json Json::operator[](QUtf8StringView name) const
{
    if (!isObject())
        return {};
    const auto &nodes = m_document->nodes;
    const auto find = [&](auto matches) -> Json {
        for (quint32 index = m_index + 1; index < nodes[m_index].end; index = nodes[index + 1].end) {
            if (matches(m_document->text(nodes[index])))
                return {m_document, index + 1};
        }
        return {};
    };
    const auto exact = find([&](QUtf8StringView other) { return other == name; });
    return exact.m_document ? exact : find([&](QUtf8StringView other) { return sameNameInAnyCase(other, name); });
}

Json Json::at(qsizetype index) const
{
    if (!isArray() || index < 0 || index >= size())
        return {};
    auto element = begin();
    while (index-- > 0)
        ++element;
    return *element;
}

Json Json::with(QUtf8StringView name, const Json &value) const
{
    const auto held = (*this)[name];
    QList<Member> members;
    bool found = false;
    for (const auto &[other, old] : this->members()) {
        const bool same = !found && held.m_document && old.m_index == held.m_index;
        members.emplaceBack(other.toUtf8(), same ? value : old);
        found |= same;
    }
    if (!found)
        members.emplaceBack(QByteArray(name.data(), name.size()), value);
    return object(members);
}

QVariant Json::toVariant() const
{
    switch (type()) {
    case Type::Bool:
        return toBool();
    case Type::Integer:
        return toInteger();
    case Type::Real:
        return toReal();
    case Type::Text:
        return toText();
    case Type::Array: {
        QVariantList list;
        for (const auto &element : *this)
            list += element.toVariant();
        return list;
    }
    case Type::Object: {
        QVariantMap map;
        for (const auto &[name, value] : members())
            map[name] = value.toVariant();
        return map;
    }
    default:
        return {};
    }
}

bool Json::operator==(const Json &other) const
{
    if (m_document == other.m_document && m_index == other.m_index)
        return true;
    return type() == other.type() && toJson() == other.toJson();
}

quint32 Json::firstChild() const
{
    return m_index + 1;
}

quint32 Json::next() const
{
    return m_document->nodes[m_index].end;
}

Json::Elements Json::begin() const
{
    return Elements(isArray() ? Json(m_document, firstChild()) : Json());
}

Json::Elements Json::end() const
{
    return Elements(isArray() ? Json(m_document, next()) : Json());
}

Json::Members Json::members() const
{
    Members members;
    if (isObject()) {
        members.m_begin.name = {m_document, firstChild()};
        members.m_end.name = {m_document, next()};
    }
    return members;
}

Json::Members::Entry Json::Members::Iterator::operator*() const
{
    return {name.toText(), Json(name.m_document, name.m_index + 1)};
}

Json::Members::Iterator &Json::Members::Iterator::operator++()
{
    name.m_index = name.m_document->nodes[name.m_index + 1].end;
    return *this;
}
