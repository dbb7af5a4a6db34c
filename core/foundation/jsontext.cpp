#include "jsondocument.h"

#include <QCoreApplication>
#include <QScopeGuard>
#include <QThread>

#include <simdjson.h>

#include <charconv>

using Type = Json::Type;

namespace {

constexpr int deepest = 200;

bool copy(simdjson::dom::element element, JsonDocument &to, int depth)
{
    using simdjson::dom::element_type;
    if (depth > deepest)
        return false;
    const auto parent = to.nodes.size();
    switch (element.type()) {
    case element_type::ARRAY:
        to.add(Type::Array);
        for (const auto child : simdjson::dom::array(element)) {
            if (!copy(child, to, depth + 1))
                return false;
            ++to.nodes[parent].count;
        }
        to.nodes[parent].end = quint32(to.nodes.size());
        return true;
    case element_type::OBJECT:
        to.add(Type::Object);
        for (const auto member : simdjson::dom::object(element)) {
            to.addText({member.key.data(), qsizetype(member.key.size())});
            if (!copy(member.value, to, depth + 1))
                return false;
            ++to.nodes[parent].count;
        }
        to.nodes[parent].end = quint32(to.nodes.size());
        return true;
    case element_type::INT64:
        to.add(Type::Integer).integer = int64_t(element);
        return true;
    case element_type::UINT64:
        to.add(Type::Real).real = double(uint64_t(element));
        return true;
    case element_type::DOUBLE:
        to.add(Type::Real).real = double(element);
        return true;
    case element_type::STRING: {
        const std::string_view text = element;
        to.addText({text.data(), qsizetype(text.size())});
        return true;
    }
    case element_type::BOOL:
        to.add(Type::Bool).flag = bool(element);
        return true;
    case element_type::NULL_VALUE:
        to.add(Type::Null);
        return true;
    }
    return false;
}

/// Whole numbers beyond 64 bits, which the parser refuses, become real ones: one of them mustn't cost the answer.
QByteArray withHugeNumbersAsReals(QByteArrayView text)
{
    QByteArray out;
    bool inText = false;
    qsizetype digits = 0;
    for (qsizetype i = 0; i < text.size(); ++i) {
        const char c = text[i];
        const bool digit = !inText && c >= '0' && c <= '9';
        if (digits >= 19 && !digit && c != '.' && c != 'e' && c != 'E')
            out += "e0";
        digits = digit ? digits + 1 : 0;
        if (inText && c == '\\' && i + 1 < text.size())
            out += text[i++];
        else if (c == '"')
            inText = !inText;
        out += text[i];
    }
    if (digits >= 19)
        out += "e0";
    return out;
}

/// Bytes that are no UTF-8, where a name was cut inside a character, become the replacement character, and line breaks
/// and the like that stand in a text as they are get escaped.
QByteArray withSoundTexts(QByteArrayView text)
{
    QByteArray out;
    bool inText = false, isEscaped = false;
    const auto whole = QString::fromUtf8(text).toUtf8();
    for (const char c : whole) {
        if (inText && uchar(c) < 0x20)
            out += (isEscaped ? "u00" : "\\u00") + QByteArray::number(uchar(c), 16).rightJustified(2, '0');
        else
            out += c;
        if (c == '"' && !isEscaped)
            inText = !inText;
        isEscaped = inText && c == '\\' && !isEscaped;
    }
    return out;
}

/// Half of a surrogate pair, where a text was cut inside an emoji, becomes the replacement character.
QByteArray withWholeCharacters(QByteArray text)
{
    const auto unitAt = [&](qsizetype i) {
        return QChar(text.mid(i, 2) == "\\u" ? text.mid(i + 2, 4).toUShort(nullptr, 16) : ushort(0));
    };
    for (auto i = text.indexOf('\\'); i >= 0; i = text.indexOf('\\', i + 2)) {
        if (unitAt(i).isHighSurrogate() && unitAt(i + 6).isLowSurrogate())
            i += 6;
        else if (unitAt(i).isSurrogate())
            text.replace(i + 2, 4, "fffd");
    }
    return text;
}

void writeText(QUtf8StringView text, QByteArray &out)
{
    out += '"';
    for (const char *c = text.data(), *end = c + text.size(); c != end; ++c) {
        switch (*c) {
        case '"':
            out += "\\\"";
            break;
        case '\\':
            out += "\\\\";
            break;
        case '\n':
            out += "\\n";
            break;
        case '\r':
            out += "\\r";
            break;
        case '\t':
            out += "\\t";
            break;
        default:
            if (uchar(*c) < 0x20)
                out += "\\u00" + QByteArray::number(uchar(*c), 16).rightJustified(2, '0');
            else
                out += *c;
        }
    }
    out += '"';
}

void writeReal(double value, QByteArray &out)
{
    if (!std::isfinite(value)) {
        out += "null";
        return;
    }
    char digits[32];
    // Amounts are read from texts as well, where "5e+06" would be 506.
    const bool isWhole = value == std::trunc(value) && std::abs(value) < 9e18;
    const auto result = isWhole ? std::to_chars(digits, digits + sizeof digits, qint64(value))
                                : std::to_chars(digits, digits + sizeof digits, value);
    out.append(digits, result.ptr - digits);
}

class Writer
{
public:
    Writer(const JsonDocument &document, bool indented, QByteArray &out)
        : m_document(document), m_indented(indented), m_out(out)
    {
    }

