#pragma once

#include "http.h"
#include "wire.h"

namespace Backend {

/// Makes a backend in which there is much of everything: lists as long as they may be, long texts and names, amounts of
/// thirteen digits. The parts know nothing of it: what they send is made so on its way out.
///
/// What a list gets more of are copies, and each needs an id that is its own: those end in "~2", "~3".
class Plenty
{
public:
    /// An answer or a push message, sent to this path or channel.
    static Json of(const Json &content, const QString &place);
    /// In what is asked for a copy is called what the parts call it.
    static Request asKnown(Request request);
};

} // namespace Backend
