#pragma once

#include <QByteArrayView>
#include <QList>
#include <QMetaType>
#include <QString>
#include <QUtf8StringView>

#include <concepts>
#include <initializer_list>
#include <memory>

struct JsonDocument;

/// A JSON value that can't change and keeps the order of its members. Copies share their document.
///
/// Reading never fails: what is missing or of another kind gives the fallback. Numbers sent as text, flags sent
/// as numbers and the like are understood, for the backend is loose with them.
class Json
{
public:
    enum class Type : quint8 { Missing, Null, Bool, Integer, Real, Text, Array, Object };

    Json() = default;
    Json(std::nullptr_t);
    Json(bool value);
    template <std::integral Number>
        requires(!std::same_as<Number, bool>)
    Json(Number value) : Json(Integer{qint64(value)})
    {
    }
    Json(double value);
    Json(QUtf8StringView text);
    Json(const char *text) : Json(QUtf8StringView(text)) { }
    Json(const QString &text);
    Json(const QStringList &texts);

    using Member = std::pair<QByteArray, Json>;
    static Json object(std::initializer_list<Member> members) { return object(QList<Member>(members)); }
    static Json object(const QList<Member> &members);
    static Json array(const QList<Json> &elements);

    /// Missing when the text is no JSON document or is nested deeper than 200 levels.
    static Json parse(QByteArrayView text);

    Type type() const;
    /// There is a value, whatever it is: a false flag counts, null does not.
    explicit operator bool() const { return type() > Type::Null; }
    bool isObject() const { return type() == Type::Object; }
    bool isArray() const { return type() == Type::Array; }
    bool isText() const { return type() == Type::Text; }
    bool isNumber() const { return type() == Type::Integer || type() == Type::Real; }
    /// Nothing in it: missing, null, an empty text, list or object.
    bool isEmpty() const { return size() == 0; }
    /// Members, elements or bytes of text; 1 for other values, 0 for none.
    qsizetype size() const;

    bool toBool(bool fallback = false) const;
    qint64 toInteger(qint64 fallback = 0) const;
    double toReal(double fallback = 0) const;
    /// The text itself, or another value as JSON text.
    QString toText(const QString &fallback = {}) const;
    QStringList toTexts() const;
    QUtf8StringView utf8() const;

    /// The member of that name, else one whose name differs in case only.
    Json operator[](QUtf8StringView name) const;
    Json operator[](const char *name) const { return (*this)[QUtf8StringView(name)]; }
    Json operator[](const QString &name) const { return (*this)[QUtf8StringView(name.toUtf8())]; }
    bool contains(QUtf8StringView name) const { return (*this)[name].type() != Type::Missing; }
    Json at(qsizetype index) const;

    /// A copy with the member set that [name] finds, under its own name; added at the end when there is none.
    Json with(QUtf8StringView name, const Json &value) const;

    QByteArray toJson(bool indented = false) const;
    /// For QML and scene parameters; whole numbers stay qint64.
    QVariant toVariant() const;

    bool operator==(const Json &other) const;

    /// for (Json element : json) and for (auto [name, value] : json.members())
    class Elements;
    class Members;
    Elements begin() const;
    Elements end() const;
    Members members() const;

private:
    friend struct JsonDocument;
    struct Integer {
        qint64 value;
    };
    explicit Json(Integer value);
    Json(std::shared_ptr<const JsonDocument> document, quint32 index) : m_document(std::move(document)), m_index(index)
    {
    }
    quint32 firstChild() const;
    quint32 next() const;

    std::shared_ptr<const JsonDocument> m_document;
    quint32 m_index = 0;
};

class Json::Elements
{
public:
    Json operator*() const { return m_value; }
    Elements &operator++()
    {
        m_value.m_index = m_value.next();
        return *this;
    }
    bool operator==(const Elements &other) const { return m_value.m_index == other.m_value.m_index; }

private:
    friend class Json;
    explicit Elements(Json value) : m_value(std::move(value)) { }
    Json m_value;
};

class Json::Members
{
public:
    struct Entry {
        QString name;
        Json value;
    };
    struct Iterator {
        Json name;
        Entry operator*() const;
        Iterator &operator++();
        bool operator==(const Iterator &other) const { return name.m_index == other.name.m_index; }
    };
    Iterator begin() const { return m_begin; }
    Iterator end() const { return m_end; }

private:
    friend class Json;
    Iterator m_begin;
    Iterator m_end;
};

Q_DECLARE_METATYPE(Json)