    quint32 write(quint32 index, int depth)
    {
        const auto &node = m_document.nodes[index];
        switch (node.type) {
        case Type::Array:
        case Type::Object: {
            const bool object = node.type == Type::Object;
            m_out += object ? '{' : '[';
            for (quint32 child = index + 1; child < node.end;) {
                if (child != index + 1)
                    m_out += ',';
                newLine(depth + 1);
                if (object) {
                    writeText(m_document.text(m_document.nodes[child]), m_out);
                    m_out += m_indented ? ": " : ":";
                    ++child;
                }
                child = write(child, depth + 1);
            }
            if (node.count > 0)
                newLine(depth);
            m_out += object ? '}' : ']';
            break;
        }
        case Type::Text:
            writeText(m_document.text(node), m_out);
            break;
        case Type::Integer:
            m_out += QByteArray::number(node.integer);
            break;
        case Type::Real:
            writeReal(node.real, m_out);
            break;
        case Type::Bool:
            m_out += node.flag ? "true" : "false";
            break;
        default:
            m_out += "null";
        }
        return node.end;
    }

private:
    void newLine(int depth)
    {
        if (m_indented)
            m_out += '\n' + QByteArray(depth * 2, ' ');
    }

    const JsonDocument &m_document;
    const bool m_indented;
    QByteArray &m_out;
};

} // namespace

static bool isMainThread()
{
    const auto *app = QCoreApplication::instance();
    return !app || QThread::currentThread() == app->thread();
}

Json Json::parse(QByteArrayView text)
{
    if (text.isEmpty())
        return {};
    static thread_local simdjson::dom::parser parser;
    // Its buffers take many times the size of a text: those of a long one aren't kept. The main thread, which reads
    // all answers, has more use for them than the threads of the pool.
    const auto tidyUp = qScopeGuard([] {
        if (parser.capacity() > (isMainThread() ? 400'000 : 100'000))
            parser = simdjson::dom::parser();
    });
    auto result = parser.parse(text.data(), size_t(text.size()));
    static constexpr simdjson::error_code mendable[]
        = {simdjson::NUMBER_ERROR, simdjson::STRING_ERROR, simdjson::UTF8_ERROR, simdjson::UNESCAPED_CHARS};
    if (std::ranges::find(mendable, result.error()) != std::end(mendable)) {
        const auto mended = withWholeCharacters(withHugeNumbersAsReals(withSoundTexts(text)));
        result = parser.parse(mended.data(), size_t(mended.size()));
    }
    if (result.error())
        return {};
    auto document = std::make_shared<JsonDocument>();
    document->nodes.reserve(size_t(text.size() / 12 + 1));
    document->texts.reserve(size_t(text.size() / 2));
    if (!copy(result.value_unsafe(), *document, 1))
        return {};
    return {std::move(document), 0};
}

QByteArray Json::toJson(bool indented) const
{
    if (!m_document)
        return "null";
    QByteArray out;
    Writer(*m_document, indented, out).write(m_index, 0);
    return out;
}
