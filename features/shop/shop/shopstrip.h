#pragma once

#include "shopcardface.h"

/// How the catalogue becomes one strip of cards.
namespace ShopStrip {

using Cards = QList<ShopCardFace>;

/// Section after section, each opened by a divider. Small cards stand two to a column.
Cards layOut(const ShopInitDataResponse &catalogue, const Shopper &shopper);

/// What is wrong with a catalogue, for the log: these packs and sections are left out.
QStringList faultsOf(const ShopInitDataResponse &catalogue);

/// The section with most cards wholly between the two places, the earlier one of equals; None without any.
ShopCategory::Value sectionInView(const Cards &cards, double from, double to);

/// The end of the key of its name, "shop.side_nav_button_title_…".
QString wordOf(ShopCategory::Value section);

} // namespace ShopStrip
