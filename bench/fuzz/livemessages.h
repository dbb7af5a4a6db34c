#pragma once

#include "tests/flattable.h"

#include <memory>

/// Good messages, some with changed bytes, one after the other as the input says. Each lies at an odd address and has
/// no room behind it, so that careless reading is noticed.
inline void feedSpoiled(QByteArrayView input, const QList<QByteArray> &good, auto use)
{
    for (qsizetype i = 0; i < input.size();) {
        auto message = good[quint8(input[i]) % good.size()];
        const auto changes = quint8(input[i++]) / 32;
        for (int change = 0; change < changes && i + 1 < input.size(); ++change, i += 2)
            message[quint8(input[i]) % message.size()] = input[i + 1];
        const std::unique_ptr<char[]> bytes(new char[size_t(message.size()) + 1]);
        std::ranges::copy(message, bytes.get() + 1);
        use(QByteArray::fromRawData(bytes.get() + 1, message.size()));
    }
}

/// A game of two players, as the duel and the races tell it.
inline QByteArray liveGame(int8_t status)
{
    const FlatTable first{.texts = {{0, "a"},
                                    {1, "1"},
                                    {2, "500"},
                                    {3, "45"},
                                    {5, "3"},
                                    {6, "1"},
                                    {7, "1"},
                                    {8, ""},
                                    {9, "5"},
                                    {10, "2"},
                                    {11, "1"}}};
    const FlatTable second{.texts = {{0, "b"}, {1, "2"}}};
    const FlatTable prize{.texts = {{0, "chips"}, {1, ""}, {2, "5"}, {3, "5"}}};
    const FlatTable step{.texts = {{0, "25.5"}}, .tables = {{1, prize}}};
    return FlatTable{.texts = {{0, "g"}, {1, "1700000000000"}, {4, "1"}, {5, "1700000180000"}},
                     .bytes = {{2, status}},
                     .lists = {{3, {{.texts = {{0, "t"}}, .lists = {{1, {first, second}}}}}},
                               {6, {step}},
                               {7, {{.texts = {{0, "1"}, {1, "8"}}}, {.texts = {{0, "0"}, {1, "1"}}}}}}}
        .toMessage(1);
}
