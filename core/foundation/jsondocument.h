#pragma once

#include "json.h"

#include <vector>

/// What a Json value looks at: its nodes one after the other, children behind their parent. The name of a member
/// is a text node before its value.
struct JsonDocument {
    struct Text {
        quint32 offset;
        quint32 size;
    };
    struct Node {
        Json::Type type;
        quint32 end; // the node behind this value and all that is in it
        union {
            bool flag;
            qint64 integer;
            double real;
            Text text;
            quint64 count;
        };
    };

    std::vector<Node> nodes;
    std::string texts;

    Node &add(Json::Type type);
    void addText(QUtf8StringView text);
    /// Copies a value of another document to the end of this one.
    void addCopy(const Json &value);

    QUtf8StringView text(const Node &node) const
    {
        return {texts.data() + node.text.offset, qsizetype(node.text.size)};
    }
    static const JsonDocument *of(const Json &value) { return value.m_document.get(); }
    static quint32 indexOf(const Json &value) { return value.m_index; }
    /// The value at a node of the same document.
    static Json at(const Json &value, quint32 index) { return {value.m_document, index}; }
    /// The same value, quick to copy, for as long as the original lives.
    static Json borrow(const Json &value)
    {
        return {std::shared_ptr<const JsonDocument>(std::shared_ptr<void>(), of(value)), value.m_index};
    }
};
